#pragma once
// The prizes of a gacha and their probabilities. The server draws with these functions, and the prize list
// shows them.

#include <cstdint>
#include <span>
#include <vector>

namespace wire {
struct GachaDetail;
struct GachaFirstLottery;
struct GachaSecondLottery;
}  // namespace wire

namespace wire::rules {

// Prizes of the same kind and rarity. A draw first picks a group by its weight, then one of its prizes by its
// `_rate`.
struct PrizeGroup {
  int32_t weight;
  std::vector<const GachaSecondLottery*> prizes;
};

// True if the prize at this index of a draw is guaranteed to be a good one. These are the last ones.
bool IsPromised(const GachaDetail& draw, int32_t place);

// The possible prizes at an index of a draw. `groups` and `prizes` may contain those of other gachas.
std::vector<PrizeGroup> PrizeGroupsAt(const GachaDetail& draw, int32_t place,
                                      std::span<const GachaFirstLottery* const> groups,
                                      std::span<const GachaSecondLottery* const> prizes);

// The probability of each prize; they add up to 1.
struct PrizeChance {
  const GachaSecondLottery* prize;
  double chance;
};
std::vector<PrizeChance> ChancesOf(std::span<const PrizeGroup> groups);

}  // namespace wire::rules
