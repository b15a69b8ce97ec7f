// The page of all orders.

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "base/text.h"
#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "game/api/customer_api.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/coroutine.h"
#include "game/orders/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/ui_scroll_view_ex.h"
#include "game/uikit/lists/ui_tab_switcher.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/countdown.h"
#include "state/friends/friend_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

using OrderListModel::OrderMode;

// --- one order ---

// Who asks, how long the guest waits, and how far each dish is. A tap opens the order; a friend's can be
// declined.
class UIOrderListItem : public Component {
 public:
  // Takes over the order and fills every part of the cell from it. The tab decides whose name
  // appears and which of the two clocks is used.
  void Show(OrderMode tab, StepOrderPtr order);
  void OnEnable() override;

  // Both must be set before the player can tap, since the handlers call them without a check.
  // FillList does so right after Show.
  std::function<void(StepOrderPtr)> DidTap, DidDecline;
  HANDLER(OnDetail) { DidTap(order_); }
  HANDLER(OnGabage) { DidDecline(order_); }

 private:
  void ShowTime(Label& label, Object& word);
  void ShowDish(size_t slot);

  FIELDS(Ref<UIPartAnimTexture>, SpOrderCharaIcon_);
  FIELDS(std::vector<Ref<UISpriteAssetBundle>>, SpAskCuisine_);
  FIELDS(std::vector<Ref<Sprite>>, SpRank_);
  FIELDS(std::vector<Ref<Object>>, ObjBackName_);
  FIELDS(std::vector<Ref<Label>>, LabelCuisineNum_);
  FIELDS(Ref<Object>, ObjSpecialFrame_, ObjVIPFrame_, ObjNormalTime_, ObjFriendTime_, ObjFriendMark_);
  FIELDS(Ref<Label>, LabelName_, LabelTime_, LabelTimeF_);
  FIELDS(Ref<Object>, TextTime_, TextTimeF_, GabageButton_);
  FIELDS(Ref<Sprite>, IconResult_);

  StepOrderPtr order_;
};
COMPONENT(UIOrderListItem)

void UIOrderListItem::Show(OrderMode tab, StepOrderPtr order) {
  // Must come first: ShowDish, ShowTime and OnEnable all read order_.
  order_ = std::move(order);
  const GameDataInfo& player = GameDataInfo::Inst();
  const bool is_other = tab == OrderMode::Other;
  ObjVIPFrame_->SetActive(order_->IsVip());
  ObjSpecialFrame_->SetActive(!order_->IsVip());
  ObjFriendTime_->SetActive(is_other);
  ObjNormalTime_->SetActive(!is_other);
  ObjFriendMark_->SetActive(player.FriendInfo->getStates(order_->TargetUserId) == FriendState::Friend);

  // The tab picks the name: the customer's for the player's open orders, the friend's for calls. A
  // finished order shows its owner, and an empty TargetUserName there means the player's own name.
  std::string name = order_->CustomerName;
  if (is_other) name = order_->TargetUserName;
  if (tab == OrderMode::Finished)
    name = order_->TargetUserName.empty() ? player.User->UserStatus.UserName : order_->TargetUserName;
  // The name can be one that a player chose, so brackets in it must not act as markup.
  LabelName_->SetMarkup(false);
  LabelName_->SetText(name);
  SpOrderCharaIcon_->CreateFaceTexture(CharacterLook::Customer(order_->Type, order_->CharacterId));
  // Runs over the slots of the cell, not the dishes, so that slots without a dish are switched
  // off. With 2 dishes and 3 slots, the last slot goes dark.
  for (size_t slot = 0; slot < SpAskCuisine_.size(); ++slot) ShowDish(slot);

  IconResult_->object().SetActive(tab == OrderMode::Finished);
  IconResult_->SetPicture(order_->IsAllComplete() ? "Icon_AllClear" : "Icon_TimeOver");
  // If the cell was enabled before it had an order, OnEnable returned early then. This call starts
  // the clock now.
  OnEnable();
}

// The list switches off what lies outside it, and with it the clock.
void UIOrderListItem::OnEnable() {
  // The cell can be enabled before Show has given it an order, and ShowTime would then have
  // nothing to read.
  if (!order_) return;
  UpdatePerSecond(*this, 1, [this] {
    // Show has switched on exactly one of the two time objects. Its own flag tells which one, so
    // the cell needn't remember the tab.
    ObjFriendTime_->IsActiveItself() ? ShowTime(*LabelTimeF_, *TextTimeF_)
                                     : ShowTime(*LabelTime_, *TextTime_);
  });
}

