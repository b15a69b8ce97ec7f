#pragma once
// The gachas, their prizes and their odds.

#include <cstdint>
#include <string>
#include <vector>

#include "state/missions/received_presents.h"
#include "wire/id.h"
#include "wire/list.h"
#include "wire/symbols.h"

namespace wire {
struct CharacterAsset;
struct Gacha;
struct GachaDetail;
struct GachaSecondLottery;
struct ItemBreakLimit;
struct ItemGachaTicket;
struct TutorialGacha;
}  // namespace wire

namespace state {

using wire::Consumable;
using wire::Wealth;

// The tabs of the gacha screen.
enum class GachaTab { LimitedTime, Rare, Normal, Ticket };

// A possible prize, from the master data.
struct GachaItem {
  // `kind`: a Wealth. `id`: a row of that kind's table.
  GachaItem(int32_t kind, uint64_t id);

  Wealth item_type;
  uint64_t id;
  std::string name;
  int rarity = 1;                                  // stars, 1 to 5
  wire::Id<wire::CharacterAsset> character_asset;  // of a card: whose picture it shows

  bool IsClerk() const { return item_type == Wealth::Cards; }
};

// A prize that has been drawn.
struct GachaPrize {
  GachaItem item;
  bool is_having;  // the player had it before, or won it a moment ago in the same draw

  // A clerk that is new to the player, with a story to tell.
  bool IsNewClerk() const { return !is_having && item.IsClerk(); }
  // A second card or costume becomes a crystal.
  bool IsCrystal() const { return is_having && (item.IsClerk() || item.item_type == Wealth::AvatarCostumes); }
  // The crystal for its rarity; null if there is none.
  const wire::ItemBreakLimit* Crystal() const;
};
// Marks which prizes are new. `owned`: what the player had before the draw was requested.
std::vector<GachaPrize> MarkPrizes(std::vector<GachaItem> drawn, OwnedOnce owned = OwnedOnce::Now());
// The server's answer to a draw.
std::vector<GachaItem> ItemsOf(const wire::List<wire::GachaSecondLottery>& drawn);

// How likely a prize is: its share of all draws, 0 to 1.
struct GachaOdds {
  GachaItem item;
  double share;
};
// The same for all prizes of a rarity.
struct RarityOdds {
  int rarity;
  double share;
};
// "3.5%" of 0.035.
std::string PercentText(double share);

// One way to draw from a gacha: one prize or ten, for a price.
struct GachaOffer {
  explicit GachaOffer(const wire::GachaDetail& row);

  wire::Id<wire::GachaDetail> id;
  wire::Id<wire::Gacha> gacha_id;
  GachaTab tab;
  Consumable currency;
  wire::Id<wire::ItemGachaTicket> ticket;  // if it costs tickets
  int price;
  int count;  // prizes
  std::string suggestion_message;

  // False once its event is over.
  bool IsOpen() const;
  // "開催期間 01/07 23:59まで", or empty where players aren't told when it ends.
  std::string PeriodText() const;
  // How much of its currency the player has.
  int64_t Owned() const;
  // "ジュエルを消費して…"
  std::string Question() const;

  // --- the odds by which the server draws ---
  // Each prize, the rarest first.
  std::vector<GachaOdds> Odds() const;
  // By rarity, the highest first, for one prize of a draw; `place` is its index.
  std::vector<RarityOdds> OddsByRarity(int place) const;
  // Whether the last prize of a draw has better odds than the others.
  bool IsLastPromised() const;
};

// The open gachas of a tab, each with its ways to draw.
std::vector<std::vector<GachaOffer>> GachasOf(GachaTab tab);
// The prizes of a new player's first gacha.
std::vector<GachaItem> TutorialPrizes(wire::Id<wire::TutorialGacha> gacha);

}  // namespace state
