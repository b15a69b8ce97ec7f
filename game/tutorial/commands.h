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
// Shows a text until a tap anywhere. Only the hole isn't dark; it is in units from the centre of the screen.
Routine Explain(std::string text, float y, std::optional<Rect> hole = {});
// Shows a frame around it three times.
Routine Blink(Rect box);

// --- tasks ---
// What the player must tap, and how this is shown.
struct Task {
  Target target;
  TargetMark::Direction arrow = TargetMark::Direction::Down;
  std::string text = {};  // what to do; may be empty
  // The text's height above the centre of the screen. Without it, the text is placed beside the target.
  std::optional<float> y = {};
};
// Lets the player tap this and nothing else, until its button was really clicked. Doesn't point at the target
// until it can be touched.
Routine Tap(Task task);
// The same for targets that aren't buttons, or that open something: ends when the game calls
// Tutorials::EndWait.
Routine TapUntilWaitEnds(Task task);

}  // namespace game::Tutorial
