#pragma once
// What a player wants to know of a dish before he cooks it.

#include "engine/draw/label.h"
#include "game/names.h"

namespace state {
class DishData;
struct SpecialEfficacy;
}  // namespace state
namespace game {

// The labels that tell it, on a page about a dish.
class DishFacts : public Component {
 public:
  // What the clerks add stands in another colour.
  void Show(const state::DishData& dish, const state::SpecialEfficacy& clerks);

 private:
  FIELDS(Ref<Label>, LabelDishName_, LabelPrice_, LabelCreateCount_, LabelCreateTime_, LabelDishPossession_);
};

}  // namespace game
