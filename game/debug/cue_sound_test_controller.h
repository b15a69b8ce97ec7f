#pragma once
// The scene in which all music, sounds and voices can be heard.

#include "engine/draw/label.h"
#include "game/frame/scene_base.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

// Each button shows a sound. The large ones go on to the next, from the last to the first.
class CueSoundTestController : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnCueSoundChange();
  void OnCafeSeNext();
  void OnCafeSePlay() { CueSoundManager::Inst().PlaySe(cafe_se_id_); }
  void OnPuzzleSeNext();
  void OnPuzzleSePlay() { CueSoundManager::Inst().PlaySe(puzzle_se_id_); }
  void OnPattern(int steps);
  void OnCharacter(int steps);
  void OnVoicePlay();
  void OnCueIconPush();

  void OnStart() override { Show(); }

 private:
  void Show();

  Ref<Label> Music_, Cafe_, Puzzle_, Pattern_, Character_;
  SeCafe cafe_se_id_{};
  SePuzzle puzzle_se_id_{};
  CharacterVoiceAllPattern pattern_{1};
  int character_ = 100;  // a card; those without a voice are silent
};

}  // namespace game
