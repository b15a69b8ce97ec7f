#include "server/missions.h"

#include <gtest/gtest.h>

#include "tests/server/world.h"
#include "wire/api/mission.h"
#include "wire/api/puzzle.h"
#include "wire/api/reward.h"

namespace server {
namespace {

// A request that stands for a deed.
void Let(World& world, std::function<void(Player&)> deed) {
  world.api.requests().Add([deed](Player& player, const wire::RequestPuzzleRetire&) {
    deed(player);
    return wire::ResponsePuzzleRetire{};
  });
}

TEST(Missions, AreRewardedOnceAndTold) {
  World world;
  Phone phone = world.NewPlayer();
  Let(world, [](Player& player) { Did(player, Deed::Cook, 1001); });
  for (int cooking = 1; cooking <= 4; ++cooking) {
    ASSERT_EQ(phone.Try(wire::RequestPuzzleRetire{}), ResponseCode::BaseSuccess);
    const auto list = phone.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
    int finished = 0;
    for (const auto& mission : list->_user_mission_list) {
      const bool is_first =
          wire::SymbolDefine::Mission::BeginnerMissions == mission->_mission_category_type &&
          mission->_mission_category_id == 1;
      finished += is_first && mission->_clear_flag;
    }
    EXPECT_EQ(finished, cooking >= 3) << cooking;
    EXPECT_EQ(list->_user_beginner_mission_page_condition_data->_beginner_mission_page_id, 1u);
  }
  int presents = 0;
  const auto box = phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{});
  for (const auto& present : box->_user_presentbox_list) {
    presents +=
        wire::SymbolDefine::PresentRewardable::BeginnerMissions == present->_present_rewardable_type &&
        present->_present_rewardable_id == 1;
  }
  EXPECT_EQ(presents, 1);
}

TEST(Missions, ForgetWhatWasRefused) {
  World world;
  Phone phone = world.NewPlayer();
  Let(world, [](Player& player) {
    Did(player, Deed::Cook, 1001, 3);
    Refuse(ResponseCode::BaseInvalidRequestParam);
  });
  phone.Try(wire::RequestPuzzleRetire{});
  const auto list = phone.Ask<wire::ResponseMissionGetMissionList>(wire::RequestMissionGetMissionList{});
  for (const auto& count : list->_user_mission_clear_way_list) EXPECT_NE(count->_mission_clear_way_id, 1u);
}

}  // namespace
}  // namespace server
