#pragma once
// The page with all foods of the player.

#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "game/cooking/screens.h"

namespace game {

class FoodData;

class FoodStockView : public PageFor<ShowAllFood> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowAllFood what) override;

  void OnSort() { GldFoodList_->Reposition(); }

 private:
  // As the sort list says.
  bool IsBefore(const FoodData& a, const FoodData& b) const;

  Ref<Grid> GldFoodList_;
  Ref<PopupList> PopSort_;
};

}  // namespace game
