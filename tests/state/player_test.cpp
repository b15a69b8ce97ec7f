#include "state/player/player.h"

#include <gtest/gtest.h>

#include "state/player/user.h"

namespace state {
namespace {

TEST(PlayerTest, ResetForgetsThePlayer) {
  Player& data = ThePlayer();
  data.user->user_id = 7;
  const auto old = data.user;
  data.Reset();
  EXPECT_EQ(data.user->user_id, 0);
  EXPECT_EQ(old->user_id, 7);
}

}  // namespace
}  // namespace state
