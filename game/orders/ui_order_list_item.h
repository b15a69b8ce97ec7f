#pragma once
// One order in the list.

#include <functional>
#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "state/names.h"
#include "state/orders/order_list_model.h"

namespace game {

class MultiStepOrderDataBase;
class UIPartAnimTexture;
class UISpriteAssetBundle;

// Who asks, how long the guest waits, and how far each dish is. A tap opens the order; a friend's can be
// declined.
class UIOrderListItem : public Component {
 public:
  using Order = std::shared_ptr<MultiStepOrderDataBase>;

  static void Describe(Description& d);
  static UIOrderListItem& Create(Object& parent, OrderListModel::OrderMode mode, Order order);

  std::function<void(Order)> DidTap, DidDecline;
  void OnDetail() { DidTap(order_); }
  void OnGabage() { DidDecline(order_); }
  void OnEnable() override;

 private:
  void Show(OrderListModel::OrderMode mode);
  void ShowTime(Label& label, Object& word);
  void ShowDish(size_t slot);

  Ref<UIPartAnimTexture> SpOrderCharaIcon_;
  std::vector<Ref<UISpriteAssetBundle>> SpAskCuisine_;
  std::vector<Ref<Sprite>> SpRank_;
  std::vector<Ref<Object>> ObjBackName_;
  std::vector<Ref<Label>> LabelCuisineNum_;
  Ref<Object> ObjSpecialFrame_, ObjVIPFrame_, ObjNormalTime_, ObjFriendTime_, ObjFriendMark_;
  Ref<Label> LabelName_, LabelTime_, LabelTimeF_;
  Ref<Object> TextTime_, TextTimeF_, GabageButton_;
  Ref<Sprite> IconResult_;

  Order order_;
};

}  // namespace game
