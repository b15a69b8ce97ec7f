#pragma once
// The tools' scenes that can be opened from anywhere.

#include <string>

#include "game/frame/scene_change.h"

namespace game {

// Plays a story from the player's folder, by default the one in the scene's layout, then opens the café.
struct PlayScript {
  static constexpr state::Scene kLayout = state::Scene::Script;
  std::string name;
};

// The packs that the shop doesn't show, with buttons to buy them.
struct TestStore {
  static constexpr state::Scene kLayout = state::Scene::Store;
};
// Characters and their actions.
struct TestFigures {
  static constexpr state::Scene kLayout = state::Scene::Figures;
};
struct TestSounds {
  static constexpr state::Scene kLayout = state::Scene::Sounds;
};

}  // namespace game
