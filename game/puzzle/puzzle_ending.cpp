// From time-up to the result: the bonuses.

#include <cmath>

#include "engine/object/clock.h"
#include "engine/ui/layouts.h"
#include "game/api/puzzle_api.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/touch_effect_control.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_skill_base.h"
#include "game/puzzle/puzzle_view.h"
#include "game/puzzle/ui_bonus_banner.h"
#include "game/puzzle/ui_item_bonus.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_result_model.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/food_and_puzzle.h"
#include "state/tables/master_lookups.h"

namespace game {

using namespace PuzzleDefine;

void PuzzleController::GameEnd() {
  model_.is_game_start = false;
  if (model_.IsFever()) FeverEnd();
  skill_->StopEndTimerSkill();
  StopGimmick(true);
  combo_timer_.Reset();
  SetGuideOff();
  View_->SetNextFoodPickUpColour({});
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  hears_leaving_ = nullptr;
  Start(Ending());
}

Routine PuzzleController::Ending() {
  CueSoundManager::Inst().Stop();
  CueSoundManager::Inst().PlaySe(SePuzzle::TimeUp);
  co_await View_->ShowTimeUp();
  co_await LastBonus();
  co_await PlayerBonus();
  co_await ItemBonus();

  View_->ChangeSkillGaugeView(false);
  StopGimmick(false);
  model_.is_game_end = true;
  Wait(true, true);
  if (auto* step = TutorialManager::Util::Running<FoodAndPuzzle>()) step->is_not_finish_puzzle = false;
  co_await Report();
}

void PuzzleController::StopGimmick(bool last_bonus) {
  model_.ForEachGimmick([=](PuzzleGimmickBase& gimmick) { gimmick.GimmickStop(true, last_bonus); });
  if (!last_bonus) model_.gimmick_object.clear();
  for (const Piece& food : model_.foods_data) {
    if (food->gimmick) food->gimmick->GimmickStop(true, last_bonus);
    if (!last_bonus) food->gimmick = nullptr;
  }
}

Routine PuzzleController::AllGone() {
  co_await Until([this] { return model_.remove_now_food.empty(); });
}

// Every bomb that is left goes off, one after the other. Before that the player sees what it will take.
Routine PuzzleController::LastBonus() {
  co_await View_->LastBonus().Appear();
  for (Pieces bombs = model_.GetBombFood(); !bombs.empty(); bombs = model_.GetBombFood()) {
    const Piece bomb = bombs.front();
    for (float passed = 0; passed < kLastBonusWaitTimer; passed += TheClock().Delta()) {
      Pieces targets = GetBombTarget(model_, *bomb, bomb->bomb_distance);
      std::erase_if(targets, [](const Piece& food) { return food->IsBomb(); });
      targets.push_back(bomb);
      View_->SetNextFoodPickUpColour(targets);
      co_await NextFrame();
    }
    model_.AddSelectFood(bomb);
    RemoveSelectFood(true, false);
    co_await AllGone();
  }
  co_await View_->LastBonus().TurnAway();
}

// As full as the partner's gauge is, as many of the main foods on the board are won.
Routine PuzzleController::PlayerBonus() {
  co_await View_->PlayerBonus().Appear();
  Pieces foods;
  for (const Piece& food : model_.foods_data) {
    if (food->data.drop_id == model_.main_food_id) foods.push_back(food);
  }
  if (foods.empty() || model_.skill_counter == 0) co_return;
  const size_t share = foods.size() * static_cast<size_t>(model_.skill_counter) /
                       static_cast<size_t>(model_.skill_counter_max);
  foods.resize(std::max<size_t>(share, 1));
  View_->SetNextFoodPickUpColour(foods);
  co_await Seconds(kLastBonusWaitTimer);
  model_.select_food_data = foods;
  RemoveSelectFood(true, false, 1);
  co_await AllGone();
  co_await Seconds(1);
}

// An item may add to the score.
Routine PuzzleController::ItemBonus() {
  const auto* item = master::GetStageItemPickUp(model_.use_item, &wire::ItemPuzzle::_up_score_pct);
  if (!item) {
    co_await View_->PlayerBonus().Leave();
    co_return;
  }
  const auto bonus = static_cast<int64_t>(static_cast<float>(model_.score) *
                                          (static_cast<float>(item->_up_score_pct) / 100));
  co_await View_->PlayerBonus().TurnAway();
  co_await View_->ItemBonus().Appear();
  co_await InstantiateAs<UIItemBonus>("puzzle/ItemBonus", &View_->GamePanel())->Run(bonus);
  model_.score += bonus;
  View_->SetScore();
  co_await View_->ItemBonus().Leave();
}

Routine PuzzleController::Report() {
  PuzzleStageInfo& stages = *GameDataInfo::Inst().stage_info;
  const wire::RequestPuzzleResult report = ReportOf(model_, stages.puzzle_character_id);
  std::shared_ptr<wire::ResponsePuzzleResult> reply;
  if (!ModeInfo::is_debug) reply = co_await Called(PuzzleApi::Result, report);
  const bool is_high_score = reply && reply->_before_high_score < report._score;
  if (is_high_score) stages.SetStageHighScore(model_.stage_id, report._score);
  LifeCycleManager::Inst().is_playing_puzzle = false;
  CueSoundManager::Inst().PlayBgm(Bgm::StageSelect);
  did_end({.stage_id = model_.stage_id,
           .score = model_.score,
           .combo_max = model_.combo_max,
           .main_food_id = model_.main_food_id,
           .main_food_num = model_.special_get_main_food_count,
           .card = model_.card,
           .is_high_score = is_high_score,
           .is_booked = reply != nullptr});
}

}  // namespace game
