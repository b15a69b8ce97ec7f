#pragma once
// The takeout window: who waits there, and for what.

#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class OrderDetailRewardEffect;
class TakeoutOrderData;
class UITakeoutOrderItem;

// As many places as the café's level allows guests: those who wait first, then those who come soonest. Guests
// come while it is open, too.
class UITakeoutOrderController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);

  static void Create();

  void OnClose() { Close(nullptr); }
  void OnFrame(float delta) override;

 private:
  using Order = std::shared_ptr<TakeoutOrderData>;

  void ShowPlaces();
  Routine Deliver(Order order);
  Routine Refuse(Order order);
  void Cook(uint64_t dish);

  Ref<Grid> Grid_;
  Ref<OrderDetailRewardEffect> RewardEffect_;
  std::vector<Ref<UITakeoutOrderItem>> places_;
};

}  // namespace game
