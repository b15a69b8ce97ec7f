#pragma once
// What of the avatar can be opened, from anywhere.

#include "game/frame/scene_fade_manager.h"

namespace game {

// The player dresses his avatar, or changes its face.
struct ShowDressingRoom {
  static constexpr Scene kLayout = Scene::AvatarModify;
};

}  // namespace game
