/*
 * Runs the page of one order: it shows the guest, the time left and the dishes of each step, and
 * lets the player deliver, cook, send the guest away or call friends. Init looks the order up and
 * keeps it in order_, from which the other methods read. ShowSteps decides whether the order is
 * open and sets up the cells. A tap on a cell goes through OfferDelivery to Deliver, which sends
 * the request, redraws the steps and plays the reward. The routines that talk to the server share
 * work_, and each button that starts one tests it first, so that two never overlap.
 */
#include "game/orders/order_detail_controller.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/api/customer_api.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/frame/coroutine.h"
#include "game/frame/help_page.h"
#include "game/orders/order_detail_delivery_view.h"
#include "game/orders/order_detail_reward_effect.h"
#include "game/orders/order_detail_step_button.h"
#include "game/orders/order_help_list.h"
#include "game/orders/order_reward_list.h"
#include "game/orders/ui_order_reward_dialog_ctrl.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/countdown.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/recipe_choice.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

using OrderListModel::OrderMode;
using OrderPtr = std::shared_ptr<MultiStepOrderDataBase>;

// Searches the whole list for the guest's arrival and gives null if it isn't there.
template <typename Orders>
OrderPtr FindIn(const Orders& orders, uint64_t arrivalId) {
  const auto found = std::ranges::find_if(
      orders, [arrivalId](const auto& order) { return order->ArrivalCustomerId == arrivalId; });
  return found == orders.end() ? nullptr : *found;
}

// Orders finished as a helper are looked up apart from the player's own, so the flag has to be
// tested before the arrival id is used.
template <typename Kind>
OrderPtr FindOwn(const StepOrders<Kind>& orders, const OrderDetailController::Opening& opening) {
  if (opening.isHelpOrder) return orders.GetFinishedHelp(opening.arrivalId);
  return orders.Get(opening.arrivalId);
}

// Both parts of the reply in one value, because Deliver waits for a single result.
struct Delivered {
  CustomerApi::Result result;
  OrderRewardData reward;
};

// Picks one of four requests by the kind of guest and by whose café it is. The step is passed on
// as it comes, so the caller must already have made it count from 1.
void SendDelivery(bool isVip, bool isOwn, uint64_t orderId, int step, CustomerApi::DidDeliver didEnd) {
  using namespace CustomerApi;
  if (isOwn) {
    isVip ? DeliveryVip(orderId, step, std::move(didEnd)) : DeliverySpecial(orderId, step, std::move(didEnd));
  } else {
    isVip ? DeliveryVipHelp(orderId, step, std::move(didEnd))
          : DeliverySpecialHelp(orderId, step, std::move(didEnd));
  }
}

}  // namespace

std::shared_ptr<MultiStepOrderDataBase> OrderDetailController::Find(const Opening& opening) {
  const GameDataInfo& player = GameDataInfo::Inst();
  const bool is_vip = opening.type == CafeDefine::CustomerType::VIP;
  // In a friend's café only the lists of the visit are searched, and isHelpOrder plays no part.
  if (opening.mode == OrderMode::Other) {
    const VisittingCafeInfo& visit = *player.VisittingCafe;
    return is_vip ? FindIn(visit.VipOrder, opening.arrivalId) : FindIn(visit.SpecialOrder, opening.arrivalId);
  }
  const CafeOrderInfo& own = *player.CafeInfo->Order;
  return is_vip ? FindOwn(own.Vip, opening) : FindOwn(own.Special, opening);
}

void OrderDetailController::TellExpired() {
  UIDialog_Yes::Open("期限切れのため本オーダーは終了しました");
  // Sent at once, without waiting until the player has closed the dialog.
  CustomerApi::GetList(false);
}

void OrderDetailController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&OrderDetailController::ButtonView_, &OrderDetailController::ObjSpecial_,
           &OrderDetailController::ObjVIP_, &OrderDetailController::ButtonSorry_,
           &OrderDetailController::ButtonRequestHelp_, &OrderDetailController::ButtonHelpList_,
           &OrderDetailController::RewardEffect_, &OrderDetailController::DeliveryView_,
           &OrderDetailController::LblCustomerName_, &OrderDetailController::LblLastTime_,
           &OrderDetailController::TextLastTime_, &OrderDetailController::LblCustomerMessage_,
           &OrderDetailController::CustomerTex_, &OrderDetailController::SkipTouchPanel_>();
  d.Handlers<&OrderDetailController::OnClose, &OrderDetailController::OnSorry,
             &OrderDetailController::OnSkipEffect, &OrderDetailController::OnRewardInfo,
             &OrderDetailController::OnRewardInfoHelp, &OrderDetailController::OnFriendRescue,
             &OrderDetailController::OnFriendHistory>();
}
COMPONENT(OrderDetailController)

