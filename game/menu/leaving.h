#pragma once
// Changes between the main scenes.

#include <functional>
#include <utility>

#include "game/frame/scene_change.h"
#include "game/menu/screens.h"

namespace game {

// Whether the player may leave this scene. MainMenu::may_leave decides that, after saving if needed.
RoutineOf<bool> MayLeave();

void Leave(std::function<Outcome()> open, FooterLight light);  // for LeaveFor

// LeaveFor and GoHome await MayLeave first. The buttons are disabled until the change of scenes is over. The
// footer's button that was tapped stays lit until then, or until it is clear that the player stays.

// Opens the scene for a record:  LeaveFor(ShowFriends{});
template <SceneRecord What>
void LeaveFor(What what, FooterLight light = {}) {
  Leave([what = std::move(what)] { return Open(what); }, std::move(light));
}

// Opens the player's own café, after loading what has happened there meanwhile.
void GoHome(FooterLight light = {});

}  // namespace game
