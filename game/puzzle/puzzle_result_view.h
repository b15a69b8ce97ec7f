#pragma once
// The animated result of a puzzle game.

#include <functional>
#include <vector>

#include "engine/ui/button.h"
#include "game/puzzle/puzzle_result_dial.h"
#include "game/puzzle/puzzle_result_partner.h"
#include "game/puzzle/result_get_food.h"
#include "state/puzzle/puzzle_result_model.h"

namespace game {

class PuzzleAudioController;

// Counts the score up to its rank, then shows the partner's exp and the foods. A tap speeds everything up.
class PuzzleResultView : public Component {
 public:
  void Init(const state::PuzzleResultModel& played);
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

  state::PuzzleResultModel played_;
  std::vector<state::PuzzleResultModel::Counter> foods_;
  bool skipped_ = false;
  Ref<PuzzleAudioController> audio_;

  FIELDS(std::vector<Ref<Button>>, Buttons_);
  FIELDS(Ref<Object>, Skip_);
  FIELDS(Ref<Label>, LabelScore_, LabelCombo_, LabelBonusFood_);
  FIELDS(Ref<PuzzleResultDial>, Dial_);
  FIELDS(std::vector<Ref<Object>>, Medals_);  // by rank
  FIELDS(Ref<Object>, MedalBack_, HighScore_);
  FIELDS(Ref<UISpriteAssetBundle>, SpriteFood_);
  FIELDS(Ref<PuzzleResultPartner>, Partner_);
  FIELDS(std::vector<Ref<ResultGetFood>>, GotFoods_);
  // Active while they play.
  FIELDS(Ref<Object>, ComboEffect_, ExpEffect_, MainFoodEffect_);
};

}  // namespace game
