/*
 * Shows a cell for each of the player's foods, in an order that the sort list decides. The grid
 * holds the comparison, and a tap on a cell leads to the page of its food.
 */
#include "game/cooking/food_stock_view.h"

#include "engine/object/description.h"
#include "game/cooking/ui_food_stock_item.h"
#include "state/cooking/food_data.h"
#include "state/cooking/game_data_food_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

// Entries of the sort list.
enum class Order { Number, CountUp, CountDown, LastGet };

}  // namespace

void FoodStockView::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&FoodStockView::GldFoodList_, &FoodStockView::PopSort_>();
  d.Handlers<&FoodStockView::OnSort>();
}
COMPONENT(FoodStockView)

Routine FoodStockView::Show(ShowAllFood what) {
  // Set before the first layout below. It looks up the chosen entry on every comparison, so it
  // needn't be replaced when the choice changes.
  GldFoodList_->SetOrder([this](const Object& a, const Object& b) {
    return IsBefore(a.Get<UIFoodStockItem>()->food(), b.Get<UIFoodStockItem>()->food());
  });
  for (const auto& food : GameDataInfo::Inst().FoodInfo->Food()) {
    UIFoodStockItem::Create(GldFoodList_->object(), food,
                            Guard(this, [this, food] { manager_->Show(ShowOneFood{food}); }));
  }
  GldFoodList_->Reposition();
  co_return;
}

bool FoodStockView::IsBefore(const FoodData& a, const FoodData& b) const {
  // Index 0 is Number, 1 CountUp and so on; a new entry has to be added at the same place in the
  // list and the enum.
  switch (Order{PopSort_->Index()}) {
    case Order::CountUp:
      return a.Count < b.Count;
    case Order::CountDown:
      return a.Count > b.Count;
    case Order::LastGet:
      return a.LastGetDate < b.LastGetDate;
    // Number lands here, as does an index outside the enum.
    default:
      return a.CafeFoodId < b.CafeFoodId;
  }
}

}  // namespace game
