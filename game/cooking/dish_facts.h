#pragma once
// What a player wants to know of a dish before he cooks it.

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class DishData;
struct SpecialEfficacy;

// The labels that tell it, on a page about a dish.
class DishFacts : public Component {
 public:
  // What the clerks add stands in another colour.
  void Show(const DishData& dish, const SpecialEfficacy& clerks);

 private:
  FIELDS(Ref<Label>, LabelDishName_, LabelPrice_, LabelCreateCount_, LabelCreateTime_, LabelDishPossession_);
};

}  // namespace game
