// Friends, visits and help between players, including neighbours.

#include <gmock/gmock.h>

#include <chrono>
#include <cstdint>
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "server/rules/floor_plan.h"
#include "server/rules/neighbours.h"
#include "server/rules/others.h"
#include "tests/server/world.h"
#include "wire/api/cafe.h"
#include "wire/api/clerk.h"
#include "wire/api/cooking.h"
#include "wire/api/footprint.h"
#include "wire/api/other.h"
#include "wire/api/tray_service.h"
#include "wire/api/user.h"

namespace server {
namespace {

using wire::FurnitureCategory;

// A neighbour, played by the server, whose id is used like that of any other player.
constexpr uint64_t kFlora = 201;

// The players on a player's lists: friends, and those who have received or sent a friend request.
using Ids = std::vector<wire::Id<wire::User>>;
// Seen from one player: asked are those to whom they have sent a request, and asking are those who
// have sent them one. The comparison covers the order within each list, too.
struct Lists {
  Ids friends, asked, asking;
  bool operator==(const Lists&) const = default;
};
Lists ListsOf(Phone& phone) {
  const auto reply = phone.Ask<wire::ResponseOtherFriendList>(wire::RequestOtherGetList{});
  Lists lists;
  for (const auto& row : reply->_user_friend_list) lists.friends.push_back(row->_friend_user_id);
  // A sent request names its receiver, while a received one, in the loop below, names its sender.
  // Mixing them up would put the player's own id on the list.
  for (const auto& row : reply->_user_friend_request_list) lists.asked.push_back(row->_target_user_id);
  for (const auto& row : reply->_other_friend_request_list) lists.asking.push_back(row->_user_id);
  // Each row of the three lists needs one profile, and each profile six pieces of clothing. With
  // one friend and one request sent, that is 2 profiles and 12 pieces.
  EXPECT_EQ(reply->_other_list.size(), lists.friends.size() + lists.asked.size() + lists.asking.size());
  EXPECT_EQ(reply->_other_equip_avatar_costume_list.size(), reply->_other_list.size() * 6);
  return lists;
}

class FriendsTest : public testing::Test {
 protected:
  // Declared first because both phones are created in it, and the ids below are read from the
  // phones.
  World world;
  Phone mina = world.NewPlayer(), yuno = world.NewPlayer();
  const wire::Id<wire::User> minas_id = mina.account._user_id, yunos_id = yuno.account._user_id;
};

TEST_F(FriendsTest, EachActionIsSeenByBothSides) {
  using enum ResponseCode;
  const Lists nobody, friends{{yunos_id}}, asked{{}, {yunos_id}};
  const auto ask = [&] { return mina.Try(wire::RequestOtherFriendRequest{yunos_id}); };
  const auto ask_back = [&] { return yuno.Try(wire::RequestOtherFriendRequest{minas_id}); };
  const auto withdraw = [&] { return mina.Try(wire::RequestOtherFriendRequestRemove{yunos_id}); };
  const auto accept = [&] { return yuno.Try(wire::RequestOtherFriendRequestAccept{minas_id}); };
  const auto reject = [&] { return yuno.Try(wire::RequestOtherFriendRequestReject{minas_id}); };
  const auto end = [&] { return yuno.Try(wire::RequestOtherFriendRemove{minas_id}); };
  // The steps run in order on the same two players, and each starts from what the one before has
  // left. Inserting or moving a step therefore changes what the later ones should expect. The last
  // column is what mina's lists hold after the step, also when it was refused.
  const struct {
    const char* name;
    std::function<ResponseCode()> ask;
    ResponseCode code;
    Lists minas;
  } steps[] = {
      {"accept nothing", accept, FriendFriendRequestNotReceived, nobody},
      {"withdraw nothing", withdraw, BaseSuccess, nobody},
      {"ask", ask, BaseSuccess, asked},
      {"ask again", ask, BaseSuccess, asked},
      {"reject", reject, BaseSuccess, nobody},
      {"reject again", reject, FriendFriendRequestNotReceived, nobody},
      {"ask after that", ask, BaseSuccess, asked},
      {"withdraw", withdraw, BaseSuccess, nobody},
      {"accept what was withdrawn", accept, FriendFriendRequestNotReceived, nobody},
      {"ask once more", ask, BaseSuccess, asked},
      {"accept", accept, BaseSuccess, friends},
      {"accept again", accept, FriendFriendRequestNotReceived, friends},
      {"withdraw what was accepted", withdraw, FriendMutualFriend, friends},
      {"ask a friend", ask, FriendMutualFriend, friends},
      {"end it", end, BaseSuccess, nobody},
      {"end it again", end, BaseSuccess, nobody},
      {"ask for the last time", ask, BaseSuccess, asked},
      {"ask who has asked", ask_back, BaseSuccess, friends},
  };
  for (const auto& step : steps) {
    EXPECT_EQ(step.ask(), step.code) << step.name;
    EXPECT_EQ(ListsOf(mina), step.minas) << step.name;
    // Yuno's lists must mirror mina's: a friend on both sides, and whoever mina has asked sees her
    // as asking. The middle list stays empty, as yuno asks only once, when mina's request is
    // already waiting, and that makes them friends at once.
    const Lists yunos{step.minas.friends.empty() ? Ids{} : Ids{minas_id},
                      {},
                      step.minas.asked.empty() ? Ids{} : Ids{minas_id}};
    EXPECT_EQ(ListsOf(yuno), yunos) << step.name;
  }
  // Asking oneself and asking an id that belongs to nobody get the same code.
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequest{minas_id}), FriendInvalidUserToken);
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequest{5}), FriendInvalidUserToken);
}

