#include "game/sound/scene_sound_load_manager.h"

#include "game/sound/cue_sound_manager.h"

namespace game {

SceneSoundLoadManager::E_SceneType SceneSoundLoadManager::GetSceneType(std::string_view sceneName) {
  if (sceneName == "Title") return E_SceneType::Title;
  if (sceneName == "Cafe" || sceneName == "Purchase" || sceneName == "LoginBonus") return E_SceneType::Cafe;
  if (sceneName == "Puzzle") return E_SceneType::Puzzle;
  return E_SceneType::NoChange;
}

void SceneSoundLoadManager::ChangeScene(std::string_view oldSceneName, std::string_view newSceneName) {
  static E_SceneType now = E_SceneType::None;
  const E_SceneType type = GetSceneType(newSceneName);
  if (oldSceneName == newSceneName || type == E_SceneType::NoChange || type == now) return;
  now = type;

  CueSoundManager& sound = CueSoundManager::Instance();
  sound.Stop();
  sound.StopSE();
  sound.StopVO();
  sound.RemoveAllSound();
  if (type == E_SceneType::Title) {
    sound.AddAcbInApp();
    return;
  }
  const bool puzzle = type == E_SceneType::Puzzle;
  sound.AddCueSheet(GetCueSheetName(puzzle ? E_BGM::StageSelect : E_BGM::Cafe));
  sound.AddCueSheet(GetCueSheetName(E_BGM::Adventure));
  sound.AddCueSheet(puzzle ? GetCueSheetName(E_SE_Puzzle::EntryStage) : GetCueSheetName(E_SE_Cafe::LevelUp));
  sound.AddCueSheet(GetCueSheetName(E_SE_Common::ScreenShot));
}

}  // namespace game
