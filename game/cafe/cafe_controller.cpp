/*
 * Connects the café on show with the server and the other screens. Show prepares the scene and
 * starts a routine that waits for the view, then listens for taps and lets the welcome begin;
 * FadeEndComplete releases the café events that Show has locked. Taps on clerks and customers
 * become requests, whose results are played as a reaction or opened as a screen. What is allowed
 * depends on whether the visited café is the player's own, which the shared game data tells.
 */
#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/api/customer_api.h"
#include "game/cafe/cafe_view.h"
#include "game/cafe/cafe_welcome.h"
#include "game/cafe/screens.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/friends/screens.h"
#include "game/orders/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/tutorial/tutorial_runner.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cards/deck_info.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "wire/structures/others.h"

namespace game {

// Runs the café's scene.
class CafeController : public SceneFor<ShowCafe> {
 public:
  void Show(ShowCafe what) override;
  void FadeEndComplete() override;
  void OnStart() override;
  void OnDestroy() override;

 private:
  void OnClerkTap(uint64_t card_id);
  // Touches a clerk, which increases the friendship. In a visited café this costs a help point.
  Routine TouchClerk(uint64_t card_id);
  void OnCustomerTap(std::shared_ptr<state::OrderBase> customer);
  // Takes a customer's order, or updates it, and shows it.
  Routine OpenOrder(state::StepOrderPtr customer);

  FIELDS(Ref<CafeView>, View_);
  FIELDS(Ref<CafeWelcome>, Welcome_);
  FIELDS(Ref<CafeCookingController>, CookingController_);
  bool is_shown_ = false;
};
COMPONENT(CafeController)

void CafeController::OnStart() {
  // If this is the game's first scene, nothing else calls Show.
  Start([this]() -> Routine {
    // Gives a regular caller one second to call Show with its own arguments. The flag then keeps
    // this fallback from showing the café a second time.
    co_await Seconds(1);
    if (!is_shown_) Show({});
  });
}

void CafeController::Show(ShowCafe what) {
  is_shown_ = true;
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  // Without is_home the type stays as it is, so the café chosen before the scene opened is shown.
  if (what.is_home) player.visiting_cafe->cafe_type = state::CafeDefine::CafeType::Home;
  const bool has_news = what.has_news && !player.tutorial->AreFirstStepsLeft();
  CueSoundManager::Inst().PlayBgm(Bgm::Cafe);
  WebViewBannerController::CloseBannerStatic();
  // Paired with the Unlock in FadeEndComplete: no café event may start while the scene is still
  // fading in.
  CafeEventController::Inst().Lock();
  state::TutorialManager::EndWait();
  TutorialRunner::Inst().TryStartFromScene(state::Scene::Cafe);
  Start([this, has_news]() -> Routine {
    co_await View_->Show(CookingController_);
    // Added only after the view has finished showing, so no tap is handled before the characters
    // are there.
    View_->Characters().did_clerk_tap.Add(Bind(this, &CafeController::OnClerkTap));
    View_->Characters().did_customer_tap.Add(Bind(this, &CafeController::OnCustomerTap));
    Welcome_->Start(Welcome_->Greet(has_news));
  });
}

void CafeController::FadeEndComplete() {
  CafeEventController::Inst().Unlock();
  View_->PlayInitialAnimation();
}

void CafeController::OnClerkTap(uint64_t card_id) {
  Start(TouchClerk(card_id));
}

Routine CafeController::TouchClerk(uint64_t card_id) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  const state::VisitingCafeInfo& visit = *player.visiting_cafe;
  // Keeps its default value if a clerk at home can't be touched yet. No request goes out then, but
  // the reaction below still plays.
  ClerkApi::Friendship friendship;
  if (visit.IsHome()) {
    // A clerk who was touched a moment ago can't be touched again yet.
    if (player.deck->IsTouchable(card_id)) friendship = co_await ClerkApi::Touch(card_id);
  } else if (!player.user->user_status.IsHelpable()) {
    co_return OfferHelpPoints();
  } else {
    const bool is_neighbour = visit.cafe_type == state::CafeDefine::CafeType::NpcFriend;
    // Both requests for a visited café tell only whether the friendship has grown, so the other
    // parts of the result keep their defaults.
    friendship.is_grown =
        co_await (is_neighbour ? ClerkApi::TouchNpcClerk() : ClerkApi::TouchOther(visit.owner->_id, card_id));
    // Away from home a touch without success ends here and shows no reaction.
    if (!friendship) co_return;
  }
  View_->Characters().PlayTouchReaction(card_id, friendship);
}

void CafeController::OnCustomerTap(std::shared_ptr<state::OrderBase> customer) {
  // The order of the tests matters: the casts pick out the two special kinds of order first, and
  // only what is left is judged by its customer type. A tap on a player who isn't among the known
  // friends does nothing, and neither does one on a takeout customer in a visited café.
  if (const auto other = std::dynamic_pointer_cast<state::OtherOrderData>(customer)) {
    const auto player =
        state::GameDataInfo::Inst().friend_info->GetPlayerById(other->player_data->account_id);
    if (player) Open(ShowPlayer{player});
  } else if (auto order = std::dynamic_pointer_cast<state::StepOrder>(customer)) {
    Start(OpenOrder(std::move(order)));
  } else if (customer->type == state::CafeDefine::CustomerType::Takeout &&
             state::GameDataInfo::Inst().visiting_cafe->IsHome()) {
    Open(ShowTakeoutOrders{});
  }
}

Routine CafeController::OpenOrder(state::StepOrderPtr customer) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  const bool is_home = player.visiting_cafe->IsHome();
  // Used before and after the request, because the reply may add, replace or remove the order. The
  // tapped customer serves only as the key.
  const auto find = [&] {
    return is_home ? player.cafe_info->order->GetStepOrder(customer->type, customer->arrival_customer_id)
                   : player.visiting_cafe->FindOrder(*customer);
  };
  state::StepOrderPtr order = find();
  if (!is_home) {
    if (!order) co_return;
    co_await CustomerApi::GetReceivedHelpListById(customer->target_user_id, Cup::Shown);
  } else if (!order || (!order->IsClear() && !order->IsTaken())) {
    // Reached for a customer without a stored order, or with one that is neither cleared nor
    // taken. An order that is already taken only has its details fetched in the next branch.
    co_await CustomerApi::Touch(customer);
  } else if (!co_await CustomerApi::GetOrderDetail(order)) {
    // The details couldn't be had, so the order's own callback, if one is set, is told that it is
    // cleared, and no screen opens.
    if (order->did_cleared) order->did_cleared();
    co_return;
  }
  // Looked up again, since the pointer from before the request may be out of date. A missing order
  // or one without details counts as expired.
  order = find();
  if (!order || order->Details().empty()) co_return TellExpiredOrder();
  Open(ShowOrder{order});
}

void CafeController::OnDestroy() {
  // The layout belongs to the shared game data and outlives the scene, so marks left here would
  // still be set when the café is next shown.
  for (const auto& item : state::GameDataInfo::Inst().cafe_info->furniture->furniture_layout)
    item->is_in_use = false;
}

}  // namespace game
