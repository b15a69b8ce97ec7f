#pragma once
// What of the avatar can be opened, from anywhere.

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace wire {
struct AvatarCostume;
}

namespace game {

// The player dresses his avatar, or changes its face.
struct ShowDressingRoom {
  static constexpr state::Scene kLayout = state::Scene::AvatarModify;
};

// All there is to know of a costume, on the player's avatar.
struct ShowCostume {
  static constexpr WindowLayout kLayout{"avatar/ClothesDetail"};
  const wire::AvatarCostume& costume;
};

}  // namespace game