void OrderDetailController::Init(const PageParam& param, std::function<void()> didInitEnd) {
  DialogViewControllerBase::Init(param, std::move(didInitEnd));
  // Without an argument the defaults stay: an own order of a special guest with arrival id 0.
  if (const auto* opening = Argument<Opening>(param, 0)) opening_ = *opening;
  order_ = Find(opening_);
  // Everything after this uses order_ without a test for null, so a page without an order has to
  // close here.
  if (!order_) return manager_->Close(nullptr);
  // Friends may have brought the last dish.
  if (opening_.mode == OrderMode::MyOrder && order_->IsAllComplete()) {
    if (order_->DidCleared) order_->DidCleared();
    CustomerApi::GetList(false);
  }
  ShowGuest();
  // Keeps the countdown going and also notices when the order expires while the page is open.
  UpdatePerSecond(*this, 1, [this] { ShowTime(); });
  InitEnd();
}

// Finished orders count as own too, as long as the player wasn't just a helper.
bool OrderDetailController::IsOwn() const {
  return opening_.mode != OrderMode::Other && !opening_.isHelpOrder;
}

// --- what the page shows ---

void OrderDetailController::ShowGuest() {
  ObjSpecial_->SetActive(!IsVip());
  ObjVIP_->SetActive(IsVip());
  CustomerTex_->CreateFaceTexture(CharacterLook::Customer(opening_.type, order_->CharacterId));
  LblCustomerName_->SetText(order_->CustomerName);
  // ShowGuest runs again after the last delivery, and this line then changes the request into the
  // guest's thanks.
  LblCustomerMessage_->SetText(order_->IsAllComplete() ? order_->ClearMessage : order_->OrderMessage);
  ShowSteps();
}

void OrderDetailController::ShowTime() {
  TextLastTime_->SetActive(!order_->IsAllComplete() && !order_->IsExpire());
  // Completion is tested before expiry, so an order that was cleared in time still reads as
  // complete after its time has run out.
  if (order_->IsAllComplete()) return LblLastTime_->SetText("完了");
  if (order_->IsExpire()) {
    // is_open_ still holds what was last drawn. ShowSteps sets it to false for an expired order,
    // so the steps are redrawn on the first tick after expiry and not on each later one.
    if (is_open_) ShowSteps();
    return LblLastTime_->SetText("期限切れ");
  }
  // Whole seconds, rounded down: 59.9 seconds left are shown as 59.
  const int64_t left = order_->RestTime().ticks / base::Span::kPerSecond;
  LblLastTime_->SetText(Countdown(left));
}

void OrderDetailController::ShowSteps() {
  // Open means that dishes can still be delivered. Orders in a friend's café can be open too, but
  // finished, helped, complete and expired ones can't.
  is_open_ = opening_.mode != OrderMode::Finished && !opening_.isHelpOrder && !order_->IsAllComplete() &&
             !order_->IsExpire();
  // Nobody has been asked for help yet. An own order then offers sending away and asking for help.
  // Once help is asked for or the order is closed, the list of helpers takes their place. In a
  // friend's café all three buttons are hidden.
  const bool is_alone = is_open_ && !order_->IsHelp;
  ButtonSorry_->SetActive(IsOwn() && is_alone);
  ButtonRequestHelp_->SetActive(IsOwn() && is_alone);
  ButtonHelpList_->SetActive(IsOwn() && !is_alone);
  for (size_t step = 0; step < ButtonView_.size(); ++step) ShowStep(step, *ButtonView_[step]);
}

// Matches cells to dishes by position. With four cells and three dishes, cells 0 to 2 show a dish
// and cell 3 gets null and stays empty.
void OrderDetailController::ShowStep(size_t step, Object& row) {
  const auto cells = row.GetAllBelow<OrderDetailStepButton>();
  const auto& dishes = order_->Details();
  for (size_t i = 0; i < cells.size(); ++i) {
    cells[i]->Show(i < dishes.size() ? &dishes[i] : nullptr, step, is_open_);
    // Keeps the indices and not a pointer to the dish, so a tap looks the dish up again in the
    // order as it is then.
    cells[i]->DidTap = Guard(this, [this, step, i] { OfferDelivery(step, i); });
  }
}

