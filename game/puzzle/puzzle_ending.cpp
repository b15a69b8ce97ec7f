// From time-up to the result: the bonuses.

#include <algorithm>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/ui/layouts.h"
#include "game/api/puzzle_api.h"
#include "game/frame/life_cycle_manager.h"
#include "game/frame/touch_effect_control.h"
#include "game/puzzle/puzzle_controller.h"
#include "game/puzzle/puzzle_view.h"
#include "game/puzzle/ui_bonus_banner.h"
#include "game/puzzle/ui_item_bonus.h"
#include "game/sound/cue_sound_manager.h"
#include "state/common/debug_info.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_result_model.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/story/tutorial_steps.h"

namespace game {

using namespace state::PuzzleDefine;
using Phase = state::PuzzleModel::Phase;

void PuzzleController::GameEnd() {
  model().phase = Phase::Bonuses;
  Board_->StopPlay();
  StopGimmicks(state::GimmickEnd::TimeUp);
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  hears_leaving_ = nullptr;
  Start(Ending());
}

Routine PuzzleController::Ending() {
  CueSoundManager::Inst().Stop();
  CueSoundManager::Inst().PlaySe(SePuzzle::TimeUp);
  co_await View_->ShowTimeUp();
  const RoutineHandle hurry = Start(Hurry());
  co_await LastBonus();
  co_await PlayerBonus();
  co_await ItemBonus();

  View_->ShowSkillReady(false);
  StopGimmicks(state::GimmickEnd::GameOver);
  model().phase = Phase::Over;
  pause_ = Board_->Hold();
  if (auto* step = state::TutorialManager::Running<state::FoodAndPuzzleStep>())
    step->progress = state::FoodAndPuzzleStep::Progress::Over;
  co_await Report();
}

void PuzzleController::StopGimmicks(state::GimmickEnd why) {
  const bool is_over = why == state::GimmickEnd::GameOver;
  model().ForEachGimmick([why](state::PuzzleGimmickBase& gimmick) { gimmick.GimmickStop(why); });
  if (is_over) model().gimmicks.clear();
  for (const state::Piece& food : model().pieces) {
    if (food->gimmick) food->gimmick->GimmickStop(why);
    if (is_over) food->gimmick = nullptr;
  }
}

// After a touch, time runs faster until the bonuses are over.
Routine PuzzleController::Hurry() {
  View_->ShowHurry(true);
  co_await Until([] {
    return std::ranges::any_of(TheInput().touches(),
                               [](const Touch& touch) { return touch.phase == Touch::Phase::Began; });
  });
  View_->ShowHurry(false);
  struct Haste {
    Haste() { TheClock().SetScale(4); }
    ~Haste() { TheClock().SetScale(1); }
  } const haste;
  co_await Until([this] { return model().phase == Phase::Over; });
}

Routine PuzzleController::AllGone() {
  co_await Until([this] { return model().leaving.empty(); });
}

// Explodes all bombs that are left, one after the other. Before each, shows what it will remove.
Routine PuzzleController::LastBonus() {
  co_await View_->LastBonus().Appear();
  for (state::Pieces bombs = model().GetBombs(); !bombs.empty(); bombs = model().GetBombs()) {
    const state::Piece bomb = bombs.front();
    for (float passed = 0; passed < kSecondsBeforeBonuses; passed += TheClock().Delta()) {
      state::Pieces targets = state::GetBlastTargets(model(), *bomb, bomb->bomb_distance);
      std::erase_if(targets, [](const state::Piece& food) { return food->IsBomb(); });
      targets.push_back(bomb);
      View_->Highlight(targets);
      co_await NextFrame();
    }
    model().AddToChain(bomb);
    Board_->EndChain();
    co_await AllGone();
  }
  co_await View_->LastBonus().TurnAway();
}

Routine PuzzleController::PlayerBonus() {
  co_await View_->PlayerBonus().Appear();
  const state::Pieces foods = state::GetPartnerBonus(model());
  if (foods.empty()) co_return;
  View_->Highlight(foods);
  co_await Seconds(kSecondsBeforeBonuses);
  model().chain = foods;
  Board_->EndChain({.shortest = 1});
  co_await AllGone();
  co_await Seconds(1);
}

// An item may add to the score.
Routine PuzzleController::ItemBonus() {
  const int64_t bonus = state::GetItemBonus(model(), model().score);
  if (bonus == 0) {
    co_await View_->PlayerBonus().Leave();
    co_return;
  }
  co_await View_->PlayerBonus().TurnAway();
  co_await View_->ItemBonus().Appear();
  co_await InstantiateAs<UIItemBonus>("puzzle/ItemBonus", &View_->GamePanel())->Run(bonus);
  model().score += bonus;
  View_->ShowScore();
  co_await View_->ItemBonus().Leave();
}

Routine PuzzleController::Report() {
  state::PuzzleStageInfo& stages = *state::GameDataInfo::Inst().stage_info;
  const wire::RequestPuzzleResult report = state::ReportOf(model(), stages.puzzle_character_id);
  std::shared_ptr<wire::ResponsePuzzleResult> reply;
  if (!state::ModeInfo::is_debug) reply = co_await PuzzleApi::Result(report);
  const bool is_high_score = reply && reply->_before_high_score < report._score;
  if (is_high_score) stages.SetStageHighScore(model().stage_id, report._score);
  LifeCycleManager::Inst().is_playing_puzzle = false;
  CueSoundManager::Inst().PlayBgm(Bgm::StageSelect);
  did_finish({.stage_id = model().stage_id,
              .score = model().score,
              .combo_max = model().combo_max,
              .main_food_id = model().main_food_id,
              .main_food_num = model().found_main_foods,
              .card = model().card,
              .is_high_score = is_high_score,
              .is_booked = reply != nullptr});
}

}  // namespace game