TEST_F(FriendsTest, AreLimitedByTheLevel) {
  const int32_t most = TestTables().levels.Find(&wire::Level::_level, 3)->_friend_limit;
  // Fills the list up to the limit of level 3 with the same neighbour over and over. This is
  // enough because the limit is about the number of rows, not about who is in them.
  world.Change(mina, [&](Player& player) {
    while (std::ssize(player.friends.Everything()) < most) player.friends.Add({._friend_user_id = kFlora});
  });
  // The code tells whose list is full: the sender's here, the receiver's in the next line.
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequest{yunos_id}), ResponseCode::FriendFriendCountOver);
  EXPECT_EQ(yuno.Try(wire::RequestOtherFriendRequest{minas_id}), ResponseCode::FriendFriendCountOverByTarget);
}

TEST_F(FriendsTest, NoMoreRequestsWaitThanFriendsHaveRoom) {
  const int32_t most = TestTables().levels.Find(&wire::Level::_level, 3)->_friend_limit;
  const auto ask_mina = [&](Phone& phone) { return phone.Try(wire::RequestOtherFriendRequest{minas_id}); };
  // Each stranger sends one request that mina leaves unanswered, until as many wait as she may
  // have friends.
  for (int32_t i = 0; i < most; ++i) {
    Phone stranger = world.NewPlayer();
    EXPECT_EQ(ask_mina(stranger), ResponseCode::BaseSuccess);
  }
  // She has no friends yet, but the waiting requests already take up all the room.
  EXPECT_EQ(ask_mina(yuno), ResponseCode::FriendFriendCountOverByTarget);
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequest{yunos_id}), ResponseCode::BaseSuccess);
  // Her own request to yuno is waiting, so his answer to it makes them friends instead of joining
  // the full queue.
  EXPECT_EQ(ask_mina(yuno), ResponseCode::BaseSuccess) << "she has asked him herself";
}

