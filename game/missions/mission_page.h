#pragma once
// A page of the missions' window.

#include "engine/object/event.h"
#include "game/names.h"
#include "state/missions/mission_data.h"

namespace game {

// Stands on the root of the page's layout, and shows one kind of missions.
class MissionPage : public Component {
 public:
  virtual void Show(const state::MissionData& group) = 0;

  // The player wants to go where one of them is done.
  Event<state::MissionPlace> did_choose;
};

}  // namespace game