// --- delivering ---

void OrderDetailController::OfferDelivery(size_t step, size_t dish) {
  if (work_.IsRunning()) return;
  // The time may have run out since the last tick of the clock, so it is tested again at the tap.
  if (order_->IsExpire()) return TellExpired();
  const OrderDetail& wish = order_->Details()[dish];
  DeliveryView_->DidDeliver = Guard(this, [this, step, dish] {
    // Tested again here, because the window stays open while Deliver waits for the reply, and a
    // second tap would send the dishes twice.
    if (!work_.IsRunning()) work_ = Start(Deliver(step, dish));
  });
  DeliveryView_->DidCook = Guard(this, [this, id = wish.DishId] { Cook(id); });
  // The player's own dishes, in a friend's café too.
  const auto& dishes = *GameDataInfo::Inst().CafeInfo->CuisineData;
  DeliveryView_->Open(*dishes.GetOrBeginners(wish.DishId), wish.Steps[step].Diff(), IsVip());
}

// Sends one dish of one step and then acts on the reply. The steps are redrawn and the window
// closes whatever the result is. A cleared or failed order closes the page, None leads on to the
// reward, and any other result leaves the page open without one.
Routine OrderDetailController::Deliver(size_t step, size_t dish) {
  const uint64_t id = order_->Details()[dish].OrderId;
  const auto [result, reward] = co_await Called<Delivered>([&](auto tell) {
    // Rows count from 0 but the request counts steps from 1, so the first row sends 1.
    SendDelivery(IsVip(), opening_.mode != OrderMode::Other, id, static_cast<int>(step) + 1,
                 [tell](CustomerApi::Result result, const OrderRewardData& reward) {
                   tell(Delivered{result, reward});
                 });
  });
  // Somebody else was faster in the friend's café.
  if (result == CustomerApi::Result::DeliveryComp && opening_.mode == OrderMode::Other)
    co_await CustomerApi::GetReceivedHelpListById(order_->TargetUserId, true);
  ShowSteps();
  co_await Called([&](auto end) { DeliveryView_->Close(end); });
  if (result == CustomerApi::Result::OrderClear || result == CustomerApi::Result::OrderFailed) {
    const bool is_clear = result == CustomerApi::Result::OrderClear;
    // Either callback may be empty, so the chosen one is tested before the call.
    if (const auto& leave = is_clear ? order_->DidCleared : order_->DidCanceled) leave();
    CustomerApi::GetList(false);
    Destroy(true);
    co_return;
  }
  if (result != CustomerApi::Result::None) co_return;

  {
    // Lives only in this block, so it is gone before the dialog for a step's reward opens below.
    const ButtonsHeld held;
    // Takes taps only while the effect runs, so that one can hurry it on.
    SkipTouchPanel_->SetEnabled(true);
    co_await Called([&](auto end) { RewardEffect_->ShowAddRewardEffect(reward, end); });
    SkipTouchPanel_->SetEnabled(false);
  }
  // A helper sees the reward of the delivery, but step rewards and completion concern only the
  // owner's page.
  if (!IsOwn()) co_return;
  if (reward.IsStepReward) co_await Called(UIOrderRewardDialogCtrl::Create, *order_, step);
  if (!order_->IsAllComplete()) co_return;
  if (order_->DidCleared) order_->DidCleared();
  ShowGuest();
  // Shows the completion at once instead of at the next tick.
  ShowTime();
}

// Only stops the effect. Deliver goes on by itself when the effect reports its end.
void OrderDetailController::OnSkipEffect() {
  RewardEffect_->StopAddRewardEffect();
}

// Goes to the recipes with this dish chosen. The stove is passed as a null pointer.
void OrderDetailController::Cook(uint64_t dish) {
  manager_->ChangeView(CafeDefine::DialogView::RecipeList,
                       {std::shared_ptr<StoveData>(), RecipeChoice::Of(dish)});
}

// --- the other buttons ---

