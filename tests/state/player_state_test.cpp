// The player's state after replies of the server.

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/phone/recorder.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/stove.h"
#include "state/friends/friends.h"
#include "state/friends/visited_cafe.h"
#include "state/missions/events.h"
#include "state/player/avatar.h"
#include "state/player/inventory.h"
#include "state/player/local_data.h"
#include "state/player/present_box.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/reply/reply.h"
#include "state/reply/reply_dispatch.h"
#include "tests/state/things.h"
#include "wire/records.h"

namespace state {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using wire::Assistable;
using wire::FurnitureCategory;
using wire::PresentRewardable;

// The reference to the café is bound when the fixture is made, so a test that replaces the café
// has to reach it through player instead.
class PlayerStateTest : public ThingsTest {
 protected:
  Player& player = ThePlayer();
  Cafe& cafe = *player.cafe;
};

// --- hearts ---

TEST_F(PlayerStateTest, HeartsComeBackByTheServersClock) {
  struct Case {
    int hearts, seconds_ago;
    int now, extra, rest;
  };
  User::Stamina& stamina = player.user->puzzle_stamina;
  // A heart takes 900 seconds to come back, up to 5. With 1 heart, 4 * 900 - 100 = 3500 seconds
  // remain. With 3 hearts and 1000 seconds, one is back and 100 seconds count towards the next,
  // which leaves 800. Time beyond the fifth heart gives nothing, and hearts above 5 are counted as
  // extra.
  for (const auto& [hearts, ago, now, extra, rest] : {
           Case{7, 0, 5, 2, 0},
           Case{5, 9000, 5, 0, 0},
           Case{1, 100, 1, 0, 3500},
           Case{3, 1000, 4, 0, 800},
           Case{2, 5000, 5, 0, 0},
       }) {
    stamina.Follow(
        {._puzzle_stamina = hearts,
         ._puzzle_stamina_last_recover_datetime = DateTimeNow() - base::Duration::WholeSeconds(ago)});
    EXPECT_THAT(std::vector<int64_t>({stamina.value, stamina.value_plus, stamina.SecondsUntilFull()}),
                ElementsAre(now, extra, rest));
  }

  stamina.Follow({._puzzle_stamina = 1, ._puzzle_stamina_last_recover_datetime = DateTimeNow()});
  std::vector<int64_t> back;
  while (!stamina.IsMax()) {
    // Steps of 0.7 seconds don't divide 900, so each heart is noticed slightly late: the first
    // after 900.2 seconds, with 2699.8 left, shown as 2699. The time already passed has to count
    // for the next heart, or the delays would add up.
    Pass(base::Duration::Seconds(0.7));
    if (stamina.Update()) back.push_back(stamina.SecondsUntilFull());
  }
  EXPECT_THAT(back, ElementsAre(2699, 1799, 899, 0));
}

// --- status ---

TEST_F(PlayerStateTest, ExperienceRaisesOneLevelUntilTheServerSpeaks) {
  // The last number is the experience needed for the next level: 10 at level 1, 15 at level 2.
  master::Set<wire::Level>({{1, 1, 0, 10}, {2, 2, 0, 15}, {3, 3, 0, 20}});
  wire::User user{._id = 4, ._lv = 1, ._exp = 8, ._first_tutorial_finished_flag = true};
  player.user->BeginWith(&user);
  User::Status& status = player.user->status;
  status.Update(user);
  EXPECT_EQ(status.cafe_exp_next, 10);
  EXPECT_EQ(status.celebration, User::Status::Celebration::None);
  // 8 + 5 passes the 10 of level 1 and gives level 2.
  status.AddExp(5);
  // Enough for level 3 as well, but the level waits for the server and the bar just stays full,
  // with a share of 1.
  status.AddExp(50);
  EXPECT_EQ(status.cafe_level, 2);
  // The shown level lags behind until the celebration has taken place.
  EXPECT_EQ(status.shown_cafe_level, 1);
  EXPECT_EQ(status.celebration, User::Status::Celebration::Due);
  EXPECT_EQ(status.CafeExpShare(), 1);

  std::vector<int64_t> coins;
  // Listeners get the new total and the amount added. The player had no coins, so both are 300.
  status.did_coin_update.Add([&](int64_t now, int64_t added) { coins = {now, added}; });
  status.AddCoin(300);
  EXPECT_THAT(coins, ElementsAre(300, 300));
}

TEST_F(PlayerStateTest, AnInterruptedCelebrationIsShownNextTime) {
  // Forgets what has been seen on this machine, including the level celebrated last.
  LocalData::Set(SeenNews{});
  User::Status& status = player.user->status;
  // BeginWith() stands for a login. It sets the shown level from what this machine remembers, not
  // from the level in the row.
  const auto shown_after_login = [&](uint64_t id, int level) {
    const wire::User user{._id = id, ._lv = level};
    player.user->BeginWith(&user);
    return status.shown_cafe_level;
  };
  EXPECT_EQ(shown_after_login(4, 2), 2) << "on a new machine, earlier levels count as celebrated";
  EXPECT_EQ(shown_after_login(4, 5), 2);
  // Counts one level up as the celebration does, but without SeeLevel() nothing is remembered, so
  // the next login starts at 2 again.
  ++status.shown_cafe_level;
  EXPECT_EQ(shown_after_login(4, 5), 2) << "the celebration was interrupted";
  ++status.shown_cafe_level;
  // Stores level 3. Levels 4 and 5 are still to be celebrated after the next login.
  player.user->SeeLevel();
  EXPECT_EQ(shown_after_login(4, 5), 3);
  // The remembered level belongs to player 4. For player 9 the current level counts as seen.
  EXPECT_EQ(shown_after_login(9, 7), 7) << "another player has logged in";
}

TEST_F(PlayerStateTest, ALevelGainedWhileSavingTheProfileIsCelebrated) {
  master::Set<wire::Level>({{1, 1, 0, 10}, {2, 2, 0, 15}});
  const wire::User before{._id = 4, ._lv = 1};
  player.user->BeginWith(&before);
  Reply reply;
  // This reply carries a whole user row, so it can bring a new level along with the name. It has
  // to go the same way as any other user row, or the level would rise without a celebration.
  reply.records.push_back(std::make_shared<wire::ResponseUserProfileUpdate>(wire::ResponseUserProfileUpdate{
      std::make_shared<wire::User>(wire::User{._id = 4, ._user_name = "ミナ", ._lv = 2})}));
  ApplyReply(reply);
  EXPECT_EQ(player.user->status.user_name, "ミナ");
  EXPECT_EQ(player.user->status.celebration, User::Status::Celebration::Due);
}

// The pieces of a saved layout are numbered anew.
TEST_F(PlayerStateTest, DishesStayOnTheirCounterWhenATableIsPutAway) {
  constexpr uint64_t kTable = 101, kCounter = 3, kSavedCounter = 11;
  master::Set<wire::Furniture>({{._id = kTable}, {._id = kCounter}});
  // The table comes first here and is gone in the reply, so the counter's place in the layout
  // changes from second to first.
  cafe.furniture->ReplacePieces(ListOf<wire::UserCafeFurniture>({{10, kTable}, {kSavedCounter, kCounter}}));
  Reply reply;
  // The reply holds both the layout and the trays. Trays name their counter by the server's id,
  // here 11, but keep the piece's own number, so they must be matched with the new pieces and not
  // with the old ones.
  reply.records.push_back(std::make_shared<wire::ResponseCafeSave>(wire::ResponseCafeSave{
      ._user_cafe_furniture_list = ListOf<wire::UserCafeFurniture>({{kSavedCounter, kCounter}}),
      ._user_tray_service_list = ListOf<wire::UserTrayService>(
          {{._id = 1, ._user_cafe_furniture_id = kSavedCounter, ._dish_id = 1001, ._num = 5}})}));
  ApplyReply(reply);
  ASSERT_EQ(cafe.trays->all.size(), 1);
  EXPECT_EQ(cafe.trays->all[0]->counter_id, cafe.furniture->FindPiece(kSavedCounter)->piece_id);
}

TEST_F(PlayerStateTest, ANewLevelIsReportedOnce) {
  wire::User user{._lv = 6, ._first_tutorial_finished_flag = true};
  player.user->Update(&user);
  // Drops whatever the first update with level 6 recorded, so that only the rise to 7 is counted.
  engine::RecordedEvents().clear();
  user._lv = 7;
  player.user->Update(&user);
  // The same row again brings no rise and must not be recorded.
  player.user->Update(&user);
  EXPECT_THAT(engine::RecordedEvents(), ElementsAre("push ReviewLevel 7 0"));
}

TEST_F(PlayerStateTest, HelpCountsForAGameDay) {
  const auto at = [](const char* time) { return *base::DateTime::Parse(time); };
  struct Case {
    const char *helped, *now;
    bool today;
  };
  // A game day starts at 5:00. Help at 4:30 counts for 30 minutes only, while help at 23:00 counts
  // over midnight until 4:59:59.
  for (const auto& [helped, now, today] : {
           Case{"2016-04-01 04:30", "2016-04-01 04:59:59", true},
           Case{"2016-04-01 04:30", "2016-04-01 05:00", false},
           Case{"2016-04-01 23:00", "2016-04-02 04:59:59", true},
           Case{"2016-04-01 23:00", "2016-04-02 05:00", false},
       }) {
    player.user->status.UpdateAssistTodayList(
        {._assistable_type = 1, ._daily_assistable_id_list = {7}, ._last_assist_datetime = at(helped)});
    // The clock is set after the row is stored, so whether it counts for today has to be decided
    // at the time of asking.
    SetNow(at(now));
    const auto& status = player.user->status;
    EXPECT_EQ(status.IsHelpedToday(7, Assistable::UserCardsClerkTouch), today) << helped << now;
    // The row has type 1, and the same id under another kind of help is unaffected.
    EXPECT_FALSE(status.IsHelpedToday(7, Assistable::UserCookingsCookingHelp));
  }
}

// A player who visits others all night stays logged in.
TEST_F(PlayerStateTest, TheFirstHelpOfADayAllowsAllOthersAgain) {
  // Each call replaces the list of one kind of help and brings the time of the latest help.
  const auto help = [&](Assistable type, uint64_t id) {
    player.user->status.UpdateAssistTodayList({._assistable_type = static_cast<int32_t>(type),
                                               ._daily_assistable_id_list = {id},
                                               ._last_assist_datetime = DateTimeNow()});
  };
  help(Assistable::UserCardsClerkTouch, 7);
  help(Assistable::UserCookingsCookingHelp, 8);
  EXPECT_TRUE(player.user->status.IsHelpedToday(7, Assistable::UserCardsClerkTouch));
  // A full day later is another game day, whatever time the test started at.
  Pass(Minutes(24 * 60));
  // This help is of another kind, but it brings a time of today. Yesterday's entry 7 must not
  // start to count again with it.
  help(Assistable::UserCookingsCookingHelp, 9);
  EXPECT_FALSE(player.user->status.IsHelpedToday(7, Assistable::UserCardsClerkTouch));
}

// --- the kitchen ---

class KitchenTest : public PlayerStateTest {
 protected:
  static constexpr uint64_t kStove = 201, kCounter = 301;

