// The page of all orders.

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/api/customer_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "game/figures/portrait.h"
#include "game/friends/screens.h"
#include "game/menu/leaving.h"
#include "game/orders/screens.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/tab_carousel.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/common/countdown.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/bb_text.h"

namespace game {

using state::OrderTab;

// --- one order ---

// The customer, the remaining time, and the progress of each dish. A tap opens the order; a friend's can be
// declined.
class OrderRow : public Component {
 public:
  // Fills the whole row and starts its clock. The tab decides on the name, the time object and
  // whether the result is visible.
  void Show(OrderTab tab, state::StepOrderPtr order);
  void OnEnable() override;

  // The handlers call these unchecked, so whoever makes a row must set both. FillList does.
  std::function<void(state::StepOrderPtr)> did_tap, did_decline;
  HANDLER(OnDetail) { did_tap(order_); }
  HANDLER(OnDecline) { did_decline(order_); }

 private:
  void ShowTime(Label& label, Object& word);
  void ShowDish(size_t slot);

  FIELDS(Ref<Portrait>, SpriteOrderCharacterIcon_);
  FIELDS(std::vector<Ref<BundleSprite>>, SpriteAskDish_);
  FIELDS(std::vector<Ref<Sprite>>, SpriteRank_);
  FIELDS(std::vector<Ref<Object>>, ObjectBackName_);
  FIELDS(std::vector<Ref<Label>>, LabelDishNum_);
  FIELDS(Ref<Object>, ObjectSpecialFrame_, ObjectVipFrame_, ObjectNormalTime_, ObjectFriendTime_,
         ObjectFriendMark_);
  FIELDS(Ref<Label>, LabelName_, LabelTime_, LabelTimeF_);
  FIELDS(Ref<Object>, TextTime_, TextTimeF_, GarbageButton_);
  FIELDS(Ref<Sprite>, IconResult_);

  state::StepOrderPtr order_;
};
COMPONENT(OrderRow)

void OrderRow::Show(OrderTab tab, state::StepOrderPtr order) {
  // First of all, since the helpers called below read order_ and not the parameter.
  order_ = std::move(order);
  const state::Player& player = state::ThePlayer();
  const bool is_other = tab == OrderTab::Other;
  ObjectVipFrame_->SetActive(order_->IsVip());
  ObjectSpecialFrame_->SetActive(!order_->IsVip());
  ObjectFriendTime_->SetActive(is_other);
  ObjectNormalTime_->SetActive(!is_other);
  ObjectFriendMark_->SetActive(player.friends->GetState(order_->target_user_id) ==
                               state::FriendState::Friend);

  // Starts from the customer's name. A call shows the friend who asks; a finished order shows its
  // owner, where an empty target_user_name stands for the player.
  std::string name = order_->customer_name;
  if (is_other) name = order_->target_user_name;
  if (tab == OrderTab::Finished)
    name = order_->target_user_name.empty() ? player.user->status.user_name : order_->target_user_name;
  LabelName_->SetMarkup(false);
  LabelName_->SetText(name);
  SpriteOrderCharacterIcon_->ShowFace(CharacterLook::Customer(order_->type, order_->character_id));
  // Covers all slots, including those beyond the last dish, which ShowDish switches off.
  for (size_t slot = 0; slot < SpriteAskDish_.size(); ++slot) ShowDish(slot);

  IconResult_->object().SetActive(tab == OrderTab::Finished);
  IconResult_->SetPicture(order_->IsAllComplete() ? "Icon_AllClear" : "Icon_TimeOver");
  // Starts the clock for a row that was already enabled when it had no order.
  OnEnable();
}

// The list deactivates rows outside its window, and with them the clock.
void OrderRow::OnEnable() {
  // Without an order there is nothing to count down; Show calls again once there is one.
  if (!order_) return;
  Start([this]() -> Routine {
    for (;; co_await Seconds(1)) {
      // Reads back the flag that Show set by tab. It asks for the object's own flag, whatever the
      // state of its parents.
      ObjectFriendTime_->IsActiveItself() ? ShowTime(*LabelTimeF_, *TextTimeF_)
                                          : ShowTime(*LabelTime_, *TextTime_);
    }
  });
}

void OrderRow::ShowTime(Label& label, Object& word) {
  // Completion wins over expiry in the text below: an order completed in time still says so after
  // its time has passed.
  const bool is_over = order_->IsAllComplete() || order_->IsExpired();
  word.SetActive(!is_over);
  // A call that the player has already helped with can't be declined any more.
  GarbageButton_->SetActive(!is_over && !order_->has_helped);
  if (is_over) return label.SetText(order_->IsAllComplete() ? "完了" : "期限切れ");
  // Whole seconds, rounded down: 90.7 seconds become 90.
  const int64_t left = order_->RestTime().ticks / base::Duration::kPerSecond;
  label.SetText(state::Countdown(left));
}

void OrderRow::ShowDish(size_t slot) {
  // Picture by number of cleared steps: 1 is copper, 2 silver, 3 clear. A dish must not report
  // more than 3. Entry 0 only keeps the numbers in line, as a dish without a cleared step hides
  // the rank.
  constexpr std::array<std::string_view, 4> kRanks = {"", "BG_FoodCopper", "BG_FoodSilver", "BG_FoodClear"};
  const bool is_there = slot < order_->Dishes().size();
  const int steps = is_there ? order_->Dishes()[slot].GetClearCount() : 0;
  SpriteAskDish_[slot]->object().SetActive(is_there);
  ObjectBackName_[slot]->SetActive(is_there);
  LabelDishNum_[slot]->object().SetActive(is_there);
  SpriteRank_[slot]->object().SetActive(steps > 0);
  if (steps > 0) SpriteRank_[slot]->SetPicture(kRanks[static_cast<size_t>(steps)]);
  // From here on the dish is read, which must not happen for a slot without one.
  if (!is_there) return;
  const state::OrderedDish& dish = order_->Dishes()[slot];
  SpriteAskDish_[slot]->SetSpriteDish(dish.dish_id);
  LabelDishNum_[slot]->SetText(fmt::format("{}/{}", dish.Total().now, dish.Total().max));
}

// --- the list ---

class OrdersPage : public PageFor<ShowOrders> {
 public:
  Routine Show(ShowOrders what) override;