void OrderDetailController::OnSorry() {
  if (order_->IsExpire()) return TellExpired();
  if (!work_.IsRunning()) work_ = Start(SendAway());
}

// Asks once, and a second time if dishes were already delivered, since those are lost. A no to
// either question, or a failed request, ends the routine with the order and the page as they were.
Routine OrderDetailController::SendAway() {
  if (!co_await Answer(UIDialog_YesNo::Open("お引き取りしてもらいます\nよろしいですか？", false))) co_return;
  if (order_->IsDelivery()) {
    co_await DialogWait();
    if (!co_await Answer(UIDialog_YesNo::Open("途中まで提供済みの料理があります\n[ff0000]料理は全て破棄され"
                                              "報酬を得ることはできません[-]\nよろしいですか？",
                                              false)))
      co_return;
  }
  const uint64_t id = order_->ArrivalCustomerId;
  if (!co_await (IsVip() ? CustomerApi::ForceClosedVip(id) : CustomerApi::ForceClosedSpecial(id))) co_return;
  // Told before the last dialog, so that the news doesn't depend on the player closing it.
  if (order_->DidCanceled) order_->DidCanceled();
  co_await DialogWait();
  co_await Closed(UIDialog_Yes::Open("お客様にお引き取りいただきました"));
  Destroy(true);
}

// --- friends ---

void OrderDetailController::OnFriendRescue() {
  // The tests run in order: the order hasn't expired, at least one dish was delivered, and no
  // order of the same kind has a call out. The question itself is asked only after that, in
  // CallFriends.
  if (order_->IsExpire()) return TellExpired();
  if (!order_->IsDelivery()) {
    UIDialog_Yes::Open("応援要請をするには\n納品を1つ以上する必要があります。");
    return;
  }
  const auto has_called = [](const auto& orders) {
    return std::ranges::any_of(orders.List(true), [](const auto& order) { return order->IsHelp; });
  };
  const CafeOrderInfo& own = *GameDataInfo::Inst().CafeInfo->Order;
  // Special and VIP orders are tested apart, so a call for a VIP order doesn't block one for a
  // special guest.
  if (IsVip() ? has_called(own.Vip) : has_called(own.Special)) {
    UIDialog_Yes::Open(
        "別のオーダーで応援要請を\n出しているので出すことが出来ません\n"
        "応援要請しているオーダーをクリアする必要があります");
    return;
  }
  if (!work_.IsRunning()) work_ = Start(CallFriends());
}

Routine OrderDetailController::CallFriends() {
  if (!co_await Answer(
          UIDialog_YesNo::Open("このオーダーの応援要請を出します\nよろしいですか？\n"
                               "[ff0000]一度出した要請を取り消したり\n変更することは出来ません[-]",
                               false)))
    co_return;
  const uint64_t id = order_->ArrivalCustomerId;
  if (!co_await (IsVip() ? CustomerApi::SendVipHelpRequest(id) : CustomerApi::SendSpecialHelpRequest(id)))
    co_return;
  // Once the order is marked as calling for help, this swaps the two buttons for the list of
  // helpers.
  ShowSteps();
  co_await DialogWait();
  UIDialog_Yes::Open("応援要請を出しました。");
}

void OrderDetailController::OnFriendHistory() {
  if (!work_.IsRunning()) work_ = Start(ShowHelpers());
}

Routine OrderDetailController::ShowHelpers() {
  const uint64_t id = order_->ArrivalCustomerId;
  const auto helpers = std::make_shared<OrderHelpList::Opening>();  // the answer may come after the page
  const auto take = [helpers](const auto* told) {
    // A null answer leaves the list empty.
    if (told) *helpers = *told;
  };
  // The page of helpers opens only if the request succeeded, and by then the list has been filled.
  if (co_await (IsVip() ? CustomerApi::GetSendedVipHelpByCustomer(id, take)
                        : CustomerApi::GetSendedSpecialHelpByCustomer(id, take)))
    manager_->Show<OrderHelpList>(std::move(*helpers));
}

void OrderDetailController::OnRewardInfo() {
  // Starts no routine of its own, but stays shut while one is running.
  if (!work_.IsRunning()) manager_->Show<OrderRewardList>({order_->Type, order_->CustomerId});
}

void OrderDetailController::OnRewardInfoHelp() {
  OpenHelp(wire::SymbolDefine::HelpCategory::IsOrder);
}

}  // namespace game
