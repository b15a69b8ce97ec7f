#pragma once
// Cell of a dish in lists of recipes.

#include <functional>
#include <memory>
#include <vector>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace state {
class Dish;
}
namespace game {

class BundleSprite;

// A dish, with the frame and the crown of its grade.
class RecipeCell : public Component {
 public:
  static RecipeCell& Create(Object& parent, std::shared_ptr<state::Dish> dish);

  const std::shared_ptr<state::Dish>& Data() const { return dish_; }
  std::function<void(RecipeCell&)> did_tap;

  // Makes it as large as the selected dish above a list, and disables its button.
  void Enlarge();
  void SetChosen(bool chosen) { ChooseFrame_->SetActive(chosen); }

  HANDLER(OnTap) {
    if (did_tap) did_tap(*this);
  }

 private:
  void Init(std::shared_ptr<state::Dish> dish);

  FIELDS(Ref<BundleSprite>, Dish_);
  FIELDS(Ref<Sprite>, Frame_);
  FIELDS(std::vector<Ref<Object>>, Crown_);  // by grade
  FIELDS(Ref<Object>, ChooseFrame_);
  std::shared_ptr<state::Dish> dish_;
};

}  // namespace game
