#pragma once
// A page of the missions' window.

#include "engine/object/event.h"
#include "game/names.h"
#include "state/missions/mission.h"

namespace game {

// The root component of the page's layout. Shows one kind of missions.
class MissionPage : public Component {
 public:
  virtual void Show(const state::Mission& group) = 0;

  // The player wants to go to the place where a mission is done.
  Event<state::MissionPlace> did_choose;
};

}  // namespace game
