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
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_result_model.h"
#include "state/story/food_and_puzzle.h"
#include "state/tables/master_lookups.h"

namespace game {

using namespace PuzzleDefine;

void PuzzleController::GameEnd() {
  model_.isGameStart = false;
  if (model_.isFever()) FeverEnd();
  skill_->StopEndTimerSkill();
  StopGimmick(true);
  _comboTimer.Reset();
  SetGuideOff();
  View_->SetNextFoodPickUpColor({});
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  hears_leaving_ = nullptr;
  Start(Ending());
}

Routine PuzzleController::Ending() {
  CueSoundManager::Instance().Stop();
  CueSoundManager::Instance().PlaySE(E_SE_Puzzle::TimeUp);
  co_await View_->ShowTimeUp();
  co_await LastBonus();
  co_await PlayerBonus();
  co_await ItemBonus();

  View_->ChangeSkillGaugeView(false);
  StopGimmick(false);
  model_.isGameEnd = true;
  Wait(true, true);
  if (auto* step = TutorialManager::Util::Running<FoodAndPuzzle>()) step->IsNotFinishPuzzle = false;
  co_await Report();
}

void PuzzleController::StopGimmick(bool lastBonus) {
  model_.ForEachGimmick([=](PuzzleGimmickBase& gimmick) { gimmick.GimmickStop(true, lastBonus); });
  if (!lastBonus) model_.GimmickObject.clear();
  for (const Piece& food : model_.FoodsData) {
    if (food->gimmick) food->gimmick->GimmickStop(true, lastBonus);
    if (!lastBonus) food->gimmick = nullptr;
  }
}

Routine PuzzleController::AllGone() {
  co_await Until([this] { return model_.RemoveNowFood.empty(); });
}

// Every bomb that is left goes off, one after the other. Before that the player sees what it will take.
Routine PuzzleController::LastBonus() {
  co_await View_->LastBonus().Appear();
  for (Pieces boms = model_.GetBomFood(); !boms.empty(); boms = model_.GetBomFood()) {
    const Piece bom = boms.front();
    for (float passed = 0; passed < DLastBonusWaitTimer; passed += TheClock().Delta()) {
      Pieces targets = GetBomTarget(model_, *bom, bom->bomDistance);
      std::erase_if(targets, [](const Piece& food) { return food->IsBom(); });
      targets.push_back(bom);
      View_->SetNextFoodPickUpColor(targets);
      co_await NextFrame();
    }
    model_.AddSelectFood(bom);
    RemoveSelectFood(true, false);
    co_await AllGone();
  }
  co_await View_->LastBonus().TurnAway();
}

// As full as the partner's gauge is, as many of the main foods on the board are won.
Routine PuzzleController::PlayerBonus() {
  co_await View_->PlayerBonus().Appear();
  Pieces foods;
  for (const Piece& food : model_.FoodsData) {
    if (food->data.DropId == model_.MainFoodId) foods.push_back(food);
  }
  if (foods.empty() || model_.SkillCounter == 0) co_return;
  const size_t share =
      foods.size() * static_cast<size_t>(model_.SkillCounter) / static_cast<size_t>(model_.SkillCounterMax);
  foods.resize(std::max<size_t>(share, 1));
  View_->SetNextFoodPickUpColor(foods);
  co_await Seconds(DLastBonusWaitTimer);
  model_.SelectFoodData = foods;
  RemoveSelectFood(true, false, 1);
  co_await AllGone();
  co_await Seconds(1);
}

// An item may add to the score.
Routine PuzzleController::ItemBonus() {
  const auto* item = master::GetStageItemPickUp(model_.UseItem, &wire::ItemPuzzle::_up_score_pct);
  if (!item) {
    co_await View_->PlayerBonus().Leave();
    co_return;
  }
  const auto bonus = static_cast<int64_t>(static_cast<float>(model_.Score) *
                                          (static_cast<float>(item->_up_score_pct) / 100));
  co_await View_->PlayerBonus().TurnAway();
  co_await View_->ItemBonus().Appear();
  co_await InstantiateAs<UIItemBonus>("Prefabs/Puzzle/UIItemBonus", &View_->GamePanel())->Run(bonus);
  model_.Score += bonus;
  View_->SetScore();
  co_await View_->ItemBonus().Leave();
}

Routine PuzzleController::Report() {
  GameDataPuzzleStageInfo& stages = *GameDataInfo::Inst().StageInfo;
  const wire::RequestPuzzleResult report = ReportOf(model_, stages.PuzzleCharacterId);
  std::shared_ptr<wire::ResponsePuzzleResult> reply;
  if (!GameDataModeInfo::isDebug) reply = co_await Called(PuzzleApi::Result, report);
  const bool is_high_score = reply && reply->_before_high_score < report._score;
  if (is_high_score) stages.SetStageHiScore(model_.StageId, report._score);
  LifeCycleManager::Inst().IsPlayingPuzzle = false;
  CueSoundManager::Instance().PlayBGM(E_BGM::StageSelect);
  DidEnd({.StageId = model_.StageId,
          .Score = model_.Score,
          .ComboMax = model_.ComboMax,
          .MainFoodId = model_.MainFoodId,
          .MainFoodNum = model_.SpecialGetMainFoodCount,
          .Character = model_.Character,
          .IsHighScore = is_high_score,
          .IsBooked = reply != nullptr});
}

}  // namespace game
