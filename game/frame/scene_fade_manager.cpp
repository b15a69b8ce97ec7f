#include "game/frame/scene_fade_manager.h"

#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/draw/touch_target.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_bundle_manager.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/app_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/net/net_manager.h"
#include "game/sound/scene_sound_load_manager.h"
#include "game/uikit/input_manager.h"

namespace game {
namespace {

Ref<SceneFadeManager> change;  // the one that is running

// Catches all touches.
class Cover : public TouchTarget {
 public:
  bool Contains(Vec2) const override { return true; }
};

// Destroys the current scene and creates another one.
void OpenScene(state::Scene scene) {
  World::Inst().EndScene();
  state::current_scene = scene;
  LoadScene(state::CommonDefine::kSceneName[static_cast<size_t>(scene)]);
}

bool IsNothingLoading() {
  const AssetBundleManager* bundles = AssetBundleManager::Inst();
  return !bundles || !bundles->IsLoading();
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

Routine SceneFadeManager::Fade(float from, float to, float seconds) {
  // Fixed steps instead of elapsed time, so that a slow machine doesn't skip the fade.
  constexpr float kStep = 1 / 60.f;
  for (float elapsed = kStep; elapsed < seconds; elapsed += kStep) {
    SetAlpha(from + (to - from) * elapsed / seconds);
    co_await NextFrame();
  }
  SetAlpha(to);
}

Outcome SceneFadeManager::Draw(float from, float to, float seconds) {
  fade_.Stop();
  return Called<bool>([&](auto tell) {
    fade_ = Start([=, this]() -> Routine {
      co_await Fade(from, to, seconds);
      tell(true);
    });
  });
}

Outcome SceneFadeManager::Lift(float seconds) {
  const Ref self(*this);
  co_await FadeIn(seconds);
  if (self) object().Destroy();
  co_return true;
}

// --- changes ---

bool SceneFadeManager::IsChanging() {
  return static_cast<bool>(change);
}

bool SceneFadeManager::IsCovering() {
  return std::ranges::any_of(World::Inst().FindComponents<Cover>(), &Cover::enabled);
}

void SceneFadeManager::StartScene(state::Scene scene) {
  OpenScene(scene);
}

Outcome SceneFadeManager::ChangeTo(state::Scene scene, std::function<void()> show, FadeTimes times) {
  float darkness = 0;
  if (change) {  // the new change replaces it
    darkness = change->object().alpha();
    change->object().DestroyNow();
  }
  WebViewBannerController::CloseBannerStatic();
  SceneFadeManager& curtain = Create();
  curtain.object().KeepAcrossScenes();
  curtain.SetAlpha(darkness);
  curtain.held_.emplace();
  change = curtain;
  return curtain.Start(curtain.Change(scene, std::move(show), times));
}

RoutineOf<bool> SceneFadeManager::Change(state::Scene scene, std::function<void()> show, FadeTimes times) {
  co_await Fade(object().alpha(), 1, times.out);
  NetManager::Inst().DisplayLoadingWheel(true);  // not before the old scene is hidden

  // The empty scene in between frees everything that only the old one held, before the new one is created.
  AndroidInputManager::Inst().ClearButtonList();
  CafeEventController::Inst().EndWithScene();
  AppManager::SetPrevScene(state::current_scene);
  OpenScene(state::Scene::Blank);
  co_await NextFrame();
  SceneSoundLoadManager::ChangeScene(AppManager::NameOf(AppManager::PrevScene()), AppManager::NameOf(scene));

  OpenScene(scene);
  co_await NextFrame();
  show();
  for (int frame = 0; frame < 5; ++frame) co_await NextFrame();  // until it has requested its pictures
  co_await Until(IsNothingLoading);
  TellAssetsAreThere();

  NetManager::Inst().DisplayLoadingWheel(false);  // before the new scene becomes visible
  co_await Fade(1, 0, times.in);
  co_await Until(IsNothingLoading);
  TellAssetsAreThere();
  if (change.get() != this) co_await EndHere();  // the scene has started another change
  held_.reset();
  change = nullptr;
  object().Destroy();
  // Last: the scene may now disable the buttons itself, or change to another one.
  if (SceneBase* controller = SceneBase::Current()) controller->FadeEndComplete();
  co_return true;
}

}  // namespace game
