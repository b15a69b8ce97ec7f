#pragma once
// The page of one stove: what cooks on it and what waits.

#include "engine/ui/grid.h"
#include "game/cooking/screens.h"

namespace game {

class DishData;
class StoveData;
class UIStoveReservationListItem;

class StoveReservationListController : public PageFor<ShowStove> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowStove what) override;

  void OnClose() override { manager_->Close(nullptr); }

 private:
  // Offers to finish the dish on the fire; a free place leads to the recipes.
  void OnCreateDish(int place);

  Ref<UIStoveReservationListItem> FirstItem_;  // on the fire
  Ref<Grid> ObjectGrid_;                       // those that can be reserved
  std::vector<Ref<Object>> ObjectNextArrow_;   // before each of them

  std::shared_ptr<StoveData> stove_;
  std::shared_ptr<DishData> dish_;
};

}  // namespace game
