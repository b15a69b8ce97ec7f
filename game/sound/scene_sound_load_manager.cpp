/*
 * Decides by the name of the coming scene which cue sheets CueSoundManager should hold. Scenes
 * with the same set share their sheets, so the music runs on between them.
 */
#include "game/sound/scene_sound_load_manager.h"

#include "game/sound/cue_sound_manager.h"

namespace game {

SceneSoundLoadManager::SceneType SceneSoundLoadManager::GetSceneType(std::string_view scene_name) {
  if (scene_name == "Title") return SceneType::Title;
  if (scene_name == "Cafe" || scene_name == "Purchase" || scene_name == "LoginBonus") return SceneType::Cafe;
  if (scene_name == "Puzzle") return SceneType::Puzzle;
  return SceneType::NoChange;
}

void SceneSoundLoadManager::ChangeScene(std::string_view old_scene_name, std::string_view new_scene_name) {
  static SceneType now = SceneType::None;
  const SceneType type = GetSceneType(new_scene_name);
  if (old_scene_name == new_scene_name || type == SceneType::NoChange || type == now) return;
  // Reached only for a real change. NoChange is never stored, so Cafe, an unlisted scene and Cafe
  // again cause no reload.
  now = type;

  CueSoundManager& sound = CueSoundManager::Inst();
  // Stopping comes first, as the next step removes the sheets of whatever still plays.
  sound.Stop();
  sound.StopSe();
  sound.StopVoice();
  sound.RemoveAllSound();
  if (type == SceneType::Title) {
    sound.AddAcbInApp();
    return;
  }
  const bool puzzle = type == SceneType::Puzzle;
  sound.AddCueSheet(GetCueSheetName(puzzle ? Bgm::StageSelect : Bgm::Cafe));
  sound.AddCueSheet(GetCueSheetName(Bgm::Adventure));
  sound.AddCueSheet(puzzle ? GetCueSheetName(SePuzzle::EntryStage) : GetCueSheetName(SeCafe::LevelUp));
  sound.AddCueSheet(GetCueSheetName(SeCommon::ScreenShot));
}

}  // namespace game
