#pragma once
// What an item adds to the score at the end.

#include "engine/draw/label.h"
#include "game/names.h"

namespace game {

class UIItemBonus : public Component {
 public:
  // Counts the points up, lets them fly to the score, and ends itself; they may be added then.
  Routine Run(int64_t add_score);

 private:
  FIELDS(Ref<Label>, LabelScore_);
};

}  // namespace game
