/*
 * Plays the result as one sequence: score, rank, partner's exp, comment and voice, foods, and last
 * the main foods found on the way. Init has to run before Play, as it sets the game, the foods and
 * the sounds that the steps use. OnSkip doesn't cancel the sequence: the steps look at skipped_,
 * drop their waits and effects, and still leave the final values on screen.
 */
#include "game/puzzle/puzzle_result_show.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>

#include "base/text.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/tween.h"
#include "game/sound/cue_sounds.h"
#include "game/sound/scene_sounds.h"

namespace game {

using Se = PuzzleSounds::Se;

COMPONENT(PuzzleResultShow)

void PuzzleResultShow::Init(const state::FinishedPuzzle& played) {
  played_ = played;
  foods_ = played.FoodsWon();
  audio_ = object().GetAbove<PuzzleSounds>();
  SetButtons(false);
  ShowScore(0);
  SpriteFood_->SetSpritePuzzleFood(played.main_food_id);
  LabelBonusFood_->SetText(fmt::format("×{}", played.main_food_num));
  Partner_->Init(played);
  for (size_t i = 0; i < foods_.size() && i < GotFoods_.size(); ++i)
    GotFoods_[i]->Fill(foods_[i].id, foods_[i].count);
}

void PuzzleResultShow::SetButtons(bool on) {
  for (const auto& button : Buttons_) button->SetEnabled(on);
}

Routine PuzzleResultShow::Play() {
  co_await Pause(0.7f);
  co_await CountScore();
  co_await ShowRank();
  co_await GainExp();
  Partner_->ShowComment();
  Partner_->PlayVoice();
  co_await Pause(0.3f);
  co_await ShowFoods();
  co_await AddMainFood();
  Skip_->SetActive(false);
}

Routine PuzzleResultShow::Pause(float seconds) {
  // The flag is tested in each frame, so a tap also ends a wait that has begun. Once skipped, this
  // returns without waiting for a frame.
  for (float time = 0; time < seconds && !skipped_; time += TheClock().Delta()) co_await NextFrame();
}

void PuzzleResultShow::OnSkip() {
  skipped_ = true;
  for (const auto& effect : {ComboEffect_, ExpEffect_, MainFoodEffect_}) effect->SetActive(false);
  TheCueSounds().StopSe();
}

// --- the score ---

void PuzzleResultShow::ShowScore(float share) {
  constexpr int64_t kMostCombos = 999;
  // Multiplied as double, because a float holds whole numbers exactly only up to 16,777,216.
  const auto score = static_cast<int64_t>(static_cast<double>(played_.score) * share);
  LabelScore_->SetText(base::WithCommas(score));
  Dial_->Show(played_.RankShare(), share);

  // Counts at the same speed for any combo, so it is done before the score.
  const int64_t most = std::min(played_.combo_max, kMostCombos);
  // A best combo of 100 is reached at a share of about 0.1, some 0.15 seconds into the count. One
  // of 999 or more shows 999 and is done together with the score.
  const auto combo = static_cast<int64_t>(share * kMostCombos);
  LabelCombo_->SetText(fmt::to_string(std::min(combo, most)));
  // Without the test of share, a game with no combo would reveal the bonus food in Init, at
  // ShowScore(0).
  const bool is_counted = share > 0 && combo >= most;
  // The food's own state makes this happen once, not again in each later frame of the count.
  if (is_counted && !SpriteFood_->object().IsActiveItself()) {
    SpriteFood_->object().SetActive(true);
    LabelBonusFood_->object().SetActive(true);
    ComboEffect_->SetActive(!skipped_);
  }
}

Routine PuzzleResultShow::CountScore() {
  constexpr float kSeconds = 1.5f;
  if (!skipped_ && played_.score > 0) audio_->PlaySe(Se::ResultScore);
  for (float time = 0; time < kSeconds && !skipped_ && played_.score > 0; time += TheClock().Delta()) {
    ShowScore(time / kSeconds);
    co_await NextFrame();
  }
  // The loop ends just short of 1, or early after a tap, or doesn't run for a score of 0. This
  // sets the final values in each case.
  ShowScore(1);
  TheCueSounds().StopSe();
}

Routine PuzzleResultShow::ShowRank() {
  // Ranks count from 1 and medals from 0, so rank 1 lights the first medal.
  Medals_[static_cast<size_t>(played_.Rank() - 1)]->SetActive(true);
  MedalBack_->SetActive(true);
  co_await Pause(0.7f);
  // OnSkip has already hidden the effects by now, so one that started after it would stay on
  // screen.
  if (skipped_) co_return;
  ExpEffect_->SetActive(true);
  audio_->PlaySe(Se::ResultExpEffect);
  co_await Pause(2);
}

// --- the partner ---

Routine PuzzleResultShow::GainExp() {
  while (Partner_->GainExp(TheClock().Delta(), skipped_)) co_await NextFrame();
  if (Partner_->HasLevelUp()) audio_->PlaySe(Se::ResultRankView);
  Partner_->ShowExpAdd();
  co_await Pause(0.7f);
}

// --- the foods ---

Routine PuzzleResultShow::ShowFoods() {
  constexpr float kSeconds = 2.5f;
  for (size_t i = 0; i < foods_.size() && i < GotFoods_.size(); ++i) {
    // About 0.42 seconds before each food and once more after the last: three foods take about 1.7
    // seconds.
    co_await Pause(kSeconds / 6);
    GotFoods_[i]->Show(!skipped_);
    if (!skipped_) audio_->PlaySe(Se::ResultFoodAndCharacterView);
  }
  co_await Pause(kSeconds / 6);
}

// Adds the main foods that were found during the game to the first food, the main one.
Routine PuzzleResultShow::AddMainFood() {
  if (foods_.empty() || played_.main_food_num == 0) co_return;
  if (!skipped_) {
    MainFoodEffect_->SetActive(true);
    audio_->PlaySe(Se::ResultFoodAndCharacterView);
    co_await Pause(0.8f);
  }
  // Also done after a skip, so the count is right: 3 won and 2 found make 5.
  GotFoods_.front()->SetCount(foods_.front().count + played_.main_food_num);
  co_await Pause(1.2f);
}

}  // namespace game
