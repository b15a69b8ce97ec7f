#include "state/player/game_data_info.h"

#include <gtest/gtest.h>

#include "state/player/user_info.h"

namespace game {
namespace {

TEST(GameDataInfoTest, ResetForgetsThePlayer) {
  GameDataInfo& data = GameDataInfo::Inst();
  data.User->UserID = 7;
  const auto old = data.User;
  data.Reset();
  EXPECT_EQ(data.User->UserID, 0);
  EXPECT_EQ(old->UserID, 7);
}

}  // namespace
}  // namespace game
