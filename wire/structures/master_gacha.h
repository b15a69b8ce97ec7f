#pragma once
// Master tables: gachas.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One gacha.
TABLE(Gacha) {
  WIRE(Id<struct Gacha>, id);
  WIRE(int32_t, display_priority);
};

// One way to play a gacha (single or multiple, by cost).
TABLE(GachaDetail) {
  WIRE(Id<struct GachaDetail>, id);
  WIRE(Id<struct Gacha>, gacha_id);
  WIRE(int32_t, consumable_type);  // Consumable
  WIRE(uint64_t, consumable_id);   // the ticket, if it costs tickets
  WIRE(int32_t, consumable_cost);
  WIRE(int32_t, gacha_count);     // prizes in one play
  WIRE(int32_t, decision_count);  // how many of these come from the guaranteed lottery
  WIRE(std::string, suggestion_message);
};

// One entry of a gacha's first lottery (rarity and kind).
TABLE(GachaFirstLottery) {
  WIRE(Id<struct GachaFirstLottery>, id);
  WIRE(Id<struct GachaDetail>, gacha_detail_id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, wealth_type);    // Wealth
  WIRE(int32_t, rate);           // weight of this rarity and kind
  WIRE(int32_t, decision_rate);  // the same in the guaranteed lottery
};

// One prize of a gacha.
TABLE(GachaSecondLottery) {
  WIRE(Id<struct GachaSecondLottery>, id);
  WIRE(Id<struct Gacha>, gacha_id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, wealth_type);  // Wealth
  WIRE(uint64_t, wealth_id);   // in the table of that kind
  WIRE(int32_t, rate);         // weight of the prize
};

// The gacha of the first tutorial.
TABLE(TutorialGacha) {
  WIRE(Id<struct TutorialGacha>, id);
  WIRE(std::string, name);
};

// A prize of the first tutorial's gacha (rewardable kind 11).
TABLE(TutorialGachaLotteryResult) {
  WIRE(Id<struct TutorialGachaLotteryResult>, id);
  WIRE(Id<struct TutorialGacha>, tutorial_gacha_id);
};

}  // namespace wire