void UIOrderListItem::ShowTime(Label& label, Object& word) {
  // An order is over when all is delivered or its time is up. If both hold, the text below says
  // that it is complete, because that is tested first.
  const bool is_over = order_->IsAllComplete() || order_->IsExpire();
  word.SetActive(!is_over);
  GabageButton_->SetActive(!is_over);
  if (is_over) return label.SetText(order_->IsAllComplete() ? "完了" : "期限切れ");
  // Integer division drops the started second: 59.9 seconds left count as 59.
  const int64_t left = order_->RestTime().ticks / base::Span::kPerSecond;
  label.SetText(Countdown(left));
}

void UIOrderListItem::ShowDish(size_t slot) {
  // The index is the number of cleared steps, so GetClearCount must stay within 0 to 3. Two
  // cleared steps give BG_FoodSilver. The empty first entry isn't used, as the picture is set only
  // from one step on.
  constexpr std::array<std::string_view, 4> kRanks = {"", "BG_FoodCopper", "BG_FoodSilver", "BG_FoodClear"};
  const bool is_there = slot < order_->Details().size();
  // Reads the dish only if the slot has one; otherwise 0 steps also hide the rank.
  const int steps = is_there ? order_->Details()[slot].GetClearCount() : 0;
  SpAskCuisine_[slot]->object().SetActive(is_there);
  ObjBackName_[slot]->SetActive(is_there);
  LabelCuisineNum_[slot]->object().SetActive(is_there);
  SpRank_[slot]->object().SetActive(steps > 0);
  if (steps > 0) SpRank_[slot]->SetPicture(kRanks[static_cast<size_t>(steps)]);
  if (!is_there) return;
  const OrderDetail& dish = order_->Details()[slot];
  SpAskCuisine_[slot]->SetSpriteCuisine(dish.DishId, true);
  // Progress over the whole dish, such as 2/5.
  LabelCuisineNum_[slot]->SetText(fmt::format("{}/{}", dish.Total().Now, dish.Total().Max));
}

// --- the list ---

class OrderListController : public PageFor<ShowOrders> {
 public:
  Routine Show(ShowOrders what) override;

  HANDLER(OnFriend) { ShowTab(OrderMode::Other); }
  HANDLER(OnMyOrder) { ShowTab(OrderMode::MyOrder); }
  HANDLER(OnFinished) { ShowTab(OrderMode::Finished); }
  void OnClose() override { manager_->Close(nullptr); }

 private:
  void ShowTab(OrderMode tab);
  // Asks the server for what is new and shows the tab's orders.
  Routine ShowList();
  Routine FillList();
  Routine OpenDetail(StepOrderPtr order);
  Routine Decline(StepOrderPtr order);

  FIELDS(Ref<Grid>, grid_);
  FIELDS(Ref<UIScrollViewEx>, scrollView_);
  FIELDS(Ref<Label>, LabelEmptyOrder_);
  FIELDS(Ref<UITabSwitcher>, Switcher_);

  // ShowList, FillList and OpenDetail read this when they run, so it has to be set before any of
  // them starts.
  OrderMode tab_ = OrderMode::MyOrder;
  // list_ loads and fills the list, work_ serves a tapped cell. They must stay apart: Decline runs
  // in work_ and stops list_, and with a shared handle it would stop itself.
  RoutineHandle list_, work_;
};
COMPONENT(OrderListController)

namespace {

// Collects the orders of both kinds for a tab from the local state, without asking the server. The
// result is a fresh vector, so sorting and erasing don't touch the state.
std::vector<StepOrderPtr> OrdersOf(OrderMode tab) {
  const CafeOrderInfo& own = *GameDataInfo::Inst().CafeInfo->Order;
  if (tab == OrderMode::Other) {
    auto calls = own.OfBoth([](const auto& kind) { return kind.AskedHelp(); });
    // Ascending by HelpId: calls 30, 10 and 20 come out as 10, 20, 30.
    std::ranges::stable_sort(calls, {}, [](const auto& order) { return uint64_t{order->HelpId}; });
    return calls;
  }
  auto orders = own.OfBoth([tab](const auto& kind) { return kind.List(tab == OrderMode::MyOrder); });
  if (tab == OrderMode::MyOrder) {
    // Orders that aren't touched yet stay off this tab.
    std::erase_if(orders, [](const auto& order) { return !order->IsTouch(); });
    return orders;
  }
  // Orders of friends that the player helped with join the player's own before the sort, so that
  // both mix by closing time.
  std::ranges::copy(own.OfBoth([](const auto& kind) { return kind.FinishedHelp(); }),
                    std::back_inserter(orders));
  // Latest closing first: one closed at 12:00 stands above one closed at 10:00.
  std::ranges::stable_sort(orders, std::greater(), [](const auto& order) { return order->CloseTime; });
  return orders;
}

}  // namespace

