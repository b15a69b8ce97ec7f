#pragma once
// A game of the puzzle, from よーい to its result.

#include <functional>
#include <memory>
#include <optional>
#include <string_view>
#include <vector>

#include "game/frame/life_cycle.h"
#include "game/frame/scene_base.h"
#include "game/frame/tap_sparkle.h"
#include "game/puzzle/puzzle_board.h"
#include "game/puzzle/puzzle_finger.h"
#include "state/puzzle/finished_puzzle.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace game {

class PauseMenu;

// Runs the phases of a game (Puzzle::Phase): the clock, pauses, the offer of more time, the bonuses and the
// report to the server. PuzzleBoard handles what happens on the board.
class PuzzleGame : public SceneBase {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzleGame";

  // Sets up a game with the player's partner, before the screen is visible. The game starts after
  // AssetBundleLoadComplete.
  void Init(const state::PuzzleStage& stage, std::vector<wire::Id<wire::ItemPuzzle>> use_item);
  // Called when the player has given up, or when the game was reported to the server. The last picture stays.
  std::function<void()> did_give_up;
  std::function<void(state::FinishedPuzzle played)> did_finish;

  PuzzleBoard& board() const { return *Board_; }
  state::Puzzle& puzzle() const { return Board_->puzzle(); }

  HANDLER(OnButtonStop);

  void OnFrame(float delta) override;

 private:
  // --- puzzle_game.cpp: up to time-up ---
  void GameStart();
  void SetGimmick(int gimmick_no);
  Routine WaitForTutorial();
  HANDLER(ReadyGoStart);
  HANDLER(ReadyGoEnd);
  void GameTimerUpdate(float delta);
  Routine Pause();
  Routine TimeUp();
  HANDLER(ReadyGoExtendStart);
  HANDLER(ReadyGoExtendEnd);

  // --- puzzle_ending.cpp: from time-up to the result ---
  void GameEnd();
  Routine Ending();
  Routine Hurry();
  Routine AllGone();
  Routine LastBonus();
  Routine PlayerBonus();
  Routine ItemBonus();
  Routine Report();
  void StopGimmicks(state::GimmickEnd why);

  FIELDS(Ref<PuzzleBoard>, Board_);
  FIELDS(Ref<PuzzleHud>, View_);

  PuzzleFinger finger_;
  std::vector<int> gimmicks_;
  state::Pieces reachable_;      // from the chain's end; reused in each frame
  std::shared_ptr<void> pause_;  // the menu or the offer of more time pauses the board
  bool wants_pause_ = false;     // the player has left the program
  bool has_offered_time_ = false;
  std::optional<NoSparkle> no_sparkle_;  // while the player may touch the board
  std::shared_ptr<void> hears_leaving_;
  std::optional<Undisturbed> undisturbed_;  // until the server has the result
};

}  // namespace game
