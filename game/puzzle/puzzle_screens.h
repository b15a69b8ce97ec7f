#pragma once
// The puzzle's scene, which shows one screen after the other.

#include <functional>
#include <string>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

// Shows the map when the scene opens. Switches between the map and a game behind a black curtain, without
// leaving the scene. The result is a part of the game's screen.
class PuzzleScreens : public Component {
 public:
  // The one above a screen or anything in it; null elsewhere.
  static PuzzleScreens* Of(const Component& child) { return child.object().GetAbove<PuzzleScreens>(); }

  // Replaces the current screen by another layout. `set_up` is called with the new screen while it is hidden;
  // the old one is already destroyed, so pass what you need of it by value. `when_seen` is called once the
  // new one has faded in. The buttons are disabled meanwhile. A call during another change is ignored.
  void ShowScreen(std::string layout, std::function<void(Object& screen)> set_up = {},
                  std::function<void()> when_seen = {});
  // Returns to the map, after the player has given up a game.
  void ShowMap();

  void OnLayout() override;

 private:
  Routine Change(std::string layout, std::function<void(Object&)> set_up, std::function<void()> when_seen);

  FIELDS(Ref<Object>, Screen_);  // the screen is its only child
  RoutineHandle change_;
};

}  // namespace game
