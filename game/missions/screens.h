#pragma once
// The missions' windows that can be opened from anywhere.

#include <optional>

#include "game/uikit/windows/window_base.h"
#include "state/missions/mission.h"

namespace game {

// The player's missions, with buttons that lead to where they are done. The answer is the place to which the
// player wants to go, if any.
struct ChooseMission {
  static constexpr WindowLayout kLayout{"missions/MissionsWindow"};
  using Answer = std::optional<state::MissionPlace>;
  state::Missions missions;
};

// The party for a full notebook, until the player taps it. Then tells the server that the player has seen it.
struct CelebrateNotebook {
  static constexpr WindowLayout kLayout{"missions/FullNotebookWindow"};
};

}  // namespace game
