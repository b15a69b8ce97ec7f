/*
 * Lists the player's foods as cells in a grid and sorts them by the entry chosen in the sort list.
 * A tap on a cell opens that food's page.
 */
#include "game/cooking/food_stock_controller.h"

#include "engine/object/description.h"
#include "game/cooking/ui_food_stock_item.h"
#include "state/cooking/food_data.h"
#include "state/cooking/food_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

// Entries of the sort list.
enum class Order { Number, CountUp, CountDown, LastGet };

}  // namespace

void FoodStockController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&FoodStockController::GridFoodList_, &FoodStockController::PopSort_>();
  d.Handlers<&FoodStockController::OnSort>();
}
COMPONENT(FoodStockController)

Routine FoodStockController::Show(ShowAllFood what) {
  // The comparison reads the sort list each time it runs, so after a new choice OnSort needs only
  // to lay out the grid again.
  GridFoodList_->SetOrder([this](const Object& a, const Object& b) {
    return IsBefore(a.Get<UIFoodStockItem>()->food(), b.Get<UIFoodStockItem>()->food());
  });
  for (const auto& food : GameDataInfo::Inst().food_info->Food()) {
    // `food` is captured by value, so the tap handler doesn't depend on the loop variable.
    UIFoodStockItem::Create(GridFoodList_->object(), food,
                            Guard(this, [this, food] { manager_->Show(ShowOneFood{food}); }));
  }
  GridFoodList_->Reposition();
  co_return;
}

bool FoodStockController::IsBefore(const FoodData& a, const FoodData& b) const {
  // The list's index is cast straight to Order, so its entries must stand in the same sequence as
  // the enum's.
  switch (Order{PopSort_->Index()}) {
    case Order::CountUp:
      return a.count < b.count;
    case Order::CountDown:
      return a.count > b.count;
    case Order::LastGet:
      // The food got longest ago comes first.
      return a.last_get_date < b.last_get_date;
    default:
      return a.cafe_food_id < b.cafe_food_id;
  }
}

}  // namespace game
