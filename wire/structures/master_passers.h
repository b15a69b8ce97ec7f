#pragma once
// Master tables: passers-by and their ways.

#include "wire/record.h"

namespace wire {

// One passer-by.
TABLE(Passer) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, character_asset_id);  // the CharacterAsset that draws the passer-by
  WIRE(uint64_t, pass_root_id);        // the PassRoot the passer-by walks
};

// One route.
TABLE(PassRoot) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, pass_point_id);  // the PassPoint where the route starts
};

// The lines of one route.
TABLE(PassRootSequence) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, pass_root_id);
  WIRE(std::string, sequence);  // the route's lines as text
};

// One point of the routes.
TABLE(PassPoint) {
  WIRE(uint64_t, id);
  WIRE(int32_t, x);  // x coordinate of the point
  WIRE(int32_t, y);  // y coordinate of the point
};

// One line between two points.
TABLE(PassLine) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, pass_point_id1);  // the PassPoint where the line starts
  WIRE(uint64_t, pass_point_id2);  // the PassPoint where the line ends
  WIRE(bool, passer_hide_flag);    // the passer-by is hidden while walking this line
};

}  // namespace wire
