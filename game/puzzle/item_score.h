#pragma once
// The points that an item adds to the score at the end.

#include <cstdint>

#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

class ItemScore : public Component {
 public:
  // Counts up the points, lets them fly to the score, and destroys itself. Add them to the score after that.
  Routine Run(int64_t add_score);

 private:
  FIELDS(Ref<Label>, LabelScore_);
};

}  // namespace game
