#include "server/rules/wealth.h"

#include <algorithm>
#include <limits>

#include "server/rules/dishes.h"
#include "server/rules/missions.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::Wealth;
namespace values = wire::values;

int32_t Sum(int64_t a, int64_t b) {
  return static_cast<int32_t>(std::min<int64_t>(a + b, std::numeric_limits<int32_t>::max()));
}

// Takes `amount` out of a purse; `amount` is then what is still missing.
void Take(int32_t& purse, int32_t& amount) {
  const int32_t taken = std::min(purse, amount);
  purse -= taken;
  amount -= taken;
}

const wire::UserItem* FindItem(const Player& player, int32_t kind, uint64_t item) {
  const auto found = player.items.Where(
      [&](const wire::UserItem& row) { return row._useable_type == kind && row._useable_id == item; });
  return found.empty() ? nullptr : found.front();
}

// Adds to a row with a number. Returns false if it would exceed `most`.
template <typename Row>
bool Pile(Rows<Row>& rows, const Row* row, Row fresh, int32_t count, int32_t most) {
  if ((row ? row->_num : 0) > most - count) return false;
  (row ? rows.Change(*row) : rows.Add(std::move(fresh)))._num += count;
  return true;
}

bool GiveItem(Player& player, int32_t kind, uint64_t item, int32_t count) {
  int32_t most = values::Item::OneStockLimit;
  if (kind == Wealth::ItemPuzzles) {
    if (const auto* row = player.tables.puzzle_items.Find(item)) most = row->_max_num;
  }
  return Pile(player.items, FindItem(player, kind, item), {._useable_type = kind, ._useable_id = item}, count,
              most);
}

// Gives a card or costume, of which a player needs only one; others become crystals.
template <typename Row>
bool GiveOne(Player& player, Rows<Row>& rows, const Row* owned, Row fresh, int32_t count, int32_t rarity) {
  const int32_t others = owned ? count : count - 1;
  if (others > 0) {
    const auto* crystal = player.tables.break_limit_items.Find(&wire::ItemBreakLimit::_rarity, rarity);
    const int32_t kind = static_cast<int32_t>(Wealth::ItemBreakLimits);
    if (!crystal || !GiveItem(player, kind, crystal->_id, others * player.tables.gacha_double)) return false;
  }
  if (!owned) rows.Add(std::move(fresh));
  return true;
}

bool GiveCard(Player& player, uint64_t id, int32_t count) {
  const auto* card = player.tables.cards.Find(id);
  return card && GiveOne(player, player.cards, player.cards.Find(&wire::UserCard::_card_id, id),
                         {._card_id = id,
                          ._lv = 1,
                          ._friendship_lv = 1,
                          ._new_badge = true,
                          ._get_data_time = player.now},
                         count, card->_rarity);
}

bool GiveCostume(Player& player, uint64_t id, int32_t count) {
  const auto* costume = player.tables.costumes.Find(id);
  return costume && GiveOne(player, player.costumes,
                            player.costumes.Find(&wire::UserAvatarCostume::_avatar_costume_id, id),
                            {._avatar_costume_id = id, ._new_flag = true}, count, costume->_rarity);
}

void GiveFurniture(Player& player, uint64_t id, int32_t count) {
  auto& row = player.furniture.Own(&wire::UserFurniture::_furniture_id, id);
  row._get_sum = Sum(row._get_sum, count);
  row._new_flag = true;
}

}  // namespace

void PayCoins(Player& player, int32_t coins) {
  RefuseIf(player.user->_coin < coins, ResponseCode::BaseNotEnoughCoin);
  if (coins > 0) player.user.Change()._coin -= coins;
}

void PayGems(Player& player, int32_t gems) {
  const int64_t owned = int64_t{player.user->_free_gem} + player.user->_android_gem;
  RefuseIf(owned < gems, ResponseCode::BaseNotEnoughGem);
  if (gems <= 0) return;
  Take(player.user.Change()._free_gem, gems);
  Take(player.user.Change()._android_gem, gems);
}

void PayFriendPoints(Player& player, int32_t points) {
  RefuseIf(player.user->_friend_point < points, ResponseCode::BaseNotEnoughFriendPoint);
  if (points > 0) player.user.Change()._friend_point -= points;
}

