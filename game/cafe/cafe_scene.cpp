/*
 * Runs the café from arrival to departure. Show holds back café events, prepares the view in a
 * routine and only then connects the taps; FadeEndComplete lets the events go and plays the
 * opening animation. A tap starts a routine that asks the server and then looks at the state again
 * before it shows anything, since things may have changed during the wait. The player's shared
 * state decides between his own café and a visited one.
 */
#include <memory>
#include <optional>
#include <string>
#include <utility>

#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/api/customer_api.h"
#include "game/cafe/cafe_screen.h"
#include "game/cafe/cafe_welcome.h"
#include "game/cafe/screens.h"
#include "game/cooking/cafe_kitchen.h"
#include "game/frame/cafe_events.h"
#include "game/frame/news_tab.h"
#include "game/friends/screens.h"
#include "game/orders/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/tutorial/tutorial_runner.h"
#include "game/uikit/all_buttons.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cards/decks.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"
#include "wire/api/other.h"
#include "wire/structures/others.h"

namespace game {

// Runs the café's scene.
class CafeScene : public SceneFor<ShowCafe> {
 public:
  void Show(ShowCafe what) override;
  void FadeEndComplete() override;
  void OnDestroy() override;

 private:
  void OnClerkTap(Ref<CafeClerk> clerk);
  // Touches a clerk, which increases the friendship. In a visited café this costs a help point.
  Routine TouchClerk(Ref<CafeClerk> clerk);
  void OnCustomerTap(std::shared_ptr<state::OrderBase> customer);
  // Shows a player's profile as it is now: what the game knows may be hours old.
  Routine OpenProfile(std::string player_id);
  // Takes a customer's order, or updates it, and shows it.
  Routine OpenOrder(state::StepOrderPtr customer);