  HANDLER(OnFriend) { ShowTab(OrderTab::Other); }
  HANDLER(OnMyOrder) { ShowTab(OrderTab::MyOrder); }
  HANDLER(OnFinished) { ShowTab(OrderTab::Finished); }
  HANDLER(OnCook) { window_->Show(ShowRecipes{}); }
  HANDLER(OnVisit) { LeaveFor(ShowFriends{}); }
  void OnClose() override { window_->Close(); }

 private:
  // Shared by the three tab buttons: switches the tab, has the window remember it and loads the
  // list anew.
  void ShowTab(OrderTab tab);
  // Loads what is new, and shows the tab's orders.
  Routine ShowList();
  Routine FillList();
  Routine OpenDetail(state::StepOrderPtr order);
  Routine Decline(state::StepOrderPtr order);

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Scroll>, Scroll_);
  FIELDS(Ref<Label>, LabelEmptyOrder_);
  FIELDS(Ref<Object>, ObjectEmpty_, ButtonCook_, ButtonVisit_);
  FIELDS(Ref<TabCarousel>, Tabs_);

  // The routines read this as they run and not when they are made, so ShowTab stops the old one
  // after changing it.
  OrderTab tab_ = OrderTab::MyOrder;
  // The running load after a change of tab, or the refill after a decline or an expired call.
  RoutineHandle list_;
};
COMPONENT(OrdersPage)

namespace {

// Whether a customer is there whose order the player hasn't taken yet.
bool HasToBeAsked() {
  const state::CafeOrders& own = *state::ThePlayer().cafe->orders;
  // True if at least one open order isn't taken. With no open orders all_of holds, so the answer
  // is false.
  return !std::ranges::all_of(own.OfBoth([](const auto& kind) { return kind.Open(); }),
                              [](const auto& order) { return order->IsTaken(); });
}

// Reads the local state only; ShowList has asked the server before. The vector is a new one and
// may be sorted and thinned out freely.
std::vector<state::StepOrderPtr> OrdersOf(OrderTab tab) {
  const state::CafeOrders& own = *state::ThePlayer().cafe->orders;
  if (tab == OrderTab::Other) {
    auto calls = own.OfBoth([](const auto& kind) { return kind.AskedHelp(); });
    // Lowest help_id first. The sort is stable, so calls with equal ids would keep their order.
    std::ranges::stable_sort(calls, {}, [](const auto& order) { return uint64_t{order->help_id}; });
    return calls;
  }
  auto orders =
      own.OfBoth([tab](const auto& kind) { return tab == OrderTab::MyOrder ? kind.Open() : kind.Closed(); });
  if (tab == OrderTab::MyOrder) {
    // Untaken orders don't appear here. HasToBeAsked finds them, so that FillList can point them
    // out instead.
    std::erase_if(orders, [](const auto& order) { return !order->IsTaken(); });
    return orders;
  }
  // Customers who left before the player took their order.
  std::erase_if(orders, [](const auto& order) { return order->Dishes().empty(); });
  // Added after the erase above, which therefore touches the player's own orders only, and before
  // the sort, which mixes both by time.
  std::ranges::copy(own.OfBoth([](const auto& kind) { return kind.FinishedHelp(); }),
                    std::back_inserter(orders));
  // The greatest close_time comes first, so the order closed last is on top.
  std::ranges::stable_sort(orders, std::greater(), [](const auto& order) { return order->close_time; });
  return orders;
}

}  // namespace

