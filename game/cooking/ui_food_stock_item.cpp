#include "game/cooking/ui_food_stock_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/food_data.h"

namespace game {

void UIFoodStockItem::Describe(Description& d) {
  d.Fields<&UIFoodStockItem::SpFood_, &UIFoodStockItem::LblFoodCount_>();
  d.Handlers<&UIFoodStockItem::OnFoodClick>();
}
COMPONENT(UIFoodStockItem)

UIFoodStockItem& UIFoodStockItem::Create(Object& parent, std::shared_ptr<FoodData> food,
                                         std::function<void()> didTap) {
  auto& item = *InstantiateAs<UIFoodStockItem>("Prefabs/MainMenu/FoodStockItem", &parent);
  item.SpFood_->SetSpriteCafeFood(food->CafeFoodId);
  item.LblFoodCount_->SetText(fmt::format("×{}", food->Count));
  item.food_ = std::move(food);
  item.did_tap_ = std::move(didTap);
  return item;
}

}  // namespace game
