/*
 * Works out what the end of the game adds: the partner's foods, the blasts of the remaining bombs
 * and the item's percentage. The estimate combines them without changing the puzzle, and
 * IsMoreTimeWorthwhile compares its rank with the present one.
 */
#include "state/puzzle/puzzle_bonus.h"

#include <algorithm>
#include <iterator>

#include "state/puzzle/puzzle_removal.h"
#include "state/puzzle/puzzle_score.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_puzzle.h"

namespace state {

Pieces GetPartnerBonus(const Puzzle& puzzle) {
  Pieces foods;
  if (puzzle.skill_counter == 0) return foods;
  std::ranges::copy_if(puzzle.pieces, std::back_inserter(foods),
                       [&](const Piece& food) { return food->rules.drop_id == puzzle.main_food_id; });
  const size_t share = foods.size() * static_cast<size_t>(puzzle.skill_counter) /
                       static_cast<size_t>(puzzle.skill_counter_max);
  // With 7 main foods and a gauge at 10 of 20, the share is 70 / 20, rounded down to 3. The outer
  // minimum keeps an empty list empty.
  foods.resize(std::min(foods.size(), std::max<size_t>(share, 1)));
  return foods;
}

int64_t GetItemBonus(const Puzzle& puzzle, int64_t score) {
  const auto* item = master::FindStageItemPickUp(puzzle.use_item, &wire::ItemPuzzle::_up_score_pct);
  return item ? static_cast<int64_t>(static_cast<float>(score) *
                                     (static_cast<float>(item->_up_score_pct) / 100))
              : 0;
}

int64_t EstimateFinalScore(const Puzzle& puzzle) {
  int64_t score = puzzle.score;
  for (const Piece& bomb : puzzle.GetBombs()) {
    // Each blast is worked out on the same unchanged board.
    Pieces blast = GetBlastTargets(puzzle, *bomb, bomb->bomb_distance);
    blast.push_back(bomb);
    score += GetScore(puzzle, blast, 0);
  }
  if (const Pieces foods = GetPartnerBonus(puzzle); !foods.empty()) score += GetScore(puzzle, foods, 0);
  // Comes last, since the percentage applies to the other bonuses too.
  return score + GetItemBonus(puzzle, score);
}

bool IsMoreTimeWorthwhile(const Puzzle& puzzle) {
  constexpr float kNear = 0.8f;
  return puzzle.GetRankProgress() > kNear && puzzle.RankOf(EstimateFinalScore(puzzle)) == puzzle.GetNowRank();
}

}  // namespace state
