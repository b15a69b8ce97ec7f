// How foods are won.

#include "state/story/food_and_puzzle.h"

#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/dialogs/answers.h"

namespace game::Tutorial {

Routine FoodAndPuzzle() {
  using Manager = state::TutorialManager::Util;
  constexpr float kBreath = 0.5f;
  auto& step = *Manager::Running<state::FoodAndPuzzle>();
  const auto frame = [](std::string panel) -> Routine {
    Target target = Target::Named(std::move(panel));
    if (target.Find()) co_await Blink(target.Box());
  };
  const auto script = [](int number) { return Script("Achieve/FoodAndPuzzle" + std::to_string(number)); };
  co_await script(10);
  if (!co_await Verification("食材採取(パズル)のチュートリアルを見ますか？")) co_return;
  co_await LockSecond(kBreath);
  co_await TapUntilStopper(
      {.target = Target::Named("Button_Field2"), .text = "まずは、ひだまり農園へ。", .y = 300});
  co_await LockSecond(kBreath);
  co_await TapUntilStopper(
      {.target = Target::Named("StageButton(Clone)"), .text = "はじまりの畑を、えらびましょう。", .y = 200});
  co_await LockSecond(kBreath);
  co_await script(20);
  co_await frame("Box_Foods");
  co_await script(30);
  co_await frame("Box_Partner");
  co_await script(40);
  co_await TapUntilStopper({.target = Target::Named("Button_Start")});
  co_await Until([&] { return !step.is_not_start_puzzle; });
  co_await script(50);
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Puzzle}));
  co_await script(60);
  Manager::SetButtonExEnable(true);
  if (step.event_puzzle_start) step.event_puzzle_start();
  co_await Until([&] { return !step.is_not_finish_puzzle; });
  step.is_not_finish_puzzle = true;
  {
    const TutorialTouchFilter nothing;  // until the result stands there
    co_await Until([&] { return !step.is_not_finish_puzzle; });
  }
  Manager::SetButtonExEnable(false);
  co_await script(70);
}

}  // namespace game::Tutorial
