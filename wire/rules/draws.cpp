/*
 * Works out which prizes a draw can give at an index and how likely each is. PrizeGroupsAt selects
 * and weighs the groups, and ChancesOf turns them into probabilities. The results point to the
 * caller's rows, which must outlive them.
 */
#include "wire/rules/draws.h"

#include <utility>

#include "wire/structures/master_gacha.h"

namespace wire::rules {

bool IsPromised(const GachaDetail& draw, int32_t place) {
  // With 10 prizes of which 1 is promised, only index 9 qualifies.
  return place >= draw._gacha_count - draw._decision_count;
}

std::vector<PrizeGroup> PrizeGroupsAt(const GachaDetail& draw, int32_t place,
                                      std::span<const GachaFirstLottery* const> groups,
                                      std::span<const GachaSecondLottery* const> prizes) {
  std::vector<PrizeGroup> possible;
  for (const GachaFirstLottery* row : groups) {
    if (row->_gacha_detail_id != draw._id) continue;
    PrizeGroup group{IsPromised(draw, place) ? row->_decision_rate : row->_rate, {}};
    for (const GachaSecondLottery* prize : prizes) {
      if (prize->_gacha_id == draw._gacha_id && prize->_rarity == row->_rarity &&
          prize->_wealth_type == row->_wealth_type && prize->_rate > 0) {
        group.prizes.push_back(prize);
      }
    }
    // Dropping groups that can't be drawn leaves their share to the others and keeps the divisions
    // in ChancesOf away from zero.
    if (group.weight > 0 && !group.prizes.empty()) possible.push_back(std::move(group));
  }
  return possible;
}

std::vector<PrizeChance> ChancesOf(std::span<const PrizeGroup> groups) {
  double all = 0;
  for (const PrizeGroup& group : groups) all += group.weight;
  std::vector<PrizeChance> chances;
  for (const PrizeGroup& group : groups) {
    double in_group = 0;
    for (const auto* prize : group.prizes) in_group += prize->_rate;
    // With group weights 30 and 70, rates 1 and 3 in the first group give 0.075 and 0.225.
    for (const auto* prize : group.prizes)
      chances.push_back({prize, group.weight / all * prize->_rate / in_group});
  }
  return chances;
}

}  // namespace wire::rules
