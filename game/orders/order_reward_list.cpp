/*
 * Fills the page that lists what a customer can give, with one view for each kind of reward. Init
 * reads the customer's type and id from the page's argument, gets the rewards of each kind from
 * the model and passes them to the view of that kind. The view sorts them into a usual and a
 * special grid and makes the items, which show their name only while pressed.
 */
#include "game/orders/order_reward_list.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/missions/item_data.h"
#include "state/orders/order_reward_list_model.h"

namespace game {

using CafeDefine::OrderRewardType;

void OrderRewardList::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&OrderRewardList::ListView_>();
  d.Handlers<&OrderRewardList::OnClose>();
}
COMPONENT(OrderRewardList)

void OrderRewardList::Init(const PageParam& param, std::function<void()> didInitEnd) {
  DialogViewControllerBase::Init(param, std::move(didInitEnd));
  const auto* guest = Argument<Opening>(param, 0);
  // Without an argument the views stay unfilled, but InitEnd still runs.
  for (size_t i = 0; guest && i < ListView_.size(); ++i) {
    // The position is the kind, so the views must be in the order of OrderRewardType.
    const auto type = static_cast<OrderRewardType>(i);
    ListView_[i]->CreateRewardList(OrderRewardListModel::GetOrderReward(guest->type, guest->customerId, type),
                                   type);
  }
  InitEnd();
}

void OrderRewardListView::Describe(Description& d) {
  d.Fields<&OrderRewardListView::Grid_, &OrderRewardListView::GridSpecial_>();
}
COMPONENT(OrderRewardListView)

void OrderRewardListView::CreateRewardList(std::vector<const wire::Reward*> data,
                                           OrderRewardType rewardType) {
  constexpr size_t kPlaces = 4;
  // Yields four null pointers, each of which becomes an empty place.
  if (data.empty()) data.resize(kPlaces);
  const auto add = [](Grid& grid, const wire::Reward* reward, bool is_main) {
    InstantiateAs<OrderRewardItem>("MainMenu/Order/Reward/OrderRewardListItemS", &grid.object())
        ->Init(reward, is_main);
  };
  for (size_t i = 0; i < data.size(); ++i) {
    // Of three clear rewards, the first goes into the special grid and the other two into the
    // usual one.
    const bool is_main = i == 0 && rewardType == OrderRewardType::ClearReward;
    add(is_main ? *GridSpecial_ : *Grid_, data[i], is_main);
    // A join reward appears in both grids; empty places aren't doubled.
    if (data[i] && rewardType == OrderRewardType::JoinReward) add(*GridSpecial_, data[i], false);
  }
  Grid_->Reposition();
  GridSpecial_->Reposition();
}

void OrderRewardItem::Describe(Description& d) {
  d.Fields<&OrderRewardItem::Icon_, &OrderRewardItem::Name_, &OrderRewardItem::Count_,
           &OrderRewardItem::SprBG_, &OrderRewardItem::SprBGSP_, &OrderRewardItem::NameBack_>();
  d.Handlers<&OrderRewardItem::OnIconPress, &OrderRewardItem::OnIconRelease>();
}
COMPONENT(OrderRewardItem)

void OrderRewardItem::Init(const wire::Reward* data, bool isMain) {
  // Must be set before ShowName, which reads it.
  IsInvalid_ = !data;
  SprBG_->SetActive(!isMain);
  SprBGSP_->SetActive(isMain);
  Icon_->object().SetActive(data);
  Count_->object().SetActive(data);
  ShowName(false);
  if (!data) return;
  const ItemData item(*data);
  Icon_->SetSpriteItem(item);
  Name_->SetText(item.Name);
  Count_->SetText(ItemUtil::GetItemCount(item.Type, item.Count));
}

void OrderRewardItem::ShowName(bool on) {
  Name_->object().SetActive(on && !IsInvalid_);
  NameBack_->SetActive(on && !IsInvalid_);
}

}  // namespace game
