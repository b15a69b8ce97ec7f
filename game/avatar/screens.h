#pragma once
// The avatar's screens that can be opened from anywhere.

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"

namespace wire {
struct AvatarCostume;
}

namespace game {

// The player changes the avatar's clothes or its face.
struct ShowDressingRoom {
  static constexpr state::Scene kLayout = state::Scene::DressingRoom;
};

// The details of a costume, shown on the player's avatar.
struct ShowCostume {
  static constexpr WindowLayout kLayout{"avatar/CostumeWindow"};
  const wire::AvatarCostume& costume;
};

}  // namespace game
