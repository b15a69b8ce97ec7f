#pragma once
// What of the tools can be opened, from anywhere.

#include <string>

#include "game/frame/scene_fade_manager.h"

namespace game {

// A story from the player's folder, and then the café.
struct PlayScript {
  static constexpr state::Scene kLayout = state::Scene::AdventureTest;
  std::string name;
};

}  // namespace game
