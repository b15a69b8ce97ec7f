#pragma once
// Master tables: passers-by and their routes.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One passer-by.
TABLE(Passer) {
  WIRE(Id<struct Passer>, id);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
  WIRE(Id<struct PassRoot>, pass_root_id);
};

// One route.
TABLE(PassRoot) {
  WIRE(Id<struct PassRoot>, id);
  WIRE(Id<struct PassPoint>, pass_point_id);  // where it starts
};

// The lines of one route.
TABLE(PassRootSequence) {
  WIRE(Id<struct PassRootSequence>, id);
  WIRE(Id<struct PassRoot>, pass_root_id);
  WIRE(std::string, sequence);  // ids of PassLine with commas between them
};

// One point of the routes.
TABLE(PassPoint) {
  WIRE(Id<struct PassPoint>, id);
  WIRE(int32_t, x);
  WIRE(int32_t, y);
};

// One line between two points.
TABLE(PassLine) {
  WIRE(Id<struct PassLine>, id);
  WIRE(uint64_t, pass_point_id1);  // from here
  WIRE(uint64_t, pass_point_id2);  // to here
  WIRE(bool, passer_hide_flag);    // passers-by are invisible on this line
};

}  // namespace wire