TEST_F(FriendsTest, AreFoundByTheirPlayerNumber) {
  const auto mine = mina.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data->_user_token;
  const auto hers = yuno.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data->_user_token;
  EXPECT_THAT(hers, testing::MatchesRegex("[0-9]{12}"));
  const auto found = mina.Ask<wire::ResponseOtherSearch>(wire::RequestOtherSearch{hers});
  EXPECT_EQ(found->_other_data->_id, yunos_id);
  EXPECT_EQ(found->_other_data->_coin, 0);
  // Searching for one's own number is answered like a number that nobody has.
  EXPECT_EQ(mina.Try(wire::RequestOtherSearch{mine}), ResponseCode::FriendInvalidUserToken);
  EXPECT_EQ(mina.Try(wire::RequestOtherSearch{"000000000000"}), ResponseCode::FriendInvalidUserToken);
}

TEST(StoreTest, FindsNewPlayersQuicklyAmongManyWhoLeftAtOnce) {
  Database database{{}};
  Store store(database, *base::DateTime::Parse("2026-04-01 12:00:00"));
  // Uses the steady clock, which can't be set back while the work is running.
  const auto time_of = [](const std::function<void()>& work) {
    const auto begin = std::chrono::steady_clock::now();
    work();
    return std::chrono::steady_clock::now() - begin;
  };
  const auto making = time_of([&] {
    // One statement counts from 1 to 100,000 and adds a player for each number. The expression n =
    // 7 is 1 for a single row and 0 for the others, so only player 7 has finished the tutorial.
    database.Do(
        "WITH RECURSIVE number (n) AS (SELECT 1 UNION ALL SELECT n + 1 FROM number WHERE n < 100000)"
        " INSERT INTO \"User\" (player, id, first_tutorial_finished_flag) SELECT n, n, n = 7 FROM number");
  });
  const auto finding = time_of([&] {
    // Up to 50 players are asked for, but those who left before the end of the tutorial don't
    // count. Reading every row each time would mean 100 times 100,000, or ten million rows.
    for (int i = 0; i < 100; ++i) EXPECT_THAT(store.NewestPlayers(50), testing::ElementsAre(7));
  });
  // Compares two times taken on the same machine, so that no fixed limit has to suit both slow and
  // fast ones.
  EXPECT_LT(finding, making);
}

TEST_F(FriendsTest, HelpADishOnceADayAndLeaveAFootprint) {
  const auto cafe = mina.Ask<wire::ResponseCafeLoad>(wire::RequestCafeLoad{});
  wire::Id<wire::UserCafeFurniture> stove;
  for (const auto& piece : cafe->_user_cafe_furniture_list) {
    // With several stoves the last one is kept; which one doesn't matter, as the test starts the
    // cooking itself.
    if (FurnitureCategory::Stove == TestTables().furniture.Get(piece->_furniture_id)._category)
      stove = piece->_id;
  }
  const wire::RequestCookingHelp help{stove, minas_id};
  EXPECT_EQ(yuno.Try(help), ResponseCode::CookingNotHelpTime) << "the stove isn't cooking";

  const auto before =
      mina.Ask<wire::ResponseCookingSet>(wire::RequestCookingSet{stove, 1002})->_user_cooking_data;
  // The full cooking time in seconds, measured before the help shortens it.
  const double whole = (before->_cooking_end_time - before->_cooking_start_time).TotalSeconds();
  const auto visit = yuno.Ask<wire::ResponseCafeOtherLoad>(wire::RequestCafeOtherLoad{minas_id});
  EXPECT_FALSE(visit->_other_cooking_list.empty());
  const auto thanks = yuno.Ask<wire::ResponseCookingHelp>(help);
  EXPECT_EQ(thanks->_user_assist_data->_daily_assist_count, 29);
  // The help is remembered by the id of the cooking, not by that of the stove.
  EXPECT_THAT(thanks->_user_assistable_detail_data->_daily_assistable_id_list.Elements(),
              testing::ElementsAre(before->_id));
  EXPECT_EQ(yuno.Repeat(), ResponseCode::BaseSuccess) << "repeating a request isn't a second help";
  EXPECT_EQ(yuno.Try(help), ResponseCode::CookingNotHelpTime) << "a stove can be helped once a day";

  const auto prints = mina.Ask<wire::ResponseFootprintGetList>(wire::RequestFootprintGetList{});
  // Looks in the reply to the footprint request just made, which also brings the state of the
  // stoves.
  const auto cookings = mina.Last<wire::ResponseCookingGet>();
  ASSERT_TRUE(cookings) << "whoever reads of the help also sees what it did";
  for (const auto& cooking : cookings->_user_cooking_list) {
    if (cooking->_id != before->_id) continue;
    // A help takes a tenth off the whole time: a dish of 600 seconds is ready 60 seconds sooner.
    // One second of difference is allowed for rounding.
    EXPECT_NEAR((before->_cooking_end_time - cooking->_cooking_end_time).TotalSeconds(), whole / 10, 1);
  }
  // The visit, the help and its repetition together leave a single footprint.
  ASSERT_EQ(prints->_user_footprint_list.size(), 1);
  EXPECT_EQ(prints->_user_footprint_list[0]->_target_user_id, yunos_id);
  EXPECT_EQ(prints->_other_list[0]->_id, yunos_id);
}

