#pragma once
// The tools' scenes that can be opened from anywhere.

#include <string>

#include "game/frame/scene_fade_manager.h"

namespace game {

// Plays a story from the player's folder, by default the one in the scene's layout, then opens the café.
struct PlayScript {
  static constexpr state::Scene kLayout = state::Scene::AdventureTest;
  std::string name;
};

// The packs that the shop doesn't show, with buttons to buy them.
struct TestStore {
  static constexpr state::Scene kLayout = state::Scene::Purchase;
};
// Characters and their actions.
struct TestFigures {
  static constexpr state::Scene kLayout = state::Scene::DebugScene;
};
struct TestSounds {
  static constexpr state::Scene kLayout = state::Scene::SoundTest;
};

}  // namespace game
