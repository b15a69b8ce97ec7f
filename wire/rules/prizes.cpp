/*
 * Finds the rank that a score reaches and the foods that it earns. RankShare relies on RankOf for
 * the rank and adds the way to the next one.
 */
#include "wire/rules/prizes.h"

#include <algorithm>

#include "wire/structures/master_puzzle.h"

namespace wire::rules {

const StageScore* RankOf(std::span<const StageScore* const> ranks, int64_t score) {
  // A score below the lowest boundary still gets the first rank.
  const StageScore* reached = ranks.empty() ? nullptr : ranks.front();
  for (const StageScore* rank : ranks) {
    // Stopping here needs ascending boundaries; a score equal to one has reached it.
    if (rank->_boundary_score > score) break;
    reached = rank;
  }
  return reached;
}

float RankShare(std::span<const StageScore* const> ranks, int64_t score) {
  const auto reached = std::ranges::find(ranks, RankOf(ranks, score));
  // Without ranks, RankOf returns null and nothing is found.
  if (reached == ranks.end()) return 0;
  const auto next = reached + 1;
  if (next == ranks.end()) return static_cast<float>(ranks.size());
  // With boundaries of 2000 and 3000 for the third and fourth ranks, 2400 gives 2 + 400/1000 =
  // 2.4.
  const int64_t begin = (*reached)->_boundary_score, end = (*next)->_boundary_score;
  return static_cast<float>(reached - ranks.begin()) +
         static_cast<float>(score - begin) / static_cast<float>(end - begin);
}

std::vector<Prize> PrizesAt(const StageScore& rank, const Stage& stage) {
  std::vector<Prize> prizes = {{stage._vege_id1, rank._get_food_num1},
                               {stage._vege_id2, rank._get_food_num2},
                               {stage._vege_id3, rank._get_food_num3},
                               {stage._vege_id4, rank._get_food_num4},
                               {stage._vege_id5, rank._get_food_num5}};
  // Unused places of the stage have no piece. A count of 0 is kept.
  std::erase_if(prizes, [](const Prize& prize) { return prize.piece == 0; });
  return prizes;
}

bool CountsChains(const Stage& stage) {
  return stage._mode != 0;
}

}  // namespace wire::rules
