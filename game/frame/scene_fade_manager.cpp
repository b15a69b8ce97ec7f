#include "game/frame/scene_fade_manager.h"

#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/draw/touch_target.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_mng.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/webview_banner_controller.h"
#include "game/net/net_manager.h"
#include "game/sound/scene_sound_load_manager.h"
#include "game/uikit/input_manager.h"

namespace game {
namespace {

Ref<SceneFadeManager> change;  // the one under way

// Keeps all touches.
class Cover : public TouchTarget {
 public:
  bool Contains(Vec2) const override { return true; }
};

// Puts the scene away and makes another.
void OpenScene(Scene scene) {
  World::Inst().EndScene();
  current_scene = scene;
  LoadScene(CommonDefine::SceneName[static_cast<size_t>(scene)]);
}

bool IsNothingLoading() {
  const AssetBundleManager* bundles = AssetBundleManager::Inst();
  return !bundles || !bundles->isAssetGetNow();
}

void TellAssetsAreThere() {
  if (SceneBase* scene = SceneBase::Current()) scene->AssetBundleLoadComplete();
}

}  // namespace

// --- the curtain ---

SceneFadeManager& SceneFadeManager::Create() {
  return Object::Make("SceneFadeManager").Add<SceneFadeManager>();
}

void SceneFadeManager::OnCreate() {
  auto& panel = object().Add<Panel>();
  panel.SetLayer(Layer::TopLayer);
  panel.SetDepth(100);
  auto& black = object().Add<Sprite>();
  black.SetPicture("white");
  black.SetColour({0, 0, 0});
  black.SetSize({3000, 3000});
  object().Add<Cover>();
  SetAlpha(0);
}

void SceneFadeManager::SetAlpha(float alpha) {
  object().SetAlpha(alpha);
  object().Get<Cover>()->SetEnabled(alpha > 0);
}

Routine SceneFadeManager::Fade(float from, float to, float time) {
  // Steps, not seconds: a slow machine doesn't skip the fade.
  constexpr float kStep = 1 / 60.f;
  for (float elapsed = kStep; elapsed < time; elapsed += kStep) {
    SetAlpha(from + (to - from) * elapsed / time);
    co_await NextFrame();
  }
  SetAlpha(to);
}

Routine SceneFadeManager::FadeAndTell(float from, float to, float time, std::function<void()> callBack) {
  co_await Fade(from, to, time);
  if (callBack) callBack();
}

void SceneFadeManager::FadeOut(float time, std::function<void()> callBack) {
  fade_.Stop();
  fade_ = Start(FadeAndTell(0, 1, time, std::move(callBack)));
}

void SceneFadeManager::FadeIn(float time, std::function<void()> callBack) {
  fade_.Stop();
  fade_ = Start(FadeAndTell(1, 0, time, std::move(callBack)));
}

// --- changes ---

bool SceneFadeManager::IsChanging() {
  return static_cast<bool>(change);
}

bool SceneFadeManager::IsCovering() {
  return std::ranges::any_of(World::Inst().FindComponents<Cover>(), &Cover::enabled);
}

void SceneFadeManager::StartScene(Scene scene, std::optional<SceneArguments> param) {
  OpenScene(scene);
  if (SceneBase* controller = param ? SceneBase::Current() : nullptr) controller->Init(*param);
}

SceneFadeManager& SceneFadeManager::LoadScene(Scene scene, std::optional<SceneArguments> param,
                                              bool isWaitingForAssets, float fadeOutTime, float fadeInTime) {
  float darkness = 0;
  if (change) {  // that scene isn't wanted any more
    darkness = change->object().alpha();
    change->object().DestroyNow();
  }
  WebviewBannerController::CloseBannerStatic();
  SceneFadeManager& curtain = Create();
  curtain.object().KeepAcrossScenes();
  curtain.SetAlpha(darkness);
  curtain.held_.emplace();
  change = curtain;
  NetManager::Inst().DisplayLoadingWheel(true);
  curtain.Start(curtain.Change(scene, std::move(param), isWaitingForAssets, fadeOutTime, fadeInTime));
  return curtain;
}

Routine SceneFadeManager::Change(Scene scene, std::optional<SceneArguments> param, bool isWaitingForAssets,
                                 float fadeOutTime, float fadeInTime) {
  isWaitingForAssets = isWaitingForAssets && param;
  co_await Fade(object().alpha(), 1, fadeOutTime);

  // With nothing but the empty scene, all that only the old one held is given back before the new one begins.
  AndroidInputManager::Inst().ClearButtonList();
  CafeEventController::Inst().RemoveEvent();
  AppMng::SetPrevScene(current_scene);
  OpenScene(Scene::Blank);
  co_await NextFrame();
  SceneSoundLoadManager::ChangeScene(AppMng::NameOf(AppMng::PrevScene()), AppMng::NameOf(scene));

  OpenScene(scene);
  co_await NextFrame();
  if (SceneBase* controller = param ? SceneBase::Current() : nullptr) controller->Init(*param);
  if (isWaitingForAssets) {
    for (int frame = 0; frame < 5; ++frame) co_await NextFrame();  // until it has asked for them
    co_await Until(IsNothingLoading);
    TellAssetsAreThere();
  }

  co_await Fade(1, 0, fadeInTime);
  if (isWaitingForAssets) {
    co_await Until(IsNothingLoading);
    TellAssetsAreThere();
    if (change.get() != this) co_return;  // the scene has left for another
  }
  NetManager::Inst().DisplayLoadingWheel(false);
  held_.reset();
  change = nullptr;
  object().Destroy();
  // From here on the scene may hold the buttons itself, or leave.
  if (SceneBase* controller = SceneBase::Current()) controller->FadeEndComplete();
  if (OnFadeInFinished) OnFadeInFinished();
}

}  // namespace game
