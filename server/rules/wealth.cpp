/*
 * Pays, gives and sends what a player can own. Give asks RoomFor before it passes the amount to
 * the helper for its kind, so the helpers add without checking limits themselves. SendPresent and
 * SendRewards don't ask for room: they put rows into the present box. Earning can set off more, as
 * exp may raise the level and event points may send rewards.
 */
#include "server/rules/wealth.h"

#include <algorithm>
#include <limits>
#include <map>
#include <tuple>
#include <utility>

#include "server/rules/dishes.h"
#include "server/rules/missions.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::Wealth;
namespace values = wire::values;

// Adds in 64 bits and stops at the largest int32_t, so a full purse stays full instead of turning
// negative. There is no lower bound.
int32_t Sum(int64_t a, int64_t b) {
  return static_cast<int32_t>(std::min<int64_t>(a + b, std::numeric_limits<int32_t>::max()));
}

// Takes `amount` out of a purse; `amount` is then what is still missing.
void Take(int32_t& purse, int32_t& amount) {
  const int32_t taken = std::min(purse, amount);
  purse -= taken;
  amount -= taken;
}

// All kinds of items share one table, so the id alone doesn't identify a row; the kind must match
// as well.
const wire::UserItem* FindItem(const Player& player, Wealth kind, wire::AnyId item) {
  const auto found = player.items.Where(
      [&](const wire::UserItem& row) { return kind == row._useable_type && row._useable_id == item; });
  return found.empty() ? nullptr : found.front();
}

int32_t RoomForFood(const Player& player, wire::Id<wire::Food> food) {
  const auto* row = player.foods.Find(&wire::UserFood::_food_id, food);
  return std::max(0, values::Food::OneStockLimit - (row ? row->_num : 0));
}

int32_t RoomForItem(const Player& player, Wealth kind, wire::AnyId item) {
  int32_t most = values::Item::OneStockLimit;
  // Puzzle items have their own maximum in the tables; one that isn't listed there falls back to
  // the general limit.
  if (kind == Wealth::ItemPuzzles) {
    if (const auto* row = player.tables.puzzle_items.Find(item)) most = row->_max_num;
  }
  return std::max(0, most - CountOf(player, kind, item));
}

// The crystal that replaces a second card or costume, or null.
const wire::ItemBreakLimit* CrystalOf(const Player& player, int32_t rarity) {
  return player.tables.break_limit_items.Find(&wire::ItemBreakLimit::_rarity, rarity);
}

// `thing` is a row of the table of cards or costumes.
int32_t RoomForOne(const Player& player, const auto* thing, bool is_owned) {
  if (!thing) return 0;
  const auto* crystal = CrystalOf(player, thing->_rarity);
  // Without a crystal for this rarity there is room for the first copy only. GiveOne relies on
  // this when it uses the crystal without a null check.
  const int32_t crystals = crystal ? RoomForItem(player, Wealth::ItemBreakLimits, crystal->_id) : 0;
  // Each further copy needs room for gacha_double crystals. If that were 10 and 35 crystals still
  // fit, there would be room for 3 copies, or 4 if the player doesn't own one yet.
  return (is_owned ? 0 : 1) + crystals / player.tables.gacha_double;
}

// Adds without a cap, so callers must have checked the room.
void GiveItem(Player& player, Wealth kind, wire::AnyId item, int32_t count) {
  const auto* row = FindItem(player, kind, item);
  (row ? player.items.Change(*row)
       : player.items.Add({._useable_type = static_cast<int32_t>(kind), ._useable_id = item}))
      ._num += count;
}

void GiveFood(Player& player, wire::Id<wire::Food> food, int32_t count) {
  auto& row = player.foods.GetOrAdd(&wire::UserFood::_food_id, food);
  row._num += count;
  row._last_get_time = player.now;
}

// Gives a card or costume, of which a player needs only one; others become crystals.
template <typename Row>
void GiveOne(Player& player, Rows<Row>& rows, bool is_owned, Row fresh, int32_t count, int32_t rarity) {
  if (!is_owned) rows.Add(std::move(fresh));
  // For a count of 3, an owner gets crystals for 3 copies; anyone else gets the row and crystals
  // for 2.
  const int32_t others = is_owned ? count : count - 1;
  if (others == 0) return;
  GiveItem(player, Wealth::ItemBreakLimits, CrystalOf(player, rarity)->_id,
           others * player.tables.gacha_double);
}

bool OwnsCard(const Player& player, wire::Id<wire::Card> card) {
  return player.cards.Find(&wire::UserCard::_card_id, card);
}

bool OwnsCostume(const Player& player, wire::Id<wire::AvatarCostume> costume) {
  return player.costumes.Find(&wire::UserAvatarCostume::_avatar_costume_id, costume);
}

void GiveCard(Player& player, wire::Id<wire::Card> id, int32_t count) {
  GiveOne(player, player.cards, OwnsCard(player, id),
          {._card_id = id, ._lv = 1, ._friendship_lv = 1, ._new_badge = true, ._get_data_time = player.now},
          count, player.tables.cards.Get(id)._rarity);
}

