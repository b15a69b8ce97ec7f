#include "game/menu/leaving.h"

#include "engine/object/world.h"
#include "game/cafe/screens.h"
#include "game/frame/scene_fade_manager.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/startup/ui_loading_controller.h"
#include "state/cafe/cafe_define.h"
#include "state/story/tutorial_manager.h"

namespace game {

RoutineOf<bool> MayLeave() {
  const auto* menu = World::Inst().FindComponent<UIMainMenuController>();
  if (!menu || !menu->may_leave) co_return true;
  co_return co_await menu->may_leave();
}

namespace {

Routine LeaveIfLetGo(std::function<Outcome()> open, FooterLight) {
  const ButtonsHeld held;
  if (co_await MayLeave()) co_await open();
}

Routine ReturnHome(FooterLight) {
  const ButtonsHeld held;
  if (!co_await MayLeave()) co_return;
  state::TutorialManager::EndWait();
  SceneFadeManager& curtain = SceneFadeManager::Create();  // destroyed with this scene
  co_await curtain.FadeOut(state::CommonDefine::kSceneFadeTime);
  // Usually everything is loaded before the player could read the loading screen.
  RoutineHandle patience = curtain.Start([&curtain]() -> Routine {
    co_await Seconds(0.5f);
    curtain.FadeIn(state::CommonDefine::kSceneFadeTime);
  });
  co_await UILoadingController::CreateLarge(nullptr).LoadNews();
  const bool is_dark = patience.IsRunning();
  patience.Stop();
  co_await Open(ShowCafe{}, {.out = is_dark ? 0 : state::CommonDefine::kSceneFadeTime});
}

// The routine ends with the old scene.
void Begin(Routine change) {
  if (SceneBase* scene = SceneBase::Current()) scene->Start(std::move(change));
}

}  // namespace

void Leave(std::function<Outcome()> open, FooterLight light) {
  Begin(LeaveIfLetGo(std::move(open), std::move(light)));
}

void GoHome(FooterLight light) {
  Begin(ReturnHome(std::move(light)));
}

}  // namespace game
