#pragma once
// One place at the takeout window.

#include <functional>
#include <memory>
#include <string_view>

#include "engine/draw/label.h"
#include "state/names.h"

namespace game {

class OrderConditionData;
class TakeoutOrderData;
class UIPartAnimTexture;
class UISpriteAssetBundle;

// Shows the guest who waits there with an order, or how long it takes until the next one comes. It follows
// the café by itself: nobody tells it who has come or left.
class UITakeoutOrderItem : public Component {
 public:
  using Order = std::shared_ptr<TakeoutOrderData>;

  static void Describe(Description& d);

  static UITakeoutOrderItem& Create(Object& parent, std::shared_ptr<OrderConditionData> person);
  // The order with which somebody is in the café now, or null.
  static Order OrderOf(const OrderConditionData& person);

  std::function<void(Order)> DidDeliver, DidRefuse, DidCook;

  const std::shared_ptr<OrderConditionData>& Person() const { return person_; }
  // While nobody waits here, the place can be given to somebody else.
  bool IsFree() const { return !order_; }
  void SetPerson(std::shared_ptr<OrderConditionData> person) { person_ = std::move(person); }

  void OnFrame(float delta) override;

  void OnClickDelivery() { Tell(DidDeliver); }
  void OnClickCook() { Tell(DidCook); }
  void OnClickForceClose() { Tell(DidRefuse); }

 private:
  void Tell(const std::function<void(Order)>& what) {
    if (what && order_) what(order_);
  }
  Routine Turn();
  void Show();
  void ShowStock();
  void ShowTime();

  Ref<Object> OrderObject_, WaitObject_, DeliveryButtonObject_, CookButtonObject_;
  Ref<UIPartAnimTexture> SpriteChara_;
  Ref<UISpriteAssetBundle> SpriteCuisine_;
  Ref<Label> LabelCustomerName_, LabelFoodNum_, LabelRewardCoin_, LabelRewardPoint_, LabelTime_;

  std::shared_ptr<OrderConditionData> person_;
  Order order_;
  int stock_ = -1;        // as it is shown
  int64_t seconds_ = -1;  // the same
  bool is_turning_ = false;
};

}  // namespace game
