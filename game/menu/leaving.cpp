#include "game/menu/leaving.h"

#include "engine/object/world.h"
#include "game/cafe/screens.h"
#include "game/frame/scene_change.h"
#include "game/menu/main_menu.h"
#include "game/startup/loading_screen.h"
#include "state/cafe/cafe_kinds.h"
#include "state/story/tutorials.h"

namespace game {

RoutineOf<bool> MayLeave() {
  const auto* menu = TheWorld().FindComponent<MainMenu>();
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
  state::Tutorials::EndWait();
  Curtain& curtain = Curtain::Create();  // destroyed with this scene
  co_await curtain.Darken(state::kSceneFadeTime);
  // Usually everything is loaded before the player could read the loading screen.
  RoutineHandle patience = curtain.Start([&curtain]() -> Routine {
    co_await Seconds(0.5f);
    curtain.Uncover(state::kSceneFadeTime);
  });
  const RoutineHandle glance = curtain.Start([]() -> Routine { co_await Seconds(2.5f); });
  co_await LoadingScreen::CreateLarge(nullptr).LoadNews();
  const bool is_dark = patience.IsRunning();
  patience.Stop();
  // Once it has appeared, it stays long enough to be more than a flash.
  if (!is_dark) co_await Until([&] { return !glance.IsRunning(); });
  co_await Open(ShowCafe{}, {.darken = is_dark ? 0 : state::kSceneFadeTime});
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
