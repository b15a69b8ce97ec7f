#pragma once
// Keeps the sheets loaded that the running scene needs.

#include <string_view>

namespace game {

class SceneSoundLoadManager {
 public:
  enum class E_SceneType { None = -1, Title, Cafe, NoChange, Puzzle };

  // The set of sounds that a scene needs; NoChange keeps what there is.
  static E_SceneType GetSceneType(std::string_view sceneName);
  // Before a scene is loaded: where its set is another one, everything falls silent and the sheets are
  // swapped.
  static void ChangeScene(std::string_view oldSceneName, std::string_view newSceneName);
};

}  // namespace game