TEST_F(FriendsTest, GreetOnlyTheStaffOnDuty) {
  const auto staff =
      yuno.Ask<wire::ResponseClerkGetOtherCafeDeck>(wire::RequestClerkGetOtherCafeDeck{kFlora});
  ASSERT_EQ(staff->_other_card_list.size(), 3);
  const wire::RequestClerkTouchOther greet{kFlora, staff->_other_card_list[0]->_id};
  EXPECT_EQ(yuno.Try(greet), ResponseCode::BaseSuccess);
  EXPECT_EQ(yuno.Try(greet), ResponseCode::BaseNotClerkTouchTime);
  world.Wait(24 * 3600);
  EXPECT_EQ(yuno.Try(greet), ResponseCode::BaseSuccess) << "a clerk can be greeted again the next day";
  // These are mina's own clerks, so their ids exist but don't belong to the neighbour's staff. The
  // code is the same as for greeting too early.
  const auto cards = mina.Ask<wire::ResponseClerkGetList>(wire::RequestClerkGetList{})->_user_card_list;
  EXPECT_EQ(yuno.Try(wire::RequestClerkTouchOther{kFlora, cards[0]->_id}),
            ResponseCode::BaseNotClerkTouchTime);
}

// Checks everything that a visit to a neighbour needs, for each day of their growth.
TEST_F(FriendsTest, NeighboursAlwaysHaveAWorkingCafe) {
  // Problems are collected here and checked once after the loop, so that a failure shows all of
  // them by name.
  std::vector<std::string> faults;
  // Runs inside world.Change, where the neighbours can be opened through the player and their
  // placed furniture can be read directly.
  const auto look = [&](Player& player) {
    for (const auto& plan : player.tables.neighbours) {
      Player& neighbour = OpenOther(player, plan->_id);
      std::map<int32_t, int32_t> pieces;
      for (const auto* piece : neighbour.placed.Everything()) {
        const int32_t category = player.tables.furniture.Get(piece->_furniture_id)._category;
        const bool alone = FurnitureCategory::Chair == category && !piece->_enabled_flag;
        // The count goes up before it is compared, so with a limit of 4 the fifth piece is the
        // first to be reported. A chair that isn't enabled is reported whatever the count.
        if (++pieces[category] > MostOf(neighbour, category) || alone)
          faults.push_back(neighbour.user->_user_name + ": too much, or a chair without a table");
      }
      if (!IsPossible(neighbour)) faults.push_back(neighbour.user->_user_name + ": stands in the way");
    }
  };
  int32_t first = 0, last = 0;
  for (int day = 0; day < 120; ++day) {
    EXPECT_EQ(mina.LogIn(), ResponseCode::BaseSuccess);
    world.Change(mina, look);
    const auto others =
        mina.Ask<wire::ResponseOtherGetNonFriend>(wire::RequestOtherGetNonFriend{})->_other_list;
    for (const auto& other : others) {
      // Day 0 sets first; each later day on which she is listed overwrites last, which ends up
      // with the level of the latest one.
      if (other->_id == kFlora) (day ? last : first) = other->_lv;
    }
    const auto cafe = mina.Ask<wire::ResponseCafeOtherLoad>(wire::RequestCafeOtherLoad{kFlora});
    ASSERT_FALSE(cafe->_other_cooking_list.empty());
    // A dish must still be cooking at the time of the visit, so an end time equal to now would
    // fail.
    for (const auto& cooking : cafe->_other_cooking_list) EXPECT_GT(cooking->_cooking_end_time, world.now);
    for (const auto& tray :
         mina.Ask<wire::ResponseTrayServiceGetOtherList>(wire::RequestTrayServiceGetOtherList{kFlora})
             ->_other_tray_service_list) {
      EXPECT_GT(tray->_num, 0);
    }
    world.Wait(24 * 3600);
  }
  EXPECT_THAT(faults, testing::IsEmpty());
  EXPECT_EQ(first, 4);
  EXPECT_EQ(last, 17);
}

