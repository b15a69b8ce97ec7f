#pragma once
// Cell of a dish in lists of recipes.

#include <functional>
#include <memory>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace state {
class DishData;
}
namespace game {

class UISpriteAssetBundle;

// A dish, with the frame and the crown of its grade.
class UIRecipeItem : public Component {
 public:
  static UIRecipeItem& Create(Object& parent, std::shared_ptr<state::DishData> dish);

  const std::shared_ptr<state::DishData>& Data() const { return data_; }
  std::function<void(UIRecipeItem&)> did_tap;

  // Makes it as large as the selected dish above a list, and disables its button.
  void Enlarge();
  void SetChosen(bool chosen) { ChooseFrame_->SetActive(chosen); }

  HANDLER(OnClickItem) {
    if (did_tap) did_tap(*this);
  }

 private:
  void Init(std::shared_ptr<state::DishData> dish);

  FIELDS(Ref<UISpriteAssetBundle>, Dish_);
  FIELDS(Ref<Sprite>, Frame_);
  FIELDS(std::vector<Ref<Object>>, Crown_);  // by grade
  FIELDS(Ref<Object>, ChooseFrame_);
  std::shared_ptr<state::DishData> data_;
};

}  // namespace game
