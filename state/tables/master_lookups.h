#pragma once
// Questions to the master data that need more than one look into a table.

#include <string>
#include <string_view>
#include <vector>

#include "state/tables/master.h"
#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace wire {
struct AdventureScript;
struct CardWord;
struct PurchaseProduct;
}  // namespace wire

namespace state::master {

// A text of the row with this id; empty if there is no such row.
template <typename Row>
std::string NameOf(wire::Id<Row> id, std::string Row::*text = &Row::_name) {
  const Row* row = Get<Row>(id);
  return row ? row->*text : std::string();
}

// --- puzzle ---
// The first of these items that has an effect, or null:
//   GetStageItemPickUp(items, &wire::ItemPuzzle::_add_time_limit)
template <typename Value>
const wire::ItemPuzzle* GetStageItemPickUp(const std::vector<wire::Id<wire::ItemPuzzle>>& items,
                                           Value wire::ItemPuzzle::*effect) {
  for (const auto id : items) {
    if (const auto* item = Get(id); item && item->*effect != 0) return item;
  }
  return nullptr;
}
// What a card says to a result; for the two highest ranks one of two lines. Null if it says nothing.
const wire::CardWord* GetPuzzleResultComment(uint64_t card_id, wire::SymbolDefine::ScoreRank rank);

// --- staff ---
// Whether another card shows the same character.
bool HasAnotherCard(uint64_t card_id);

// --- gem shop ---
// What a store sells under this id, "….gem_80", at this price; the price only counts if it is in yen. Null
// for what isn't ours.
const wire::PurchaseProduct* GetPurchaseProduct(std::string_view product_id, double price, bool is_yen);

// --- missions, login bonus ---
// The first event in the table that runs and has missions; 0 if none does.
uint64_t GetOpenEventMissionId();
uint64_t GetBeginnerMissionLastPageId();
int GetLoginBonusMaxDay(uint64_t sheet_id);

// --- stories ---
// Capitals don't count in the name. Null if there is none.
const wire::AdventureScript* GetAdventureScript(std::string_view script_name);
const wire::AdventureScript* GetAdventureScript(uint64_t adventure_id);

}  // namespace state::master
