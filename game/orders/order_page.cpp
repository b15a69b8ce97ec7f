// The page of one order, where its dishes are delivered.

#include <algorithm>
#include <cstdint>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "game/api/customer_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "game/figures/portrait.h"
#include "game/frame/help_page.h"
#include "game/orders/delivery_window.h"
#include "game/orders/order_dish_cell.h"
#include "game/orders/reward_tally.h"
#include "game/orders/screens.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/common/countdown.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/missions/reward.h"
#include "state/orders/cafe_orders.h"
#include "state/orders/order_rewards.h"
#include "state/player/player.h"

namespace game {

// Shows the customer and the dishes of the three steps, and counts up what each delivery earns. Here the
// player can also ask friends for help, or send the customer away.
class OrderPage : public PageFor<ShowOrder> {
 public:
  Routine Show(ShowOrder what) override;

  // Expiry is tested at the tap, because the time can run out while the page is open.
  HANDLER(OnSendAway) { order_->IsExpired() ? TellExpiredOrder() : StartAlone(SendAway()); }
  HANDLER(OnCallFriends) { order_->IsExpired() ? TellExpiredOrder() : StartAlone(CallFriends()); }
  HANDLER(OnHelpers) { StartAlone(ShowHelpers()); }
  HANDLER(OnRewards) {
    if (!IsOccupied()) window_->Show(ShowOrderRewards{order_});
  }
  HANDLER(OnHelp) { OpenHelp(wire::HelpCategory::IsOrder); }

 private:
  // Also refreshes the step rows, through ShowSteps.
  void ShowCustomer();
  // Shows the main rewards: those for the order's owner, or those for a helper.
  void ShowRewards();
  void ShowTime();
  void ShowSteps();
  void ShowStep(size_t step, Object& row, bool is_open);

  // Opens the window in which the player delivers a dish or cooks more.
  Routine OfferDelivery(size_t step, size_t dish);
  // Sends the delivery, then deals with its outcome: the order ended and the page closes, nothing
  // more to show, or a normal delivery whose earnings are counted up.
  Routine Deliver(size_t step, size_t dish);
  Routine SendAway();
  Routine CallFriends();
  Routine ShowHelpers();

  // The index is passed on as the step number, so the rows must be in step order.
  FIELDS(std::vector<Ref<Object>>, Steps_);  // the rows, by step
  FIELDS(Ref<Object>, ObjectSpecial_, ObjectVip_, ButtonSorry_, ButtonRequestHelp_, ButtonHelpList_,
         TextHowToCall_, TextLastTime_);
  FIELDS(Ref<RewardTally>, RewardEffect_);
  FIELDS(Ref<DeliveryWindow>, Delivery_);
  FIELDS(Ref<Label>, LabelCustomerName_, LabelLastTime_, LabelCustomerMessage_);
  FIELDS(Ref<Portrait>, CustomerTexture_);
  FIELDS(std::vector<Ref<BundleSprite>>, SpriteGift_);
  FIELDS(std::vector<Ref<Label>>, LabelGift_);

