// The complete café.

#include "tests/game/cafe_scene_test.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <map>
#include <memory>
#include <set>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/app/input.h"
#include "engine/app/reach.h"
#include "game/api/customer_api.h"
#include "game/api/item_api.h"
#include "game/cafe_map/cafe_furniture.h"
#include "game/characters/cafe_carriage.h"
#include "game/characters/cafe_vip_customer.h"
#include "game/cooking/screens.h"
#include "game/frame/cafe_events.h"
#include "game/frame/news_tab.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/yes_no_window.h"
#include "state/cafe/uptension.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/orders/cafe_orders.h"
#include "state/orders/step_order.h"
#include "state/player/inventory.h"
#include "state/player/notice_queue.h"
#include "state/story/tutorial_progress.h"
#include "wire/api/clerk.h"
#include "wire/api/customer.h"
#include "wire/structures/user_customers.h"

namespace game {
namespace {

// Splits one finished dish between the tray and the stock. Two taps on Button_Down lower the
// amount to serve by two, so of 10 portions 8 would go onto the tray and 2 into the stock.
TEST_F(CafeSceneTest, DishesThatAreNotServedGoIntoTheStock) {
  const auto& cafe = *state::ThePlayer().cafe;
  // Relies on the early player of the server having a stove with a finished dish, as the result is
  // dereferenced at once.
  const auto stove = *std::ranges::find_if(cafe.Stoves(), &state::Stove::HasFinishedDish);
  const auto dish = cafe.dishes->Find(stove->CurrentCooking()->dish_id);
  // Both numbers must be read before the script runs, because serving empties the stove and
  // changes the stock.
  const int made = stove->CurrentCooking()->count, in_stock = dish->StockCount();
  Play("wait 2\nshot cafe");
  NewsTab::PutAway();  // it covers the stove
  Play("tap " + NameOf(stove->piece_id) + R"(
until Button_Tray
shot cafe_finished_dish
tap Button_Tray
tap Button_Down
tap Button_Down
shot cafe_how_many
tap Button_Ok
wait 1
tap Button_Yes
wait 1
tap Button_Yes
wait 1
shot cafe_served)");
  EXPECT_EQ(stove->CookingCount(), 0);
  EXPECT_EQ(dish->TrayCount(), made - 2);
  EXPECT_EQ(dish->StockCount(), in_stock + 2);
  EXPECT_FALSE(state::IsQuestionSkipped(state::SkippableQuestion::StockCooking))
      << "that message hasn't been shown yet";
}

// The script has no wait between the two taps, so the second follows before the first has had time
// to show its window. A second later exactly one may be open.
TEST_F(CafeSceneTest, ADoubleTapOnTheShopFrontOpensOneWindow) {
  Play(R"(
until Button_Edit
wait 2
touch 0 began Touch
touch 0 ended Touch
touch 0 began Touch
touch 0 ended Touch
wait 1)");
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
}

TEST_F(CafeSceneTest, NobodyTapsAStoveBehindAWindowWhosePageChanges) {
  Play("until Button_Edit\nwait 2");
  NewsTab::PutAway();
  const auto stove = view->Map().Plan().GetPieces(state::FurnitureCategory::Stove).front();
  Open(ShowAllFood{});
  WaitSeconds(1);
  // Calls Show on the window that is already open, so that its page is changing when the touch
  // arrives. No frames are run in between.
  TheWorld().FindComponent<CafeWindow>()->Show(ShowAllFood{});
  Play(fmt::format("touch 0 began {0}\ntouch 0 ended {0}\nwait 1", NameOf(stove->piece_id)));
  // The count tells where the touch went: one window is the food list, and a stove that had felt
  // the tap would have added another.
  EXPECT_EQ(WindowPanel::OpenCount(), 1);
}

TEST_F(CafeSceneTest, TheNewsTabReturnsAfterTheLayoutEdit) {
  // The tab's place tells whether it is out: its x must be above 290. Looking it up anew in each
  // call matters, since the layout edit comes between the two checks.
  const auto are_there = [] { return NewsTab::Current()->object().position().x > 290; };
  Play("until Button_Edit\nwait 2");
  EXPECT_TRUE(are_there());
  Play(R"(
tap Button_Edit
tap Button_Setting
tap Button_Close
tap Button_Back
until Button_Edit)");
  EXPECT_TRUE(are_there());
}

TEST_F(CafeSceneTest, ARunningBonusIsShownOnEntering) {
  const auto is_shown = [] { return TheWorld().Find("Button_Buff")->IsActive(); };
  EXPECT_FALSE(is_shown());
  // An end ten minutes ahead makes the bonus a running one.
  state::ThePlayer().cafe->uptension->end_time = state::DateTimeNow() + base::Duration::WholeSeconds(600);
  // The player has left while the bonus was being announced.
  state::ThePlayer().user->status.buff.state = state::User::Buff::State::WaitPopupClose;
  // The change alone must not bring up the button on the open screen. It is entering the café
  // again, below, that shows it.
  WaitSeconds(3);
  EXPECT_FALSE(is_shown());
  Open(ShowCafe{}, {.darken = 0, .uncover = 0});
  Play("until Button_Edit\nwait 2\nshot cafe_bonus");
  EXPECT_TRUE(is_shown());
}

TEST_F(CafeSceneTest, AClerkShowsWhenATapMakesFriends) {
  // The feelings are children of the bubble, told apart by name, and the active one is what the
  // player sees. It is enough that one character in the café shows it.
  const auto feels = [](std::string_view feeling) {
    return std::ranges::any_of(TheWorld().FindComponents<CafeCharacterEmotion>(),
                               [&](auto* bubble) { return bubble->object().Find(feeling)->IsActive(); });
  };
  Play(R"(
until Finger
shot cafe_tap_me
tap Emotion
wait 0.6
shot cafe_friends)");
  EXPECT_TRUE(feels("Heart"));
  // Long enough for the heart to end; the finger that asks for a tap must not have come back by
  // then either.
  WaitSeconds(8);
  EXPECT_FALSE(feels("Heart") || feels("Finger")) << "the clerk doesn't ask for another tap so soon";
}

// Checks two ways in which a clerk's hearts meet a long press. First they begin while a finger is
// already down on a stove and must stop the press from opening the layout edit. Then the layout
// edit begins while they are flying, and the buttons they hold must be released, or the way back
// would be blocked.
TEST_F(CafeSceneTest, HeartsCancelALongPressAndDisappearWithTheirClerk) {
  const state::FloorPlan& map = view->Map().Plan();
  const auto stove = map.GetPieces(state::FurnitureCategory::Stove).front();
  const Ref<CafeClerk> clerk = TheWorld().FindComponent<CafeClerk>();
  const auto are_buttons_held = [] { return ButtonsHeld::Exists(); };
  Play("until Button_Edit\nwait 2");
  NewsTab::PutAway();
  Vec2 finger;
  // Fills in the point where the stove can be touched, so a stove hidden behind something else
  // ends the test here.
  ASSERT_TRUE(engine::CanBeTouched(NameOf(stove->piece_id), finger));
  TheInput().Feed(1, Touch::Phase::Began, finger);
  WaitSeconds(0.5);
  // The effect proves that the press was under way. Without this check the test could pass with a
  // press that had not begun.
  ASSERT_TRUE(TheWorld().Find("LongPressEffect(Clone)"));
  clerk->PlayTouchReaction({true, 2});
  // The finger stays down for another second, which would complete the long press if the hearts
  // had not cancelled it.
  WaitSeconds(1);
  EXPECT_FALSE(map.is_edit_mode);
  EXPECT_TRUE(are_buttons_held());
  TheInput().Feed(1, Touch::Phase::Ended, finger);
  Play("tap 0,0");  // enough of them
  EXPECT_FALSE(are_buttons_held());
  WaitSeconds(3);

  clerk->PlayTouchReaction({true, 2});
  WaitSeconds(0.2);
  ASSERT_TRUE(are_buttons_held());
  view->Map().did_long_press(stove->piece_id);  // like the answer to the stove's question
  // Reaching Button_Back shows that the layout edit did open. Pressing back then works if the
  // hearts no longer hold the buttons.
  Play("until Button_Back\nwait 1\npress back\nuntil Button_Edit");
  EXPECT_FALSE(map.is_edit_mode);
}

// The game adds coins by itself as time passes, without asking the server. The test follows that
// sum for two units of time, through a layout edit and finally through a sync, where the server's
// own sum must be the same.
TEST_F(CafeSceneTest, TheGameEstimatesCoinsLikeTheServer) {
  const auto& status = state::ThePlayer().user->status;
  state::FloorPlan& map = view->Map().Plan();
  const auto counter = map.GetPieces(state::FurnitureCategory::CateringTable).front();
  ServeFromStock(counter, 1003, 9);
  const auto& trays = state::ThePlayer().cafe->trays->all;
  Wait([&] { return !trays.empty(); });
  const auto tray = trays.front();
  // Turns the seconds for one unit into the ticks of Duration; half a second would be half of
  // kPerSecond.
  const base::Duration unit{static_cast<int64_t>(tray->SecondPerUnit() * base::Duration::kPerSecond)};
  const int64_t before = status.coin;

  for (int units = 1; units < 3; ++units) {
    // Moves the wall clock by exactly one unit; the second of frames after it lets the game notice
    // and update its labels.
    Pass(unit);
    WaitSeconds(1);
    EXPECT_EQ(status.coin, before + units * tray->Coin());
    EXPECT_EQ(TextOf("Label_Coin"), base::WithCommas(status.coin));
    EXPECT_EQ(TextOf("Label_AddCoin"), fmt::format("+{}", tray->Coin()));
  }
  // Sets the flag on the plan directly, without opening the edit screen. The unit that passes now
  // is the third, but the coins must stay at two units' worth.
  map.is_edit_mode = true;
  Pass(unit);
  WaitSeconds(1);
  EXPECT_EQ(status.coin, before + 2 * tray->Coin()) << "customers don't eat during the layout edit";
  map.is_edit_mode = false;
  WaitSeconds(1);
  // The third unit is not lost: once the edit is over, the time that passed meanwhile is paid too.
  const int64_t expected = before + 3 * tray->Coin();
  EXPECT_EQ(status.coin, expected);
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(status.coin, expected);
}

TEST_F(CafeSceneTest, ACounterLooksEmptyAlsoIfTheServerNoticesFirst) {
  const auto counter = view->Map().Plan().GetPieces(state::FurnitureCategory::CateringTable).front();
  // Finds the counter's furniture by its piece id on each call, so no pointer is kept across the
  // frames in which the café changes.
  const auto state = [&] {
    const auto pieces = TheWorld().FindComponents<CafeFurniture>();
    return (*std::ranges::find(pieces, counter->piece_id,
                               [](auto* piece) { return piece->Record().piece_id; }))
        ->State();
  };
  ServeFromStock(counter, 1003, 3);
  const auto& trays = state::ThePlayer().cafe->trays->all;
  Wait([&] { return !trays.empty(); });
  WaitSeconds(1);
  view->Map().did_tap_piece(counter->piece_id);
  WaitSeconds(1);
  EXPECT_EQ(state(), CafeFurniture::KitchenState::FullTray);
  EXPECT_TRUE(TheWorld().Find("TrayWindow(Clone)"));
  // One second beyond the remaining time, so the tray is surely finished. The sync is started
  // before another frame runs, which gives the server the chance to notice before the game does.
  Pass(trays.front()->RestTime() + base::Duration::WholeSeconds(1));
  Run(CafeApi::Sync, Cup::Hidden);
  WaitSeconds(1);
  EXPECT_EQ(state(), CafeFurniture::KitchenState::EmptyTray);
  // The window about the tray must go together with the tray it describes.
  EXPECT_FALSE(TheWorld().Find("TrayWindow(Clone)"));
}

// Follows the whole celebration from the first word to the last question. Afterwards the level
// label shows one more than before, the flag is cleared and no window is left that could celebrate
// again.
TEST_F(CafeSceneTest, ANewLevelIsCelebratedOnce) {
  const state::User::Status& status = state::ThePlayer().user->status;
  const int level = status.cafe_level;
  SellDishesForALevel();
  Play(R"(
until Word
wait 1.5
shot level_up
until Button_Log
wait 0.5
shot level_up_log
tap Button_Log
until Button_Menu
wait 0.5
shot level_up_menu
tap Button_Menu
tap Button_Skip  # the level's story
tap Button_Yes   # more customers
wait 3)");
  EXPECT_EQ(TextOf("Label_Level"), std::to_string(level + 1));
  EXPECT_FALSE(status.IsLevelUp());
  EXPECT_FALSE(TheWorld().Find("NewLevelWindow(Clone)"));
}

// Fixes the order of three things that wait on entering: the new level, the news, then the notice.
// The script stays on the open news for ten seconds, enough for a notice that didn't wait to come
// and go, and reads the label a second after closing them.
TEST_F(CafeSceneTest, ALevelGainedWhileAwayIsCelebratedBeforeTheNews) {
  SellDishesForALevel();
  state::AddNotice("おかえりなさい");
  Open(ShowCafe{.has_news = true}, {.darken = 0, .uncover = 0});
  Play(R"(
until Button_Log
tap Button_Log
tap Button_Menu
tap Button_Skip
tap Button_Yes
until Button_Close
wait 0.5
shot level_up_news
wait 10
tap Button_Close
wait 1)");
  EXPECT_FALSE(state::ThePlayer().user->status.IsLevelUp());
  EXPECT_EQ(TextOf("Label_Notification"), "おかえりなさい") << "the notice waits until the news are closed";
}

// Runs the café first with empty counters, where guests sit down and give up, then with a served
// dish, where they eat. After that it switches the layout edit on and off at different moments and
// compares the coins with the server's.
TEST_F(CafeSceneTest, GuestsEatPayAndFreeTheirSeats) {
  CafePeople& people = view->People();
  state::FloorPlan& map = view->Map().Plan();
  state::ThePlayer().cafe->orders->PrepareNormalOrders();
  // The sets hold the visits by shared pointer. A guest counts once however many frames show them,
  // and still counts after leaving the café's list.
  std::set<state::CafeVisitPtr> sat, ate, gave_up;
  const auto pass_minutes = [&](int minutes) {
    constexpr int kRate = 10;
    TheClock().SetScale(kRate);
    for (int frame = 0; frame < minutes * 3600 / kRate; ++frame) {
      // Each frame the scene moves by 10/60 of a second but the wall clock by 1/60, so the missing
      // 9/60 are added here. One minute thus takes 360 frames, and walking guests and trays stay
      // in step.
      Pass(base::Duration::Seconds((kRate - 1) / 60.0));
      Step();
      // Looks after every frame, since a guest may sit down, eat and leave within the minutes that
      // pass.
      for (const state::CafeVisitPtr& customer : people.Visits().All()) {
        if (customer->order->is_sitting) sat.insert(customer);
        if (customer->dish_id != 0) ate.insert(customer);
        if (customer->is_leaving && !customer->is_pleased) gave_up.insert(customer);
      }
    }
    TheClock().SetScale(1);
  };
  const auto is_clerk_worried = [] {
    return std::ranges::any_of(TheWorld().FindComponents<CafeCharacterEmotion>(),
                               &CafeCharacterEmotion::IsTroubled);
  };
  pass_minutes(1);
  EXPECT_EQ(sat.size(), 3u) << "a minute after the café opened";
  pass_minutes(1);
  EXPECT_TRUE(is_clerk_worried()) << "the counters are empty";
  Play("shot cafe_empty_counters");
  pass_minutes(2);
  EXPECT_TRUE(ate.empty());
  EXPECT_GE(gave_up.size(), 2u);

  const auto counters = map.GetPieces(state::FurnitureCategory::CateringTable);
  ServeFromStock(counters[0], 1003, 14);
  pass_minutes(2);
  EXPECT_GE(ate.size(), 3u);
  EXPECT_FALSE(is_clerk_worried());
  Play("shot cafe_guests");
  pass_minutes(4);

  const auto has_dish = [](const auto& table) {
    return TheWorld().Find(NameOf(table->piece_id))->Find("Dish")->IsActive();
  };
  const size_t clerk = TheWorld().FindComponents<CafeWorker>().size();
  // The waits grow from 0 to 0.45 seconds, so the ten rounds interrupt the returning people at
  // different stages of loading.
  for (int i = 0; i < 10; ++i) {
    people.SetEditMode(true);
    // Entering the edit must clear everything at once, before another frame: the visits, the seats
    // in use and the dishes on the tables.
    EXPECT_TRUE(people.Visits().All().empty());
    EXPECT_TRUE(std::ranges::none_of(map.PlacedFurniture(), &state::FurniturePiece::is_in_use));
    EXPECT_TRUE(std::ranges::none_of(map.GetPieces(state::FurnitureCategory::Table), has_dish));
    WaitSeconds(0.05 * i);
    people.SetEditMode(false);
    WaitSeconds(0.05 * i);  // some are still loading
    // Compared with the number before the loop, this shows staff that got lost as well as staff
    // that were made twice.
    EXPECT_EQ(TheWorld().FindComponents<CafeWorker>().size(), clerk);
  }
  const int64_t coins = state::ThePlayer().user->status.coin;
  // Fetches the server's sum, which must match what the game counted during the minutes above.
  Run(CafeApi::Sync, Cup::Hidden);
  EXPECT_EQ(state::ThePlayer().user->status.coin, coins);
}

TEST_F(CafeSceneTest, TheStaffWalkEvenInACrowdedCafe) {
  const state::FloorPlan& map = view->Map().Plan();
  std::map<CafeWorker*, std::set<std::pair<int, int>>> squares;
  std::map<CafeWorker*, int> before_table;  // frames
  TheClock().SetScale(10);
  // 1440 frames are 24 seconds, or four minutes at scale 10.
  for (int frame = 0; frame < 4 * 360; ++frame) {
    Step();
    for (CafeWorker* clerk : TheWorld().FindComponents<CafeWorker>()) {
      const state::Point square = clerk->Get<CafeCharacter>()->Square();
      squares[clerk].emplace(square.x, square.y);
      const bool is_before_table = map.GetStand(square) == state::FloorPlan::Stand::BeforeTable;
      // Counts frames in a row and starts again at 0 as soon as the clerk is elsewhere. The limit
      // of 15 frames is 2.5 seconds at scale 10, enough to cross the square but not to stand
      // there.
      before_table[clerk] = is_before_table ? before_table[clerk] + 1 : 0;
      EXPECT_LT(before_table[clerk], 15) << "clerks only pass the square in front of a table";
    }
  }
  TheClock().SetScale(1);
  // Standing still gives one square in the set, so two or more prove that the clerk walked.
  for (const auto& [clerk, visited] : squares) EXPECT_GT(visited.size(), 1u);
}

// Puts a clerk on a square that tables then close on two sides. The clerk must leave it and reach
// a square that isn't in front of a table.
TEST_F(CafeSceneTest, AClerkBetweenTwoTablesFindsAWayOut) {
  using state::Point;
  state::FloorPlan& map = view->Map().Plan();
  const std::vector<Point> free = map.GetFreeSquares();
  const auto corner = std::ranges::find_if(free, [&](Point square) {
    // The first two steps are where the tables will go. The other two, beside the corner and
    // diagonally behind that, must be free so that a way out exists.
    constexpr std::array kAround{Point{1, 0}, Point{0, 1}, Point{-1, 0}, Point{-1, -1}};
    return map.GetStand(square) != state::FloorPlan::Stand::BeforeTable &&
           std::ranges::all_of(kAround,
                               [&](Point step) { return std::ranges::count(free, square + step) > 0; });
  });
  ASSERT_NE(corner, free.end());
  const auto table = map.GetPieces(state::FurnitureCategory::Table)[0];
  for (const Point step : {Point{1, 0}, Point{0, 1}}) {
    const auto another = table->Clone();
    // The id has to be taken after the previous table was added, so that the two clones get
    // different ones.
    another->piece_id = map.NextPieceId();
    another->place_point = *corner + step;
    map.AddPiece(another);
  }
  auto& clerk = *TheWorld().FindComponents<CafeWorker>()[0]->Get<CafeCharacter>();
  // A clerk who was on the way elsewhere may walk on after being placed, so this repeats until
  // they are still on the corner half a second later.
  do {  // it may be walking
    clerk.Place(*corner);
    WaitSeconds(0.5);
  } while (clerk.Square() != *corner);
  TheClock().SetScale(10);
  const auto is_out = [&] {
    return clerk.Square() != *corner && map.GetStand(clerk.Square()) != state::FloorPlan::Stand::BeforeTable;
  };
  // At most 720 frames, two minutes at scale 10, and fewer if the clerk is out sooner.
  for (int frame = 0; frame < 2 * 360 && !is_out(); ++frame) Step();
  TheClock().SetScale(1);
  EXPECT_TRUE(is_out());
}

// Two guests arrive at the same time, but their banners must come one after the other. Then the
// second guest is removed while her banner is up, and the queue of café events must still go on.
TEST_F(CafeSceneTest, GuestsWithOrdersAreAnnouncedOneByOne) {
  state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  wire::UserArrivalSpecialCustomer special;
  special._id = 1;
  special._special_customer_id = 1;
  wire::UserArrivalVipCustomer vip;
  vip._id = 1;
  vip._vip_customer_id = 1;
  special._return_datetime = vip._return_datetime = state::DateTimeNow() + base::Duration::WholeSeconds(3600);
  orders.special.Update(special);
  orders.vip.Update(vip);
  for (const auto lesson :
       {state::AchievedTutorial::ServeSpecialCustomer, state::AchievedTutorial::CareGuest})
    Run(TutorialApi::Achieve, lesson);  // so that no help page opens

  // Counts both kinds together, so two banners at once give 2 and don't pass for the one that is
  // waited for.
  const auto banners = [] {
    return (TheWorld().Find("SpecialCustomerBanner(Clone)") ? 1u : 0u) +
           (TheWorld().Find("VipCustomerBanner(Clone)") ? 1u : 0u);
  };
  const auto wait_for = [&](size_t count) {
    // Waits for at most 900 frames, which is a minute of the scene at scale 4.
    for (int frame = 0; frame < 60 * 15 && banners() != count; ++frame) Step();
    ASSERT_EQ(banners(), count);
  };
  TheClock().SetScale(4);
  wait_for(1);
  TheClock().SetScale(1);
  Play("wait 1.2\nshot cafe_guest_special");
  wait_for(0);
  TheClock().SetScale(4);
  wait_for(1);
  TheClock().SetScale(1);
  Play("wait 1.2\nshot cafe_guest_vip");

  // Removing her with her banner must start the café's next event.
  view->People().SetEditMode(true);
  wait_for(0);
  view->People().SetEditMode(false);
  bool is_next = false;
  // An event of the test's own at the end of the queue: its flag is set when the events before it
  // have ended. Waiting for it below also keeps the captured variable alive until then.
  TheCafeEvents().Queue([&]() -> Routine {
    is_next = true;
    co_return;
  });
  Wait([&] { return is_next; });
}

TEST_F(CafeSceneTest, AVipBoardsTheCarriageBeforeTheSquireAndNobodyStays) {
  auto& vips = state::ThePlayer().cafe->orders->vip;
  vips.Update({._id = 1,
               ._vip_customer_id = 1,
               ._return_datetime = state::DateTimeNow() + base::Duration::WholeSeconds(3600),
               ._customer_status = static_cast<int32_t>(state::CustomerStatus::Received)});
  Wait([&] { return vips.Find(1)->is_sitting; });
  // These Refs become empty when their characters are removed, which the checks at the end rely
  // on.
  const Ref<CafeCharacter> vip = TheWorld().FindComponent<CafeVipCustomer>()->Get<CafeCharacter>();
  // Finds the squire by position: the last child of the object that also holds the guest.
  const Ref<CafeCharacter> squire = vip->object().parent()->children().back()->Get<CafeCharacter>();
  ASSERT_TRUE(squire);
  // Calls the order's callback directly, so that she leaves at once and not when her hour is over.
  vips.Find(1)->did_canceled();
  Wait([&] { return !vip->IsVisible(); });
  // Checked in the very frame in which she disappears, so the squire must still be outside the
  // carriage.
  EXPECT_TRUE(squire->IsVisible());
  Wait([&] { return !vip; });
  EXPECT_FALSE(squire);
  EXPECT_FALSE(TheWorld().FindComponent<CafeCarriage>());
}

// Counts the requests of the game by type.
class Requests {
 public:
  // Wraps the hook that signs requests: the earlier hook runs first, then the request is counted
  // under its id. The hook shares ownership of the counts, so it can stay in place after this
  // object is gone. Requests made before the object exists are not counted.
  Requests() {
    auto& sign = TheServerLine().surroundings.sign;
    sign = [sent = sent_, before = sign](wire::RequestBase& common) {
      before(common);
      ++(*sent)[common._api_id];
    };
  }
  template <typename Request>
  int Sent() const {
    // A type that was not sent is entered with 0. That works in a const method because the map
    // lies behind a pointer.
    return (*sent_)[wire::TypeOf<Request>().ApiId()];
  }

