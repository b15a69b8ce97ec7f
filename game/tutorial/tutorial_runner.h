#pragma once
// Plays the tutorials, step after step.

#include "engine/object/component.h"
#include "game/names.h"
#include "state/common/common_define.h"

namespace game {

// The server knows how far the player has come; a step that was broken off begins anew.
class TutorialRunner : public Component {
 public:
  static TutorialRunner& Inst();

  // Plays what is due in this scene, as soon as that is in full view; nothing if a tutorial runs already. The
  // step is known from now on. The café asks at its start, the stage select when it opens without a stage.
  void TryStartFromScene(state::Scene scene);
  // The player goes: nothing of it is left. A new start of the game breaks it by itself.
  void Break();

  void OnCreate() override;

 private:
  Routine PlayFirst();
  Routine PlayFoodAndPuzzle();
  // The first tutorial is over: fetches the rest of the game and opens the real café.
  Routine FinishedTutorial();

  RoutineHandle playing_;
  std::shared_ptr<void> hears_reboot_;
};

}  // namespace game