void GiveCostume(Player& player, wire::Id<wire::AvatarCostume> id, int32_t count) {
  GiveOne(player, player.costumes, OwnsCostume(player, id), {._avatar_costume_id = id, ._new_flag = true},
          count, player.tables.costumes.Get(id)._rarity);
}

void GiveFurniture(Player& player, wire::Id<wire::Furniture> id, int32_t count) {
  auto& row = player.furniture.GetOrAdd(&wire::UserFurniture::_furniture_id, id);
  // RoomFor sets no limit for furniture, so the sum is capped here.
  row._get_sum = Sum(row._get_sum, count);
  row._new_flag = true;
}

// What the player won when there was no room for it.
bool IsSurplus(wire::PresentRewardable why) {
  return why == wire::PresentRewardable::TooMany || why == wire::PresentRewardable::TooManyByGacha;
}

}  // namespace

void PayCoins(Player& player, int32_t coins) {
  RefuseIf(player.user->_coin < coins, ResponseCode::BaseNotEnoughCoin);
  // A price of 0 or less passes the check but changes nothing.
  if (coins > 0) player.user.Change()._coin -= coins;
}

void PayGems(Player& player, int32_t gems) {
  // Widened first, because the two purses together may exceed an int32_t.
  const int64_t owned = int64_t{player.user->_free_gem} + player.user->_android_gem;
  RefuseIf(owned < gems, ResponseCode::BaseNotEnoughGem);
  if (gems <= 0) return;
  // Free gems go first. Take lowers `gems` to what is still missing, and the second call gets that
  // from the other purse: a price of 50 with 30 and 100 leaves 0 and 80. The check above ensures
  // that nothing is missing in the end.
  Take(player.user.Change()._free_gem, gems);
  Take(player.user.Change()._android_gem, gems);
}

void PayFriendPoints(Player& player, int32_t points) {
  RefuseIf(player.user->_friend_point < points, ResponseCode::BaseNotEnoughFriendPoint);
  if (points > 0) player.user.Change()._friend_point -= points;
}

void PayItem(Player& player, Wealth kind, wire::AnyId item, int32_t count) {
  const auto* row = FindItem(player, kind, item);
  RefuseIf(!row || row->_num < count, ResponseCode::BaseNotEnoughItem);
  // An item that is used up keeps its row with a count of 0, which CountOf reports like a missing
  // row.
  player.items.Change(*row)._num -= count;
}

void EarnCoins(Player& player, int64_t coins) {
  if (coins > 0) player.user.Change()._coin = Sum(player.user->_coin, coins);
}

void EarnExp(Player& player, int64_t exp) {
  if (exp <= 0) return;
  wire::User& user = player.user.Change();
  // _exp counts from the start of the current level, not from the start of the game. With 90 exp,
  // 50 more and 100 needed, the level rises by one and 40 remain. The loop repeats this, as one
  // gain may be enough for several levels.
  user._exp = Sum(user._exp, exp);
  while (true) {
    const auto* level = player.tables.levels.Find(&wire::Level::_level, user._lv);
    const bool last = !player.tables.levels.Find(&wire::Level::_level, user._lv + 1);
    // At the last level exp still adds up, but nothing is taken off any more.
    if (!level || last || user._exp < level->_next_up_exp) return;
    user._exp -= level->_next_up_exp;
    ++user._lv;
    // Fills the stamina up to the maximum but doesn't cut a value that is already higher.
    user._puzzle_stamina = std::max(user._puzzle_stamina, values::Puzzle::StaminaMax);
    Did(player, Deed::RaiseCafe, 0, 1, user._lv);
  }
}

void GivePoints(Player& player, wire::Id<wire::EventPoint> kind, int32_t count) {
  auto& own = player.event_points.GetOrAdd(&wire::UserEventPoint::_event_point_id, kind);
  // Needed below to tell which heights this gain has crossed.
  const int32_t before = own._point;
  own._point = Sum(before, count);
  for (const auto* height :
       player.tables.event_point_bonuses.Where(&wire::EventPointBonus::_event_point_id, kind)) {
    // The old total is excluded and the new one included, so a height pays out once: going from 90
    // to 120 rewards 100 and 120, and going on to 150 rewards neither again.
    if (height->_point > before && height->_point <= own._point)
      SendRewards(player, wire::PresentRewardable::EventPointBonuses, height->_id);
  }
}

void AddGems(Player& player, int32_t bought, int32_t free) {
  wire::User& user = player.user.Change();
  user._android_gem = Sum(user._android_gem, bought);
  user._free_gem = Sum(user._free_gem, free);
}

int32_t CountOf(const Player& player, Wealth kind, wire::AnyId item) {
  const auto* row = FindItem(player, kind, item);
  return row ? row->_num : 0;
}