void PayItem(Player& player, Wealth kind, uint64_t item, int32_t count) {
  const auto* row = FindItem(player, static_cast<int32_t>(kind), item);
  RefuseIf(!row || row->_num < count, ResponseCode::BaseNotEnoughItem);
  player.items.Change(*row)._num -= count;
}

void EarnCoins(Player& player, int64_t coins) {
  if (coins > 0) player.user.Change()._coin = Sum(player.user->_coin, coins);
}

void EarnExp(Player& player, int64_t exp) {
  if (exp <= 0) return;
  wire::User& user = player.user.Change();
  user._exp = Sum(user._exp, exp);
  while (true) {
    const auto* level = player.tables.levels.Find(&wire::Level::_level, user._lv);
    const bool last = !player.tables.levels.Find(&wire::Level::_level, user._lv + 1);
    if (!level || last || user._exp < level->_next_up_exp) return;
    user._exp -= level->_next_up_exp;
    ++user._lv;
    user._puzzle_stamina = std::max(user._puzzle_stamina, values::Puzzle::StaminaMax);
    Did(player, Deed::RaiseCafe, 0, 1, user._lv);
  }
}

void GivePoints(Player& player, wire::Id<wire::EventPoint> kind, int32_t count) {
  auto& own = player.event_points.Own(&wire::UserEventPoint::_event_point_id, kind);
  const int32_t before = own._point;
  own._point = Sum(before, count);
  for (const auto* height :
       player.tables.event_point_bonuses.Where(&wire::EventPointBonus::_event_point_id, kind)) {
    if (height->_point > before && height->_point <= own._point)
      SendRewards(player, wire::PresentRewardable::EventPointBonuses, height->_id);
  }
}

void AddGems(Player& player, int32_t bought, int32_t free) {
  wire::User& user = player.user.Change();
  user._android_gem = Sum(user._android_gem, bought);
  user._free_gem = Sum(user._free_gem, free);
}

int32_t CountOf(const Player& player, Wealth kind, uint64_t item) {
  const auto* row = FindItem(player, static_cast<int32_t>(kind), item);
  return row ? row->_num : 0;
}

bool Give(Player& player, int32_t kind, uint64_t what, int32_t count) {
  if (count <= 0) return true;
  player.granted = true;
  switch (Wealth{kind}) {
    case Wealth::Furnitures:
      GiveFurniture(player, what, count);
      return true;
    case Wealth::Cards:
      return GiveCard(player, what, count);
    case Wealth::Foods:
      return Pile(player.foods, player.foods.Find(&wire::UserFood::_food_id, what),
                  {._food_id = what, ._last_get_time = player.now}, count, values::Food::OneStockLimit);
    case Wealth::Dishes:
      return StockDish(player, what, count);
    case Wealth::AvatarCostumes:
      return GiveCostume(player, what, count);
    case Wealth::Gems:
      AddGems(player, 0, count);
      return true;
    case Wealth::Coins:
      EarnCoins(player, count);
      return true;
    case Wealth::Exps:
      EarnExp(player, count);
      return true;
    case Wealth::EventPoints:
      GivePoints(player, what, count);
      return true;
    case Wealth::ItemBreakLimits:
    case Wealth::ItemGachaTickets:
    case Wealth::ItemPuzzles:
    case Wealth::ItemCafes:
      return GiveItem(player, kind, what, count);
  }
  return false;
}

void SendPresent(Player& player, wire::PresentRewardable why, uint64_t why_row, int32_t kind, uint64_t what,
                 int32_t count, base::DateTime until, uint64_t from) {
  player.presents.Add({._present_rewardable_type = static_cast<int32_t>(why),
                       ._present_rewardable_id = why_row,
                       ._present_rewardable_user_id = from,
                       ._wealth_type = kind,
                       ._wealth_id = what,
                       ._wealth_count = count,
                       ._present_reward_datetime = player.now,
                       ._receive_limit_datetime = until});
}

void SendRewards(Player& player, wire::PresentRewardable why, uint64_t why_row, base::DateTime until,
                 uint64_t from) {
  for (const wire::Reward* reward : player.tables.rewards.Where(&wire::Reward::_rewardable_id, why_row)) {
    if (why != reward->_rewardable_type) continue;
    SendPresent(player, why, why_row, reward->_wealth_type, reward->_wealth_id, reward->_wealth_count, until,
                from);
  }
}

}  // namespace server
