// A customer's order, from the first tap to the last dish.

#include <algorithm>
#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

#include "game/api/api_base.h"
#include "game/api/customer_api.h"
#include "game/characters/cafe_character.h"
#include "game/characters/cafe_special_customer.h"
#include "game/orders/screens.h"
#include "game/uikit/windows/window_with_box.h"
#include "server/rules/dishes.h"
#include "state/orders/cafe_orders.h"
#include "tests/game/cafe_scene_test.h"
#include "tests/game/friend_in_need.h"

namespace game {
namespace {

class OrderScreensTest : public CafeSceneTest {
 protected:
  // The list of customers is loaded before each test, so the game starts from what the server
  // knows about them.
  OrderScreensTest() { Run(CustomerApi::GetList, Cup::Hidden); }

  // Sells a few dishes so that a customer comes. Her object is named Guest.
  void LetHerCome() {
    // Three dishes are put on the first counter, and the time that their tray needs is skipped
    // instead of waited for. The first wait is needed because trays[0] may be read only once the
    // tray is in the list.
    const auto counter = view->Map().Plan().GetPieces(state::FurnitureCategory::CateringTable);
    ServeFromStock(counter[0], 1003, 3);
    const auto& trays = state::ThePlayer().cafe->trays->all;
    Wait([&] { return !trays.empty(); });
    Pass(trays[0]->RestTime());
    CafeSpecialCustomer* customer = nullptr;
    // The condition also stores what it finds, so the pointer is set as soon as the wait has
    // ended.
    Wait([&] { return (customer = TheWorld().FindComponent<CafeSpecialCustomer>()) != nullptr; });
    // The scripts find objects by name, and this name is what they tap.
    customer->object().SetName("Guest");
  }
  // Opens her order, and brings the first of nine dishes.
  void BringOneDish() {
    // The last wait gives the reward time to be counted up, so that the next tap meets a page at
    // rest.
    Play(R"(
until Button_Sorry past Button_Close Guest
wait 1
tap Step1_Dish1
tap Button_Delivery
wait 6)");
  }
};

TEST_F(OrderScreensTest, AllThreeStepsOfAnOrderAreDeliveredFromTheStock) {
  LetHerCome();
  Play(R"(
until Button_Sorry past Button_Close Guest
wait 1
shot order
tap Button_Rewards
wait 1
shot order_rewards
tap Button_Close
until Button_Sorry
wait 1)");
  // A reference, so status.coin shows the current coins at each later reading, while before keeps
  // the number from the beginning.
  const auto& status = state::ThePlayer().user->status;
  const int64_t before = status.coin;
  // Actions while the reward is counted up, which a tap anywhere skips.
  constexpr std::string_view kMeanwhile[] = {
      "touch 0 began Button_Delivery\ntouch 0 ended Button_Delivery\nwait 5",  // once more
      "wait 1\npress back\nwait 4",
      "wait 5",
      "tap 0,300\nwait 5",  // too early
      "wait 0.5\nshot order_coins\ntap 0,300\nwait 0.5",
      "wait 3\ntap 0,300\nwait 1",
      "wait 0.5\ntap 0,-480\nwait 0.5",
      "wait 2.2\nshot order_bonus\ntap 0,300\nwait 0.5",
      "wait 1\ntap 0,300\nwait 1"};
  // Three steps of three dishes use up the nine scripts in order. Round 1 with dish 2, for
  // example, taps Step2_Dish3 and then plays kMeanwhile[5], which taps after 3 seconds.
  for (int round = 0; round < 3; ++round) {
    for (int dish = 0; dish < 3; ++dish) {
      Play(fmt::format("tap Step{}_Dish{}\ntap Button_Delivery\n{}", round + 1, dish + 1,
                       kMeanwhile[3 * round + dish]));
    }
    // After its third dish, each step ends with a window that Button_Yes must close before the
    // dishes of the next step can be tapped.
    Play(fmt::format("shot order_round_{}\ntap Button_Yes\nwait 1", round));
  }
  Play("shot order_done");
  EXPECT_EQ(TextOf("Label_Time"), "完了");
  // Both numbers are the game's own estimate and must be copied before Sync, which brings the
  // server's. The nine dishes are expected to carry the café past cafe_exp_next, and the server to
  // answer with the rest: with 120 points and a limit of 100, that would be 20.
  const int64_t coins = status.coin, more_exp = status.cafe_exp - status.cafe_exp_next;
  EXPECT_GT(status.coin, before);
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(status.coin, coins);
  EXPECT_EQ(status.cafe_exp, more_exp) << "the game has estimated the same as the server";

  Play("tap Button_Close\nwait 2");
  WaitSeconds(30);
  EXPECT_FALSE(TheWorld().FindComponent<CafeSpecialCustomer>()) << "the customer has left";
}

TEST_F(OrderScreensTest, ManyTapsOnAGuestOpenOneOrder) {
  LetHerCome();
  // Opens the order once and closes it again, so that the count below starts without a window.
  Play("until Button_Sorry past Button_Close Guest\nwait 1\ntap Button_Close\nwait 1");
  auto& guest = PartOf<CafeCharacter>(TheWorld().FindComponent<CafeSpecialCustomer>()->object());
  // OnTap is called directly in 60 frames in a row, so a window that is just opening can't catch
  // the taps before they reach the guest. Each of them could open another page.
  for (int frame = 0; frame < 60; ++frame) {
    guest.OnTap();
    Step();
  }
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
}

TEST_F(OrderScreensTest, TakeoutGuestsAreServedOneAfterTheOther) {
  const auto customers = [] { return TheWorld().FindComponents<CafeTakeoutCustomer>().size(); };
  Wait([&] { return customers() == 2; });
  constexpr uint64_t kDish = 1003;
  // Both guests now want three of the same dish, so each delivery takes exactly 3 from one stock,
  // and the numbers below can be foretold.
  OnServer([](server::Player& player) {
    for (const auto* customer : player.takeout_guests.Everything()) {
      player.takeout_guests.Change(*customer)._dish_id = kDish;
      player.takeout_guests.Change(*customer)._dish_count = 3;
    }
  });
  // The orders were changed on the server alone. The game must load them again before the page
  // opens.
  Run(CustomerApi::GetList, Cup::Hidden);
  const auto dish = state::ThePlayer().cafe->dishes->Find(kDish);
  const int before = dish->StockCount();
  state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  // Puts the highest arrival id first, which is the reverse of the order of arrival. The page must
  // follow TakeoutOrders() all the same, and not the order of this list.
  std::ranges::sort(orders.takeout_conditions, std::greater(),
                    [](const auto& person) { return person->arrival_customer_id; });
  Open(ShowTakeoutOrders{});
  Step();
  EXPECT_EQ(TextOf("Label_CustomerName"), orders.TakeoutOrders().at(0)->customer_name)
      << "who came first is first";
  // The second touch follows while the first delivery is still under way. If it counted too, the
  // stock would fall by 6 instead of 3.
  Play("tap Button_Delivery\ntouch 0 began Button_Delivery\ntouch 0 ended Button_Delivery\nwait 5");
  EXPECT_EQ(dish->StockCount(), before - 3) << "a second tap delivers nothing";

  // The server's stock drops to 0, but the game still believes that it has before - 3 dishes. So
  // it sends the delivery, and the server's refusal is shown as a message.
  OnServer([&](server::Player& player) { TakeDish(player, kDish, before - 3); });
  Play("tap Button_Delivery\nuntil Label_Message\ntap Button_Yes\nwait 1\nshot takeout");
  // Exactly enough for the second guest. The game learns of it through CafeApi::Get, and the
  // delivery must leave 0.
  OnServer([&](server::Player& player) { server::StockDish(player, kDish, 3); });
  Run(CafeApi::Get);
  const auto& status = state::ThePlayer().user->status;
  // Sync comes one second into the counting of the reward. Its total already contains the whole
  // reward, so the counting that goes on for the next 1.5 seconds must not add the rest to it.
  Play("tap Button_Delivery\nwait 1");
  Run(CafeApi::Sync, Cup::Hidden);
  int64_t coins = status.coin;
  Play("wait 1.5");
  EXPECT_EQ(status.coin, coins) << "what the server has told meanwhile isn't added again";
  Play("wait 2.5\npress back\nwait 1");
  EXPECT_EQ(dish->StockCount(), 0) << "after a refusal, the last dishes can still be delivered";

  // Compares once more after the page is closed, when no counting can be under way that would hide
  // a difference from the server.
  coins = status.coin;
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(status.coin, coins);
  WaitSeconds(30);
  EXPECT_EQ(customers(), 0);
}

TEST_F(OrderScreensTest, ARefusedTakeoutGuestIsNotPleased) {
  // The guests are searched for anew at each call, because they disappear one by one during the
  // test and an old pointer would then be invalid.
  const auto customers = [] { return TheWorld().FindComponents<CafeTakeoutCustomer>(); };
  Wait([&] { return customers().size() == 2; });
  Open(ShowTakeoutOrders{});
  Play("tap Button_Refuse\nwait 1\ntap Button_Refuse");
  // Looks at each frame for up to 20 seconds (1200 frames), since a note that is shown briefly
  // would be missed by a check at the end. The loop ends early when both guests are gone.
  for (int frame = 0; frame < 60 * 20 && !customers().empty(); ++frame) {
    Step();
    for (const auto* customer : customers()) ASSERT_FALSE(customer->object().Find("Note")->IsActive());
  }
  EXPECT_TRUE(customers().empty());
}

TEST_F(OrderScreensTest, AGuestIsSentAwayAfterAWarning) {
  LetHerCome();
  BringOneDish();
  // The first Button_Yes answers the usual question. As one dish has been delivered already, a
  // second window with the warning follows instead of the farewell.
  Play("tap Button_Sorry\ntap Button_Yes\nwait 1");
  Object& warning = TheWorld().FindComponent<WindowWithBox>()->object();
  EXPECT_THAT(warning.Find("Label_Message")->Get<Label>()->text(),
              testing::HasSubstr("途中まで提供済みの料理があります"));
  // Declining the warning must leave the order open.
  Play("tap Button_No\nwait 1");
  const auto& special = state::ThePlayer().cafe->orders->special;
  EXPECT_EQ(special.Open().size(), 1);
  // The same way again, but now the warning is confirmed as well. The third Button_Yes answers the
  // window that comes after it.
  Play("tap Button_Sorry\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  EXPECT_EQ(special.Open().size(), 0);
  WaitSeconds(30);
  EXPECT_FALSE(TheWorld().FindComponent<CafeSpecialCustomer>());
}

TEST_F(OrderScreensTest, AnOrderWhoseTimeRunsOutSaysSo) {
  LetHerCome();
  Play("until Button_Sorry past Button_Close Guest\nwait 1");
  // The time runs out while the page is open, so the page still offers buttons for an order that
  // has ended.
  Pass(state::ThePlayer().cafe->orders->special.Open().at(0)->RestTime());
  // Each button must lead to the message, and closing it must leave the page open, or the next
  // button in the list couldn't be tapped.
  for (const auto* button : {"Step1_Dish1", "Button_Sorry", "Button_Help"}) {
    Play(fmt::format("wait 2\ntap {}\nuntil Label_Message\nwait 1", button));
    // Searched for in each round, since the window of the round before has been closed.
    Object& message = TheWorld().FindComponent<WindowWithBox>()->object();
    EXPECT_THAT(message.Find("Label_Message")->Get<Label>()->text(), testing::HasSubstr("期限切れのため"));
    Play("tap Button_Yes\nwait 1");
  }
}

TEST_F(OrderScreensTest, FriendsCanBeAskedOnce) {
  LetHerCome();
  // Friends can be asked only after at least one delivery; the case NothingToHelpWith below shows
  // the refusal.
  BringOneDish();
  Play("tap Button_Help\ntap Button_Yes\nwait 1\ntap Button_Yes\nwait 1");
  EXPECT_EQ(state::ThePlayer().cafe->orders->special.HelpList().size(), 1);
  // The button to ask gives way to the one that shows who was asked, so there is no second request
  // from this page.
  EXPECT_FALSE(TheWorld().Find("Button_Help")->IsActive());
  EXPECT_TRUE(TheWorld().Find("Button_HelpList")->IsActive());
}

TEST_F(OrderScreensTest, TheListShowsThatAFriendsOrderIsOver) {
  OnServer([](server::Player& player) { AddFriendInNeed(player, 201); });
  Open(ShowOrders{.tab = state::OrderTab::Other});
  Play("until OrderRow(Clone)\nwait 1");
  // The order vanishes from the server after its row is on the screen, so the tap below acts on
  // outdated knowledge.
  OnServer([](server::Player& player) {
    // The entries are collected before the loop, because Remove changes the collection they come
    // from.
    const auto helps = player.special_helps.Everything();
    for (const auto* help : helps) player.special_helps.Remove(*help);
  });
  Play("tap OrderRow(Clone)\nuntil Label_Message\nwait 1\nshot order_over\ntap Button_Yes\nwait 1");
  // The page stays open, but its list must have been renewed: the row is gone.
  EXPECT_TRUE(TheWorld().Find("OrdersPage(Clone)"));
  EXPECT_FALSE(TheWorld().Find("OrderRow(Clone)"));
}

TEST_F(OrderScreensTest, AGuestWhoLeavesBeforeOrderingIsNotListed) {
  LetHerCome();
  // Fourteen hours are longer than she stays, so her visit ends without an order.
  Pass(base::Duration::WholeSeconds(14 * 3600));
  Run(CustomerApi::GetList, Cup::Hidden);
  // Makes sure that the game knows of the ended visit. Without this, the empty list below could
  // just mean that nobody came.
  ASSERT_EQ(state::ThePlayer().cafe->orders->special.Closed().size(), 1u);
  Open(ShowOrders{.tab = state::OrderTab::Finished});
  Play("wait 2\nshot orders_finished");
  EXPECT_FALSE(TheWorld().Find("OrderRow(Clone)"));
}

TEST_F(OrderScreensTest, AnEmptyListOfCallsLeadsToTheFriends) {
  Open(ShowOrders{.tab = state::OrderTab::Other});
  Play("tap Button_Visit");
  // The scene alone isn't enough: while the curtain is changing, the page can't be relied on to be
  // ready.
  Wait([] { return TheGame::CurrentScene() == state::Scene::Friends && !Curtain::IsChanging(); });
  EXPECT_FALSE(TheWorld().Find("Label_Id")->Get<Label>()->text().empty())
      << "the page shows the player's number";
}

// A change to the displayed order that the game doesn't know about yet.
struct Surprise {
  using Book = server::OrderBook<server::SpecialGuests>;

  std::string_view name;
  // Runs on the server after the page has opened and before the actions. If it is null, the line
  // to the server is cut instead.
  std::function<void(server::Player&, Book&, const Book::Guest&)> meanwhile;
  // The script that meets the surprise, and a part of the text that must then be shown.
  std::string_view actions, message;
  bool stays = true;        // the page stays open, and the order in its list
  int brought = 0;          // steps marked as delivered afterwards
  int spent = 0;            // dishes of the first kind removed from the stock
  std::string before = {};  // what the player did before
};
// GoogleTest finds this by its name and prints the case with it, rather than as raw bytes.
void PrintTo(const Surprise& surprise, std::ostream* out) {
  *out << surprise.name;
}

class OrderSurprisesTest : public OrderScreensTest, public testing::WithParamInterface<Surprise> {};

TEST_P(OrderSurprisesTest, AreExplainedAndLeaveTheTrueState) {
  const Surprise& surprise = GetParam();
  LetHerCome();
  Play("until Button_Sorry past Button_Close Guest\nwait 1");
  const auto& player = *state::ThePlayer().cafe;
  // Kept for the whole test, as the order may leave Open(), for example when friends bring
  // everything, and its dishes are still counted at the end.
  const auto order = player.orders->special.Open().at(0);
  // Counts the first dish of the order anew at each call, so the difference at the end is what
  // this test has spent.
  const auto stock = [&] { return player.dishes->Find(order->Dishes().at(0).dish_id)->StockCount(); };
  const int before = stock();
  Play(surprise.before);
  if (surprise.meanwhile) {
    OnServer([&](server::Player& owner) {
      Surprise::Book book(owner);
      surprise.meanwhile(owner, book, book.Get(uint64_t{order->arrival_customer_id}));
    });
  } else {
    // No server is expected to answer there, so the next request fails.
    state::Server::SetLocalUrl("http://127.0.0.1:1/");
  }

  Play(fmt::format("{}\nuntil Label_Message\nwait 1", surprise.actions));
  Object& dialog = TheWorld().FindComponent<WindowWithBox>()->object();
  EXPECT_THAT(dialog.Find("Label_Message")->Get<Label>()->text(), testing::HasSubstr(surprise.message));
  // The right address must be back before the message is confirmed. In LineIsCut, the delivery
  // then still arrives, which is why one dish brought and one spent are expected there.
  state::Server::SetLocalUrl(server.Url());
  Play("tap Button_Yes\nwait 6");

  EXPECT_EQ(TheWorld().Find("OrderPage(Clone)") != nullptr, surprise.stays);
  EXPECT_EQ(player.orders->special.Open().size(), surprise.stays ? 1 : 0);
  // Adds up the finished steps over all dishes of the order: 9 if friends have brought everything,
  // though nothing was spent from the player's own stock.
  int brought = 0;
  for (const state::OrderedDish& dish : order->Dishes()) brought += dish.GetClearCount();
  EXPECT_EQ(brought, surprise.brought);
  EXPECT_EQ(before - stock(), surprise.spent);
}

// Serves all steps that are open, which completes the order and closes its page.
void BringAll(server::Player& owner, Surprise::Book& book, const Surprise::Book::Guest& customer) {
  for (const auto& step : book.OpenSteps(customer._id)) book.Serve(owner, step);
}
// Serves the first open step, the same one that kDeliver then tries to deliver.
void BringOne(server::Player& owner, Surprise::Book& book, const Surprise::Book::Guest& customer) {
  book.Serve(owner, book.OpenSteps(customer._id).at(0));
}
void CallFriends(server::Player&, Surprise::Book& book, const Surprise::Book::Guest& customer) {
  book.CallFriends(customer);
}
// Taps the button twice.
constexpr std::string_view kDeliver =
    "tap Step1_Dish1\ntap Button_Delivery\ntouch 0 began Button_Delivery\ntouch 0 ended Button_Delivery";

// The name of each case becomes part of its test's name, so it must be unique and consist of
// letters and digits. Cases that give no numbers expect an open page, nothing brought and nothing
// spent.
INSTANTIATE_TEST_SUITE_P(
    , OrderSurprisesTest,
    testing::Values(
        Surprise{"BroughtByAFriend", BringOne, kDeliver, "もうおとどけずみ", true, 1},
        Surprise{"AllBroughtByFriends", BringAll, kDeliver, "もうそろっています", false, 9},
        Surprise{"Gone",
                 [](auto&, auto& book, const auto& customer) {
                   // Ends the visit on the server while the game still shows the order.
                   book.EndVisit(customer, state::CustomerStatus::Timeup);
                 },
                 kDeliver, "もうお帰りになりました", false},
        Surprise{"DishesAreGone", [](auto& owner, auto&, const auto&) { TakeDish(owner, 1001, 10); },
                 kDeliver, "料理の数が足りません"},
        Surprise{"LineIsCut", nullptr, kDeliver, "通信に失敗しました", true, 1, 1},
        Surprise{"FriendsWereAsked", CallFriends, "tap Button_Sorry\ntap Button_Yes\nwait 1",
                 "お引き取りいただけません"},
        Surprise{"AskedTwice", CallFriends, "tap Button_Help\ntap Button_Yes\nwait 1", "一度に一つまで", true,
                 1, 1, "tap Step1_Dish1\ntap Button_Delivery\nwait 6"},
        Surprise{"NothingToHelpWith", [](auto&...) {}, "tap Button_Help", "納品を1つ以上する必要があります"}),
    [](const auto& surprise) { return std::string(surprise.param.name); });

}  // namespace
}  // namespace game
