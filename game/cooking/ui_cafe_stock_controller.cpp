#include "game/cooking/ui_cafe_stock_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/ui/layouts.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/cooking/cafe_cooking_view.h"
#include "game/cooking/cuisins_view.h"
#include "game/cooking/ui_cafe_stock_move_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

// Whether some counter carries at least so many of a dish.
bool IsServed(const CuisineData& dish, int count) {
  return std::ranges::any_of(dish.deployInfo(),
                             [count](const auto& place) { return place.id != 0 && place.count >= count; });
}

}  // namespace

void UICafeStockController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UICafeStockController::LabelCpacity_, &UICafeStockController::IncleaseStock_,
           &UICafeStockController::Grid_, &UICafeStockController::Empty_,
           &UICafeStockController::WhereToMove_>();
  d.Handlers<&UICafeStockController::OnClose, &UICafeStockController::OnClickExtendOpen>();
}
COMPONENT(UICafeStockController)

UICafeStockController& UICafeStockController::Create(CafeCookingController& cooking,
                                                     std::shared_ptr<FurnitureLayoutData> counter) {
  auto& stock = *InstantiateAs<UICafeStockController>("Prefabs/MainMenu/UI_FoodStock");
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
  const auto& cuisine = *GameDataInfo::Inst().CafeInfo->CuisineData;
  const auto dishes = cuisine.GetStockItems();
  LabelCpacity_->SetText(fmt::format("{} / {}", dishes.size(), cuisine.StockCapacityCurrent()));
  IncleaseStock_->SetActive(!counter_ && !cuisine.IsStockCapacityCurrentMax());

  auto& cells = Grid_->object().children();
  while (!cells.empty()) cells.front()->DestroyNow();
  for (const Dish& dish : dishes) {
    CuisinsView& cell = CuisinsView::CreatePart(Grid_->object(), dish,
                                                Bind(this, &UICafeStockController::OnClickCuisine, dish));
    if (IsServed(*dish, counter_ ? 1 : CafeDefine::DCateringTableMaxTrayCount)) cell.GrayOut();
  }
  Grid_->Reposition();
  Empty_->SetActive(dishes.empty());
}

void UICafeStockController::OnClickCuisine(Dish dish) {
  if (counter_) {
    Start(Serve(dish));
    return;
  }
  WhereToMove_->Open(*dish, Guard(this, [this, dish] { Start(Serve(dish)); }),
                     Guard(this, [this, dish] { Start(Donate(dish)); }));
}

Routine UICafeStockController::Serve(Dish dish) {
  const auto [counter, room] = cooking_->FindTray(dish->CuisineId(), counter_);
  if (!counter) {
    UIDialog_Yes::Open("配膳台がいっぱいです");
    object().Destroy();
    co_return;
  }
  object().SetScale({0, 0, 0});
  const int count = co_await CafeCookingView::ConfirmTrayService(dish->data.cuisineName,
                                                                 std::min(room, dish->StockCount()));
  if (count == 0) {
    object().SetScale({1, 1, 1});
    co_return;
  }
  cooking_->PutCuisineFromStock(counter, dish->CuisineId(), count);
  object().Destroy();
}

Routine UICafeStockController::Donate(Dish dish) {
  if (co_await CafeCookingView::ConfirmDonateDish())
    cooking_->DonateDishFromStock(dish->CuisineId(), Bind(this, &UICafeStockController::ShowDishes));
}

void UICafeStockController::OnClickExtendOpen() {
  Close([cooking = cooking_] {
    if (cooking) cooking->StockExtension();
  });
}

}  // namespace game
