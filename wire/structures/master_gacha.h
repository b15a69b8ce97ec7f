#pragma once
// Master tables: gachas.

#include "wire/record.h"

namespace wire {

// One gacha.
TABLE(Gacha) {
  WIRE(uint64_t, id);
  WIRE(int32_t, display_priority);  // order of the gacha in the list
};

// One way to play a gacha (single or multiple, by cost).
TABLE(GachaDetail) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, gacha_id);
  WIRE(int32_t, consumable_type);         // what a play costs, SymbolDefine::Consumable
  WIRE(uint64_t, consumable_id);          // the ItemGachaTicket for ticket plays
  WIRE(int32_t, consumable_cost);         // how many of it one play costs (shown on the play buttons)
  WIRE(int32_t, gacha_count);             // prizes drawn in one play
  WIRE(int32_t, decision_count);          // prizes of one play drawn from the guaranteed lottery
  WIRE(std::string, suggestion_message);  // text shown with the play
};

// One entry of a gacha's first lottery (rarity and kind).
TABLE(GachaFirstLottery) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, gacha_detail_id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, wealth_type);    // a prize kind, SymbolDefine::Wealth
  WIRE(int32_t, rate);           // weight of this rarity and kind in the first lottery
  WIRE(int32_t, decision_rate);  // weight in the guaranteed lottery
};

// One prize of a gacha.
TABLE(GachaSecondLottery) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, gacha_id);
  WIRE(int32_t, rarity);       // the prize's rarity
  WIRE(int32_t, wealth_type);  // the prize's kind, SymbolDefine::Wealth
  WIRE(uint64_t, wealth_id);   // the prize's row in the master table of that kind
  WIRE(int32_t, rate);         // weight of the prize, shown as its rate
};

// The gacha of the first tutorial.
TABLE(TutorialGacha) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);  // name of the first tutorial's gacha
};

// A prize of the first tutorial's gacha (rewardable kind 11).
TABLE(TutorialGachaLotteryResult) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, tutorial_gacha_id);
};

}  // namespace wire