 private:
  std::shared_ptr<std::map<int32_t, int>> sent_ = std::make_shared<std::map<int32_t, int>>();
};

TEST_F(CafeSceneTest, ASecondTapOnTheStaffIsIgnored) {
  const Requests requests;
  for (CafeWorker* worker : TheWorld().FindComponents<CafeWorker>()) {
    auto& body = *worker->Get<CafeCharacter>();
    // Two taps without a frame between them; the third, after 0.3 seconds, comes when the first
    // has begun to take effect.
    for (int tap = 0; tap < 2; ++tap) body.OnTap();
    WaitSeconds(0.3);
    body.OnTap();
  }
  WaitSeconds(1);
  // The totals cover the whole staff with three taps each, yet there may be one request and one
  // question.
  EXPECT_EQ(requests.Sent<wire::RequestClerkTouch>(), 1);
  EXPECT_EQ(TheWorld().FindComponents<YesNoWindow>().size(), 1u)
      << "only the question whether to change clothes";
}

// Calls a special guest with an item, interrupts the connection while her order is accepted, and
// lets her time run out. She must come as one visit despite the repeated request, and her leaving
// must fetch the list of customers once.
TEST_F(CafeSceneTest, ASpecialGuestArrivesAndLeavesOnce) {
  const Requests requests;
  CafePeople& people = view->People();
  Run(CustomerApi::GetList, Cup::Hidden);
  Run(ItemApi::GetList);
  const auto* bell = state::ThePlayer().inventory->FindCafeItem(wire::CafeEffectable::SpecialCustomerCall);
  ASSERT_TRUE(bell);
  Run(CustomerApi::CallByItem, state::CustomerType::Special, bell->item._id);
  state::Server::SetLocalUrl("http://127.0.0.1:1/");  // the server is gone before her order is accepted
  Play("until Button_Yes\nwait 1");
  // The address must be back before the tap on Button_Yes, so that what the tap starts can reach
  // the server.
  state::Server::SetLocalUrl(server.Url());
  Play("tap Button_Yes");

  // Visits are told apart by pointer, so a guest who arrived a second time would make the set
  // larger.
  std::set<state::CafeVisitPtr> came;
  const auto pass_seconds = [&](int seconds) {
    TheClock().SetScale(4);
    // At scale 4, 15 frames make one second of the scene; 60 seconds take 900 frames.
    for (int frame = 0; frame < seconds * 15; ++frame) {
      Step();
      for (const state::CafeVisitPtr& customer : people.Visits().All()) {
        if (customer->order->type == state::CustomerType::Special) came.insert(customer);
      }
    }
    TheClock().SetScale(1);
  };
  pass_seconds(60);
  Play("perhaps Button_Close\nwait 1");  // the tutorial about special customers
  pass_seconds(20);
  ASSERT_EQ(came.size(), 1u);
  const state::CafeVisitPtr customer = *came.begin();
  ASSERT_TRUE(customer->order->is_sitting);
  Play("shot cafe_special_guest");

  Run(CustomerApi::Touch, std::static_pointer_cast<state::StepOrder>(customer->order));
  // Taken after the touch and before her time runs out, so the comparison below covers just her
  // leaving.
  const int lists = requests.Sent<wire::RequestCustomerGetList>();
  // One second more than she has left. The wall clock jumps there; the frames that follow give her
  // time to react.
  Pass(static_cast<state::StepOrder&>(*customer->order).RestTime() + base::Duration::WholeSeconds(1));
  pass_seconds(60);
  EXPECT_EQ(requests.Sent<wire::RequestCustomerGetList>(), lists + 1);
  EXPECT_TRUE(customer->is_leaving);
  EXPECT_FALSE(customer->is_pleased);
  EXPECT_EQ(came.size(), 1u);
}

}  // namespace
}  // namespace game
