/*
 * Builds the gacha offers and prizes that the player sees from the master tables. GachasOf turns
 * rows into offers, keeps the open ones of a tab and groups them. An offer then answers questions
 * about its period, price and odds, reading the player's state and the tables anew at each call.
 * Drawn rows become items through ItemsOf, and MarkPrizes adds whether the player had them.
 */
#include "state/gacha/gacha.h"

#include <fmt/format.h>

#include <algorithm>
#include <functional>
#include <map>
#include <utility>

#include "base/text.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master_lookups.h"
#include "wire/rules/draws.h"
#include "wire/rules/periods.h"
#include "wire/structures/master_avatar.h"
#include "wire/structures/master_cards.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_gacha.h"
#include "wire/structures/master_rewards.h"

namespace state {
namespace {

// `place` counts the draws of one purchase from 0. The groups belong to this offer, but the prizes
// to the whole gacha, so offers with the same gacha_id share them. The offer's id must be in the
// GachaDetail table, as it is for offers made by GachasOf.
std::vector<wire::rules::PrizeChance> ChancesAt(const GachaOffer& info, int place) {
  const auto groups = master::Where(&wire::GachaFirstLottery::_gacha_detail_id, info.id);
  const auto prizes = master::Where(&wire::GachaSecondLottery::_gacha_id, info.gacha_id);
  return wire::rules::ChancesOf(
      wire::rules::PrizeGroupsAt(*master::Find<wire::GachaDetail>(info.id), place, groups, prizes));
}

// An event outranks the currency: a gacha paid with gems goes to LimitedTime, not Rare, if an
// event row names it. Coins end up in Normal by way of the default.
GachaTab TabOf(const wire::GachaDetail& row) {
  if (master::Find(&wire::EventGacha::_gacha_id, row._gacha_id)) return GachaTab::LimitedTime;
  switch (Consumable{row._consumable_type}) {
    case Consumable::Gems:
      return GachaTab::Rare;
    case Consumable::ItemGachaTickets:
      return GachaTab::Ticket;
    default:
      return GachaTab::Normal;
  }
}

}  // namespace

GachaItem::GachaItem(int32_t kind, uint64_t id) : item_type{kind}, id(id) {
  // The name's field is passed in because cards call it differently. Without a master row, name
  // and rarity keep their initial values, as they do for kinds that the switch doesn't know.
  const auto take = [this](const auto* row, auto name) {
    if (!row) return;
    this->name = row->*name;
    rarity = row->_rarity;
  };
  switch (item_type) {
    case Wealth::Furnitures:
      take(master::Find<wire::Furniture>(id), &wire::Furniture::_name);
      break;
    case Wealth::Cards: {
      const auto* card = master::Find<wire::Card>(id);
      take(card, &wire::Card::_card_name);
      if (card) character_asset = card->_character_asset_id;
      break;
    }
    case Wealth::AvatarCostumes:
      take(master::Find<wire::AvatarCostume>(id), &wire::AvatarCostume::_name);
      break;
    case Wealth::ItemBreakLimits:
      take(master::Find<wire::ItemBreakLimit>(id), &wire::ItemBreakLimit::_name);
      break;
    default:
      break;
  }
}

const wire::ItemBreakLimit* GachaPrize::Crystal() const {
  return master::Find(&wire::ItemBreakLimit::_rarity, item.rarity);
}

// Keeps three significant digits, not three decimals: 0.0125 gives "1.25%" and 0.12345 gives
// "12.3%".
std::string PercentText(double share) {
  return fmt::format("{:.3g}%", share * 100);
}

std::vector<GachaPrize> MarkPrizes(std::vector<GachaItem> drawn, OwnedOnce owned) {
  std::vector<GachaPrize> prizes;
  for (GachaItem& item : drawn) {
    // Has to run before the item is moved from. One `owned` serves the whole batch in the order of
    // the draws.
    const bool is_having = owned.Add(static_cast<int32_t>(item.item_type), item.id);
    prizes.push_back({std::move(item), is_having});
  }
  return prizes;
}

std::vector<GachaItem> ItemsOf(const wire::List<wire::GachaSecondLottery>& drawn) {
  std::vector<GachaItem> items;
  for (const auto& prize : drawn) items.emplace_back(prize->_wealth_type, prize->_wealth_id);
  return items;
}

GachaOffer::GachaOffer(const wire::GachaDetail& row)
    : id(row._id),
      gacha_id(row._gacha_id),
      tab(TabOf(row)),
      currency{row._consumable_type},
      ticket(row._consumable_id),
      price(row._consumable_cost),
      count(row._gacha_count),
      suggestion_message(row._suggestion_message) {}

// A gacha without event rows is open at any time. With several, one running event is enough.
bool GachaOffer::IsOpen() const {
  const auto festivals = master::Where(&wire::EventGacha::_gacha_id, gacha_id);
  return festivals.empty() || std::ranges::any_of(festivals, [](const wire::EventGacha* row) {
           return ThePlayer().schedule->IsInTime(row->_event_id, Schedulable::Events);
         });
}

std::string GachaOffer::PeriodText() const {
  base::DateTime end;
  for (const auto* festival : master::Where(&wire::EventGacha::_gacha_id, gacha_id)) {
    // The latest end wins: with events that end on 5 and 12 March, the text names 12 March. Events
    // that aren't running count too.
    end = std::max(end, ThePlayer().schedule->EndOf(festival->_event_id, Schedulable::Events));
  }
  if (!wire::rules::IsEndTold(end, DateTimeNow())) return "";
  const base::Calendar day = end.Fields();
  return fmt::format("開催期間 {:02}/{:02} {:02}:{:02}まで", day.month, day.day, day.hour, day.minute);
}

int64_t GachaOffer::Owned() const {
  const Player& player = ThePlayer();
  switch (currency) {
    case Consumable::Gems:
      return player.user->status.Gem();
    case Consumable::Coins:
      return player.user->status.coin;
    // Currencies other than gems and coins are taken for tickets; only here does `ticket` matter.
    default:
      return player.inventory->GetCount(Wealth::ItemGachaTickets, ticket);
  }
}

std::string GachaOffer::Question() const {
  switch (currency) {
    case Consumable::Gems:
      return fmt::format("ジュエルを消費して\nガチャを行います。\n消費:{}コ 回数:{}回",
                         base::WithCommas(price), count);
    case Consumable::Coins:
      return fmt::format("リルを消費して\nガチャを行います。\n消費:{}リル 回数:{}回", base::WithCommas(price),
                         count);
    default:
      return fmt::format("{}を消費して\nガチャを行います。\n消費:{}枚 回数:{}回 所持:{}",
                         master::NameOf<wire::ItemGachaTicket>(ticket), price, count, Owned());
  }
}

// Shows the chances of the first draw only. OddsByRarity can tell those of a later place.
std::vector<GachaOdds> GachaOffer::Odds() const {
  std::vector<GachaOdds> odds;
  for (const auto& [prize, chance] : ChancesAt(*this, 0))
    odds.push_back({{prize->_wealth_type, prize->_wealth_id}, chance});
  // Negated rarity puts the rarest first, and false sorts before true, so costumes follow other
  // items of their rarity. A card of rarity 5 (-5, false) precedes a costume of rarity 5 (-5,
  // true), then comes rarity 4. The stable sort keeps the order of equals.
  const auto rank = [](const GachaOdds& prize) {
    return std::pair(-prize.item.rarity, prize.item.item_type == Wealth::AvatarCostumes);
  };
  std::ranges::stable_sort(odds, {}, rank);
  return odds;
}

std::vector<RarityOdds> GachaOffer::OddsByRarity(int place) const {
  // Sorted from the highest rarity down. Prizes of one rarity add up, so 0.01 and 0.02 become
  // 0.03; a rarity without prizes has no entry.
  std::map<int, double, std::greater<>> shares;
  for (const auto& [prize, chance] : ChancesAt(*this, place)) shares[prize->_rarity] += chance;
  std::vector<RarityOdds> odds;
  for (const auto& [rarity, share] : shares) odds.push_back({rarity, share});
  return odds;
}

bool GachaOffer::IsLastPromised() const {
  // Places start at 0, so the last of 10 draws is place 9.
  return wire::rules::IsPromised(*master::Find<wire::GachaDetail>(id), count - 1);
}

std::vector<std::vector<GachaOffer>> GachasOf(GachaTab tab) {
  std::vector<std::vector<GachaOffer>> gachas;
  for (const wire::GachaDetail& row : master::Table<wire::GachaDetail>()) {
    GachaOffer info(row);
    if (info.tab != tab || !info.IsOpen()) continue;
    // One group holds the offers of a gacha that cost the same currency. An event gacha sold for
    // gems, once or ten times, and for tickets makes two groups. Reading gacha[0] is fine because
    // a new group gets its first offer in the statement that creates it.
    const auto same = std::ranges::find_if(gachas, [&](const auto& gacha) {
      return gacha[0].gacha_id == info.gacha_id && gacha[0].currency == info.currency;
    });
    (same == gachas.end() ? gachas.emplace_back() : *same).push_back(std::move(info));
  }
  return gachas;
}

std::vector<GachaItem> TutorialPrizes(wire::Id<wire::TutorialGacha> gacha) {
  std::vector<GachaItem> items;
  for (const auto* prize : master::Where(&wire::TutorialGachaLotteryResult::_tutorial_gacha_id, gacha)) {
    // Ids alone could match rewards of something else, so the type is compared as well. A result
    // without a reward is skipped, which can make the list shorter than the table's rows.
    const auto* reward =
        master::Find(&wire::Reward::_rewardable_id, uint64_t{prize->_id}, &wire::Reward::_rewardable_type,
                     static_cast<int32_t>(wire::Rewardable::TutorialGachaLotteryResults));
    if (reward) items.emplace_back(reward->_wealth_type, reward->_wealth_id);
  }
  return items;
}

}  // namespace state
