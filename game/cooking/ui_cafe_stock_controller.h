#pragma once
// The screen of the dishes in stock.

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeCookingController;
class DishData;
class FurnitureLayoutData;
class UICafeStockMoveController;

// Sets dishes out on a counter, gives them away, or leads to a larger stock. It asks the player; the rest is
// up to the café's cooking controller.
class UICafeStockController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);

  // With an empty counter, the player only picks a dish for it.
  static UICafeStockController& Create(CafeCookingController& cooking,
                                       std::shared_ptr<FurnitureLayoutData> counter = {});

  void OnClose() { Close(nullptr); }
  void OnClickExtendOpen();

 private:
  using Dish = std::shared_ptr<DishData>;

  void Open(CafeCookingController& cooking, std::shared_ptr<FurnitureLayoutData> counter);
  void ShowDishes();
  void OnClickDish(Dish dish);
  Routine Serve(Dish dish);
  Routine Donate(Dish dish);

  Ref<Label> LabelCapacity_;
  Ref<Object> IncreaseStock_, Empty_;
  Ref<Grid> Grid_;
  Ref<UICafeStockMoveController> WhereToMove_;

  Ref<CafeCookingController> cooking_;
  std::shared_ptr<FurnitureLayoutData> counter_;
};

}  // namespace game