Routine OrderListController::Show(ShowOrders what) {
  tab_ = what.tab;
  Switcher_->Init();
  // The tab's number is the button's index, so the buttons must be in the order of OrderMode.
  Switcher_->SetInitButtonPos(static_cast<size_t>(tab_));
  return ShowList();
}

// The open tab, too: friends may have called meanwhile.
void OrderListController::ShowTab(OrderMode tab) {
  tab_ = tab;
  manager_->Remember(ShowOrders{tab});
  Switcher_->SetAnimationButton(static_cast<size_t>(tab));
  // A load still under way would also go on to FillList and build cells for the new tab_, so it
  // has to end before the next one starts.
  list_.Stop();
  list_ = Start(ShowList());
}

Routine OrderListController::ShowList() {
  // The calls and the finished orders share one request. FillList follows even if a request fails,
  // and then shows what the local state holds.
  if (tab_ == OrderMode::MyOrder) {
    co_await CustomerApi::GetMyOrderList();
  } else if (const auto calls = co_await CustomerApi::GetReceivedHelpList(true)) {
    GameDataInfo::Inst().FriendInfo->News.UpdateCustomerHelpBatch(*calls, true);
  }
  co_await FillList();
}

Routine OrderListController::FillList() {
  // Indexed by tab: the texts fit only while OrderMode counts Other, MyOrder, Finished from 0.
  constexpr std::array<std::string_view, 3> kNothing = {"応援要請はありません", "受注オーダーはありません",
                                                        "終了したオーダーはありません"};
  Object& list = grid_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  // Lives in the coroutine's frame, so the lambda below may refer to it for as long as FillGrid is
  // awaited.
  const auto orders = OrdersOf(tab_);
  LabelEmptyOrder_->object().SetActive(orders.empty());
  LabelEmptyOrder_->SetText(kNothing[static_cast<size_t>(tab_)]);
  co_await FillGrid(grid_, orders.size(), [&](size_t i) {
    auto& cell = *InstantiateAs<UIOrderListItem>("MainMenu/Order/Main/OrderListItem", &list);
    cell.Show(tab_, orders[i]);
    cell.DidTap = Guard(this, [this](const StepOrderPtr& order) {
      // While a detail or a decline is still running, further taps do nothing, so a double tap
      // opens one page.
      if (!work_.IsRunning()) work_ = Start(OpenDetail(order));
    });
    cell.DidDecline = Guard(this, [this](const StepOrderPtr& order) {
      if (!work_.IsRunning()) work_ = Start(Decline(order));
    });
  });
  scrollView_->Reset();
}

// A friend's order may have changed since the list was loaded. It is fetched again by its owner
// and replaced with the fresh copy; if it is gone, the page closes. Orders that the player helped
// with, on the finished tab, open as they are.
Routine OrderListController::OpenDetail(StepOrderPtr order) {
  if (tab_ == OrderMode::Other) {
    if (!co_await CustomerApi::GetReceivedHelpListById(order->TargetUserId, true)) co_return;
    order = GameDataInfo::Inst().VisittingCafe->FindOrder(*order);
    if (!order) co_return manager_->Close(nullptr);
  } else if (order->IsOwn()) {
    if (!co_await CustomerApi::GetOrderDetail(order)) co_return;
  }
  manager_->Show(ShowOrder{order});
}

Routine OrderListController::Decline(StepOrderPtr order) {
  // The dialog may read markup, so the opening bracket of the name becomes a full-width one:
  // "[b]x" turns into "［b]x", which is no tag.
  const std::string question =
      base::Replace(order->TargetUserName, "[", "［") + "さんからの\nオーダーをお断りしますか？";
  if (!co_await Answer(UIDialog_YesNo::Open(question, false))) co_return;
  if (!co_await CustomerApi::CloseReceivedHelp(order)) co_return;
  list_.Stop();
  // Fills again from the local state without loading, and so relies on CloseReceivedHelp to have
  // updated that state.
  list_ = Start(FillList());
}

}  // namespace game
