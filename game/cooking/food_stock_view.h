#pragma once
// The page with all foods of the player.

#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

class FoodData;

class FoodStockView : public DialogViewControllerBase {
 public:
  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }
  void OnSort() { GldFoodList_->Reposition(); }

 private:
  // As the sort list says.
  bool IsBefore(const FoodData& a, const FoodData& b) const;

  Ref<Grid> GldFoodList_;
  Ref<PopupList> PopSort_;
};

}  // namespace game
