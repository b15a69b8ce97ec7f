#pragma once
// The facts about a dish.

#include "engine/draw/label.h"
#include "game/names.h"

namespace state {
class Dish;
struct SpecialEfficacy;
}  // namespace state
namespace game {

// The labels with the facts, on a dish's page.
class DishFacts : public Component {
 public:
  // What the clerks add is shown in another colour.
  void Show(const state::Dish& dish, const state::SpecialEfficacy& clerks);

 private:
  FIELDS(Ref<Label>, LabelDishName_, LabelPrice_, LabelCreateCount_, LabelCreateTime_, LabelDishPossession_);
};

}  // namespace game
