// Other players' rows, and random numbers.

#include <gmock/gmock.h>

#include <array>
#include <cstdint>

#include "server/rules/others.h"
#include "tests/server/world.h"
#include "wire/records.h"

namespace server {
namespace {

// A request gives a coin to another player, and is refused in some cases.
TEST(Others, AreSavedWithThePlayerOrNotAtAll) {
  World world;
  wire::Id<wire::User> friend_id;
  bool refused = false;
  // The handler captures friend_id and refused by reference, so the test steers one and the same
  // request by changing them between calls.
  world.api.requests().Add([&](Player& player, const wire::RequestPuzzleRetire&) {
    Player& other = OpenOther(player, friend_id);
    // However a player's row is reached, it must be one object, or changes made through one
    // reference would be missing from the other.
    EXPECT_EQ(&OpenOther(player, friend_id), &other);
    EXPECT_EQ(&OpenOther(other, player.id), &player);
    --player.user.Change()._coin;
    ++other.user.Change()._coin;
    // Refuses only after both coins have been changed, so that the refusal has something to undo.
    RefuseIf(refused, ResponseCode::BaseInvalidRequestParam);
    return wire::ResponsePuzzleRetire{};
  });
  Phone giver = world.NewPlayer(), taker = world.NewPlayer();
  const auto coins = [](Phone& phone) {
    return phone.Ask<wire::ResponseUserSync>(wire::RequestUserSync{})->_user_data->_coin;
  };
  const int32_t before = coins(giver);
  ASSERT_EQ(coins(taker), before);

  friend_id = taker.account._user_id;
  EXPECT_EQ(giver.Try(wire::RequestPuzzleRetire{}), ResponseCode::BaseSuccess);
  refused = true;
  EXPECT_EQ(giver.Try(wire::RequestPuzzleRetire{}), ResponseCode::BaseInvalidRequestParam);
  refused = false;
  friend_id = 7;  // doesn't exist, and must not be created
  EXPECT_EQ(giver.Try(wire::RequestPuzzleRetire{}), ResponseCode::FriendInvalidUserToken);
  // Tried twice, because a row created by the first try would be found by the second.
  EXPECT_EQ(giver.Try(wire::RequestPuzzleRetire{}), ResponseCode::FriendInvalidUserToken);
  // Of the four tries only the first was accepted, so exactly one coin has moved.
  EXPECT_EQ(coins(giver), before - 1);
  EXPECT_EQ(coins(taker), before + 1);
}

TEST(Chance, IsFairAndRepeatable) {
  Chance chance, again;
  chance.Set(7);
  again.Set(7);
  std::array<int, 3> draws = {}, weighed = {};
  const std::array<int32_t, 3> weights = {1, 0, 3};
  for (int i = 0; i < 12'000; ++i) {
    const int32_t drawn = chance.Draw(-1, 1);
    ASSERT_EQ(drawn, again.Draw(-1, 1));
    ++draws.at(drawn + 1);
    ++weighed.at(chance.Weigh(weights));
    // The result isn't needed, but both generators must go through the same calls for the next
    // draws to be comparable.
    again.Weigh(weights);
  }
  // Three equally likely values in 12,000 draws give about 4,000 each. Weights of 1, 0 and 3 give
  // the first index a quarter, about 3,000, and the second none.
  EXPECT_THAT(draws, testing::Each(testing::AllOf(testing::Gt(3'800), testing::Lt(4'200))));
  EXPECT_NEAR(weighed[0], 3'000, 200);
  EXPECT_EQ(weighed[1], 0);
}

}  // namespace
}  // namespace server
