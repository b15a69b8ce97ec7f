/*
 * Swaps the loaded cue sheets when the next scene needs another set of sounds. Scene names are
 * mapped to a set, and only a change of set stops the sounds and reloads.
 */
#include "game/sound/scene_sheets.h"

#include "game/sound/cue_sounds.h"

namespace game {

SceneSheets::SceneType SceneSheets::GetSceneType(std::string_view scene_name) {
  if (scene_name == "Title") return SceneType::Title;
  if (scene_name == "Cafe" || scene_name == "Store" || scene_name == "LoginBonuses") return SceneType::Cafe;
  if (scene_name == "Puzzle") return SceneType::Puzzle;
  return SceneType::NoChange;
}

void SceneSheets::ChangeScene(std::string_view old_scene_name, std::string_view new_scene_name) {
  // Remembers the set, not the scene: going from Cafe to Store changes nothing, and neither does a
  // return from a NoChange scene.
  static SceneType now = SceneType::None;
  const SceneType type = GetSceneType(new_scene_name);
  if (old_scene_name == new_scene_name || type == SceneType::NoChange || type == now) return;
  now = type;

  CueSounds& sound = TheCueSounds();
  // Everything is silenced before the sheets it plays from are removed.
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
