#pragma once
// From one main scene to another.

#include "game/frame/scene_fade_manager.h"
#include "game/menu/screens.h"

namespace game {

// What the scene on show says to it (UIMainMenuController::may_leave); false if the player has to stay.
RoutineOf<bool> IsLetGo();

// Both ask that first, hold all buttons until the change is over, and let `light` go if the player stays.

// Changes to the scene for a record:  LeaveFor(ShowFriends{});
void Leave(std::function<Outcome()> open, FooterLight light);
template <SceneRecord What>
void LeaveFor(What what, FooterLight light = {}) {
  Leave([what = std::move(what)] { return Open(what); }, std::move(light));
}

// The way home: into the player's own café, with what has happened there meanwhile.
void GoHome(FooterLight light = {});

}  // namespace game
