#pragma once
// People who only walk past the café.

#include <cstdint>
#include <vector>

#include "state/cafe/point.h"

namespace state {

struct PasserData {
  struct Step {
    Point square;
    bool is_hidden;  // nobody sees him from here on
  };

  // Somebody on one of the ways that the tables know. His way is empty if there is none.
  static PasserData Any();
  // One route, by its PassRoot id; what the tables lack of it is left out.
  static std::vector<Step> WayOf(uint64_t root_id);

  uint64_t character_asset_id = 0;
  std::vector<Step> way;  // from where he comes into view
};

}  // namespace state