int32_t RoomFor(const Player& player, Wealth kind, wire::AnyId what) {
  switch (kind) {
    // These kinds are capped by Sum when they are added, so they aren't refused for lack of room;
    // what goes over the cap is lost.
    case Wealth::Furnitures:
    case Wealth::Gems:
    case Wealth::Coins:
    case Wealth::Exps:
    case Wealth::EventPoints:
      return std::numeric_limits<int32_t>::max();
    case Wealth::Cards:
      return RoomForOne(player, player.tables.cards.Find(what), OwnsCard(player, what));
    case Wealth::AvatarCostumes:
      return RoomForOne(player, player.tables.costumes.Find(what), OwnsCostume(player, what));
    case Wealth::Foods:
      return RoomForFood(player, what);
    case Wealth::Dishes:
      return RoomForDish(player, what);
    case Wealth::ItemBreakLimits:
    case Wealth::ItemGachaTickets:
    case Wealth::ItemPuzzles:
    case Wealth::ItemCafes:
      return RoomForItem(player, kind, what);
  }
  // Reached by a number that matches no case, such as an unknown type from a table row. Give then
  // returns false.
  return 0;
}

bool Give(Player& player, Wealth kind, wire::AnyId what, int32_t count) {
  // Nothing to give counts as success, whatever the kind, and leaves `granted` alone.
  if (count <= 0) return true;
  // All or nothing: with room for 3, a count of 5 gives none. The caller learns of it only by the
  // result and must deal with the amount itself.
  if (RoomFor(player, kind, what) < count) return false;
  player.granted = true;
  switch (kind) {
    case Wealth::Furnitures:
      GiveFurniture(player, what, count);
      break;
    case Wealth::Cards:
      GiveCard(player, what, count);
      break;
    case Wealth::Foods:
      GiveFood(player, what, count);
      break;
    case Wealth::Dishes:
      StockDish(player, what, count);
      break;
    case Wealth::AvatarCostumes:
      GiveCostume(player, what, count);
      break;
    case Wealth::Gems:
      // Gems given this way go to the free purse, which PayGems empties first.
      AddGems(player, 0, count);
      break;
    case Wealth::Coins:
      EarnCoins(player, count);
      break;
    case Wealth::Exps:
      EarnExp(player, count);
      break;
    case Wealth::EventPoints:
      GivePoints(player, what, count);
      break;
    case Wealth::ItemBreakLimits:
    case Wealth::ItemGachaTickets:
    case Wealth::ItemPuzzles:
    case Wealth::ItemCafes:
      GiveItem(player, kind, what, count);
      break;
  }
  return true;
}

void SendPresent(Player& player, wire::PresentRewardable why, wire::AnyId why_row, Wealth kind,
                 wire::AnyId what, int32_t count, base::DateTime until, wire::Id<wire::User> from) {
  player.presents.Add({._present_rewardable_type = static_cast<int32_t>(why),
                       ._present_rewardable_id = why_row,
                       ._present_rewardable_user_id = uint64_t{from},
                       ._wealth_type = static_cast<int32_t>(kind),
                       ._wealth_id = what,
                       ._wealth_count = count,
                       ._present_reward_datetime = player.now,
                       ._receive_limit_datetime = until});
  // Merged at once, so that repeated surplus of one kind doesn't fill the box with rows.
  if (IsSurplus(why)) GatherSurplus(player);
}

void SendRewards(Player& player, wire::PresentRewardable why, wire::AnyId why_row, base::DateTime until,
                 wire::Id<wire::User> from) {
  for (const wire::Reward* reward : player.tables.rewards.Where(&wire::Reward::_rewardable_id, why_row)) {
    // The lookup is by id alone, and rows of different tables may share an id; the type tells
    // whose reward it is.
    if (why != reward->_rewardable_type) continue;
    SendPresent(player, why, why_row, Wealth{reward->_wealth_type}, reward->_wealth_id, reward->_wealth_count,
                until, from);
  }
}

void GatherSurplus(Player& player) {
  // Keyed by reason, type and id of the wealth, so surplus from different reasons stays apart. The
  // first row of each key collects the rest.
  std::map<std::tuple<int32_t, int32_t, uint64_t>, const wire::UserPresentbox*> kinds;
  for (const wire::UserPresentbox* present : player.presents.Everything()) {
    const int32_t why = present->_present_rewardable_type;
    if (!IsSurplus(wire::PresentRewardable{why})) continue;
    const auto [kind, is_first] =
        kinds.try_emplace({why, present->_wealth_type, present->_wealth_id}, present);
    if (is_first) continue;
    // Counts of 3, 2 and 4 end as one row of 9. It takes over the date of the last row merged but
    // keeps its own time limit. Count and date are read before the other row is removed.
    wire::UserPresentbox& all = player.presents.Change(*kind->second);
    all._wealth_count = Sum(all._wealth_count, present->_wealth_count);
    all._present_reward_datetime = present->_present_reward_datetime;
    player.presents.Remove(*present);
  }
}

}  // namespace server
