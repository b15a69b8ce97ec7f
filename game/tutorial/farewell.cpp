// The last steps of the first tutorial: what the player can do from now on.

#include "game/tutorial/commands.h"
#include "game/tutorial/screens.h"
#include "game/tutorial/steps.h"
#include "game/uikit/windows/answers.h"

namespace game::Tutorial {

Routine Mission() {
  co_await Script("First/Mission10");
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Missions}));
  co_await Script("First/Mission20");
  co_await Blink(Target::Named("Button_Mission"));
  co_await Script("First/Mission30");
}

Routine EndingScenario() {
  co_await Script("First/EndingScenario10");
  co_await Closed(Open(ShowTutorialHelp{ShowTutorialHelp::Topic::Day}));
}

}  // namespace game::Tutorial