  state::StepOrderPtr order_;
};
COMPONENT(OrderPage)

void TellExpiredOrder() {
  // Shared by this page and the list of orders. The reload after it isn't awaited, so the caller
  // goes on at once.
  OkWindow::Open("期限切れのため本オーダーは終了しました");
  CustomerApi::GetList(Cup::Hidden);
}

Routine OrderPage::Show(ShowOrder what) {
  order_ = std::move(what.order);
  // Friends may have delivered the last dish.
  if (order_->IsOwn() && !order_->is_closed && order_->IsAllComplete()) {
    // Concerns an own order that was completed while this page wasn't there to report it. Deliver
    // reports the ones completed here. The callback may be unset, hence the check.
    if (order_->did_cleared) order_->did_cleared();
    CustomerApi::GetList(Cup::Hidden);
  }
  ShowCustomer();
  ShowRewards();
  Start([this]() -> Routine {
    // The wait stands in the loop's last part, so the time is shown at once and then every second.
    for (;; co_await Seconds(1)) ShowTime();
  });
  co_return;
}

// --- what the page shows ---

void OrderPage::ShowCustomer() {
  ObjectSpecial_->SetActive(!order_->IsVip());
  ObjectVip_->SetActive(order_->IsVip());
  CustomerTexture_->ShowFace(CharacterLook::Customer(order_->type, order_->character_id));
  LabelCustomerName_->SetText(order_->customer_name);
  // Once all is delivered, the customer's thanks replace the request. Deliver calls ShowCustomer
  // again for this.
  LabelCustomerMessage_->SetText(order_->IsAllComplete() ? order_->clear_message : order_->order_message);
  ShowSteps();
}

void OrderPage::ShowRewards() {
  using enum state::OrderRewardType;
  // The owner sees the rewards of the three steps and then those for the whole order; this order
  // is also that of the places.
  std::vector<state::OrderRewardType> kinds{Step1Reward, Step2Reward, Step3Reward, ClearReward};
  if (!order_->IsOwn()) kinds = {JoinReward, MvpReward};
  std::vector<const wire::Reward*> rewards;
  for (const auto type : kinds)
    std::ranges::copy(state::RewardsFor(*order_, type), std::back_inserter(rewards));
  // Goes over the places, so that unused ones are switched off. With 3 rewards and 5 places, the
  // last two go dark.
  for (size_t i = 0; i < SpriteGift_.size(); ++i) {
    SpriteGift_[i]->object().SetActive(i < rewards.size());
    LabelGift_[i]->object().SetActive(i < rewards.size());
    if (i >= rewards.size()) continue;
    const state::Reward item(*rewards[i]);
    SpriteGift_[i]->SetSpriteItem(item);
    LabelGift_[i]->SetText(state::GetItemCount(item.type, item.count));
  }
}

void OrderPage::ShowTime() {
  // The word beside the time makes sense only with a countdown, not with the two final texts.
  TextLastTime_->SetActive(!order_->IsAllComplete() && !order_->IsExpired());
  if (order_->IsAllComplete()) return LabelLastTime_->SetText("完了");
  if (order_->IsExpired()) return LabelLastTime_->SetText("期限切れ");
  const int64_t left = order_->RestTime().ticks / base::Duration::kPerSecond;
  LabelLastTime_->SetText(state::Countdown(left));
}

void OrderPage::ShowSteps() {
  // An order is open while it is neither complete nor expired, and alone while no help has been
  // asked for. Asking for help therefore removes both the button to send the customer away and the
  // one to call friends.
  const bool is_open = !order_->IsAllComplete() && !order_->IsExpired();
  const bool is_alone = is_open && !order_->is_help;
  ButtonSorry_->SetActive(order_->IsOwn() && is_alone);
  ButtonRequestHelp_->SetActive(order_->IsOwn() && is_alone);
  TextHowToCall_->SetActive(!order_->IsAnyStepDelivered());
  // For an owner this is the exact opposite of the two buttons above, so the helpers can also be
  // looked up once the order is complete or expired.
  ButtonHelpList_->SetActive(order_->IsOwn() && !is_alone);
  for (size_t step = 0; step < Steps_.size(); ++step) ShowStep(step, *Steps_[step], is_open);
}

void OrderPage::ShowStep(size_t step, Object& row, bool is_open) {
  const auto cells = row.GetAllBelow<OrderDishCell>();
  const auto& dishes = order_->Dishes();
  // The cell's position is the dish's index, so the cells must come in the order of the dishes.
  // Cells beyond the last dish get null.
  for (size_t i = 0; i < cells.size(); ++i) {
    cells[i]->Show(i < dishes.size() ? &dishes[i] : nullptr, step, is_open);
    cells[i]->did_tap = Guard(this, [this, step, i] {
      order_->IsExpired() ? TellExpiredOrder() : StartAlone(OfferDelivery(step, i));
    });
  }
}

// --- delivering ---

Routine OrderPage::OfferDelivery(size_t step, size_t dish) {
  using Choice = DeliveryWindow::Choice;
  // A copy, so that it stays valid while the window waits for an answer, even if the order's
  // dishes change meanwhile.
  const state::OrderedDish wish = order_->Dishes()[dish];
  const auto recipe = state::ThePlayer().cafe->dishes->GetOrBeginners(wish.dish_id);
  // Any answer but Deliver leads to the recipes, opened at this dish.
  if (co_await Delivery_->Ask(*recipe, wish.steps[step].Diff(), order_->IsVip()) == Choice::Deliver) {
    co_await Deliver(step, dish);
  } else {
    window_->Show(ShowRecipes{.choice = state::RecipeChoice::Of(wish.dish_id)});
  }
}

Routine OrderPage::Deliver(size_t step, size_t dish) {
  using CustomerApi::Result;
  // Mind the order of the arguments: the API takes the dish before the step, this page the step
  // before the dish.
  const auto [result, reward] = co_await CustomerApi::Deliver(order_, dish, step);
  // Another friend has delivered it first.
  if (result == Result::DeliveryComplete && !order_->IsOwn())
    co_await CustomerApi::GetReceivedHelpListById(order_->target_user_id, Cup::Shown);
  // Runs for every result and before the window closes, so the rows behind it are already up to
  // date when they come into view.
  ShowSteps();
  co_await Delivery_->Close();
  // Here the order has ended. The opener's matching callback runs before the page closes.
  if (result == Result::OrderClear || result == Result::OrderFailed) {
    if (const auto& leave = result == Result::OrderClear ? order_->did_cleared : order_->did_canceled)
      leave();
    CustomerApi::GetList(Cup::Hidden);
    co_return OnClose();
  }
  // None is the normal outcome, with a reward to show. All other results stop here, with the rows
  // already refreshed.
  if (result != Result::None) co_return;

  {
    // Lives to the end of this block: the buttons are held while the earnings are counted up, but
    // no longer when the rewards of the step open.
    const ButtonsHeld held;
    co_await RewardEffect_->Show(reward);
  }
  // Waits until the player closes the step's rewards, so that the customer's final message appears
  // after them.
  if (order_->IsOwn() && reward.is_step_reward) co_await Closed(Open(ShowStepRewards{order_, step}));
  if (!order_->IsAllComplete()) co_return;
  if (order_->IsOwn() && order_->did_cleared) order_->did_cleared();
  ShowCustomer();
  // Shows the final text now instead of at the clock's next tick, up to a second later.
  ShowTime();
}

// --- the other buttons ---

Routine OrderPage::SendAway() {
  if (!co_await SaysYes(YesNoWindow::Open("お引き取りしてもらいます\nよろしいですか？"))) co_return;
  // Once something is delivered, leaving costs the player the dishes and the rewards, so a second
  // question follows. A no to either one changes nothing.
  if (order_->IsAnyStepDelivered()) {
    co_await WindowWait();
    if (!co_await SaysYes(YesNoWindow::Open("途中まで提供済みの料理があります\n[ff0000]料理は全て破棄され"
                                            "報酬を得ることはできません[-]\nよろしいですか？")))
      co_return;
  }
  if (!co_await CustomerApi::ForceClosed(order_)) co_return;
  if (order_->did_canceled) order_->did_canceled();
  co_await WindowWait();
  // The page stays until the player has closed this message.
  co_await Closed(OkWindow::Open("お客様にお引き取りいただきました"));
  OnClose();
}

Routine OrderPage::CallFriends() {
  // Help can be asked for only after at least one step of a dish has been delivered.
  if (!order_->IsAnyStepDelivered()) {
    OkWindow::Open("応援要請をするには\n納品を1つ以上する必要があります。");
    co_return;
  }
  const auto open = state::ThePlayer().cafe->orders->OfBoth([](const auto& kind) { return kind.Open(); });
  // One call for each type of customer at a time: a special order with a call out blocks another
  // special one, but not a VIP order.
  if (std::ranges::any_of(open,
                          [&](const auto& other) { return other->type == order_->type && other->is_help; })) {
    OkWindow::Open(
        "別のオーダーで応援要請を\n出しているので出すことが出来ません\n"
        "応援要請しているオーダーをクリアする必要があります");
    co_return;
  }
  if (!co_await SaysYes(
          YesNoWindow::Open("このオーダーの応援要請を出します\nよろしいですか？\n"
                            "[ff0000]一度出した要請を取り消したり\n変更することは出来ません[-]")))
    co_return;
  if (!co_await CustomerApi::SendHelpRequest(order_)) co_return;
  // Swaps the buttons for the list of helpers, which depends on is_help being set by now.
  ShowSteps();
  co_await WindowWait();
  OkWindow::Open("応援要請を出しました。");
}

Routine OrderPage::ShowHelpers() {
  // If the request fails there is no list, and no page opens.
  if (auto helpers = co_await CustomerApi::GetHelpers(order_))
    window_->Show(ShowOrderHelpers{std::move(*helpers)});
}

}  // namespace game
