#include "game/frame/scene_change.h"

#include <algorithm>

#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/assets/asset_bundles.h"
#include "game/frame/back_key.h"
#include "game/frame/cafe_events.h"
#include "game/frame/news_tab.h"
#include "game/frame/the_game.h"
#include "game/net/server_line.h"
#include "game/sound/scene_sheets.h"
#include "game/uikit/all_buttons.h"

namespace game {
namespace {

Ref<Curtain> change;  // the one that is running

// Destroys the current scene and creates another one.
void OpenScene(state::Scene scene) {
  TheWorld().EndScene();
  state::current_scene = scene;
  LoadScene(state::kSceneName[static_cast<size_t>(scene)]);
}

void TellAssetsAreThere() {
  if (SceneBase* scene = SceneBase::Current()) scene->AssetBundleLoadComplete();
}

}  // namespace

// --- the curtain ---

Curtain& Curtain::Create() {
  return Object::Make("Curtain").Add<Curtain>();
}

void Curtain::OnCreate() {
  auto& panel = object().Add<Panel>();
  panel.SetLayer(Layer::TopLayer);
  panel.SetDepth(100);
  auto& black = object().Add<Sprite>();
  black.SetPicture("white");
  black.SetColour({0, 0, 0});
  black.SetSize({3000, 3000});
  object().Add<TouchArea>();
  SetAlpha(0);
}

void Curtain::SetAlpha(float alpha) {
  object().SetAlpha(alpha);
  object().Get<TouchArea>()->SetEnabled(alpha > 0);
}

Routine Curtain::Fade(float from, float to, float seconds) {
  // Fixed steps instead of elapsed time, so that a slow machine doesn't skip the fade.
  constexpr float kStep = 1 / 60.f;
  for (float elapsed = kStep; elapsed < seconds; elapsed += kStep) {
    SetAlpha(from + (to - from) * elapsed / seconds);
    co_await NextFrame();
  }
  SetAlpha(to);
}

Outcome Curtain::Draw(float from, float to, float seconds) {
  fade_.Stop();
  return Called<bool>([&](auto tell) {
    fade_ = Start([=, this]() -> Routine {
      co_await Fade(from, to, seconds);
      tell(true);
    });
  });
}

Outcome Curtain::Lift(float seconds) {
  const Ref self(*this);
  co_await Uncover(seconds);
  if (self) object().Destroy();
  co_return true;
}

// --- changes ---

bool Curtain::IsChanging() {
  return static_cast<bool>(change);
}

bool Curtain::IsCovering() {
  return std::ranges::any_of(TheWorld().FindComponents<Curtain>(),
                             [](const Curtain* curtain) { return curtain->object().alpha() > 0; });
}

void Curtain::StartScene(state::Scene scene) {
  OpenScene(scene);
}

Outcome Curtain::ChangeTo(state::Scene scene, std::function<void()> show, CurtainTimes times) {
  float darkness = 0;
  if (change) {  // the new change replaces it
    darkness = change->object().alpha();
    change->object().DestroyNow();
  }
  NewsTab::PutAway();
  Curtain& curtain = Create();
  curtain.object().KeepAcrossScenes();
  curtain.SetAlpha(darkness);
  curtain.held_.emplace();
  change = curtain;
  return curtain.Start(curtain.Change(scene, std::move(show), times));
}

RoutineOf<bool> Curtain::Change(state::Scene scene, std::function<void()> show, CurtainTimes times) {
  co_await Fade(object().alpha(), 1, times.darken);
  TheServerLine().ShowSceneCup(true);  // not before the old scene is hidden

  // The empty scene in between frees everything that only the old one held, before the new one is created.
  TheBackKey().ClearButtonList();
  TheCafeEvents().EndWithScene();
  TheGame::SetPrevScene(state::current_scene);
  OpenScene(state::Scene::Blank);
  co_await NextFrame();
  SceneSheets::ChangeScene(TheGame::NameOf(TheGame::PrevScene()), TheGame::NameOf(scene));

  OpenScene(scene);
  co_await NextFrame();
  show();
  for (int frame = 0; frame < 5; ++frame) co_await NextFrame();  // until it has requested its pictures
  co_await TheAssetBundles().AllLoaded();
  TellAssetsAreThere();

  TheServerLine().ShowSceneCup(false);  // before the new scene becomes visible
  co_await Fade(1, 0, times.uncover);
  co_await TheAssetBundles().AllLoaded();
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
