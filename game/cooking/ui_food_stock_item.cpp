/*
 * Builds a cell for a food in the store, with its picture and count, and keeps the food and the
 * tap callback for later use.
 */
#include "game/cooking/ui_food_stock_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/food_data.h"

namespace game {

void UIFoodStockItem::Describe(Description& d) {
  d.Fields<&UIFoodStockItem::SpriteFood_, &UIFoodStockItem::LabelFoodCount_>();
  d.Handlers<&UIFoodStockItem::OnFoodClick>();
}
COMPONENT(UIFoodStockItem)

UIFoodStockItem& UIFoodStockItem::Create(Object& parent, std::shared_ptr<FoodData> food,
                                         std::function<void()> did_tap) {
  auto& item = *InstantiateAs<UIFoodStockItem>("cooking/FoodStockItem", &parent);
  item.SpriteFood_->SetSpriteCafeFood(food->cafe_food_id);
  // The count is copied into the text here, so a later change of the food doesn't alter the label.
  item.LabelFoodCount_->SetText(fmt::format("×{}", food->count));
  // Moved last, because `food` is null afterwards and the lines above still read from it.
  item.food_ = std::move(food);
  item.did_tap_ = std::move(did_tap);
  return item;
}

}  // namespace game
