#pragma once
// What the gachas offer, and what they give.

#include <cstdint>
#include <string>
#include <vector>

#include "state/missions/received_presents.h"
#include "wire/id.h"
#include "wire/list.h"
#include "wire/symbols.h"

namespace wire {
struct Gacha;
struct GachaDetail;
struct GachaSecondLottery;
struct ItemBreakLimit;
struct ItemGachaTicket;
struct TutorialGacha;
}  // namespace wire

namespace state {

using wire::SymbolDefine::Consumable;
using wire::SymbolDefine::Wealth;

// The tabs of the gacha screen.
enum class GachaTypeFlag { LimitedTime, Rare, Normal, Ticket };

// A prize, by the tables.
struct GachaItem {
  GachaItem(int32_t kind, uint64_t id);

  Wealth item_type;
  uint64_t id;
  std::string name;
  int rarity = 1;
  uint64_t character_asset = 0;  // of a card: whose picture it shows

  bool IsClerk() const { return item_type == Wealth::Cards; }
};

// A prize that has been drawn.
struct GachaPrize {
  GachaItem item;
  bool is_having;  // the player had it before, or won it a moment ago in the same draw

  // Somebody new, who has a story to tell.
  bool IsNewClerk() const { return !is_having && item.IsClerk(); }
  // A second card or costume becomes a crystal.
  bool IsCrystal() const { return is_having && (item.IsClerk() || item.item_type == Wealth::AvatarCostumes); }
  // The one for its stars; null if there is none.
  const wire::ItemBreakLimit* Crystal() const;
};
// With what the player owned before the draw.
std::vector<GachaPrize> MarkPrizes(std::vector<GachaItem> drawn, OwnedOnce owned = OwnedOnce::Now());
std::vector<GachaItem> ItemsOf(const wire::List<wire::GachaSecondLottery>& drawn);

// A prize that can be drawn, or a group of them, and its share of all draws.
struct GachaOdds {
  GachaItem item;
  double share;
};
struct RarityOdds {
  int rarity;
  double share;
};
// "3.5%"
std::string PercentText(double share);

// One way to draw from a gacha: one prize or ten, for a price.
struct GachaInfo {
  explicit GachaInfo(const wire::GachaDetail& row);

  wire::Id<wire::GachaDetail> id;
  wire::Id<wire::Gacha> gacha_id;
  GachaTypeFlag type;
  Consumable currency_type;
  wire::Id<wire::ItemGachaTicket> currency_id;  // if it costs tickets
  int currency;                                 // the price
  int count;                                    // prizes
  std::string suggestion_message;

  // False once its festival is over.
  bool IsOpen() const;
  // "1/7 23:59まで", or empty where players aren't told when it ends.
  std::string PeriodText() const;
  // What the player owns of its currency.
  int64_t Owned() const;
  // "ジュエルを消費して…"
  std::string Question() const;

  // --- the odds by which the server draws ---
  // Each prize, the rarest first.
  std::vector<GachaOdds> Odds() const;
  // By stars, at a place of a draw from 0.
  std::vector<RarityOdds> OddsByRarity(int place) const;
  // Whether the last prize has odds of its own.
  bool IsLastPromised() const;
};

// The open gachas of a tab, each with its ways to draw.
std::vector<std::vector<GachaInfo>> GachasOf(GachaTypeFlag tab);
// The prizes of a new player's first gacha.
std::vector<GachaItem> TutorialPrizes(wire::Id<wire::TutorialGacha> gacha);

}  // namespace state
