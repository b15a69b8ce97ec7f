#pragma once
// The functions from which the steps of a tutorial are built.

#include <optional>
#include <string>

#include "game/tutorial/target.h"
#include "game/tutorial/tutorial_screens.h"

namespace game::Tutorial {

// Plays a script over the running scene: "First/Gacha10".
Routine Script(std::string name);
// Asks whether the player wants the explanation.
RoutineOf<bool> WantsExplanation(std::string question);
// Blocks all touches for this many seconds.
Routine LockFor(float seconds);

// --- explaining ---
// Shows a text at this height above the centre of the screen until a tap anywhere. Everything else is dark,
// except what the text is about.
Routine Explain(std::string text, float y, std::optional<Target> about = {});
// Shows a frame around it three times.
Routine Blink(Target target);

// --- tasks ---
// What the player must tap, and how this is shown.
struct Task {
  Target target;
  TargetMark::Direction arrow = TargetMark::Direction::Down;
  std::string text = {};  // what to do; may be empty
  // The text's height above the centre of the screen. Without it, the text is placed below the target.
  std::optional<float> y = {};
};
// Lets the player tap this and nothing else, until its button was really clicked. Doesn't point at the target
// until it can be touched.
Routine Tap(Task task);
// The same for targets that aren't buttons, or that open something: ends when the game calls
// Tutorials::EndWait.
Routine TapUntilWaitEnds(Task task);

}  // namespace game::Tutorial
