#pragma once
// The result of a puzzle game.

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

class Card;

// Passed from the game to its result screen.
struct FinishedPuzzle {
  wire::Id<wire::Stage> stage_id;
  int64_t score = 0;  // with all bonuses
  int64_t combo_max = 0;
  wire::Id<wire::Vege> main_food_id;  // the main food
  int main_food_num = 0;              // how many of it skills and gimmicks have found
  std::shared_ptr<Card> card;         // the partner's card from before the game
  bool is_high_score = false;
  bool is_booked = false;  // the server has accepted the result: otherwise there are no foods

  // --- derived from it ---
  // See wire/rules/prizes.h.
  float RankShare() const;
  // wire::ScoreRank
  int Rank() const;

  // The foods won, the main food first, without those that skills and gimmicks have found.
  struct Counter {
    wire::Id<wire::Food> id;
    int count;

    bool operator==(const Counter&) const = default;
  };
  std::vector<Counter> FoodsWon() const;

  // The exp that the card has gained from the game to `after`.
  int ExpWon(const Card& after) const;

  // The text for sharing the score.
  std::string ScoreText() const;
};

}  // namespace state
