#pragma once
// Finds a counter for finished dishes.

#include <memory>

#include "state/cafe/furniture.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

struct PlaceableTray {
  std::shared_ptr<FurniturePiece> tray;  // null if every counter is taken or full
  int room = 0;                          // how many dishes still fit on it
};

// The counter in the player's café for one more portion of a dish: one that already holds this dish and has
// room, otherwise the first empty one. `chosen`, an empty counter, is preferred to other empty ones.
PlaceableTray FindPlaceableTray(wire::Id<wire::Dish> dish,
                                const std::shared_ptr<FurniturePiece>& chosen = {});

}  // namespace state
