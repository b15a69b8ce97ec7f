#pragma once
// The scenes, and what all screens share.

#include <array>
#include <string_view>

namespace state {

enum class Scene {
  None = -1,
  Blank,  // through which every change leads
  Title,
  Cafe,
  Puzzle,
  Gacha,
  AvatarModify,
  ClerkSelect,
  Purchase,
  Friend,
  LoginBonus,
  // for whoever builds the game
  DebugScene,
  SoundTest,
  AdventureTest
};

// Where the player is; None before the first. Only the change of scenes writes it.
inline Scene current_scene = Scene::None;

namespace CommonDefine {

// By Scene; these are also the names of their layouts.
constexpr std::array<std::string_view, 13> kSceneName = {
    "Blank",    "Title",  "Cafe",       "Puzzle",     "Gacha",     "AvatarModify", "ClerkSelect",
    "Purchase", "Friend", "LoginBonus", "DebugScene", "SoundTest", "AdventureTest"};

constexpr float kSceneFadeTime = 0.5f;  // seconds of each half of a change

}  // namespace CommonDefine

}  // namespace state
