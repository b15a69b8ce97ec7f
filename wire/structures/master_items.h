#pragma once
// Master tables: items.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The icon of items.
TABLE(ItemAsset) {
  WIRE(Id<struct ItemAsset>, id);
  WIRE(std::string, asset_name);
};

// A limit-break item (wealth kind 10).
TABLE(ItemBreakLimit) {
  WIRE(Id<struct ItemBreakLimit>, id);
  WIRE(Id<struct ItemAsset>, item_asset_id);
  WIRE(std::string, name);
  WIRE(int32_t, rarity);  // of the cards that it is for
  WIRE(std::string, detail);
};

// A gacha ticket (wealth kind 11).
TABLE(ItemGachaTicket) {
  WIRE(Id<struct ItemGachaTicket>, id);
  WIRE(Id<struct ItemAsset>, item_asset_id);
  WIRE(std::string, name);
  WIRE(std::string, detail);
};

// A puzzle item (wealth kind 12), used at the start of a puzzle.
TABLE(ItemPuzzle) {
  WIRE(Id<struct ItemPuzzle>, id);
  WIRE(Id<struct ItemAsset>, item_asset_id);
  WIRE(std::string, name);
  WIRE(std::string, detail);
  WIRE(int32_t, max_num);
  WIRE(float, up_score_pct);         // percent
  WIRE(float, up_card_exp_pct);      // percent
  WIRE(int32_t, add_time_limit);     // seconds
  WIRE(int32_t, vege_cut_num);       // not 0: one kind of food doesn't appear
  WIRE(int32_t, score_rank);         // ScoreRank
  WIRE(int32_t, need_friend_point);  // for one use
};

// A café item (wealth kind 13), which starts a café effect.
TABLE(ItemCafe) {
  WIRE(Id<struct ItemCafe>, id);
  WIRE(Id<struct ItemAsset>, item_asset_id);
  WIRE(std::string, name);
  WIRE(std::string, detail);
  WIRE(int32_t, cafe_effectable_type);  // CafeEffectable
  WIRE(uint64_t, cafe_effectable_id);
  WIRE(base::Duration, cafe_effectable_time);
  WIRE(float, cafe_effectable_value);
  WIRE(bool, display_other_flag);  // in the list of other items
};

}  // namespace wire