  KitchenTest() {
    // The category makes a piece a stove or a counter. A booking number of 1 lets one more dish
    // wait behind the one on the stove.
    master::Set<wire::Furniture>(
        {{._id = kStove, ._category = 2, ._stove_booking_num = 1}, {._id = kCounter, ._category = 3}});
    master::Set<wire::Dish>({{._id = 1001, ._name = "トースト"}, {._id = 1002, ._name = "スープ"}});
    // Dish 1001 has two grades, with the ids 10 and 11, so it can rise once.
    master::Set<wire::Grade>({{10, 1001, 0}, {11, 1001, 1}, {20, 1002, 0}});
  }
  // Replaces the café's furniture, given by the server's ids.
  void Place(const std::vector<std::pair<uint64_t, uint64_t>>& pieces) {
    // The pairs are the id of the piece and the id of its furniture. Their order is kept and
    // decides the order of the stoves.
    std::vector<wire::UserCafeFurniture> rows;
    for (const auto& [id, furniture] : pieces) rows.push_back({id, furniture});
    cafe.furniture->ReplacePieces(ListOf(rows));
    // Stoves are made from the pieces, so this has to follow ReplacePieces().
    cafe.UpdateStoves();
  }
  // The stove is given by the server's id of its piece. With 0 minutes the dish is finished at
  // once.
  wire::UserCooking Cooking(uint64_t id, uint64_t stove, int minutes) {
    return {._id = id,
            ._user_cafe_furniture_id = stove,
            ._dish_id = 1001,
            ._cooking_end_time = DateTimeNow() + Minutes(minutes),
            ._cooking_add_num = 20};
  }
};

TEST_F(KitchenTest, StovesFollowTheLayoutAndKeepWhatCooks) {
  EXPECT_EQ(cafe.SecondsUntilAllCooked(), 0);
  Place({{5, kStove}, {6, kCounter}, {7, kStove}});
  // Cooking 2 names piece 99, which isn't in the layout, so it is ignored and doesn't add to the
  // waiting time.
  cafe.UpdateCookings(ListOf<wire::UserCooking>({Cooking(1, 7, 30), Cooking(2, 99, 30)}));
  ASSERT_EQ(cafe.Stoves().size(), 2u);
  // Piece 5 is the first stove, and nothing cooks on it.
  EXPECT_EQ(cafe.FindRecommendedStove(), cafe.Stoves()[0]);
  EXPECT_EQ(cafe.SecondsUntilAllCooked(), 30 * 60);

  const auto kept = cafe.Stoves()[1];
  // Piece 7 moves from second to first place and piece 8 is new. The stove of piece 7 must stay
  // the same object, or its cooking would be lost with the old layout.
  Place({{7, kStove}, {8, kStove}});
  ASSERT_EQ(cafe.Stoves().size(), 2u);
  EXPECT_EQ(cafe.Stoves()[0], kept);
  EXPECT_EQ(kept->CurrentCooking()->count, 20);
  EXPECT_EQ(cafe.FindStove(*cafe.furniture->pieces[0]), kept);
  EXPECT_EQ(cafe.FindStove(*cafe.furniture->pieces[1]), cafe.Stoves()[1]);
}

TEST_F(KitchenTest, SuggestsTheStoveThatIsFreeFirst) {
  Place({{1, kStove}, {2, kStove}, {3, kStove}});
  // A finished dish still occupies its stove, so the empty second stove is suggested.
  cafe.UpdateCookings(ListOf<wire::UserCooking>({Cooking(1, 1, 0)}));  // finished, but still on the stove
  EXPECT_EQ(cafe.FindRecommendedStove(), cafe.Stoves()[1]);
  // Stoves 2 and 3 are both free in 10 minutes; the earlier one in the layout is chosen.
  cafe.UpdateCookings(ListOf<wire::UserCooking>({Cooking(1, 1, 30), Cooking(2, 2, 10), Cooking(3, 3, 10)}));
  EXPECT_EQ(cafe.FindRecommendedStove(), cafe.Stoves()[1]);
  EXPECT_EQ(cafe.FindNextFinishedStove(), cafe.Stoves()[1]);
  // These have new ids, so they are booked behind the first three. Every stove now has one dish
  // cooking and one booked, and none can take more.
  cafe.UpdateCookings(ListOf<wire::UserCooking>({Cooking(4, 1, 40), Cooking(5, 2, 50), Cooking(6, 3, 60)}));
  EXPECT_EQ(cafe.FindRecommendedStove(), nullptr);
  EXPECT_FALSE(cafe.HasFinishedStove());
  // The first dishes on stoves 2 and 3 are finished now, though the booked ones aren't.
  Pass(Minutes(10));
  EXPECT_TRUE(cafe.HasFinishedStove());
}

TEST_F(KitchenTest, TraysFollowTheLastReply) {
  Place({{5, kCounter}, {6, kCounter}});
  CafeDishes& dishes = *cafe.dishes;
  dishes.Update(ListOf<wire::UserDish>({{1, 1001, 3}}));
  // Applies a reply and returns the number on the trays for each dish that is served.
  const auto serve = [&](std::vector<wire::UserTrayService> trays) {
    dishes.Update(ListOf(trays));
    std::map<wire::Id<wire::Dish>, int> served;
    for (const auto& dish : dishes.GetTrayItems()) served[dish->DishId()] = dish->TrayCount();
    return served;
  };
  // The two counters hold 9 + 8 = 17. Piece 7 isn't in the layout, so its 7 dishes don't count.
  EXPECT_THAT(serve({{._user_cafe_furniture_id = 5, ._dish_id = 1001, ._num = 9},
                     {._user_cafe_furniture_id = 6, ._dish_id = 1001, ._num = 8},
                     {._user_cafe_furniture_id = 7, ._dish_id = 1001, ._num = 7}}),
              ElementsAre(Pair(1001, 17)));
  // Counter 6 comes without a dish and is emptied, and counter 5 changes its dish. Dish 1001 must
  // disappear from the list, not stay with its old number.
  EXPECT_THAT(
      serve({{._user_cafe_furniture_id = 5, ._dish_id = 1002, ._num = 4}, {._user_cafe_furniture_id = 6}}),
      ElementsAre(Pair(1002, 4)));
  // A reply without a list differs from one with an empty list: the trays stay as they are.
  dishes.Update(wire::List<wire::UserTrayService>());
  EXPECT_EQ(dishes.GetTrayItems().size(), 1u);
  // What is served is counted apart from the stock, which is still 3.
  EXPECT_EQ(dishes.Find(1001)->StockCount(), 3);
}

TEST_F(KitchenTest, ANewGradeIsCelebratedOnce) {
  std::vector<uint64_t> risen;
  cafe.dishes->did_grade_up.Add([&](const Dish& dish) { risen.push_back(uint64_t{dish.DishId()}); });
  // The grades at login are the starting point and tell no listener.
  cafe.dishes->BeginWith(ListOf<wire::UserGrade>({{1, 1001, 10}}));
  EXPECT_THAT(risen, IsEmpty());
  // Grade 999 isn't in the master data, so dish 1002 must not be reported.
  const auto bronze = ListOf<wire::UserGrade>({{1, 1001, 11}, {2, 1002, 999}});
  cafe.dishes->Update(bronze);
  // The same grade again is no rise, as the server may repeat its rows.
  cafe.dishes->Update(bronze);
  EXPECT_THAT(risen, ElementsAre(1001));
}

TEST_F(KitchenTest, AFullStockAcceptsMoreOfItsDishes) {
  std::vector<wire::UserDish> stock;
  // One each of 20 kinds fills the stock: places are counted by kind, not by the number of dishes.
  for (uint64_t id = 1; id <= 20; ++id) stock.push_back({id, id, 1});
  cafe.dishes->Update(ListOf(stock));
  EXPECT_TRUE(cafe.HasRoomInStock(7));
  EXPECT_FALSE(cafe.HasRoomInStock(22)) << "a new kind of dish needs a free place";
  // A row with no dishes left doesn't hold a place, so dish 21 needs a free one like any new kind.
  cafe.dishes->Update(ListOf<wire::UserDish>({{21, 21, 0}}));
  EXPECT_FALSE(cafe.HasRoomInStock(21));
  // Bought places widen the stock at once, without a new list of dishes.
  player.user->status.add_dish_stock_count = 5;
  EXPECT_TRUE(cafe.HasRoomInStock(21));
  EXPECT_FALSE(CafeDishes::IsStockCapacityCurrentMax());
  // With 180 more places the stock can't grow further.
  player.user->status.add_dish_stock_count = 180;
  EXPECT_TRUE(CafeDishes::IsStockCapacityCurrentMax());
}

TEST_F(KitchenTest, FoodsAreReplacedMergedAndUsedUp) {
  master::Set<wire::Food>({{1, 0, "こむぎこ"}, {2, 0, "ミルク"}, {3, 0, "たまご"}});
  master::Set<wire::Vege>({{101, 1, 0, 0, 1}, {102, 1, 0, 0, 2}, {103, 1, 0, 0, 3}});
  FoodStock& foods = *player.foods;
  // Food 888 isn't in the master data and is left out, so two foods remain.
  foods.Replace(ListOf<wire::UserFood>({{1, 1, 3}, {2, 2, 5}, {9, 888, 1}}));
  // Food 1 is set to 4, not raised by 4, and food 3 is added. Food 2 isn't in this list and stays.
  foods.Merge(ListOf<wire::UserFood>({{1, 1, 4}, {3, 3, 1}}));
  EXPECT_EQ(foods.All().size(), 3u);
  EXPECT_EQ(foods.GetCount(3), 1);

  // There are only 4 of food 1. Nothing may be taken then, not even food 2, of which there is
  // enough.
  EXPECT_FALSE(foods.TakeFoods({{2, 1}, {1, 5}}));
  EXPECT_EQ(foods.GetCount(2), 5);
  EXPECT_TRUE(foods.TakeFoods({{2, 1}, {1, 4}}));
  EXPECT_EQ(foods.GetCount(2), 4);
  EXPECT_EQ(foods.GetCount(1), 0);
  // No list at all changes nothing. Food 1 is still listed with a count of 0, so there are three.
  foods.Replace({});
  EXPECT_EQ(foods.All().size(), 3u);
  // An empty list, in contrast, clears the stock.
  foods.Replace(ListOf<wire::UserFood>({}));
  EXPECT_THAT(foods.All(), IsEmpty());
}

// --- items and presents ---

TEST_F(PlayerStateTest, PuzzleItemsStayListedWhenTheyAreUsedUp) {
  master::Set<wire::ItemPuzzle>({{._id = 7}, {._id = 8}});
  master::Set<wire::ItemCafe>({{._id = 7, ._cafe_effectable_type = 6}, {._id = 8}});
  Inventory& items = *player.inventory;
  const auto update = [&](int num) {
    // All three rows have item id 7, and only the wealth type in the second column tells them
    // apart. The third type is neither a puzzle item nor one for the café, and goes into neither
    // list.
    items.UpdateItems(ListOf<wire::UserItem>({{1, 12, 7, num}, {2, 13, 7, num}, {3, 7, 7, num}}));
  };
  update(0);
  EXPECT_EQ(items.puzzle_items.size(), 1u);
  EXPECT_EQ(items.cafe_items.size(), 0u);
  update(3);
  // Finds the item by its effect: item 7 has the effect type 6 in the master data.
  EXPECT_EQ(items.FindCafeItem(wire::CafeEffectable::Uptension)->count, 3);
  // A café item leaves its list at 0, while the puzzle item stays.
  update(0);
  EXPECT_EQ(items.puzzle_items.size(), 1u);
  EXPECT_EQ(items.cafe_items.size(), 0u);
  // The first call has to create the entry, and the second one adds to it.
  items.AddItem(Wealth::ItemCafes, 8, 1);
  items.AddItem(Wealth::ItemCafes, 8, 1);
  EXPECT_EQ(items.GetCount(Wealth::ItemCafes, 8), 2);
  EXPECT_EQ(items.GetCount(Wealth::Coins, 7), 0);
}

TEST_F(PlayerStateTest, EveryPresentShowsItsReason) {
  // A reason often is reached over several tables: day 3 of a login bonus leads to sheet 2 and
  // from there to bonus 1, whose name is shown.
  master::Set<wire::Event>({{4, "はるまつり"}});
  master::Set<wire::LoginBonus>({{1, "まいにちボーナス"}});
  master::Set<wire::LoginBonusSheet>({{._id = 2, ._login_bonus_id = 1}});
  master::Set<wire::LoginBonusSheetDay>({{._id = 3, ._login_bonus_sheet_id = 2, ._login_daily_count = 5}});
  master::Set<wire::SpecialCustomer>({{._id = 5, ._name = "たんてい"}});
  master::Set<wire::VipCustomer>({{._id = 6, ._name = "はくしゃく"}});
  master::Set<wire::Step>({{1, 2, "ステップ2"}});
  master::Set<wire::SpecialCustomerStep>({{7, 5, 2}});
  master::Set<wire::VipCustomerStep>({{8, 6, 2}});
  master::Set<wire::SpecialCustomerJoinHelp>({{9, 5}});
  master::Set<wire::VipCustomerJoinHelp>({{10, 6}});
  master::Set<wire::SpecialCustomerMvpHelp>({{11, 5}});
  master::Set<wire::VipCustomerMvpHelp>({{12, 6}});
  master::Set<wire::EventPurchaseProduct>({{._id = 13, ._event_id = 4}});
  master::Set<wire::MissionDetail>({{14, "トーストを#nやこう"}});
  master::Set<wire::BeginnerMission>({{15, 14}});
  master::Set<wire::DailyMission>({{16, 14}});
  master::Set<wire::EventMission>({{17, 14}});
  master::Set<wire::EventMissionGroup>({{18, 4}});
  master::Set<wire::FameMission>({{19, "", "つわもの"}});
  master::Set<wire::EventPointBonus>({{._id = 20, ._event_id = 4, ._point = 500}});
  master::Set<wire::CampaignAnniversary>({{._id = 21, ._title = "1しゅうねん"}});
  master::Set<wire::Furniture>({{._id = 22, ._name = "いす"}});
  master::Set<wire::FurnitureExchangeFurniture>({{23, 22}});
  master::Set<wire::FurnitureExchangeRarity>({{24, 3}});
  master::Set<wire::Food>({{25, 0, "たまご"}});
  // The only player known by name; 78 is used below for one who isn't.
  player.present_box->Update(ListOf<wire::Other>({{._id = 77, ._user_name = "ユノ"}}));

  // Sets the same pattern for presents with and without a sender, so that a title shows which
  // values were found. A place without a value remains as {1} or {2}.
  const auto title = [&](PresentRewardable type, uint64_t id, uint64_t from = 0) {
    std::vector<wire::PresentRewardableReward> texts;
    for (const bool is_from_player : {false, true}) {
      texts.push_back({1, static_cast<int>(type), is_from_player, "{1}/{2}", "#n"});
    }
    master::Set(texts);
    // The text and the wealth are set in every present, but only the types that need them may use
    // them.
    return player.present_box->TitleOf({._present_rewardable_type = static_cast<int>(type),
                                        ._present_rewardable_id = id,
                                        ._present_rewardable_user_id = from,
                                        ._present_rewardable_text = "おわび",
                                        ._wealth_type = 3,
                                        ._wealth_id = 25});
  };
  struct Case {
    PresentRewardable type;
    uint64_t id, from;
    const char* title;
  };
  // With a sender, the first value is the player's name and the guest moves to the second; an
  // unknown sender leaves the name empty. Of the mission types, beginner missions drop the mark #n
  // from the text, while daily and event missions turn it into a line break. ManagementCompensate
  // shows the present's own text, and TooMany shows the wealth, here food 25.
  for (const auto& [type, id, from, expected] : {
           Case{PresentRewardable::LoginBonusSheetDays, 3, 0, "まいにちボーナス/5"},
           Case{PresentRewardable::SpecialCustomers, 5, 0, "たんてい/{2}"},
           Case{PresentRewardable::SpecialCustomerSteps, 7, 0, "たんてい/ステップ2"},
           Case{PresentRewardable::SpecialCustomerJoinHelps, 9, 0, "たんてい/{2}"},
           Case{PresentRewardable::SpecialCustomerJoinHelps, 9, 77, "ユノ/たんてい"},
           Case{PresentRewardable::SpecialCustomerMvpHelps, 11, 77, "ユノ/たんてい"},
           Case{PresentRewardable::VipCustomers, 6, 0, "はくしゃく/{2}"},
           Case{PresentRewardable::VipCustomerSteps, 8, 0, "はくしゃく/ステップ2"},
           Case{PresentRewardable::VipCustomerJoinHelps, 10, 77, "ユノ/はくしゃく"},
           Case{PresentRewardable::VipCustomerMvpHelps, 12, 78, "/はくしゃく"},
           Case{PresentRewardable::EventPurchaseProducts, 13, 0, "はるまつり/{2}"},
           Case{PresentRewardable::BeginnerMissionPages, 2, 0, "2/{2}"},
           Case{PresentRewardable::BeginnerMissions, 15, 0, "トーストをやこう/{2}"},
           Case{PresentRewardable::DailyMissionGroups, 1, 0, "{1}/{2}"},
           Case{PresentRewardable::DailyMissions, 16, 0, "トーストを\nやこう/{2}"},
           Case{PresentRewardable::EventMissionGroups, 18, 0, "はるまつり/{2}"},
           Case{PresentRewardable::EventMissions, 17, 0, "トーストを\nやこう/{2}"},
           Case{PresentRewardable::FameMissions, 19, 0, "つわもの/{2}"},
           Case{PresentRewardable::EventPointBonuses, 20, 0, "はるまつり/500"},
           Case{PresentRewardable::CampaignAnniversaries, 21, 0, "1しゅうねん/{2}"},
           Case{PresentRewardable::FurnitureExchangeFurnitures, 23, 0, "いす/{2}"},
           Case{PresentRewardable::FurnitureExchangeRarities, 24, 0, "3/{2}"},
           Case{PresentRewardable::ManagementCompensate, 0, 0, "おわび/{2}"},
           Case{PresentRewardable::TooMany, 0, 0, "たまご/{2}"},
       }) {
    EXPECT_EQ(title(type, id, from), expected);
  }
}

TEST_F(PlayerStateTest, ThePresentBoxUpdatesItsBadge) {
  int told = 0;
  player.present_box->did_change.Add([&] { ++told; });
  player.present_box->Add(ListOf<wire::UserPresentbox>({{1}, {2}}));
  // No list came, so both presents stay. Deleting 1 then leaves present 2, and 9 isn't there to be
  // deleted. The listener is told once during these four calls.
  player.present_box->Replace({});
  player.present_box->Delete(1);
  player.present_box->Delete(9);
  EXPECT_EQ(told, 1);
  EXPECT_EQ(player.present_box->Presents().size(), 1u);
  // An empty list is real news: it clears the box and tells the listener again.
  player.present_box->Replace(ListOf<wire::UserPresentbox>({}));
  EXPECT_EQ(told, 2);
  EXPECT_THAT(player.present_box->Presents(), IsEmpty());
}

// --- avatar ---

TEST_F(PlayerStateTest, ClothesHelpTheCafeOrAFestival) {
  master::Set<wire::AvatarCostumeEffect>(
      {{1, 1201, "", 2, 5.9f}, {2, 1201, "", 3, 1.9f}, {3, 1201, "", 2, 50}});
  master::Set<wire::EventAvatarCostumeEffect>({{1, 4, 2}});
  Avatar& avatar = *player.avatar;
  std::vector<wire::UserEquipAvatarCostume> worn;
  // Six slots from 0 to 5, with the costumes 1201 to 1206.
  for (int slot = 0; slot <= 5; ++slot) worn.push_back({1, 1, slot, 1201 + static_cast<uint64_t>(slot)});
  avatar.UpdateParts(ListOf(worn));
  // Only slot 5 changes and the others are kept. Slot 7 doesn't exist and is ignored.
  avatar.UpdateParts(ListOf<wire::UserEquipAvatarCostume>({{1, 1, 5, 9}, {1, 1, 7, 9}}));
  // Slot 0 of the server is part 6 here, so costume 1201 comes last.
  EXPECT_THAT(avatar.GetParts(), ElementsAre(Pair(1, 1202), Pair(2, 1203), Pair(3, 1204), Pair(4, 1205),
                                             Pair(5, 9), Pair(6, 1201)));
  // The fraction of 5.9 is dropped, and the 50 of the third row isn't added.
  EXPECT_EQ(avatar.Efficacy().cafe_factor_currency, 5);
  EXPECT_EQ(avatar.Efficacy().event_point_up, 0);

  avatar.UpdateHasParts(ListOf<wire::UserAvatarCostume>({{1, 1}, {2, 2}, {3, 3}}));
  // Costume 4 is added, and row 2 replaces the one with the same id at its old place. Rows 1 and 3
  // stay.
  avatar.UpdateHasParts(ListOf<wire::UserAvatarCostume>({{4, 4}, {2, 2, true}}));
  EXPECT_EQ(avatar.owned_parts.size(), 4u);
  EXPECT_TRUE(avatar.owned_parts[1]->_new_flag);
}

// --- friends ---

TEST_F(PlayerStateTest, AVisitForgetsThePreviousOne) {
  using Costume = wire::OtherEquipAvatarCostume;
  // Slots 0 and 1 are worn at the first café, slot 0 only at the second.
  player.visit->UpdateAvatar(ListOf<Costume>(
      {{._equipable_type = 0, ._avatar_costume_id = 11}, {._equipable_type = 1, ._avatar_costume_id = 12}}));
  player.visit->UpdateAvatar(ListOf<Costume>({{._equipable_type = 0, ._avatar_costume_id = 21}}));
  // Unlike the player's own clothes, those of a visit are not merged, or costume 12 would be seen
  // on the next owner.
  EXPECT_THAT(player.visit->avatar.GetParts(), ElementsAre(Pair(6, 21)));
}

TEST_F(PlayerStateTest, FootprintsAreNewUntilTheyAreSeen) {
  LocalData::Set(SeenNews{});
  // The first footprint lies the given minutes ahead and the second is from now, so the first one
  // decides whether there is news.
  const auto hear = [&](int minutes) {
    player.friends->UpdateFootprints({._user_footprint_list = ListOf<wire::UserFootprint>(
                                          {{._id = 1, ._visit_datetime = DateTimeNow() + Minutes(minutes)},
                                           {._id = 2, ._visit_datetime = DateTimeNow()}})});
    return player.friends->HasNewFootprints();
  };
  EXPECT_FALSE(player.friends->HasNewFootprints());
  EXPECT_TRUE(hear(1)) << "a visit while the game was closed is new";
  player.friends->SeeFootprints();
  EXPECT_FALSE(player.friends->HasNewFootprints());

  LocalData::Save();
  // Drops what is in memory. The answer below can come only from the file written by Save().
  player.Reset();
  LocalData::ReadAgain();
  // A visit at the time already seen isn't new; it has to be later, as the next one is.
  EXPECT_FALSE(hear(1)) << "the visit is no longer new after a restart";
  EXPECT_TRUE(hear(2));
}

TEST_F(PlayerStateTest, FriendsAndRequests) {
  // Player 1 is a friend and has a request open as well. The friendship goes first. Player 2 was
  // asked by this player, and player 3 is asking. Player 4 appears in no list.
  player.friends->UpdateFriendList({
      ._other_list = ListOf<wire::Other>({{._id = 1}, {._id = 2}, {._id = 3}}),
      ._user_friend_list = ListOf<wire::UserFriend>({{1, 1}}),
      ._user_friend_request_list = ListOf<wire::UserFriendRequest>({{1, 2}}),
      ._other_friend_request_list = ListOf<wire::OtherFriendRequest>({{1, 3}, {2, 1}}),
  });
  const Friends& friends = *player.friends;
  EXPECT_THAT(
      std::vector({friends.GetState(1), friends.GetState(2), friends.GetState(3), friends.GetState(4)}),
      ElementsAre(FriendState::Friend, FriendState::WaitAccept, FriendState::Request, FriendState::Normal));
  // Five are wanted and three players are known, so all three are returned, including those who
  // aren't friends yet.
  EXPECT_EQ(friends.GetRandomFriends(5).size(), 3u);
  EXPECT_EQ(friends.ToPlayer({._user_name = "ミナ"}, {})->cafe_name, "ミナのお店") << "not named yet";
  // The limits are exclusive: 299 seconds are within 5 minutes, while 300 fall into the next step.
  // 2880 minutes are two days, and from there on the last text is used. A login slightly in the
  // future, at -1, counts as recent.
  for (const auto& [seconds, text] : std::map<int, std::string>{{-1, "5分以内"},
                                                                {299, "5分以内"},
                                                                {300, "1時間以内"},
                                                                {2880 * 60 - 1, "2日以内"},
                                                                {2880 * 60, "3日以上"}}) {
    EXPECT_EQ(Friends::LastLoginText(DateTimeNow() - base::Duration::WholeSeconds(seconds)), text) << seconds;
  }
}

}  // namespace
}  // namespace state
