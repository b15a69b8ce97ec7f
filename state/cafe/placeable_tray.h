#pragma once
// On which counter dishes can be set out.

#include "state/cafe/furniture_data.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

struct PlaceableTray {
  std::shared_ptr<FurniturePiece> tray;  // null if every counter is taken or full
  int room = 0;                          // how many dishes still fit on it
};

// The counter of the player's own café for one more portion of a dish: that which carries this dish already
// and has room, or else the first empty one. If `chosen`, an empty counter, is given, it goes before other
// empty ones.
PlaceableTray FindPlaceableTray(wire::Id<wire::Dish> dish,
                                const std::shared_ptr<FurniturePiece>& chosen = {});

}  // namespace state
