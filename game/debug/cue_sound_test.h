#pragma once
// The scene in which all music, sounds and voices can be heard.

#include "engine/draw/label.h"
#include "game/frame/scene_base.h"
#include "game/sound/cue_sound_manager.h"

namespace game {

// Each button shows a sound. The large ones go on to the next, from the last to the first.
class CueSoundTest : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnCueSoundChange();
  void OnCafeSeNext();
  void OnCafeSePlay() { CueSoundManager::Instance().PlaySE(_cafeSeID); }
  void OnPuzzleSeNext();
  void OnPuzzleSePlay() { CueSoundManager::Instance().PlaySE(_puzzleSeID); }
  void OnPattern(int steps);
  void OnChara(int steps);
  void OnVoicePlay();
  void OnCueIconPush();

  void OnStart() override { Show(); }

 private:
  void Show();

  Ref<Label> Music_, Cafe_, Puzzle_, Pattern_, Chara_;
  E_SE_Cafe _cafeSeID{};
  E_SE_Puzzle _puzzleSeID{};
  CharaVoiceAllPattern _pattrn{1};
  int _chara = 100;  // a card; those without a voice are silent
};

}  // namespace game
