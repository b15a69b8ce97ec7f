// Gachas: cost and prizes.

#include "server/answers/gacha.h"

#include <cstdint>
#include <memory>
#include <vector>

#include "server/answers/requests.h"
#include "server/rules/festivals.h"
#include "server/rules/missions.h"
#include "server/rules/wealth.h"
#include "wire/api/gacha.h"

namespace server {
namespace {

using wire::Consumable;
using wire::Wealth;

// Answers a gacha draw: Draw checks the request, lets Pay take the cost, and then draws and hands
// over one prize for each place. Pay goes by the consumable type of the draw and refuses a type it
// has no case for. DrawPrize chooses in two weighted steps, first a group and then a prize in it.
// HandOver gives the prize or, failing that, sends crystals as a present.
void Pay(Player& player, const wire::GachaDetail& draw) {
  switch (Consumable{draw._consumable_type}) {
    case Consumable::Gems:
      return PayGems(player, draw._consumable_cost);
    case Consumable::Coins:
      return PayCoins(player, draw._consumable_cost);
    case Consumable::ItemGachaTickets:
      return PayItem(player, Wealth::ItemGachaTickets, draw._consumable_id, draw._consumable_cost);
  }
  Refuse(ResponseCode::BaseMasterError);
}

// There can only be no room for crystals, which replace second cards and costumes.
void HandOver(Player& player, const wire::GachaDetail& draw, const wire::GachaSecondLottery& prize) {
  if (Give(player, Wealth{prize._wealth_type}, prize._wealth_id, 1)) return;
  // The crystal depends on the prize's rarity alone, and the amount is the same for all rarities.
  const auto* crystal = player.tables.break_limit_items.Find(&wire::ItemBreakLimit::_rarity, prize._rarity);
  RefuseIf(!crystal, ResponseCode::BaseMasterError);
  SendPresent(player, wire::PresentRewardable::TooManyByGacha, draw._id, Wealth::ItemBreakLimits,
              crystal->_id, player.tables.gacha_double);
}

wire::ResponseGachaDraw Draw(Player& player, const wire::RequestGachaDraw& request) {
  const Tables& tables = player.tables;
  const wire::GachaDetail* draw = tables.gacha_draws.Find(request._gacha_detail_id);
  RefuseIf(!draw, ResponseCode::BaseInvalidRequestParam);
  // Both checks stand before Pay, so that an unknown or expired gacha costs nothing.
  RefuseIf(!IsInSeason(player, tables.event_gachas, &wire::EventGacha::_gacha_id, draw->_gacha_id),
           ResponseCode::GachaExpired);
  Pay(player, *draw);

  // Groups belong to this draw, but prizes to the whole gacha. Neither depends on the place, so
  // one lookup serves the whole loop.
  const auto groups = tables.gacha_groups.Where(&wire::GachaFirstLottery::_gacha_detail_id, draw->_id);
  const auto prizes = tables.gacha_prizes.Where(&wire::GachaSecondLottery::_gacha_id, draw->_gacha_id);
  wire::ResponseGachaDraw reply;
  for (int32_t place = 0; place < draw->_gacha_count; ++place) {
    // Places count from 0, so a draw of ten has places 0 to 9, and each can have its own groups.
    const auto& prize = DrawPrize(player.chance, wire::rules::PrizeGroupsAt(*draw, place, groups, prizes));
    HandOver(player, *draw, prize);
    // The reply names the prize drawn, even if HandOver sent crystals instead.
    reply._gacha_second_lottery_list.push_back(std::make_shared<wire::GachaSecondLottery>(prize));
  }
  // Counted once for each request, not for each prize.
  Did(player, Deed::Draw, draw->_id);
  reply._user_data = player.user.Share();
  reply._user_item_list = player.items.Changed();
  return reply;
}

}  // namespace

// A prize's chance is its group's share times its own share within the group. With group weights 1
// and 3, and two prizes of rate 1 in the second group, each of those has 3/4 * 1/2 = 3/8. The
// chosen group must have prizes, too, since the second result is an index into them.
const wire::GachaSecondLottery& DrawPrize(Chance& chance, std::span<const wire::rules::PrizeGroup> groups) {
  std::vector<int32_t> weights;
  for (const auto& group : groups) weights.push_back(group.weight);
  const auto& prizes = groups[chance.Weigh(weights)].prizes;
  // Without this, the group weights would stay in front of the rates and shift the index.
  weights.clear();
  for (const auto* prize : prizes) weights.push_back(prize->_rate);
  return *prizes[chance.Weigh(weights)];
}

void AddGacha(Requests& requests) {
  requests.Add(Draw);
}

}  // namespace server
