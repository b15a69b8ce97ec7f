#pragma once
// The page of one order, where its dishes are delivered.

#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cafe/cafe_define.h"
#include "state/orders/order_list_model.h"

namespace game {

class MultiStepOrderDataBase;
class OrderDetailDeliveryView;
class OrderDetailRewardEffect;
class UIPartAnimTexture;

// Who asks for what, in three steps; what each dish earns is counted up here. Here the player also asks
// friends for help with it, and sends the guest away.
class OrderDetailController : public DialogViewControllerBase {
 public:
  static constexpr auto kView = CafeDefine::DialogView::OrderDetail;
  // `type` is Special or VIP. Whoever opens the page has just asked the server how far the order is.
  struct Opening {
    OrderListModel::OrderMode mode = OrderListModel::OrderMode::MyOrder;
    CafeDefine::CustomerType type = CafeDefine::CustomerType::Special;
    uint64_t arrivalId = 0;
    bool isHelpOrder = false;  // finished by a friend with whom the player helped
  };
  // The order that the page would show; null if there is none.
  static std::shared_ptr<MultiStepOrderDataBase> Find(const Opening& opening);
  // Tells the player that an order ended before its time, and looks what else has changed.
  static void TellExpired();

  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }
  void OnSorry();
  void OnSkipEffect();
  void OnRewardInfo();
  void OnRewardInfoHelp();
  void OnFriendRescue();
  void OnFriendHistory();

 private:
  bool IsVip() const { return opening_.type == CafeDefine::CustomerType::VIP; }
  bool IsOwn() const;
  void ShowGuest();
  void ShowTime();
  void ShowSteps();
  void ShowStep(size_t step, Object& row);
  // The window in which the player delivers it or cooks more.
  void OfferDelivery(size_t step, size_t dish);
  Routine Deliver(size_t step, size_t dish);
  void Cook(uint64_t dish);
  Routine SendAway();
  Routine CallFriends();
  Routine ShowHelpers();

  std::vector<Ref<Object>> ButtonView_;  // the rows, by step
  Ref<Object> ObjSpecial_, ObjVIP_, ButtonSorry_, ButtonRequestHelp_, ButtonHelpList_, TextLastTime_;
  Ref<OrderDetailRewardEffect> RewardEffect_;
  Ref<OrderDetailDeliveryView> DeliveryView_;
  Ref<Label> LblCustomerName_, LblLastTime_, LblCustomerMessage_;
  Ref<UIPartAnimTexture> CustomerTex_;
  Ref<TouchArea> SkipTouchPanel_;

  Opening opening_;
  std::shared_ptr<MultiStepOrderDataBase> order_;
  bool is_open_ = false;  // as it is shown
  RoutineHandle work_;
};

}  // namespace game
