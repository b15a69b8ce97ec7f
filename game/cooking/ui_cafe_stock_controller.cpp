#include "game/cooking/ui_cafe_stock_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/ui/layouts.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/cooking/cafe_cooking_view.h"
#include "game/cooking/dish_view.h"
#include "game/cooking/ui_cafe_stock_move_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/cafe/cafe_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

// Whether some counter carries at least so many of a dish.
bool IsServed(const DishData& dish, int count) {
  return std::ranges::any_of(dish.DeployInfo(),
                             [count](const auto& place) { return place.id != 0 && place.count >= count; });
}

}  // namespace

void UICafeStockController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UICafeStockController::LabelCapacity_, &UICafeStockController::IncreaseStock_,
           &UICafeStockController::Grid_, &UICafeStockController::Empty_,
           &UICafeStockController::WhereToMove_>();
  d.Handlers<&UICafeStockController::OnClose, &UICafeStockController::OnClickExtendOpen>();
}
COMPONENT(UICafeStockController)

UICafeStockController& UICafeStockController::Create(CafeCookingController& cooking,
                                                     std::shared_ptr<FurnitureLayoutData> counter) {
  auto& stock = *InstantiateAs<UICafeStockController>("cooking/DishStock");
  stock.Open(cooking, std::move(counter));
  return stock;
}

void UICafeStockController::Open(CafeCookingController& cooking,
                                 std::shared_ptr<FurnitureLayoutData> counter) {
  cooking_ = cooking;
  counter_ = std::move(counter);
  ShowDishes();
  Init();
  SetOverlay();
}

void UICafeStockController::ShowDishes() {
  const auto& cuisine = *GameDataInfo::Inst().cafe_info->dishes;
  const auto dishes = cuisine.GetStockItems();
  LabelCapacity_->SetText(fmt::format("{} / {}", dishes.size(), cuisine.StockCapacityCurrent()));
  IncreaseStock_->SetActive(!counter_ && !cuisine.IsStockCapacityCurrentMax());

  auto& cells = Grid_->object().children();
  while (!cells.empty()) cells.front()->DestroyNow();
  for (const Dish& dish : dishes) {
    DishView& cell =
        DishView::CreatePart(Grid_->object(), dish, Bind(this, &UICafeStockController::OnClickDish, dish));
    if (IsServed(*dish, counter_ ? 1 : CafeDefine::kCateringTableMaxTrayCount)) cell.GrayOut();
  }
  Grid_->Reposition();
  Empty_->SetActive(dishes.empty());
}

void UICafeStockController::OnClickDish(Dish dish) {
  if (counter_) {
    Start(Serve(dish));
    return;
  }
  WhereToMove_->Open(*dish, Guard(this, [this, dish] { Start(Serve(dish)); }),
                     Guard(this, [this, dish] { Start(Donate(dish)); }));
}

Routine UICafeStockController::Serve(Dish dish) {
  const auto [counter, room] = cooking_->FindTray(dish->DishId(), counter_);
  if (!counter) {
    UIDialogYes::Open("配膳台がいっぱいです");
    object().Destroy();
    co_return;
  }
  object().SetScale({0, 0, 0});
  const int count =
      co_await CafeCookingView::ConfirmTrayService(dish->data.dish_name, std::min(room, dish->StockCount()));
  if (count == 0) {
    object().SetScale({1, 1, 1});
    co_return;
  }
  cooking_->PutDishFromStock(counter, dish->DishId(), count);
  object().Destroy();
}

Routine UICafeStockController::Donate(Dish dish) {
  if (co_await CafeCookingView::ConfirmDonateDish())
    cooking_->DonateDishFromStock(dish->DishId(), Bind(this, &UICafeStockController::ShowDishes));
}

void UICafeStockController::OnClickExtendOpen() {
  Close([cooking = cooking_] {
    if (cooking) cooking->StockExtension();
  });
}

}  // namespace game
