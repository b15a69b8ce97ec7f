#pragma once
// What of friends can be opened, from anywhere:  Open(ShowFootprints{});

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/friends/player_data.h"

namespace game {

// The friends, those who want to be friends, and the search for somebody.
struct ShowFriends {
  static constexpr state::Scene kLayout = state::Scene::Friend;
};

// Another player's profile.
struct ShowPlayer {
  static constexpr WindowLayout kLayout{"friends/OtherPlayerInfo"};
  std::shared_ptr<const state::PlayerData> player;
};

// Who has helped in the player's café. None of it is news afterwards.
struct ShowFootprints {
  static constexpr WindowLayout kLayout{"friends/DialogFootprint"};
};

}  // namespace game