TEST_F(FriendsTest, NeighboursVisitAndAcceptRequests) {
  EXPECT_EQ(ListsOf(mina), Lists{});
  // Nineteen minutes bring nobody and twenty-one bring the first visitor, so the two waits enclose
  // the moment from both sides.
  world.Wait(19 * 60);
  EXPECT_EQ(ListsOf(mina), Lists{});
  world.Wait(2 * 60);
  const Lists after = ListsOf(mina);
  ASSERT_EQ(after.asking.size(), 1) << "the first neighbour asks to be friends";
  EXPECT_EQ(
      mina.Ask<wire::ResponseFootprintGetList>(wire::RequestFootprintGetList{})->_user_footprint_list.size(),
      1);
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequestAccept{after.asking[0]}), ResponseCode::BaseSuccess);
  // Picks a neighbour other than the one who has just asked, since that one is already a friend
  // and asking again would be refused.
  const auto other = after.asking[0] == kFlora ? kFlora + 1 : kFlora;
  EXPECT_EQ(mina.Try(wire::RequestOtherFriendRequest{other}), ResponseCode::BaseSuccess);
  EXPECT_EQ(ListsOf(mina).asked, Ids{other});
  // A neighbour doesn't accept at once: the request is still waiting in the check above, and is
  // accepted within these five minutes.
  world.Wait(5 * 60);
  // The friend accepted first comes first, as the order counts in this comparison.
  EXPECT_EQ(ListsOf(mina), (Lists{{after.asking[0], other}}));

  // A month passes in one step, with no login in between. The visits of that time must not pile up
  // into one request for each day.
  world.Wait(30 * 24 * 3600);
  EXPECT_EQ(mina.LogIn(), ResponseCode::BaseSuccess);
  EXPECT_EQ(ListsOf(mina).asking.size(), 1) << "each neighbour asks only once, even during a long absence";
  EXPECT_EQ(
      mina.Ask<wire::ResponseFootprintGetList>(wire::RequestFootprintGetList{})->_user_footprint_list.size(),
      3);
}

TEST_F(FriendsTest, NeighboursHaveRoomForEverybody) {
  // All sixty newcomers stay friends with her in the same world, so her list keeps growing. A
  // limit like that of ordinary players would show as a refusal at some i, which the message
  // prints.
  for (int i = 0; i < 60; ++i) {
    Phone late = world.NewPlayer();
    ASSERT_EQ(late.Try(wire::RequestOtherFriendRequest{kFlora}), ResponseCode::BaseSuccess) << i;
    // Gives her time to accept, as in the test above.
    world.Wait(5 * 60);
    ASSERT_EQ(ListsOf(late).friends, Ids{kFlora}) << i;
  }
}

}  // namespace
}  // namespace server
