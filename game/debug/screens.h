#pragma once
// What of the tools can be opened, from anywhere.

#include <string>

#include "game/frame/scene_fade_manager.h"

namespace game {

// A story from the player's folder, and then the café. Without a name: the one that its layout names.
struct PlayScript {
  static constexpr state::Scene kLayout = state::Scene::AdventureTest;
  std::string name;
};

// The packs that the shop doesn't show, each to be bought.
struct TestStore {
  static constexpr state::Scene kLayout = state::Scene::Purchase;
};
// People and what they do.
struct TestFigures {
  static constexpr state::Scene kLayout = state::Scene::DebugScene;
};
struct TestSounds {
  static constexpr state::Scene kLayout = state::Scene::SoundTest;
};

}  // namespace game
