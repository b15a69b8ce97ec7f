#pragma once
// What it costs to finish a cooking at once.

#include "base/ticks.h"

namespace wire {
struct ItemCafe;
}

namespace state {

// Items that shorten a cooking, if the player has enough of them, else gems.
struct FinishOffer {
  const wire::ItemCafe* item = nullptr;  // null for gems
  int cost = 0;
  int64_t owned = 0;

  // For a cooking that would go on for so long.
  static FinishOffer For(base::Span rest);
  // One item as a present.
  static FinishOffer ForTutorial();
};

}  // namespace state
