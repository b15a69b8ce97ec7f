#pragma once
// A game of the puzzle that is over.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Food;
struct Stage;
struct Vege;
}  // namespace wire

namespace state {

class CardData;

// What the game hands to its result screen.
struct PuzzleResultModel {
  wire::Id<wire::Stage> stage_id;
  int64_t score = 0;  // with all bonuses
  int64_t combo_max = 0;
  wire::Id<wire::Vege> main_food_id;  // the piece that was the main one
  int main_food_num = 0;              // foods of it that were found on the way
  std::shared_ptr<CardData> card;     // the partner's card from before the game
  bool is_high_score = false;
  bool is_booked = false;  // the server has taken the result: only then are there foods

  // --- what follows from it ---
  // See wire/rules/prizes.h.
  float RankShare() const;
  // SymbolDefine::ScoreRank
  int Rank() const;

  // The foods won, the main one first, without those that were found on the way.
  struct Counter {
    wire::Id<wire::Food> id;
    int count;

    bool operator==(const Counter&) const = default;
  };
  std::vector<Counter> FoodsWon() const;

  // How much experience lies between the partner of the game and `after`.
  int ExpWon(const CardData& after) const;

  // What friends are told.
  std::string ScoreText() const;
};

}  // namespace state
