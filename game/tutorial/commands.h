#pragma once
// What the steps of a tutorial are made of.

#include <optional>
#include <string>

#include "game/tutorial/target.h"
#include "game/tutorial/tutorial_screens.h"

namespace game::Tutorial {

// Plays a script over the running scene: "First/Gacha10".
Routine Script(std::string name);
// Asks whether the player wants the explanation.
RoutineOf<bool> WantsExplanation(std::string question);
// Nothing can be touched for so many seconds.
Routine LockFor(float seconds);

// --- looking ---
// Says something, until a tap anywhere. All is dark but for the hole, in units from the middle of the screen.
Routine Explain(std::string text, float y, std::optional<Rect> hole = {});
// Frames it three times.
Routine Blink(Rect box);

// --- doing ---
// What the player shall tap, and how he is told.
struct Task {
  Target target;
  RectTarget::Direction arrow = RectTarget::Direction::Down;
  std::string text = {};  // what to do; may be empty
  // Its height above the middle of the screen. Without one the text follows what it speaks of.
  std::optional<float> y = {};
};
// Lets the player tap this and nothing else, until its button has really worked. The game may take its time:
// what can't be touched yet isn't pointed at.
Routine Tap(Task task);
// The same for what is no button, or opens something: until something in the game calls
// TutorialManager::EndWait.
Routine TapUntilWaitEnds(Task task);

}  // namespace game::Tutorial
