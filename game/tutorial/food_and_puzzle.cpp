// The tutorial of the puzzle: how to win foods.

#include <string>

#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "game/tutorial/tutorial_touch_filter.h"
#include "game/uikit/windows/answers.h"
#include "state/story/tutorial_steps.h"

namespace game::Tutorial {

// Needs a FoodAndPuzzleStep as the running step, which the caller sets first. Its progress is
// moved on elsewhere, and this routine waits for it.
Routine FoodAndPuzzle() {
  constexpr float kBreath = 0.5f;
  using Progress = state::FoodAndPuzzleStep::Progress;
  auto& step = *state::Tutorials::Running<state::FoodAndPuzzleStep>();
  // Compares with >=, so a stage that has already been passed doesn't block the routine. This
  // relies on the order of the values in Progress. The value is captured by copy because the
  // condition outlives this call.
  const auto until = [&step](Progress progress) {
    return Until([&step, progress] { return step.progress >= progress; });
  };
  const auto script = [](int number) { return Script("Achieve/FoodAndPuzzle" + std::to_string(number)); };
  co_await script(10);
  // A No ends the routine normally, so the caller still reports the tutorial as achieved.
  if (!co_await WantsExplanation("食材採取(パズル)のチュートリアルを見ますか？")) co_return;
  co_await LockFor(kBreath);
  co_await TapUntilWaitEnds(
      {.target = Target::Named("Button_Field2"), .text = "ステージを選択しましょう。", .y = 300});
  co_await LockFor(kBreath);
  co_await TapUntilWaitEnds(
      {.target = Target::Named("StageSign(Clone)"), .text = "ステージを選択しましょう。", .y = 200});
  co_await LockFor(kBreath);
  co_await script(20);
  co_await Blink(Target::Seen("Box_Foods"));
  co_await script(30);
  co_await Blink(Target::Seen("Box_Partner"));
  co_await script(40);
  co_await TapUntilWaitEnds({.target = Target::Named("Button_Start")});
  co_await until(Progress::SetUp);
  co_await script(50);
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Puzzle}));
  co_await script(60);
  state::Tutorials::FreeButtons();
  if (step.begin_game) step.begin_game();
  co_await until(Progress::Over);
  {
    // Filters touches between Over and ResultSeen; the braces end it before the last script.
    const TutorialTouchFilter nothing;
    co_await until(Progress::ResultSeen);
  }
  state::Tutorials::HoldButtons();
  co_await script(70);
}

}  // namespace game::Tutorial
