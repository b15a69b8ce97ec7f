// From time-up to the result: the bonuses.

#include <algorithm>
#include <cstdint>
#include <memory>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/ui/layouts.h"
#include "game/api/puzzle_api.h"
#include "game/puzzle/bonus_banner.h"
#include "game/puzzle/item_score.h"
#include "game/puzzle/puzzle_game.h"
#include "game/puzzle/puzzle_hud.h"
#include "game/sound/cue_sounds.h"
#include "state/common/debug.h"
#include "state/player/player.h"
#include "state/puzzle/finished_puzzle.h"
#include "state/puzzle/puzzle_bonus.h"
#include "state/puzzle/puzzle_gimmick_base.h"
#include "state/puzzle/puzzle_report.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/story/tutorial_steps.h"

namespace game {

using namespace state::PuzzleRules;
using Phase = state::Puzzle::Phase;

void PuzzleGame::GameEnd() {
  puzzle().phase = Phase::Bonuses;
  // Play stops before the gimmicks do, and both before Ending starts, so the bonuses work on a
  // board the player no longer changes.
  Board_->StopPlay();
  StopGimmicks(state::GimmickEnd::TimeUp);
  no_sparkle_.reset();
  hears_leaving_ = nullptr;
  Start(Ending());
}

// The order matters: bombs, partner and item follow each other because each step waits for the one
// before, and the item's bonus is worked out from the score the others have left. The report comes
// last, when the score is final.
Routine PuzzleGame::Ending() {
  TheCueSounds().Stop();
  TheCueSounds().PlaySe(SePuzzle::TimeUp);
  co_await View_->ShowTimeUp();
  // Runs beside the bonuses instead of being awaited, so a touch can speed them up at any point.
  const RoutineHandle hurry = Start(Hurry());
  co_await LastBonus();
  co_await PlayerBonus();
  co_await ItemBonus();

  View_->ShowSkillReady(false);
  // The second stop, after the one in GameEnd. This one also lets go of the gimmicks, which the
  // bonuses may still have needed.
  StopGimmicks(state::GimmickEnd::GameOver);
  // This also ends the wait in Hurry, which sets the clock back to its normal pace.
  puzzle().phase = Phase::Over;
  pause_ = Board_->Pause();
  if (auto* step = state::Tutorials::Running<state::FoodAndPuzzleStep>())
    step->progress = state::FoodAndPuzzleStep::Progress::Over;
  co_await Report();
}

void PuzzleGame::StopGimmicks(state::GimmickEnd why) {
  const bool is_over = why == state::GimmickEnd::GameOver;
  // Gimmicks of the board and gimmicks sitting on single foods are kept apart, so both have to be
  // told. Each is stopped before its reference is dropped.
  puzzle().ForEachGimmick([why](state::PuzzleGimmickBase& gimmick) { gimmick.GimmickStop(why); });
  if (is_over) puzzle().gimmicks.clear();
  for (const state::Piece& food : puzzle().pieces) {
    if (food->gimmick) food->gimmick->GimmickStop(why);
    if (is_over) food->gimmick = nullptr;
  }
}

// After a touch, time runs faster until the bonuses are over.
Routine PuzzleGame::Hurry() {
  View_->ShowHurry(true);
  co_await Until([] {
    return std::ranges::any_of(TheInput().touches(),
                               [](const Touch& touch) { return touch.phase == Touch::Phase::Began; });
  });
  View_->ShowHurry(false);
  // The destructor restores the pace, so the clock doesn't stay at four times its speed even if
  // the routine is destroyed while it waits.
  struct Haste {
    Haste() { TheClock().SetScale(4); }
    ~Haste() { TheClock().SetScale(1); }
  } const haste;
  co_await Until([this] { return puzzle().phase == Phase::Over; });
}

Routine PuzzleGame::AllGone() {
  // Foods taken off the board stay in `leaving` until they are gone. Waiting for that keeps one
  // bonus from running into the next.
  co_await Until([this] { return puzzle().leaving.empty(); });
}

// Explodes all bombs that are left, one after the other. Before each, shows what it will remove.
Routine PuzzleGame::LastBonus() {
  co_await View_->LastBonus().Appear();
  // The bombs are looked up afresh after each explosion, because the board has changed since the
  // last list was made.
  for (state::Pieces bombs = puzzle().GetBombs(); !bombs.empty(); bombs = puzzle().GetBombs()) {
    const state::Piece bomb = bombs.front();
    for (float passed = 0; passed < kSecondsBeforeBonuses; passed += TheClock().Delta()) {
      // Worked out again each frame, since foods may still move and come into reach or leave it.
      state::Pieces targets = state::GetBlastTargets(puzzle(), *bomb, bomb->bomb_distance);
      // Other bombs are not shown as targets. This also drops the bomb itself if it was among
      // them, so it is added back once below.
      std::erase_if(targets, [](const state::Piece& food) { return food->IsBomb(); });
      targets.push_back(bomb);
      View_->Highlight(targets);
      co_await NextFrame();
    }
    puzzle().AddToChain(bomb);
    Board_->EndChain();
    co_await AllGone();
  }
  co_await View_->LastBonus().TurnAway();
}

Routine PuzzleGame::PlayerBonus() {
  co_await View_->PlayerBonus().Appear();
  const state::Pieces foods = state::GetPartnerBonus(puzzle());
  // The banner is still up at this point, with or without foods. ItemBonus takes it away.
  if (foods.empty()) co_return;
  View_->Highlight(foods);
  co_await Seconds(kSecondsBeforeBonuses);
  // The chain is set as a whole, not piece by piece through AddToChain, so the foods needn't fit
  // each other as in a drawn chain.
  puzzle().chain = foods;
  // A shortest length of 1 lets even a single food count.
  Board_->EndChain({.shortest = 1});
  co_await AllGone();
  co_await Seconds(1);
}

// An item may add to the score.
Routine PuzzleGame::ItemBonus() {
  const int64_t bonus = state::GetItemBonus(puzzle(), puzzle().score);
  // Without an item bonus the partner's banner leaves for good; otherwise it turns away to make
  // room for the item's.
  if (bonus == 0) {
    co_await View_->PlayerBonus().Leave();
    co_return;
  }
  co_await View_->PlayerBonus().TurnAway();
  co_await View_->ItemBonus().Appear();
  co_await InstantiateAs<ItemScore>("puzzle/ItemScore", &View_->GamePanel())->Run(bonus);
  // The score grows only after the count has been shown, and ShowScore then brings the display up
  // to date.
  puzzle().score += bonus;
  View_->ShowScore();
  co_await View_->ItemBonus().Leave();
}

Routine PuzzleGame::Report() {
  state::PuzzleStages& stages = *state::ThePlayer().stages;
  const wire::RequestPuzzleResult report = state::ReportOf(puzzle(), stages.puzzle_character_id);
  std::shared_ptr<wire::ResponsePuzzleResult> reply;
  // In a test game nothing is sent and the reply stays null. What follows must therefore work
  // without one.
  if (!state::Debug::is_test_game) reply = co_await PuzzleApi::Result(report);
  // Only a better score counts: with 5000 before, 5000 is no high score and 5001 is. Without a
  // reply it is never one.
  const bool is_high_score = reply && reply->_before_high_score < report._score;
  if (is_high_score) stages.SetStageHighScore(puzzle().stage_id, report._score);
  undisturbed_.reset();
  TheCueSounds().PlayBgm(Bgm::StageSelect);
  did_finish({.stage_id = puzzle().stage_id,
              .score = puzzle().score,
              .combo_max = puzzle().combo_max,
              .main_food_id = puzzle().main_food_id,
              .main_food_num = puzzle().found_main_foods,
              .card = puzzle().card,
              .is_high_score = is_high_score,
              .is_booked = reply != nullptr});
}

}  // namespace game
