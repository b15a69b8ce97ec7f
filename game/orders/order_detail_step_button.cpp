/*
 * Draws one cell of an order's grid, for one dish in one step, and decides whether it can be
 * tapped.
 */
#include "game/orders/order_detail_step_button.h"

#include <array>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

COMPONENT(OrderDetailStepButton)

void OrderDetailStepButton::Show(const OrderDetail* dish, size_t step, bool is_open) {
  constexpr std::array<std::string_view, 3> kBacks = {"Button_FoodYellow", "Button_FoodBule",
                                                      "Button_FoodPink"};
  // There is a picture for steps 0 to 2 only, so step must be below 3.
  SpBack_->SetPicture(kBacks[step]);
  SpCuisine_->object().SetActive(dish);
  ObjNum_->SetActive(dish);
  LabelNum_->object().SetActive(dish);
  const bool is_done = dish && dish->Steps[step].IsMax();
  ObjClear_->SetActive(is_done);
  PartOf<TouchArea>(object()).SetEnabled(dish && is_open && !is_done);  // buttons are the window's
  // Everything that belongs to a dish is hidden and the touch area is off by now.
  if (!dish) return;
  SpCuisine_->SetSpriteCuisine(dish->DishId, true);
  // The full number for the step, not what is still missing.
  LabelNum_->SetText(std::to_string(dish->Steps[step].Max));
}

}  // namespace game
