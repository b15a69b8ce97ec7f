#pragma once
// Look-ups in the master data that take more than one step.

#include <string>
#include <string_view>
#include <vector>

#include "state/tables/master.h"
#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace wire {
struct Adventure;
struct AdventureScript;
struct BeginnerMissionPage;
struct Card;
struct CardWord;
struct Clerk;
struct Event;
struct LoginBonusSheet;
struct PurchaseProduct;
}  // namespace wire

namespace state::master {

// A text of the row with this id; empty if there is no such row.
template <typename Row>
std::string NameOf(wire::Id<Row> id, std::string Row::*text = &Row::_name) {
  const Row* row = Find<Row>(id);
  return row ? row->*text : std::string();
}

// --- puzzle ---
// The first of these items that has this effect, or null:
//   FindStageItemPickUp(items, &wire::ItemPuzzle::_add_time_limit)
template <typename Value>
const wire::ItemPuzzle* FindStageItemPickUp(const std::vector<wire::Id<wire::ItemPuzzle>>& items,
                                            Value wire::ItemPuzzle::*effect) {
  for (const auto id : items) {
    if (const auto* item = Find(id); item && item->*effect != 0) return item;
  }
  return nullptr;
}
// The clerk's comment on a puzzle result, or null. There are two for each of the two highest ranks; one of
// them is chosen at random.
const wire::CardWord* FindPuzzleResultComment(wire::Id<wire::Clerk> clerk_id, wire::ScoreRank rank);

// --- staff ---
// Whether another card shows the same character.
bool HasAnotherCard(wire::Id<wire::Card> card_id);

// --- gem shop ---
// The product with this store id, such as "….gem_80", and this price. The price is compared only if it is in
// yen. Null if the game has no such product.
const wire::PurchaseProduct* FindPurchaseProduct(std::string_view product_id, double price, bool is_yen);

// --- missions, login bonus ---
// The first running event that has missions; 0 if there is none.
wire::Id<wire::Event> FindEventWithMissions();
wire::Id<wire::BeginnerMissionPage> GetBeginnerMissionLastPageId();
int GetLoginBonusMaxDay(wire::Id<wire::LoginBonusSheet> sheet_id);

// --- stories ---
// Null if there is none. Names are case-insensitive.
const wire::AdventureScript* FindAdventureScript(std::string_view script_name);
const wire::AdventureScript* FindAdventureScript(wire::Id<wire::Adventure> adventure_id);

}  // namespace state::master
