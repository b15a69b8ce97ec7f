/*
 * Checks that actions are counted towards missions and titles exactly once, and that finished
 * missions are rewarded and reported. The first half runs on special tables with one endless
 * counter per deed: Expect sends a request that is refused, then accepted, then repeated, and
 * compares the counts before and after. The second half uses the game's own missions: it mostly
 * records deeds directly through Do and then reads the last reply, the present box and the mission
 * list. The mission list is also where the first half reads its counts.
 */
#include "server/rules/missions.h"

#include <gmock/gmock.h>

#include <algorithm>
#include <cstdint>
#include <filesystem>
#include <fstream>
#include <functional>
#include <map>
#include <memory>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"

namespace server {
namespace {

using wire::FurnitureCategory;
using wire::MissionKind;
using wire::PresentRewardable;
using wire::Wealth;

constexpr uint64_t kFlora = 201;  // a neighbour
constexpr uint64_t kBread = 1001;

// The game's tables, but with one beginner mission and one title for every deed, which can never be finished.
// A title's id is the number of its deed.
const Tables& CountingTables() {
  // Built on first use and then shared by each Expect, since copying and loading the whole folder
  // for every case would be slow.
  static const Tables tables([] {
    const auto folder = std::filesystem::path(tests::BuildFolder()) / "counting_tables";
    std::filesystem::create_directories(folder);
    // The copy has to come first: it overwrites what an earlier run left, and would also overwrite
    // the three files written below.
    std::filesystem::copy(
        std::filesystem::path(tests::SourceFolder()) / "content/tables", folder,
        std::filesystem::copy_options::recursive | std::filesystem::copy_options::overwrite_existing);
    std::ofstream notes(folder / "BeginnerMission.csv"), ways(folder / "MissionClearWay.csv"),
        titles(folder / "FameMissionClearWay.csv");
    notes << "id,mission_detail_id,beginner_mission_page_id\n";
    ways << "id,mission_detail_id,mission_clearable_type,mission_clearable_id,mission_clearable_line,"
            "mission_clearable_count\n";
    titles << "id,fame_mission_detail_id,fame_mission_clearable_type,fame_mission_clearable_id,"
              "fame_mission_clearable_line\n";
    for (int deed = 1; deed <= 30; ++deed) {
      notes << deed << ',' << deed << ",1\n";
      // Deed 5 gives "5,5,5,0,0,1000000": row, detail and deed share one number, so the id of a
      // row in a reply can be read back as the deed.
      ways << deed << ',' << deed << ',' << deed << ",0,0,1000000\n";
      // Titles know fewer deeds than missions do, so their rows end at 19.
      if (deed < 20) titles << deed << ',' << deed << ',' << deed << ",0,0\n";
    }
    // The streams close when the lambda returns, which is before the constructor of Tables reads
    // the folder. Kept open any longer, they could leave rows unwritten.
    return folder;
  }());
  return tables;
}

using Numbers = std::map<int, int>;  // counts, by deed
// Missions and titles number their deeds separately, so the same action may have different keys in
// the two maps: a special guest's last dish is 17 for missions and 5 for titles.
struct Counts {
  Numbers missions, titles;
  bool operator==(const Counts&) const = default;
};
// GoogleTest finds this by its name and prints it when two Counts differ.
void PrintTo(const Counts& counts, std::ostream* out) {
  *out << testing::PrintToString(counts.missions) << ", titles " << testing::PrintToString(counts.titles);
}

std::shared_ptr<wire::ResponseMissionGetMissionList> MissionsOf(Phone& phone) {
  return phone.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
}

// Works with CountingTables alone, where the id of a clear way is the number of its deed. A deed
// without a row is absent from the map and not 0.
Counts CountsOf(Phone& phone) {
  const auto list = MissionsOf(phone);
  Counts counts;
  for (const auto& count : list->_user_mission_clear_way_list)
    counts.missions[static_cast<int>(uint64_t{count->_mission_clear_way_id})] =
        count->_mission_clear_way_count;
  for (const auto& count : list->_user_fame_mission_clear_way_list)
    counts.titles[static_cast<int>(uint64_t{count->_fame_mission_clear_way_id})] =
        count->_fame_mission_clear_way_count;
  return counts;
}

// Used in expected counts where the exact amount doesn't matter but the count must change.
constexpr int kSome = -1;  // any number

// Deeds that did not change are left out, so the expected maps name just what an action counts.
// From {1: 5} to {1: 6, 2: 1} the result is {1: 1, 2: 1}. Where kSome is wanted, any change is
// turned into kSome; without a change the deed is missing and the comparison fails.
Numbers Risen(const Numbers& before, const Numbers& now, const Numbers& expected) {
  Numbers risen;
  for (const auto& [deed, count] : now) {
    const auto old = before.find(deed), wanted = expected.find(deed);
    const int more = count - (old == before.end() ? 0 : old->second);
    if (more) risen[deed] = wanted != expected.end() && wanted->second == kSome ? kSome : more;
  }
  return risen;
}

// `prepare` returns a request; `expected` is by how much it increases each count.
void Expect(const std::string& what, auto prepare, const Counts& expected) {
  SCOPED_TRACE(what);
  // Each case has its own world and player, so counts and stock don't leak from one case into the
  // next. The fixed time keeps results independent of the day on which the test runs.
  World world({}, *base::DateTime::Parse("2026-04-01 12:00:00"), CountingTables());
  Phone phone = world.NewPlayer();
  // Runs before the first reading of the counts, so requests that it sends as a preparation are
  // not part of the rise.
  const auto request = prepare(world, phone);
  using Request = std::decay_t<decltype(request)>;
  const Counts before = CountsOf(phone);

  // A request that is refused at its very end must count nothing.
  const Requests requests = world.api.requests();
  // Does the whole work and refuses afterwards, so the counts have already risen when they must be
  // undone. The lambda has no return statement and relies on Refuse not coming back.
  world.api.requests().Add([&](Player& player, const Request& request) -> wire::ResponsePuzzleRetire {
    requests.Make(player, request);
    Refuse(ResponseCode::BaseInvalidRequestParam);
  });
  EXPECT_EQ(phone.Try(request), ResponseCode::BaseInvalidRequestParam);
  EXPECT_EQ(CountsOf(phone), before);
  world.api.requests() = requests;

  // The same request again. It can succeed only if the refused attempt also left the rest in
  // place, such as the bread on the stove.
  EXPECT_EQ(phone.Try(request), ResponseCode::BaseSuccess);
  EXPECT_EQ(phone.Repeat(), ResponseCode::BaseSuccess);  // its reply was lost
  // Read after the repeat, so an action counted twice would show here as a rise of 2 instead of 1.
  const Counts now = CountsOf(phone);
  // The inner parentheses are needed because the macro would otherwise split its arguments at the
  // commas between the braces.
  EXPECT_EQ((Counts{Risen(before.missions, now.missions, expected.missions),
                    Risen(before.titles, now.titles, expected.titles)}),
            expected);
}

std::shared_ptr<wire::ResponseCafeLoad> CafeOf(Phone& phone) {
  return phone.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
}
// The first piece of that category, or 0 if the café has none. The category is looked up in
// TestTables, which serves both halves because the counting tables copy the furniture unchanged.
wire::Id<wire::UserCafeFurniture> Piece(Phone& phone, FurnitureCategory category) {
  for (const auto& piece : CafeOf(phone)->_user_cafe_furniture_list) {
    if (category == TestTables().furniture.Get(piece->_furniture_id)._category) return piece->_id;
  }
  return 0;
}
// A finished bread on a stove.
wire::Id<wire::UserCooking> Bread(Phone& phone) {
  // Needs at least one row in the list; a new player's café has one.
  return CafeOf(phone)->_user_cooking_list[0]->_id;
}
// Sends back the current floor and wall, so the café differs just by the pieces in `moved` and
// `added`, both JSON lists.
wire::RequestCafeSave Save(Phone& phone, std::string moved, std::string added) {
  const auto cafe = CafeOf(phone)->_user_cafe_data;
  return {cafe->_floor_furniture_id, cafe->_wall_furniture_id, std::move(moved), std::move(added), "[]"};
}

// The last dish that a guest is waiting for; delivers all others.
template <typename Deliver>
Deliver LastOf(Phone& phone, const auto& orders) {
  // Takes every order through step 1, then step 2, then step 3. With orders A and B it sends A1,
  // B1, A2, B2, A3 and returns B3 unsent, so that Expect measures the delivery that completes the
  // visit. Without orders it returns an empty request.
  for (int32_t step : {1, 2, 3}) {
    for (const auto& order : orders) {
      const Deliver deliver{order->_id, step};
      if (step == 3 && order == orders.Elements().back()) return deliver;
      EXPECT_EQ(phone.Try(deliver), ResponseCode::BaseSuccess);
    }
  }
  return {};
}
// Enough of each dish that no delivery fails for lack of stock. GetOrAdd also covers dishes for
// which the player has no row yet.
void FillStock(World& world, Phone& phone) {
  world.Change(phone, [](Player& player) {
    for (const auto& dish : player.tables.dishes)
      player.dishes.GetOrAdd(&wire::UserDish::_dish_id, dish->_id)._num = 90;
  });
}

// Each expectation lists the rise for missions first, then for titles; an empty pair of braces
// means that nothing may be counted.
TEST(Missions, CountEachActionOnce) {
  Expect("bread from the stove into the stock",
         [](World&, Phone& p) { return wire::RequestCookingGet{Bread(p)}; },
         {{{1, 1}, {2, 1}}, {{1, 1}, {2, 1}}});
  // Deed 2 is missing here, because bread that is given away reaches neither the stock nor a
  // counter.
  Expect("bread from the stove given away",
         [](World&, Phone& p) { return wire::RequestCookingDiscard{Bread(p)}; }, {{{1, 1}}, {{1, 1}}});
  // The batch is split between two places, yet deed 2 rises by 1 and not by 2.
  Expect("bread from the stove onto a counter, the rest into the stock",
         [](World&, Phone& p) {
           return wire::RequestTrayServiceSetFromCooking{Piece(p, FurnitureCategory::CateringTable), Bread(p),
                                                         1};
         },
         {{{1, 1}, {2, 1}}, {{1, 1}, {2, 1}}});
  // Bread from the stock was counted when it left the stove, so deeds 1 and 2 stay as they are.
  // Deed 30 counts the pieces, here 4.
  Expect("bread from the stock onto a counter",
         [](World&, Phone& p) {
           return wire::RequestTrayServiceSetFromStock{Piece(p, FurnitureCategory::CateringTable), kBread, 4};
         },
         {{{30, 4}}, {}});

  Expect("bread that reaches the next grade",
         [](World& world, Phone& p) {
           world.Change(p, [](Player& player) {
             player.grades.GetOrAdd(&wire::UserGrade::_dish_id, kBread)._create_num = 19;  // six more make 25
           });
           return wire::RequestCookingGet{Bread(p)};
         },
         {{{1, 1}, {2, 1}, {4, 1}}, {{1, 1}, {2, 1}}});

  // Deed 8 counts the items used and not the starts, hence 2. They are given first, as the player
  // must own them.
  Expect("the start of a puzzle with two items",
         [](World& world, Phone& p) {
           world.Change(p, [](Player& player) {
             for (uint64_t item : {1, 2}) Give(player, Wealth::ItemPuzzles, item, 1);
           });
           return wire::RequestPuzzleStart{1, "[1,2]"};
         },
         {{{8, 2}}, {}});
  Expect("the result of a puzzle in which the partner has reached a level",
         [](World&, Phone& p) {
           // The start belongs to the preparation, so what it counts is not in the expected rise.
           EXPECT_EQ(p.Try(wire::RequestPuzzleStart{1, "[]"}), ResponseCode::BaseSuccess);
           return wire::RequestPuzzleResult{1, 100'000, 1001, 3, 0, "[]", "[]", 2, 5000};
         },
         {{{5, 1}, {6, 1}, {7, 99}, {9, kSome}, {10, 2}, {15, 1}},
          {{7, 1}, {8, 1}, {9, 99}, {10, kSome}, {13, 1}}});

  Expect("a clerk is touched",
         [](World&, Phone& p) {
           const auto cards = p.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list;
           return wire::RequestClerkTouch{cards[0]->_card_id};
         },
         {{{19, 1}, {20, 1}}, {{14, 1}}});
  Expect("a clerk's highest level is raised", [](World&, Phone&) { return wire::RequestClerkUpLimit{100}; },
         {{}, {{15, 1}}});
  Expect("clothes are put on",
         [](World&, Phone&) {
           return wire::RequestAvatarSet{R"([{"avatar_costume_id":60000003}])", "[]"};
         },
         {{{27, 1}}, {}});
  // The same clothes as above, but in the second list of the request: looking at them is not
  // wearing them.
  Expect("clothes are looked at",
         [](World&, Phone&) {
           return wire::RequestAvatarSet{"[]", "[60000003]"};
         },
         {});

  // A save that changes nothing must not count as decorating, unlike the two that follow.
  Expect("the café is saved as it was", [](World&, Phone& p) { return Save(p, "[]", "[]"); }, {});
  Expect("a counter is moved",
         [](World&, Phone& p) {
           const auto counter = Piece(p, FurnitureCategory::CateringTable);
           return Save(
               p, fmt::format(R"([{{"id":{},"position_x":0,"position_y":0,"direction":2}}])", counter), "[]");
         },
         {{{11, 1}}, {{11, 1}}});
  // A new piece counts as a change of the café, deed 11, and also as a placement: deed 29 for
  // missions, 12 for titles.
  Expect("a chair is placed",
         [](World&, Phone& p) {
           return Save(p, "[]", R"([{"furniture_id":201,"position_x":0,"position_y":0,"direction":2}])");
         },
         {{{11, 1}, {29, 1}}, {{11, 1}, {12, 1}}});
  Expect("the café's name",
         [](World&, Phone&) {
           return wire::RequestUserProfileUpdate{"", "ぽかぽか", ""};
         },
         {{{13, 1}}, {}});
  // The same request as for the name, with another field filled. An empty name must not count as
  // naming the café.
  Expect("a greeting", [](World&, Phone&) { return wire::RequestUserProfileUpdate{"", "", "やあ"}; }, {});
  Expect("a draw", [](World&, Phone&) { return wire::RequestGachaDraw{1}; }, {{{26, 1}}, {}});

  Expect("a takeout",
         [](World& world, Phone& p) {
           // Copied out of the reply, so that the guest stays valid after the reply is gone. His
           // dish and count are then given exactly as he wants them.
           const auto guest =
               *p.Ask<wire::ResponseCustomerComingTakeout>(wire::RequestCustomerComingTakeout{})
                    ->_user_arrival_takeout_customer_list[0];
           world.Change(
               p, [&](Player& player) { Give(player, Wealth::Dishes, guest._dish_id, guest._dish_count); });
           return wire::RequestCustomerDeliveryTakeout{guest._id};
         },
         {{{16, 1}}, {{4, 1}}});

  Expect("a special guest's last dish",
         [](World& world, Phone& p) {
           FillStock(world, p);
           wire::Id<wire::UserArrivalSpecialCustomer> guest;
           // Puts the guest into the café directly instead of waiting for one to come. He leaves
           // after 50400 seconds, or 14 hours, well after the test is done with him.
           world.Change(p, [&](Player& player) {
             guest = player.special_guests
                         .Add({._special_customer_id = 1,
                               ._return_datetime = player.now + base::Duration::WholeSeconds(50400),
                               ._customer_status = static_cast<int32_t>(wire::CustomerStatus::Coming)})
                         ._id;
           });
           return LastOf<wire::RequestCustomerDeliverySpecial>(
               p, p.Ask<wire::ResponseCustomerTouchSpecial>(wire::RequestCustomerTouchSpecial{guest})
                      ->_arrival_special_customer_order_list);
         },
         {{{17, 1}}, {{5, 1}}});
  Expect("a VIP's last dish",
         [](World& world, Phone& p) {
           FillStock(world, p);
           world.Change(p, [](Player& player) {
             while (player.user->_lv < 6) EarnExp(player, 1);
           });
           // This reply is dropped. The guest is taken from the second request, after the wait.
           p.Ask<wire::ResponseCustomerComingVip>(wire::RequestCustomerComingVip{});
           world.Wait(3600);
           const auto vips = p.Ask<wire::ResponseCustomerComingVip>(wire::RequestCustomerComingVip{});
           return LastOf<wire::RequestCustomerDeliveryVip>(
               p, p.Ask<wire::ResponseCustomerTouchVip>(
                       wire::RequestCustomerTouchVip{vips->_arrival_vip_customer_list[0]->_id})
                      ->_arrival_vip_customer_order_list);
         },
         {{{18, 1}}, {{6, 1}}});

  Expect("a visit", [](World&, Phone&) { return wire::RequestCafeOtherLoad{kFlora}; }, {{{14, 1}}, {}});
  Expect("a friend request", [](World&, Phone&) { return wire::RequestOtherFriendRequest{kFlora}; },
         {{{21, 1}}, {}});
  Expect("help in another café, at the stove",
         [](World& world, Phone& p) {
           // The visit itself counts as deed 14, but before the first reading, so it is not
           // expected below.
           const auto cafe = p.Ask<wire::ResponseCafeOtherLoad>(wire::RequestCafeOtherLoad{kFlora});
           for (const auto& cooking : cafe->_other_cooking_list) {
             // Only a dish that is still cooking can be helped along. If there is none, the empty
             // request below makes the case fail at the check for success.
             if (cooking->_cooking_end_time > world.now)
               return wire::RequestCookingHelp{cooking->_user_cafe_furniture_id, kFlora};
           }
           return wire::RequestCookingHelp{};
         },
         {{{23, 1}, {28, 1}}, {{16, 1}, {17, 1}}});
  Expect("help in another café, with the staff",
         [](World&, Phone& p) {
           const auto staff =
               p.Ask<wire::ResponseClerkGetOtherCafeDeck>(wire::RequestClerkGetOtherCafeDeck{kFlora});
           return wire::RequestClerkTouchOther{kFlora, staff->_other_card_list[0]->_id};
         },
         {{{24, 1}, {28, 1}}, {{17, 1}, {18, 1}}});
  // Helping here counts exactly as it does in a neighbour's café: once for the kind of help and
  // once for help in general, deed 28 or title 17.
  Expect("help in the café that the game runs, at the stove",
         [](World&, Phone&) { return wire::RequestCookingTouchNpcCooking{}; },
         {{{23, 1}, {28, 1}}, {{16, 1}, {17, 1}}});
  Expect("help in the café that the game runs, with the staff",
         [](World&, Phone&) { return wire::RequestClerkTouchNpcClerk{}; },
         {{{24, 1}, {28, 1}}, {{17, 1}, {18, 1}}});
}

// --- with the game's own missions ---

class MissionsTest : public testing::Test {
 protected:
  void Do(std::function<void(Player&)> change) { world.Change(phone, std::move(change)); }
  // The number of presents of a kind in the box.
  int Presents(PresentRewardable why, uint64_t row) {
    // Asks the server and so replaces the last reply. Call News first if both are needed.
    const auto box = phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{});
    return static_cast<int>(std::ranges::count_if(box->_user_presentbox_list, [&](const auto& present) {
      return why == present->_present_rewardable_type && present->_present_rewardable_id == row;
    }));
  }
  // The missions of a kind in the last reply.
  std::vector<uint64_t> News(MissionKind kind) {
    std::vector<uint64_t> news;
    // A reply without this record means that no mission was finished, and gives an empty list.
    // Missions that are reported must carry the clear flag.
    if (const auto record = phone.Last<wire::ResponseMissionProgressMissionList>()) {
      for (const auto& mission : record->_user_mission_list) {
        EXPECT_TRUE(mission->_clear_flag);
        if (kind == mission->_mission_category_type) news.push_back(mission->_mission_category_id);
      }
    }
    return news;
  }
  wire::Id<wire::BeginnerMissionPage> Page() {
    // The page that is open now, or 0 once the last one is complete.
    return MissionsOf(phone)->_user_beginner_mission_page_condition_data->_beginner_mission_page_id;
  }

  // Declared before the phone, which is created from it.
  World world;
  Phone phone = world.NewPlayer();
};

TEST_F(MissionsTest, AreRewardedAndToldOnceWhenTheyAreDone) {
  const auto cook = [](Player& player) { Did(player, Deed::Cook, kBread); };
  const int goal = TestTables().mission_ways.Get(1)._mission_clearable_count;
  // One round more than needed, to show that a finished mission is neither reported nor rewarded
  // again.
  for (int cooking = 1; cooking <= goal + 1; ++cooking) {
    Do(cook);
    // The comparison gives the length of the vector: one element, mission 1, in the round that
    // reaches the goal, and none in the others. This must come before Presents, which sends a
    // request of its own.
    EXPECT_EQ(News(MissionKind::BeginnerMissions), std::vector<uint64_t>(cooking == goal, 1)) << cooking;
    EXPECT_EQ(Presents(PresentRewardable::BeginnerMissions, 1), cooking >= goal) << cooking;
  }
}

TEST_F(MissionsTest, ANewPageMayAlreadyBeDone) {
  // Everything that the four pages ask for, except naming the café and the friend request. The
  // first page therefore stays open, while deeds for later pages are already counted.
  Do([](Player& player) {
    Did(player, Deed::Cook, kBread, 90);
    Did(player, Deed::Serve, kBread, 1500);
    Did(player, Deed::Play, 1, 50);
    Did(player, Deed::Draw, 1);
  });
  EXPECT_EQ(Page(), 1u);
  // Mission 5 may not pay out while its page is still closed, whatever has been counted for it.
  EXPECT_EQ(Presents(PresentRewardable::BeginnerMissions, 5), 0);  // of the second page
  Do([](Player& player) { Did(player, Deed::NameCafe); });
  EXPECT_EQ(Page(), 2u);
  EXPECT_EQ(Presents(PresentRewardable::BeginnerMissionPages, 1), 1);
  // Completes page 2. Pages 3 and 4 were already fulfilled, so they open and close in the same
  // step and the reply names all three in order.
  Do([](Player& player) { Did(player, Deed::AskToBeFriends, kFlora); });
  const auto finished = phone.Last<wire::ResponseMissionProgressMissionList>();
  ASSERT_TRUE(finished);
  EXPECT_EQ(finished->_beginner_mission_page_condition_id_list_by_complete.Elements(),
            (std::vector<uint64_t>{2, 3, 4}));
  EXPECT_EQ(Page(), 0u);
  for (uint64_t page : {1, 2, 3, 4}) EXPECT_EQ(Presents(PresentRewardable::BeginnerMissionPages, page), 1);
}

TEST_F(MissionsTest, DailyOnesCountFromFiveToFive) {
  // A Thursday evening. The login after each change of the clock lets the player's day catch up
  // with it.
  world.now = *base::DateTime::Parse("2026-04-02 23:00:00");
  phone.LogIn();
  const auto group = [&] { return MissionsOf(phone)->_user_daily_mission_group_condition_data; };
  // The highest count among the daily missions, matched to their counts by the id of the player's
  // mission; 0 if none has a count. Other kinds are skipped because they keep counting across
  // days.
  const auto served = [&] {
    const auto list = MissionsOf(phone);
    int most = 0;
    for (const auto& mission : list->_user_mission_list) {
      if (MissionKind::DailyMissions != mission->_mission_category_type) continue;
      for (const auto& count : list->_user_mission_clear_way_list) {
        if (count->_user_mission_id == mission->_id) most = std::max(most, count->_mission_clear_way_count);
      }
    }
    return most;
  };
  const auto thursday = group()->_daily_mission_group_id;
  EXPECT_EQ(phone.Try(wire::RequestTrayServiceSetFromStock{Piece(phone, FurnitureCategory::CateringTable),
                                                           kBread, 10}),
            ResponseCode::BaseSuccess);

  world.now = *base::DateTime::Parse("2026-04-03 08:00:00");  // the guests have eaten everything
  phone.LogIn();
  EXPECT_NE(group()->_daily_mission_group_id, thursday);
  // Bread that was put out on Thursday must not appear in Friday's missions, although it was eaten
  // overnight.
  EXPECT_EQ(served(), 0);
  // A week later the group of that weekday is back, but its counts start again from 0.
  world.now = *base::DateTime::Parse("2026-04-09 08:00:00");
  phone.LogIn();
  EXPECT_EQ(group()->_daily_mission_group_id, thursday);
  EXPECT_EQ(served(), 0);
}

TEST_F(MissionsTest, FestivalOnesRestartWithTheNextFestival) {
  constexpr int32_t kDish = 2005;
  // Adds up the rows of event 2 alone, since the list can hold points of other events.
  const auto points = [&] {
    const auto all = phone.Ask<wire::ResponseEventPointGetList>(wire::RequestEventPointGetList{});
    int32_t sum = 0;
    for (const auto& row : all->_user_event_point_list) {
      if (row->_event_point_id == 2) sum += row->_point;
    }
    return sum;
  };
  // The second year repeats the first with the same player, so points or finished missions left
  // over from the last festival would show up as failures.
  for (int year : {2026, 2027}) {
    SCOPED_TRACE(year);
    world.now = *base::DateTime::Parse(fmt::format("{}-12-24 12:00:00", year));
    phone.LogIn();
    EXPECT_EQ(points(), 0);
    Do([](Player& player) {
      Did(player, Deed::Cook, kDish, 3);
      GivePoints(player, 2, 100);  // exactly what a present needs
      GivePoints(player, 2, 50);
    });
    EXPECT_EQ(News(MissionKind::EventMissions), std::vector<uint64_t>{8});
    EXPECT_EQ(points(), 150);
    // The box keeps the present of the year before, so the number is 1 in 2026 and 2 in 2027. The
    // further 50 points must not bring another one.
    EXPECT_EQ(Presents(PresentRewardable::EventPointBonuses, 9), year - 2025);
    // After New Year it is still the same festival.
    world.now = *base::DateTime::Parse(fmt::format("{}-01-05 12:00:00", year + 1));
    phone.LogIn();
    EXPECT_EQ(points(), 150);
    // The festival is over by now, so a deed done today finishes none of its missions.
    world.now = *base::DateTime::Parse(fmt::format("{}-01-08 12:00:00", year + 1));
    phone.LogIn();
    Do([](Player& player) { Did(player, Deed::Play, 111, 3); });
    EXPECT_TRUE(News(MissionKind::EventMissions).empty());
  }
}

}  // namespace
}  // namespace server
