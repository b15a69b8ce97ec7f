/*
 * Checks that a reset gives the shared data a new user object, while a pointer taken earlier keeps
 * the old one.
 */
#include "state/player/game_data_info.h"

#include <gtest/gtest.h>

#include "state/player/user_info.h"

namespace state {
namespace {

TEST(GameDataInfoTest, ResetForgetsThePlayer) {
  GameDataInfo& data = GameDataInfo::Inst();
  data.user->user_id = 7;
  const auto old = data.user;
  data.Reset();
  EXPECT_EQ(data.user->user_id, 0);
  EXPECT_EQ(old->user_id, 7);
}

}  // namespace
}  // namespace state