  FIELDS(Ref<CafeScreen>, View_);
  FIELDS(Ref<CafeWelcome>, Welcome_);
  FIELDS(Ref<CafeKitchen>, Kitchen_);
  std::optional<CafeEventsHeld> arrival_;  // until the scene has faded in
};
COMPONENT(CafeScene)

void CafeScene::Show(ShowCafe what) {
  const state::Player& player = state::ThePlayer();
  // Only a request for home changes the type; otherwise the visit that was chosen earlier stands.
  if (what.is_home) player.visit->cafe_type = state::CafeType::Home;
  // News is held back while the first steps of the tutorial are left, even if the caller asks for
  // it.
  const bool has_news = what.has_news && !player.tutorial->AreFirstStepsLeft();
  TheCueSounds().PlayBgm(Bgm::Cafe);
  NewsTab::PutAway();
  // Held until FadeEndComplete resets it. Being a member, it is also released if the scene goes
  // away before the fade has ended.
  arrival_.emplace();
  state::Tutorials::EndWait();
  TheTutorialRunner().TryStartFromScene(state::Scene::Cafe);
  Start([this, has_news]() -> Routine {
    co_await View_->Show(Kitchen_);
    // Connected after the view has been shown, so a tap can't arrive while the people are still
    // being set up.
    View_->People().did_clerk_tap.Add(Bind(this, &CafeScene::OnClerkTap));
    View_->People().did_customer_tap.Add(Bind(this, &CafeScene::OnCustomerTap));
    Welcome_->Start(Welcome_->Greet(has_news));
  });
}

void CafeScene::FadeEndComplete() {
  arrival_.reset();
  View_->PlayInitialAnimation();
}

void CafeScene::OnClerkTap(Ref<CafeClerk> clerk) {
  StartAlone(TouchClerk(clerk));
}

Routine CafeScene::TouchClerk(Ref<CafeClerk> clerk) {
  const state::Player& player = state::ThePlayer();
  const state::VisitedCafe& visit = *player.visit;
  // For a clerk at home who can't be touched yet this stays at its default, and the reaction plays
  // without a request.
  ClerkApi::Friendship friendship;
  if (visit.IsHome()) {
    // A clerk who was touched a moment ago can't be touched again yet.
    if (player.decks->IsTouchable(clerk->Card())) friendship = co_await ClerkApi::Touch(clerk->Card());
  } else if (!player.user->status.IsHelpable()) {
    co_return OfferHelpPoints();
  } else {
    // Done before the request goes out, so it doesn't depend on the reply.
    clerk->NoteHelp();
    const bool is_neighbour = visit.cafe_type == state::CafeType::NpcFriend;
    // A neighbour's request needs no arguments, while another player's café is asked by its owner
    // and the owner's card. Only the growth comes back.
    friendship.is_grown =
        co_await (is_neighbour ? ClerkApi::TouchNpcClerk()
                               : ClerkApi::TouchOther(visit.owner->_id, clerk->OwnersCard()));
    // Without success in a visited café there is no reaction to play.
    if (!friendship) co_return;
  }
  // The clerk may have been removed while the request was under way, so the reference is tested
  // again.
  if (clerk) clerk->PlayTouchReaction(friendship);
}

void CafeScene::OnCustomerTap(std::shared_ptr<state::OrderBase> customer) {
  // The two casts come before the test of the type, which only decides about what is neither of
  // them. A player who isn't found among the friends gives no profile.
  if (const auto other = std::dynamic_pointer_cast<state::OtherOrder>(customer)) {
    const auto player = state::ThePlayer().friends->FindPlayerById(other->player->account_id);
    if (player) StartAlone(OpenProfile(player->player_id));
  } else if (auto order = std::dynamic_pointer_cast<state::StepOrder>(customer)) {
    StartAlone(OpenOrder(std::move(order)));
  } else if (customer->type == state::CustomerType::Takeout && state::ThePlayer().visit->IsHome()) {
    Open(ShowTakeoutOrders{});
  }
}

Routine CafeScene::OpenProfile(std::string player_id) {
  // Both holds last until the routine ends, on the early return as well, so neither needs to be
  // released by hand.
  const ButtonsHeld held;  // other requests may come first
  const CafeEventsHeld no_interruption;
  const auto found = co_await api::Ask<wire::ResponseOtherSearch>(wire::RequestOtherSearch{player_id});
  // A failed request and a reply without a player both end quietly, with no screen.
  if (!found || !found->_other_data) co_return;
  const auto& costumes = found->_other_equip_avatar_costume_list.Elements();
  Open(ShowPlayer{state::ThePlayer().friends->ToPlayer(*found->_other_data, costumes)});
}

Routine CafeScene::OpenOrder(state::StepOrderPtr customer) {
  const state::Player& player = state::ThePlayer();
  const bool is_home = player.visit->IsHome();
  // Finds the order afresh on each call: at home by customer type and arrival, elsewhere through
  // the visit. It runs once to choose the request and once more for its outcome.
  const auto find = [&] {
    return is_home ? player.cafe->orders->FindStepOrder(customer->type, customer->arrival_customer_id)
                   : player.visit->FindOrder(*customer);
  };
  state::StepOrderPtr order = find();
  if (!is_home) {
    // In a visited café an order can't be taken here, so without an existing one there is nothing
    // to ask for.
    if (!order) co_return;
    co_await CustomerApi::GetReceivedHelpListById(customer->target_user_id, Cup::Shown);
  } else if (!order || (!order->IsClear() && !order->IsTaken())) {
    // Serves a customer with no stored order, or one neither cleared nor taken. For a taken order
    // the condition is false, and the next branch fetches its details instead.
    co_await CustomerApi::Touch(customer);
  } else if (!co_await CustomerApi::GetOrderDetail(order)) {
    // If the details can't be had, whoever set the callback learns that the order is cleared; it
    // may be unset.
    if (order->did_cleared) order->did_cleared();
    co_return;
  }
  // The request may have replaced or removed the order, so the earlier pointer isn't shown. An
  // order without dishes is treated as expired too.
  order = find();
  if (!order || order->Dishes().empty()) co_return TellExpiredOrder();
  Open(ShowOrder{order});
}

void CafeScene::OnDestroy() {
  // The pieces belong to the player's state, which outlives the scene, so their marks must be
  // taken back here.
  for (const auto& item : state::ThePlayer().cafe->furniture->pieces) item->is_in_use = false;
}

}  // namespace game