Routine OrdersPage::Show(ShowOrders what) {
  tab_ = what.tab;
  // The tab's number serves as the position in the carousel, so both must keep the same order.
  Tabs_->Show(static_cast<size_t>(tab_));
  return ShowList();
}

// Loads the list even if the tab is already open: friends may have asked for help meanwhile.
void OrdersPage::ShowTab(OrderTab tab) {
  tab_ = tab;
  window_->Remember(ShowOrders{tab});
  Tabs_->TurnTo(static_cast<size_t>(tab));
  // Otherwise the earlier load could finish later and fill the same grid a second time.
  list_.Stop();
  list_ = Start(ShowList());
}

Routine OrdersPage::ShowList() {
  // The other two tabs both need the list of received calls. The calls count as seen only if that
  // request succeeds, but the list is filled in any case.
  if (tab_ == OrderTab::MyOrder) {
    co_await CustomerApi::GetMyOrderList();
  } else if (co_await CustomerApi::GetReceivedHelpList(Cup::Shown)) {
    state::ThePlayer().cafe->orders->SeeCalls();
  }
  co_await FillList();
}

Routine OrdersPage::FillList() {
  // One text for each tab, by the number of OrderTab: calls, own orders, finished ones. A new or
  // moved tab needs the same change here.
  constexpr std::array<std::string_view, 3> kNothing = {
      "応援要請はありません。\nほかの店へ、遊びに\n行きませんか？",
      "受注オーダーはありません。\n配膳台の料理が売れると、\nオーダー客が来てくれますよ。",
      "終了したオーダーはありません。\nおわると、ここにならびます。"};
  Object& list = Grid_->object();
  while (!list.children().empty()) list.children().back()->DestroyNow();
  // Belongs to the coroutine, so it outlives each wait in FillGrid, whose lambda refers to it.
  const auto orders = OrdersOf(tab_);
  ObjectEmpty_->SetActive(orders.empty());
  // OrdersOf leaves out untaken orders, so the tab can be empty while a customer waits at a table.
  // With one such customer, the text asks the player to tap them, and the button for cooking stays
  // hidden.
  const bool has_to_be_asked = tab_ == OrderTab::MyOrder && HasToBeAsked();
  ButtonCook_->SetActive(tab_ == OrderTab::MyOrder && !has_to_be_asked);
  ButtonVisit_->SetActive(tab_ == OrderTab::Other);
  LabelEmptyOrder_->SetText(has_to_be_asked
                                ? "オーダー客が、席で\n待っています。タップして、\n注文を聞きましょう。"
                                : kNothing[static_cast<size_t>(tab_)]);
  co_await FillGrid(Grid_, orders.size(), [&](size_t i) {
    auto& cell = *InstantiateAs<OrderRow>("orders/OrderRow", &list);
    // Show puts the order into the row; the two callbacks get it from there at the tap.
    cell.Show(tab_, orders[i]);
    cell.did_tap = Guard(this, [this](const state::StepOrderPtr& order) { StartAlone(OpenDetail(order)); });
    cell.did_decline = Guard(this, [this](const state::StepOrderPtr& order) { StartAlone(Decline(order)); });
  });
  // Only after the last row is there does the scroll view start afresh.
  Scroll_->Reset();
}

Routine OrdersPage::OpenDetail(state::StepOrderPtr order) {
  if (tab_ == OrderTab::Other) {
    // Gets the friend's orders anew, since other helpers may have moved them on after this list
    // was loaded. If the request fails, the player stays on the list.
    if (!co_await CustomerApi::GetReceivedHelpListById(order->target_user_id, Cup::Shown)) co_return;
    // From here on order is the fresh object, which the order page then works with, or null if the
    // call no longer exists.
    order = state::ThePlayer().visit->FindOrder(*order);
    if (!order) {
      TellExpiredOrder();
      list_.Stop();
      // Loads from the server, not just from the local state, so that the vanished call leaves the
      // list.
      list_ = Start(ShowList());
      co_return;
    }
  } else if (order->IsOwn()) {
    // Finished orders of friends skip both requests and open with what is already known.
    if (!co_await CustomerApi::GetOrderDetail(order)) co_return;
  }
  window_->Show(ShowOrder{order});
}

Routine OrdersPage::Decline(state::StepOrderPtr order) {
  // The window's text can contain markup, so the name is passed through Literal before it joins
  // the question.
  const std::string question =
      state::BBText::Literal(order->target_user_name) + "さんからの\nオーダーをお断りしますか？";
  if (!co_await SaysYes(YesNoWindow::Open(question))) co_return;
  if (!co_await CustomerApi::CloseReceivedHelp(order)) co_return;
  list_.Stop();
  // FillList is enough here: it reads the local state, which CloseReceivedHelp has to have
  // updated. After a no or a failed request the list stays untouched.
  list_ = Start(FillList());
}

}  // namespace game
