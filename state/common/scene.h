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
  Gachas,
  DressingRoom,
  Clerks,
  Store,
  Friends,
  LoginBonuses,
  // for developers
  Figures,
  Sounds,
  Script
};

// The scene on show; None before the first one. Only the code that changes scenes writes it.
inline Scene current_scene = Scene::None;

// By Scene; these are also the names of their layouts.
constexpr std::array<std::string_view, 13> kSceneName = {
    "Blank", "Title",   "Cafe",         "Puzzle",  "Gachas", "DressingRoom", "Clerks",
    "Store", "Friends", "LoginBonuses", "Figures", "Sounds", "Script"};

constexpr float kSceneFadeTime = 0.5f;  // seconds for fading out, and again for fading in

}  // namespace state
