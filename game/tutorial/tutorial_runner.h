#pragma once
// Plays the tutorials, step by step.

#include <memory>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/common/scene.h"

namespace game {

// The server stores the player's progress. A step that was interrupted starts again.
class TutorialRunner : public Component {
 public:
  // Plays the step that is due in this scene, once the scene has faded in. Does nothing if a tutorial is
  // already running. Tutorials knows the step at once. The café calls this at its start, and the puzzle's map
  // when it opens without a stage.
  void TryStartFromScene(state::Scene scene);
  // Stops the tutorial. Called by itself when the game returns to the title.
  void Break();

  void OnCreate() override;

 private:
  Routine PlayFirst();
  Routine PlayFoodAndPuzzle();
  // The first tutorial is over: downloads the rest of the game, and opens the real café.
  Routine FinishedTutorial();

  RoutineHandle playing_;
  std::shared_ptr<void> hears_reboot_;
};

TutorialRunner& TheTutorialRunner();

}  // namespace game
