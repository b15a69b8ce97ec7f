#pragma once
// What the recipe list shows around its cells.

#include "engine/draw/sprite.h"
#include "engine/ui/popup_list.h"
#include "game/cooking/dish_facts.h"
#include "state/cooking/recipe_choice.h"

namespace game {

class RecipeListView : public Component {
 public:
  // What the cook button does.
  enum class Face { Cook, Reserve, CollectFood };

  static void Describe(Description& d);

  // Tab, category and order as they are chosen.
  void ShowChoice(const RecipeChoice& choice);
  // The order that the sort list shows.
  RecipeChoice::Order Order() const { return RecipeChoice::Order{std::max(PopSort_->Index(), 0)}; }
  // The chosen dish, large, with what one cooking brings.
  void ShowDish(std::shared_ptr<DishData> dish, Face face);

 private:
  Ref<Sprite> SpriteNormalTab_, SpriteEventTab_;
  Ref<PopupList> PopSort_;
  Ref<Label> LabelCategory_;
  Ref<Object> ChooseDishObject_;
  DishFacts facts_;
  Ref<Sprite> ReserveButtonSprite_;
};

}  // namespace game
