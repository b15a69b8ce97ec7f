#pragma once
// Passers, who only walk past the café.

#include <vector>

#include "state/cafe/point.h"

namespace wire {
struct CharacterAsset;
struct PassRoot;
}  // namespace wire

namespace state {

struct Passer {
  struct Step {
    Point square;
    bool is_hidden;  // out of sight from here on
  };

  // A random passer from the master data. `way` is empty if there is none.
  static Passer Any();
  // The squares of a route, by its PassRoot id. Skips the parts that the master data lacks.
  static std::vector<Step> WayOf(wire::Id<wire::PassRoot> root_id);

  wire::Id<wire::CharacterAsset> character_asset_id;
  std::vector<Step> way;  // begins where the passer comes into view
};

}  // namespace state
