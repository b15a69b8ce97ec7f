#pragma once
// The avatar's screens that can be opened from anywhere.

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace wire {
struct AvatarCostume;
}

namespace game {

// The player changes the avatar's clothes or its face.
struct ShowDressingRoom {
  static constexpr state::Scene kLayout = state::Scene::AvatarModify;
};

// The details of a costume, shown on the player's avatar.
struct ShowCostume {
  static constexpr WindowLayout kLayout{"avatar/ClothesDetail"};
  const wire::AvatarCostume& costume;
};

}  // namespace game
