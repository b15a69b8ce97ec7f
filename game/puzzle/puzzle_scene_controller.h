#pragma once
// The puzzle's scene, which shows one screen after the other.

#include <functional>
#include <string>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Shows the map when the scene opens, and changes it for a game and back behind a black curtain, without
// leaving the scene. The result stands inside the game's screen.
class PuzzleSceneController : public Component {
 public:
  // The one above a screen or anything in it; null elsewhere.
  static PuzzleSceneController* Of(const Component& child) {
    return child.object().GetAbove<PuzzleSceneController>();
  }

  // Puts another screen, a layout, in the place of the one that is shown. `set_up` gets it while it is still
  // hidden; the old one has gone by then, so hand on by value what you need of it. `when_seen` comes when
  // the new one is in full view. Buttons do nothing meanwhile; a call during another change is ignored.
  void ChangePuzzleScene(std::string layout, std::function<void(Object& screen)> set_up = {},
                         std::function<void()> when_seen = {});
  // Back to the map, for who gives up a game.
  void ShowStageSelect();

  void OnLayout() override;

 private:
  Routine Change(std::string layout, std::function<void(Object&)> set_up, std::function<void()> when_seen);

  FIELDS(Ref<Object>, AddPanelView_);  // the screen is its only child
  RoutineHandle change_;
};

}  // namespace game
