#pragma once
// What a gacha can give, and how likely each prize is. The server draws by it, the prize list prints it.

#include <cstdint>
#include <span>
#include <vector>

namespace wire {
struct GachaDetail;
struct GachaFirstLottery;
struct GachaSecondLottery;
}  // namespace wire

namespace wire::rules {

// Prizes of one kind with as many stars. A draw finds the group first, then one of its prizes; each is as
// likely as its `_rate`.
struct PrizeGroup {
  int32_t weight;
  std::vector<const GachaSecondLottery*> prizes;
};

// Whether the prize at this place of a draw, from 0, is one of those that are promised: the last ones.
bool IsPromised(const GachaDetail& draw, int32_t place);

// What can come out at a place of a draw. `groups` and `prizes` may hold those of other gachas too.
std::vector<PrizeGroup> PrizeGroupsAt(const GachaDetail& draw, int32_t place,
                                      std::span<const GachaFirstLottery* const> groups,
                                      std::span<const GachaSecondLottery* const> prizes);

// The same, prize by prize; the chances add up to 1.
struct PrizeChance {
  const GachaSecondLottery* prize;
  double chance;
};
std::vector<PrizeChance> ChancesOf(std::span<const PrizeGroup> groups);

}  // namespace wire::rules
