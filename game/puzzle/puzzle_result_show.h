#pragma once
// The animated result of a puzzle game.

#include <vector>

#include "engine/ui/button.h"
#include "game/puzzle/puzzle_result_dial.h"
#include "game/puzzle/puzzle_result_partner.h"
#include "game/puzzle/won_food.h"
#include "state/puzzle/finished_puzzle.h"

namespace game {

class PuzzleSounds;

// Counts the score up to its rank, then shows the partner's exp and the foods. A tap speeds everything up.
class PuzzleResultShow : public Component {
 public:
  void Init(const state::FinishedPuzzle& played);
  // Ends when everything is shown.
  Routine Play();
  // Enables or disables the buttons that lead on from here. They are disabled at first.
  void SetButtons(bool on);
  void ShowHighScore() { HighScore_->SetActive(true); }

  HANDLER(OnSkip);
  HANDLER(OnVoice) { Partner_->PlayVoice(); }

 private:
  Routine Pause(float seconds);
  Routine CountScore();
  Routine ShowRank();
  Routine GainExp();
  Routine ShowFoods();
  Routine AddMainFood();
  void ShowScore(float share);

  state::FinishedPuzzle played_;
  std::vector<state::FinishedPuzzle::Counter> foods_;
  bool skipped_ = false;
  Ref<PuzzleSounds> audio_;

  FIELDS(std::vector<Ref<Button>>, Buttons_);
  FIELDS(Ref<Object>, Skip_);
  FIELDS(Ref<Label>, LabelScore_, LabelCombo_, LabelBonusFood_);
  FIELDS(Ref<PuzzleResultDial>, Dial_);
  FIELDS(std::vector<Ref<Object>>, Medals_);  // by rank
  FIELDS(Ref<Object>, MedalBack_, HighScore_);
  FIELDS(Ref<BundleSprite>, SpriteFood_);
  FIELDS(Ref<PuzzleResultPartner>, Partner_);
  FIELDS(std::vector<Ref<WonFood>>, GotFoods_);
  // Active while they play.
  FIELDS(Ref<Object>, ComboEffect_, ExpEffect_, MainFoodEffect_);
};

}  // namespace game
