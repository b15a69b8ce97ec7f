// Visits to other cafés, and help between friends.

#include "game/friends/visits.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <utility>

#include "game/api/cooking_api.h"
#include "game/api/customer_api.h"
#include "game/api/other_api.h"
#include "game/characters/cafe_special_customer.h"
#include "game/friends/screens.h"
#include "game/menu/leaving.h"
#include "game/uikit/all_buttons.h"
#include "server/answers/friends.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "tests/game/cafe_scene_test.h"
#include "tests/game/friend_in_need.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/customer.h"
#include "wire/api/other.h"

namespace game {
namespace {

// Each test starts in the scene of the base class and changes the server's data through OnServer.
// The game does not notice such a change until it sends a request, and several tests depend on
// that gap.
class VisitsTest : public CafeSceneTest {
 protected:
  // Both conditions must hold at once: buttons that are still held would swallow the next tap, and
  // a curtain that is still changing means that the café behind it may not be the final one.
  void Settle() {
    Wait([] { return !ButtonsHeld::Exists() && !Curtain::IsChanging(); });
  }
};

// Gives one plain function per request type, so the table of cases can keep them all as the same
// kind of function pointer.
template <typename Request>
void Refuse(server::Requests& requests) {
  requests.Refuse<Request>(server::ResponseCode::FriendInvalidUserToken);
}

using Book = server::OrderBook<server::SpecialGuests>;

// Afterwards the player is in a complete café, either the old or the new one, and every button works.
TEST_F(VisitsTest, ShowACompleteCafeEvenIfARequestFails) {
  const struct {
    const char* name;
    void (*refuse)(server::Requests&);
    // Whether the owner differs afterwards. A visit goes on without the staff or the customers,
    // but the player stays where they are without the friends, the owner or the café itself.
    bool arrives;
  } cases[] = {
      {"the staff", Refuse<wire::RequestClerkGetOtherCafeDeck>, true},
      {"the customers", Refuse<wire::RequestCustomerGetReceivedHelpListByUserId>, true},
      {"the friends", Refuse<wire::RequestOtherGetList>, false},
      {"the owner", Refuse<wire::RequestOtherSearch>, false},
      {"the café", Refuse<wire::RequestCafeOtherLoad>, false},
  };
  // Reads the state anew at each call and gives 0 while the visit has no owner, so that results
  // from before and after a visit can be compared even if the first one was taken at home.
  const auto owner = [] {
    const auto& of_cafe = state::ThePlayer().visit->owner;
    return of_cafe ? uint64_t{of_cafe->_id} : 0;
  };
  // A customer who represents another player leads to their café.
  Run(OtherApi::GetNonFriend, Cup::Shown);
  const auto stranger = state::ThePlayer().friends->Strangers().front();
  const auto customer = stranger->account_id;
  // The stored name is made stale and the real one kept. The window must show the real one below,
  // which proves that it doesn't simply repeat what the state held at the time of the tap.
  const std::string name = std::exchange(stranger->player_name, "a name of yesterday");
  // The second tap follows without any wait; the count of open windows below shows that it doesn't
  // open a second one.
  for (int tap = 0; tap < 2; ++tap)
    view->People().did_customer_tap(std::make_shared<state::OtherOrder>(1, stranger));
  Play("until Button_Visit\nwait 1");
  EXPECT_EQ(TheWorld().Find("PlayerWindow(Clone)")->Find("Label_Name")->Get<Label>()->text(), name);
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
  Play("tap Button_Visit");
  Settle();
  EXPECT_EQ(owner(), customer);
  Play("tap Button_Full\nwait 1\npress back\nuntil Button_Full\nwait 2");
  EXPECT_EQ(owner(), customer) << "the first press of the back key only brings back the buttons";

  // A copy of the server's answers before anything is refused. It is put back after each case, so
  // that a refusal never reaches into the next one.
  const server::Requests all = *requests;
  for (const auto& each : cases) {
    // The cases build on each other: each starts in the café where the one before ended, so the
    // owner has to be read again every time.
    const auto before = owner();
    each.refuse(*requests);
    VisitStranger();
    VisitStranger();  // as with a second finger
    WaitSeconds(2);
    Play("perhaps Button_Yes");
    Settle();
    EXPECT_EQ(owner() != before, each.arrives) << each.name;
    *requests = all;
  }
  const auto before = owner();
  VisitStranger();
  Settle();
  EXPECT_NE(owner(), before) << "the failed visits don't prevent another one";
}

TEST_F(VisitsTest, AClerkThereIsGreetedOnceADay) {
  VisitStranger();
  Settle();
  // A reference, so the checks at the end see the current values, while the points are copied here
  // for comparison.
  const state::User::Status& status = state::ThePlayer().user->status;
  const int points = status.help_count;
  const Ref<CafeClerk> clerk = TheWorld().FindComponent<CafeClerk>();
  const auto greet = [&] { clerk->Get<CafeCharacter>()->OnTap(); };  // furniture may hide the clerk
  greet();
  Play("wait 1\nshot friends_greeting\nwait 3");
  // The clerk has been greeted by now, so this tap must be free: with 10 points at the start, 9
  // are left after both taps, not 8.
  greet();
  WaitSeconds(1);
  EXPECT_TRUE(status.IsHelpedToday(clerk->OwnersCard(), wire::Assistable::UserCardsClerkTouch));
  EXPECT_EQ(status.help_count, points - 1);
}

TEST_F(VisitsTest, AClerkWhoWasTappedTooEarlyCanStillBeGreeted) {
  VisitStranger();
  Settle();
  WaitSeconds(1);
  const int points = state::ThePlayer().user->status.help_count;
  const auto clerks = TheWorld().FindComponents<CafeClerk>();
  const auto greet = [&](size_t clerk) { clerks.at(clerk)->Get<CafeCharacter>()->OnTap(); };
  CustomerApi::GetList(Cup::Hidden);  // the first greeting waits for it, with the buttons enabled
  // Both taps fall into the time when the list is still on its way, so the second clerk may miss
  // the greeting.
  greet(0);
  greet(1);
  WaitSeconds(2);
  // Repeats the tap that may have been lost. Two points must be gone in the end, one for each
  // clerk: a clerk marked as greeted by the lost tap would leave it at one, and a clerk paid for
  // twice would make it three.
  greet(1);
  WaitSeconds(1);
  EXPECT_EQ(state::ThePlayer().user->status.help_count, points - 2);
}

TEST_F(VisitsTest, ADoubleTapOnTheOwnerOpensOneProfile) {
  VisitStranger();
  Settle();
  WaitSeconds(1);
  auto* owner = TheWorld().FindComponent<CafeWorker>()->Get<CafeCharacter>();
  owner->OnTap();
  // Short enough that the second tap comes while the first one is still being dealt with.
  WaitSeconds(0.1);
  owner->OnTap();
  WaitSeconds(1);
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
}

TEST_F(VisitsTest, DependOnTheFriendship) {
  VisitStranger();
  Settle();
  // Looks the button up at each call, so it reports what the screen shows at that moment.
  const auto can_ask = [] { return TheWorld().Find("Button_AddFriend")->IsActive(); };
  const state::Friends& friends = *state::ThePlayer().friends;
  const auto asked = [&] { return friends.GetPlayers(state::FriendState::WaitAccept); };
  EXPECT_TRUE(can_ask());
  Play("tap VisitOwner\ntap Button_Request\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  const wire::Id<wire::User> host = state::ThePlayer().visit->owner->_id;
  EXPECT_EQ(friends.GetState(host), state::FriendState::WaitAccept);
  EXPECT_FALSE(can_ask());
  Play("tap Button_Withdraw\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1\ntap Button_Close\nwait 1");
  EXPECT_TRUE(can_ask());

  // The number of open friend requests is limited; the oldest one can be withdrawn.
  const uint64_t oldest = host == 201 ? 202 : 201;
  // Fills the list up to its limit on the server only; the game learns of it from the GetList that
  // follows. All entries may name the same player, because only their number counts here.
  OnServer([&](server::Player& player) {
    for (size_t i = 0; i < state::Friends::Limit(); ++i)
      player.sent_requests.Add({._target_user_id = oldest});
  });
  Run(OtherApi::GetList, Cup::Hidden);
  // The first Button_Yes confirms the request, then the question about the full list appears.
  // Button_No there must leave the host unasked.
  Play("tap Button_AddFriend\ntap Button_Yes\nwait 1\nshot friends_full\ntap Button_No\nwait 1");
  EXPECT_NE(friends.GetState(host), state::FriendState::WaitAccept);
  // The second Button_Yes now accepts what was declined above. One old request goes and the new
  // one comes, so the number of open requests ends at the limit again.
  Play("tap Button_AddFriend\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  EXPECT_EQ(friends.GetState(host), state::FriendState::WaitAccept);
  EXPECT_EQ(asked().size(), state::Friends::Limit());
}

TEST_F(VisitsTest, FriendsAreFoundAndAnsweredInTheirList) {
  constexpr uint64_t kFound = 201, kWelcome = 202, kRejected = 203, kFickle = 204;
  std::string number;
  OnServer([&](server::Player& player) {
    number = server::OpenOther(player, kFound).user->_user_token;
    // The order matters: the taps below name only a button, so the first accept is meant for
    // kWelcome and the reject after it for kRejected, which leaves kFickle in the list.
    for (const uint64_t id : {kWelcome, kRejected, kFickle})
      server::AskToBeFriends(server::OpenOther(player, id), player);
  });
  const auto state_of = [](uint64_t id) { return state::ThePlayer().friends->GetState(id); };
  // Starts and ends with a line break, so it can stand between two steps of a script. It answers
  // the question and then the message after it.
  const std::string yes = "\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1\n";
  LeaveFor(ShowFriends{});
  Settle();
  Play("tap Tab_Request\nwait 1\ntap Button_Accept" + yes + "tap Button_Reject" + yes);
  EXPECT_EQ(state_of(kWelcome), state::FriendState::Friend);
  EXPECT_EQ(state_of(kRejected), state::FriendState::Normal);
  // Removes both sides of the last request on the server, while the list on the screen still shows
  // it. The accept below therefore refers to a request that no longer exists, and must not produce
  // a friend.
  OnServer([](server::Player& player) {
    auto& sent = server::OpenOther(player, kFickle).sent_requests;
    sent.Remove(*sent.Everything().front());
    player.received_requests.Remove(*player.received_requests.Everything().front());
  });
  Play("tap Button_Accept" + yes);
  EXPECT_EQ(state_of(kFickle), state::FriendState::Normal) << "has taken the request back";
  Play("tap Tab_Friend\nwait 1\ntap Player\nwait 1\ntap Button_Release" + yes);
  EXPECT_EQ(state_of(kWelcome), state::FriendState::Normal);
  EXPECT_EQ(WindowPanel::OpenCount(), 0) << "the profile has closed";

  constexpr std::string_view kSearch = "tap Button_Search\nwait 1\n";
  Play(fmt::format("tap Tab_Search\ntap Input\ntype {}\n{}tap Button_Request{}", number, kSearch, yes));
  EXPECT_EQ(state_of(kFound), state::FriendState::WaitAccept);
  // Searches once more with the number still in the input, and the result now has to offer the
  // withdrawal.
  Play(fmt::format("{}tap Button_Withdraw{}", kSearch, yes));
  EXPECT_EQ(state_of(kFound), state::FriendState::Normal);
}

// A friend has helped while the player looked at the stove.
TEST_F(VisitsTest, ShowTheHelpedStove) {
  const auto stove = state::ThePlayer().cafe->FindRecommendedStove();
  Run(CookingApi::Set, stove->saved_id, 1002);
  ASSERT_TRUE(stove->IsCooking());
  // Lets every dish be ready at once, but only on the server. The game's own copy still has the
  // old end time.
  OnServer([](server::Player& player) {
    for (const auto* cooking : player.cookings.Everything())
      player.cookings.Change(*cooking)._cooking_end_time = player.now;
  });
  EXPECT_TRUE(stove->IsCooking()) << "the game doesn't know of the help yet";
  // Asks to speed up a dish that is already done for the server; the stove must end up in the
  // server's state whatever the answer is.
  CookingApi::PromptlyComplete(stove->saved_id);
  WaitSeconds(1);
  Play("perhaps Button_Yes");
  Settle();
  EXPECT_FALSE(stove->IsCooking());
}

TEST_F(VisitsTest, ACallForHelpHasABadgeUntilItIsSeenOrAnswered) {
  constexpr uint64_t kHost = 201, kOther = 202;
  const auto is_called = [] { return TheWorld().Find("Badge_Order")->IsActive(); };
  EXPECT_FALSE(is_called());
  OnServer([](server::Player& player) { AddFriendInNeed(player, kHost); });
  Run(CustomerApi::GetReceivedHelpList, Cup::Hidden);
  EXPECT_TRUE(is_called());
  Play("tap Button_Order\nwait 2\npress back\nwait 1");
  EXPECT_FALSE(is_called());
  // Fetching the list again brings the badge back, because the call itself hasn't been looked at.
  // After Button_Friend below, the same request must leave it hidden.
  Run(CustomerApi::GetReceivedHelpList, Cup::Hidden);
  EXPECT_TRUE(is_called()) << "the player has only looked at the own orders";
  Play("tap Button_Order\nwait 2\ntap Button_Friend\nwait 2\npress back\nwait 1");
  EXPECT_FALSE(is_called()) << "the player has seen the call";
  Run(CustomerApi::GetReceivedHelpList, Cup::Hidden);
  EXPECT_FALSE(is_called());

  OnServer([](server::Player& player) { AddFriendInNeed(player, kOther); });
  Run(CustomerApi::GetReceivedHelpList, Cup::Hidden);
  EXPECT_TRUE(is_called()) << "another friend has called";
  // The first call has been seen but not closed, so it is still at index 0 and the new one is at
  // 1.
  const auto call = state::ThePlayer().cafe->orders->special.AskedHelp().at(1);
  Run(CustomerApi::CloseReceivedHelp, state::StepOrderPtr(call));
  EXPECT_FALSE(is_called()) << "the player has declined";
}

// Two friends have asked for help with one customer each.
TEST_F(VisitsTest, TheirGuestsFollowTheirOrders) {
  constexpr uint64_t kHost = 201, kOther = 202;
  // Gives the order book of a friend and their latest guest. Both belong to the server's data, so
  // it is called only inside OnServer.
  const auto customer_of = [](server::Player& player, uint64_t owner) {
    server::Player& other = server::OpenOther(player, owner);
    return std::pair(Book(other), other.special_guests.Everything().back());
  };
  OnServer([](server::Player& player) {
    for (const uint64_t id : {kHost, kOther}) AddFriendInNeed(player, id);
  });
  // The friends must be loaded first, since the result of FindPlayerById is dereferenced without a
  // check.
  Run(OtherApi::GetList, Cup::Hidden);
  VisitPlayer(*state::ThePlayer().friends->FindPlayerById(kHost));
  Settle();
  const auto customers = [] { return TheWorld().FindComponents<CafeSpecialCustomer>().size(); };
  Wait([&] { return customers() == 1; });

  CustomerApi::GetReceivedHelpListById(kOther, Cup::Hidden);  // looks at the other friend's order in the list
  WaitSeconds(10);
  EXPECT_EQ(customers(), 1) << "the other friend's customer doesn't appear in this café";

  // A name of its own lets the scripts below tap this customer.
  TheWorld().FindComponent<CafeSpecialCustomer>()->object().SetName("Guest");
  Play("tap Guest\nuntil Label_Words\nwait 1");
  // Somebody else serves the first open step while the player has the order open. The player's own
  // delivery then comes too late, and the dish must count once, not twice.
  OnServer([&](server::Player& player) {
    auto [book, customer] = customer_of(player, kHost);
    book.Serve(server::OpenOther(player, kHost), book.OpenSteps(customer->_id).front());
  });
  Play("tap Step1_Dish1\ntap Button_Delivery\nuntil Label_Message\ntap Button_Yes\nwait 1");
  EXPECT_EQ(state::ThePlayer().visit->special_orders.back()->Dishes()[0].GetClearCount(), 1);

  // The visit ends on the server first; the player finds out by tapping the guest, who then needs
  // some time to leave.
  OnServer([&](server::Player& player) {
    auto [book, customer] = customer_of(player, kHost);
    book.EndVisit(*customer, server::CustomerStatus::Timeup);
  });
  Play("press back\nwait 1\ntap Guest\nuntil Label_Message\ntap Button_Yes");
  WaitSeconds(30);
  EXPECT_EQ(customers(), 0) << "the player sees the customer go";
}

}  // namespace
}  // namespace game
