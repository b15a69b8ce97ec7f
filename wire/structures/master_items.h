#pragma once
// Master tables: items.

#include "wire/record.h"

namespace wire {

// The icon of items.
TABLE(ItemAsset) {
  WIRE(uint64_t, id);
  WIRE(std::string, asset_name);  // name of the item's icon asset
};

// A limit-break item (wealth kind 10).
TABLE(ItemBreakLimit) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, item_asset_id);
  WIRE(std::string, name);    // item name
  WIRE(int32_t, rarity);      // the card rarity it breaks the limit of
  WIRE(std::string, detail);  // description
};

// A gacha ticket (wealth kind 11).
TABLE(ItemGachaTicket) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, item_asset_id);
  WIRE(std::string, name);    // item name
  WIRE(std::string, detail);  // description
};

// A puzzle item (wealth kind 12), used at the start of a puzzle.
TABLE(ItemPuzzle) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, item_asset_id);
  WIRE(std::string, name);           // item name
  WIRE(std::string, detail);         // description
  WIRE(int32_t, max_num);            // most that can be held
  WIRE(float, up_score_pct);         // score raise in percent (0 when the item has none)
  WIRE(float, up_card_exp_pct);      // card experience raise in percent
  WIRE(int32_t, add_time_limit);     // seconds added to the puzzle time
  WIRE(int32_t, vege_cut_num);       // non-zero: one kind of food is left out of the board
  WIRE(int32_t, score_rank);         // a score rank, SymbolDefine::ScoreRank
  WIRE(int32_t, need_friend_point);  // friend points that one use costs
};

// A café item (wealth kind 13), which starts a café effect.
TABLE(ItemCafe) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, item_asset_id);
  WIRE(std::string, name);                 // item name
  WIRE(std::string, detail);               // description
  WIRE(int32_t, cafe_effectable_type);     // the effect, SymbolDefine::CafeEffectable
  WIRE(uint64_t, cafe_effectable_id);      // an id that the effect refers to
  WIRE(base::Span, cafe_effectable_time);  // how long the effect lasts
  WIRE(float, cafe_effectable_value);      // the effect's size
  WIRE(bool, display_other_flag);          // listed among the other items in the item list
};

}  // namespace wire
