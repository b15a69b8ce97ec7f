#pragma once
// Keeps the sheets loaded that the running scene needs.

#include <string_view>

#include "game/names.h"

namespace game {

class SceneSoundLoadManager {
 public:
  enum class SceneType { None = -1, Title, Cafe, NoChange, Puzzle };

  // The set of sounds that a scene needs; NoChange keeps what there is.
  static SceneType GetSceneType(std::string_view scene_name);
  // Before a scene is loaded: where its set is another one, everything falls silent and the sheets are
  // swapped.
  static void ChangeScene(std::string_view old_scene_name, std::string_view new_scene_name);
};

}  // namespace game
