#pragma once
// The friends' screens that can be opened from anywhere:  Open(ShowFootprints{});

#include <memory>

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"
#include "state/friends/other_player.h"

namespace game {

// The friends, the friend requests, and the search for players.
struct ShowFriends {
  static constexpr state::Scene kLayout = state::Scene::Friends;
};

// Another player's profile.
struct ShowPlayer {
  static constexpr WindowLayout kLayout{"friends/PlayerWindow"};
  std::shared_ptr<const state::OtherPlayer> player;
  bool closes_when_done = false;  // once the player has changed the friendship
};

// The players who have helped in the café. Marks all of them as seen.
struct ShowFootprints {
  static constexpr WindowLayout kLayout{"friends/FootprintsWindow"};
};

}  // namespace game
