#pragma once
// What it costs to finish a cooking at once.

#include <cstdint>

#include "base/ticks.h"

namespace wire {
struct ItemCafe;
}

namespace state {

// Items that shorten a cooking if the player has enough of them, otherwise gems.
struct FinishOffer {
  const wire::ItemCafe* item = nullptr;  // null for gems
  int cost = 0;
  int64_t owned = 0;

  // `rest`: how long the cooking would still take.
  static FinishOffer For(base::Duration rest);
  // One item, which the tutorial gives to the player.
  static FinishOffer ForTutorial();
};

}  // namespace state
