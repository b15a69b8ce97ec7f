#pragma once
// A game of the puzzle as it stands.

#include <deque>
#include <map>

#include "state/puzzle/puzzle_piece.h"
#include "state/puzzle/puzzle_stage_master_data.h"

namespace wire {
struct ItemPuzzle;
}

namespace state {

class CardData;
class FoodData;

// The board, the chain under the finger, what is on its way off the board, the gauges and the score. It knows
// no screen: the controller shows what changes here, skills and gimmicks read and change it too.
//
// What a chain may take is in puzzle_chain.h, what it takes in puzzle_removal.h, what that is worth in
// puzzle_score.h.
class PuzzleModel {
 public:
  PuzzleModel() = default;
  // A new game. Chance chooses the main food, and what an item leaves out; never a specialty of the card.
  PuzzleModel(const PuzzleStageMasterData& stage, std::shared_ptr<CardData> card,
              std::vector<wire::Id<wire::ItemPuzzle>> use_item);

  // --- what is played ---
  wire::Id<wire::Stage> stage_id;
  PuzzleDefine::PuzzleGameMode game_mode = PuzzleDefine::PuzzleGameMode::Normal;
  std::shared_ptr<CardData> card;                    // the partner, as she was at the start
  std::vector<wire::Id<wire::ItemPuzzle>> use_item;  // items of the stage that were taken along
  // What falls, in the order that PuzzlePiece::kind counts. The main food fills the partner's gauge.
  std::vector<std::shared_ptr<FoodData>> food_kinds;
  wire::Id<wire::Vege> main_food_id;
  bool CountsChains() const { return game_mode == PuzzleDefine::PuzzleGameMode::CountDown; }
  // Of these ids, those that the card has as a specialty count double.
  bool IsSpecialtyId(wire::Id<wire::Vege> piece) const;

  int food_big_chain_count = 0;  // a chain that counts for so many makes its neighbours large

  // --- how far the game is ---
  enum class Phase {
    Waiting,       // behind the curtain
    GettingReady,  // the foods fall, よーい
    Running,       // from スタート！ to time-up
    Bonuses,
    Over  // the last picture stays
  };
  Phase phase = Phase::Waiting;
  bool IsRunning() const { return phase == Phase::Running; }
  int holds = 0;  // of PuzzleBoard::Hold
  bool IsHeld() const { return holds > 0; }
  // The player may draw, and the clock runs.
  bool IsPlaying() const { return IsRunning() && !IsHeld(); }

  // --- time: seconds, or chains where those are counted ---
  float seconds_left = 0, seconds_max = 0;
  int chains_left = 0, chains_max = 0;
  void AddTime(float seconds);
  // Neither seconds nor chains are left.
  bool IsTimeUp() const { return CountsChains() ? chains_left <= 0 : seconds_left <= 0; }

  // --- the board ---
  Pieces pieces;
  Pieces held_by_gimmicks;  // off the board, but still seen there
  // Those of the stage. What marks a single piece is that piece's.
  std::vector<engine::Ref<PuzzleGimmickBase>> gimmicks;
  template <typename Call>
  void ForEachGimmick(Call call) const {
    for (const auto& gimmick : gimmicks) {
      if (gimmick) call(*gimmick);
    }
  }
  // There is room for one more piece.
  bool HasRoom() const;
  // Puts a new piece of that kind, a bomb or a seed on the board. `slot` is that of what shows it.
  Piece AddFood(int kind, size_t slot);
  Piece AddBomb(float distance, size_t slot);
  Piece AddSeed(size_t slot);
  // It turns into another kind, with rules of its own.
  void ChangeFood(PuzzlePiece& food, int kind) const;
  // From the board into the hands of a gimmick, and out of them: then it is gone.
  void GiveToGimmick(const Piece& food);
  void TakeFromGimmick(const Piece& food) { std::erase(held_by_gimmicks, food); }
  Pieces GetBombs() const;
  Pieces GetLargeFoods() const;
  Pieces GetSmallFoods() const;

  // --- the chain that is being drawn, in its order ---
  Pieces chain;
  bool HasChain() const { return !chain.empty(); }
  // The kind that it is made of; -1 without one, and after a bomb.
  int ChainKind() const { return HasChain() ? chain.front()->kind : -1; }
  // Does nothing if the piece is in it already.
  void AddToChain(const Piece& food);
  bool IsInChain(const Piece& food) const;

  // --- what was taken goes off the board, chain after chain, piece by piece ---
  struct Batch {
    Pieces foods;
    PuzzleDefine::Pace pace;
  };
  std::deque<Batch> leaving;
  // The chain becomes the last batch. What marks its pieces may let go of them.
  void SendChainOff(PuzzleDefine::Pace pace);
  // The first batch that stands still goes on like this.
  void SetPaceOfStopped(PuzzleDefine::Pace pace);

  // What a piece brought.
  struct Harvest {
    Piece food;
    bool is_main_food = false;
    bool fills_skill = false;   // the partner's skill is ready now
    bool begins_fever = false;  // the fever's gauge is full now
    bool is_last_of_batch = false;
  };
  // Takes the next piece off; there must be one. Main foods fill the skill's gauge or, while the skill
  // doesn't let them, that of the fever like all others.
  Harvest TakeNextOff(bool fills_skill_gauge);
  // Main foods that a skill or a gimmick has found.
  void FindMainFood(int count);

  // --- gauges ---
  int fever_counter = 0, fever_max = 0;
  float fever_time = 0, fever_add_time = 0;  // how long a fever lasts, and what it adds to the clock
  bool IsFever() const { return fever_max > 0 && fever_counter >= fever_max; }
  int skill_counter = 0, skill_counter_max = 0;
  bool IsSkillOk() const { return skill_counter_max > 0 && skill_counter >= skill_counter_max; }
  // The skill is used: its gauge is empty again.
  void ResetSkillCount();

  // --- combos ---
  int combo_counter = 0, combo_max = 0;
  void AddComboCounter();
  void ResetComboCounter();
  // The combo has earned a bomb; the next one is due later.
  bool HasEarnedBomb() const { return IsRunning() && combo_counter >= next_combo_bomb_; }
  void SetNextComboBombTiming();

  // --- score ---
  int64_t score = 0;       // so far
  int64_t base_score = 0;  // of one piece
  // SymbolDefine::ScoreRank, and how far from there to the next, 0 to 1; 0 at the highest.
  int RankOf(int64_t score) const;
  int GetNowRank() const { return RankOf(score); }
  float GetRankProgress() const;

  // --- what the result tells ---
  std::map<wire::Id<wire::Vege>, int> foods_won;  // each food of the stage
  int found_main_foods = 0;                       // found by skills and gimmicks
  int bomb_attack_count = 0;
  int skill_run_count = 0;

 private:
  void LeaveOneOut();
  bool IsSpecialty(const FoodData& food) const;
  // Doubled in a fever, and again for a specialty.
  void AddGetFood(wire::Id<wire::Vege> piece, int count);
  // True if that has filled the gauge.
  static bool Fill(int& gauge, int max, int points);

  int next_combo_bomb_ = PuzzleDefine::NextComboBomb(0);
};

}  // namespace state
