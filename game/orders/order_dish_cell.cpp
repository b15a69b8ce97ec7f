/*
 * Fills one dish's cell for one step of an order, with its background, picture, number and done
 * mark.
 */
#include "game/orders/order_dish_cell.h"

#include <array>
#include <string>
#include <string_view>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/assets/bundle_sprite.h"

namespace game {

COMPONENT(OrderDishCell)

void OrderDishCell::Show(const state::OrderedDish* dish, size_t step, bool is_open) {
  // One background for each step, so step must be 0, 1 or 2.
  constexpr std::array<std::string_view, 3> kBacks = {"Button_FoodYellow", "Button_FoodBlue",
                                                      "Button_FoodPink"};
  SpriteBack_->SetPicture(kBacks[step]);
  SpriteDish_->object().SetActive(dish);
  ObjectNum_->SetActive(dish);
  LabelNum_->object().SetActive(dish);
  const bool is_done = dish && dish->steps[step].IsMax();
  ObjectClear_->SetActive(is_done);
  // Set on every call, so a cell drawn again after its step is done stops taking taps.
  PartOf<TouchArea>(object()).SetEnabled(dish && is_open && !is_done);  // the window controls the buttons
  // An empty cell ends here, before dish is read.
  if (!dish) return;
  SpriteDish_->SetSpriteDish(dish->dish_id);
  LabelNum_->SetText(std::to_string(dish->steps[step].max));
}

}  // namespace game
