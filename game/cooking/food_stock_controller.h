#pragma once
// The page with all foods of the player.

#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "game/cooking/screens.h"

namespace game {

class FoodData;

class FoodStockController : public PageFor<ShowAllFood> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowAllFood what) override;

  void OnSort() { GridFoodList_->Reposition(); }

 private:
  // As the sort list says.
  bool IsBefore(const FoodData& a, const FoodData& b) const;

  Ref<Grid> GridFoodList_;
  Ref<PopupList> PopSort_;
};

}  // namespace game
