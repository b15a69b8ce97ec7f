#pragma once
// The friends' screens that can be opened from anywhere:  Open(ShowFootprints{});

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/friends/player_data.h"

namespace game {

// The friends, the friend requests, and the search for players.
struct ShowFriends {
  static constexpr state::Scene kLayout = state::Scene::Friend;
};

// Another player's profile.
struct ShowPlayer {
  static constexpr WindowLayout kLayout{"friends/OtherPlayerInfo"};
  std::shared_ptr<const state::PlayerData> player;
};

// The players who have helped in the café. Marks all of them as seen.
struct ShowFootprints {
  static constexpr WindowLayout kLayout{"friends/DialogFootprint"};
};

}  // namespace game
