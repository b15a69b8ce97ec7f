#pragma once
// What of missions can be opened, from anywhere.

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

// The player's missions, each with the way to where it is done. The answer is the place to which he wants to
// go, if any.
struct ChooseMission {
  static constexpr WindowLayout kLayout{"missions/Mission"};
  using Answer = std::optional<state::MissionPlace>;
  state::Missions missions;
};

// The party for a full notebook, until the player taps it. The server learns that he has seen it.
struct CelebrateNotebook {
  static constexpr WindowLayout kLayout{"missions/BeginnerMissionComplete"};
};

}  // namespace game
