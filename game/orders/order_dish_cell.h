#pragma once
// One dish of one step of an order.

#include <functional>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/orders/step_order.h"

namespace game {

class BundleSprite;

// Its cell in the grid of an order: a row for each step, a column for each dish.
class OrderDishCell : public Component {
 public:
  // Null leaves the cell empty. It can be tapped while the order is open and the step isn't delivered.
  void Show(const state::OrderedDish* dish, size_t step, bool is_open);

  std::function<void()> did_tap;
  HANDLER(OnTap) {
    if (did_tap) did_tap();
  }

 private:
  FIELDS(Ref<BundleSprite>, SpriteDish_);
  FIELDS(Ref<Sprite>, SpriteBack_);
  FIELDS(Ref<Object>, ObjectNum_, ObjectClear_);
  FIELDS(Ref<Label>, LabelNum_);
};

}  // namespace game
