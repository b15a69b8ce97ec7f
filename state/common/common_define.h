#pragma once
// The scenes, and constants that all screens share.

#include <array>
#include <string_view>

namespace state {

enum class Scene {
  None = -1,
  Blank,  // shown between any two scenes
  Title,
  Cafe,
  Puzzle,
  Gacha,
  AvatarModify,
  ClerkSelect,
  Purchase,
  Friend,
  LoginBonus,
  // for developers
  DebugScene,
  SoundTest,
  AdventureTest
};

// The scene on show; None before the first one. Only the code that changes scenes writes it.
inline Scene current_scene = Scene::None;

namespace CommonDefine {

// By Scene; these are also the names of their layouts.
constexpr std::array<std::string_view, 13> kSceneName = {
    "Blank",    "Title",  "Cafe",       "Puzzle",     "Gacha",     "AvatarModify", "ClerkSelect",
    "Purchase", "Friend", "LoginBonus", "DebugScene", "SoundTest", "AdventureTest"};

constexpr float kSceneFadeTime = 0.5f;  // seconds for fading out, and again for fading in

}  // namespace CommonDefine

}  // namespace state
