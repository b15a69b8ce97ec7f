#pragma once
// The page of one stove: what cooks on it and what waits.

#include "engine/ui/grid.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

class CuisineData;
class StoveData;
class UIStoveReservListItem;

// Opened with {stove}, or with {stove, dish} if the player wants to cook that dish.
class StoveReservList : public DialogViewControllerBase {
 public:
  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose();

 private:
  // Offers to finish the dish on the fire; a free place leads to the recipes.
  void OnCreateCuisine(int place);

  Ref<UIStoveReservListItem> firstItem_;   // on the fire
  Ref<Grid> ObjGrid_;                      // those that can be reserved
  std::vector<Ref<Object>> ObjNextArrow_;  // before each of them

  std::shared_ptr<StoveData> stove_;
  std::shared_ptr<CuisineData> cuisine_;
};

}  // namespace game
