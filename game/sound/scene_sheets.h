#pragma once
// Loads the cue sheets that the current scene needs.

#include <string_view>

#include "game/names.h"

namespace game {

class SceneSheets {
 public:
  enum class SceneType { None = -1, Title, Cafe, NoChange, Puzzle };

  // The set of sounds that a scene needs; NoChange keeps the current one.
  static SceneType GetSceneType(std::string_view scene_name);
  // Call it before a scene is loaded. If the scene needs another set, stops all sounds and swaps the sheets.
  static void ChangeScene(std::string_view old_scene_name, std::string_view new_scene_name);
};

}  // namespace game
