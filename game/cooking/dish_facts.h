#pragma once
// What a player wants to know of a dish before he cooks it.

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class DishData;
struct SpecialEfficacy;

// The labels that tell it, as part of a screen. What the clerks add stands in another colour.
struct DishFacts {
  Ref<Label> LabelDishName_, LabelPrice_, LabelCreateCount_, LabelCreateTime_, LabelDishPossession_;

  static void Describe(Description& d);
  void Show(const DishData& dish, const SpecialEfficacy& clerks) const;
};

}  // namespace game
