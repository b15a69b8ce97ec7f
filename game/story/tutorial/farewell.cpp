// The last steps: what there is to do from now on.

#include "game/story/tutorial/commands.h"
#include "game/story/tutorial/steps.h"
#include "game/story/tutorial/tutorial_help.h"

namespace game::Tutorial {

Routine Mission() {
  co_await Script("First/Mission10");
  co_await Ask<TutorialHelp>(std::vector{8});
  co_await Script("First/Mission20");
  co_await Blink(Rect{152, 219, 160, 140});  // the mission button
  co_await Script("First/Mission30");
}

Routine EndingScenario() {
  co_await Script("First/EndingScenario10");
  co_await Ask<TutorialHelp>(std::vector{7});
}

}  // namespace game::Tutorial
