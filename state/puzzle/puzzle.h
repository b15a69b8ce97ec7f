#pragma once
// The state of a puzzle game.

#include <cstdint>
#include <deque>
#include <map>
#include <memory>
#include <vector>

#include "state/puzzle/puzzle_piece.h"
#include "state/puzzle/puzzle_stage.h"

namespace wire {
struct ItemPuzzle;
}

namespace state {

class Card;
class Food;

// The board, the current chain, the pieces that are leaving the board, the gauges and the score. It doesn't
// depend on any screen: PuzzleBoard shows the changes. Skills and gimmicks read and change it, too.
//
// puzzle_chain.h has the rules for linking pieces, puzzle_removal.h for taking them, puzzle_score.h the
// points.
class Puzzle {
 public:
  Puzzle() = default;
  // A new game. The main food is random. An item leaves out a random food, but no specialty of the card.
  Puzzle(const PuzzleStage& stage, std::shared_ptr<Card> card,
         std::vector<wire::Id<wire::ItemPuzzle>> use_item);

  // --- the settings of the game ---
  wire::Id<wire::Stage> stage_id;
  PuzzleRules::PuzzleGameMode game_mode = PuzzleRules::PuzzleGameMode::Normal;
  std::shared_ptr<Card> card;                        // the partner, as at the start of the game
  std::vector<wire::Id<wire::ItemPuzzle>> use_item;  // items of the stage that were taken along
  // The foods that fall, indexed by PuzzlePiece::kind. The main food fills the partner's gauge.
  std::vector<std::shared_ptr<Food>> food_kinds;
  wire::Id<wire::Vege> main_food_id;
  bool CountsChains() const { return game_mode == PuzzleRules::PuzzleGameMode::CountDown; }
  // Whether this food is a specialty of the card; such foods count double.
  bool IsSpecialtyId(wire::Id<wire::Vege> piece) const;

  int food_big_chain_count = 0;  // chains of this length make the pieces at their end large

  // --- how far the game is ---
  enum class Phase {
    Waiting,       // the screen is still covered
    GettingReady,  // the foods fall, よーい
    Running,       // from スタート！ to time-up
    Bonuses,
    Over  // the last picture stays
  };
  Phase phase = Phase::Waiting;
  bool IsRunning() const { return phase == Phase::Running; }
  int pauses = 0;  // the number of PuzzleBoard::Pause objects
  bool IsPaused() const { return pauses > 0; }
  // The player may draw, and the clock runs.
  bool IsPlaying() const { return IsRunning() && !IsPaused(); }

  // --- time: seconds, or chains where those are counted ---
  float seconds_left = 0, seconds_max = 0;
  int chains_left = 0, chains_max = 0;
  void AddTime(float seconds);
  // Neither seconds nor chains are left.
  bool IsTimeUp() const { return CountsChains() ? chains_left <= 0 : seconds_left <= 0; }

  // --- the board ---
  Pieces pieces;
  Pieces held_by_gimmicks;  // off the board, but still visible
  // The stage's gimmicks. Those that mark a single piece are in PuzzlePiece::gimmick.
  std::vector<engine::Ref<PuzzleGimmickBase>> gimmicks;
  template <typename Call>
  void ForEachGimmick(Call call) const {
    for (const auto& gimmick : gimmicks) {
      if (gimmick) call(*gimmick);
    }
  }
  // There is room for one more piece.
  bool HasRoom() const;
  // Puts a new food, bomb or seed on the board. `slot` is that of the object that shows it.
  Piece AddFood(int kind, size_t slot);
  Piece AddBomb(float distance, size_t slot);
  Piece AddSeed(size_t slot);
  // Turns a piece into another kind, with that kind's rules.
  void ChangeFood(PuzzlePiece& food, int kind) const;
  // Moves a piece from the board to a gimmick. TakeFromGimmick then removes it.
  void GiveToGimmick(const Piece& food);
  void TakeFromGimmick(const Piece& food) { std::erase(held_by_gimmicks, food); }
  Pieces GetBombs() const;
  Pieces GetLargeFoods() const;
  Pieces GetSmallFoods() const;

  // --- the chain that is being drawn, in its order ---
  Pieces chain;
  bool HasChain() const { return !chain.empty(); }
  // The kind of its pieces; -1 without a chain, and for one that begins with a bomb.
  int ChainKind() const { return HasChain() ? chain.front()->kind : -1; }
  // Does nothing if the piece is in it already.
  void AddToChain(const Piece& food);
  bool IsInChain(const Piece& food) const;

  // --- taken pieces leave the board chain by chain, piece by piece ---
  struct Batch {
    Pieces foods;
    PuzzleRules::Pace pace;
  };
  std::deque<Batch> leaving;
  // Adds the chain as the last batch. Gimmicks may release its pieces.
  void SendChainOff(PuzzleRules::Pace pace);
  // Sets the pace of the first stopped batch.
  void SetPaceOfStopped(PuzzleRules::Pace pace);

  // What a removed piece has yielded.
  struct Harvest {
    Piece food;
    bool is_main_food = false;
    bool fills_skill = false;   // the partner's skill is ready now
    bool begins_fever = false;  // the fever's gauge is full now
    bool is_last_of_batch = false;
  };
  // Takes the next piece off; there must be one. Main foods fill the skill's gauge if `fills_skill_gauge`,
  // otherwise the fever's gauge, like all other foods.
  Harvest TakeNextOff(bool fills_skill_gauge);
  // Adds main foods that a skill or a gimmick has found.
  void AddFoundMainFood(int count);

  // --- gauges ---
  int fever_counter = 0, fever_max = 0;
  float fever_time = 0, fever_add_time = 0;  // how long a fever lasts, and what it adds to the clock
  bool IsFever() const { return fever_max > 0 && fever_counter >= fever_max; }
  int skill_counter = 0, skill_counter_max = 0;
  bool IsSkillOk() const { return skill_counter_max > 0 && skill_counter >= skill_counter_max; }
  // Empties the skill's gauge after use.
  void ResetSkillCount();

  // --- combos ---
  int combo_counter = 0, combo_max = 0;
  void AddComboCounter();
  void ResetComboCounter();
  // Whether the combo has earned a bomb. SetNextComboBombTiming then moves on to the next one.
  bool HasEarnedBomb() const { return IsRunning() && combo_counter >= next_combo_bomb_; }
  void SetNextComboBombTiming();

  // --- score ---
  int64_t score = 0;       // so far
  int64_t base_score = 0;  // of one piece
  // The wire::ScoreRank, and the progress to the next one, 0 to 1; 0 at the highest.
  int RankOf(int64_t score) const;
  int GetNowRank() const { return RankOf(score); }
  float GetRankProgress() const;

  // --- for the result ---
  std::map<wire::Id<wire::Vege>, int> foods_won;  // each food of the stage
  int found_main_foods = 0;                       // found by skills and gimmicks
  int bomb_attack_count = 0;
  int skill_run_count = 0;

 private:
  void LeaveOneOut();
  bool IsSpecialty(const Food& food) const;
  // Doubles the count in a fever, and doubles it again for a specialty.
  void AddGetFood(wire::Id<wire::Vege> piece, int count);
  // True if this has filled the gauge.
  static bool Fill(int& gauge, int max, int points);

  int next_combo_bomb_ = PuzzleRules::NextComboBomb(0);
};

}  // namespace state
