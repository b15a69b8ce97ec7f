// Leaving the game and coming back.

#include <filesystem>

#include "engine/files/places.h"
#include "engine/object/world.h"
#include "engine/phone/notifications.h"
#include "game/frame/life_cycle_manager.h"
#include "game/puzzle/screens.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/local_data.h"
#include "state/player/option_local_data_manager.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "tests/game/stand_in_layout.h"
#include "tests/state/things.h"
#include "wire/records.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;

class LifeCycleTest : public state::ThingsTest {
 protected:
  LifeCycleTest() {
    StartAfresh();
    player_.user->is_login = true;
    state::master::Set<wire::Furniture>({{._id = 201, ._category = 2}});
    state::master::Set<wire::Dish>({{._id = 1001}});
    state::master::Set<wire::SpecialCustomer>({{._id = 5}});
    player_.cafe_info->furniture->ReplacePieces(state::ListOf<wire::UserCafeFurniture>({{7, 201}}));
  }
  ~LifeCycleTest() override {
    CancelAllNotifications();
    World::Inst().EndAll();
    StartAfresh();
  }
  static void StartAfresh() {
    std::filesystem::remove_all(DataFolder() / "localdata");
    state::LocalData::Init();
    LifeCycleManager::Inst();
  }

  void Cook(int minutes) {
    player_.cafe_info->UpdateData(state::ListOf<wire::UserCooking>(
        {{._id = 1,
          ._user_cafe_furniture_id = 7,
          ._dish_id = 1001,
          ._cooking_end_time = state::DateTimeNow() + state::Minutes(minutes),
          ._cooking_add_num = 20}}));
  }
  // The scheduled notifications, with the minutes until each.
  static std::vector<std::pair<int, int64_t>> Leave() {
    World::Inst().TellPause(true);
    std::vector<std::pair<int, int64_t>> notices;
    for (const Notification& notice : ScheduledNotifications()) {
      notices.emplace_back(notice.id, (notice.time - TheClock().WallClock()).ticks / state::Minutes(1).ticks);
    }
    return notices;
  }

  state::GameDataInfo& player_ = state::GameDataInfo::Inst();
};

TEST_F(LifeCycleTest, TellsThePlayerWhatWillHaveHappened) {
  EXPECT_THAT(Leave(), IsEmpty());
  Cook(30);
  EXPECT_THAT(Leave(), ElementsAre(Pair(LifeCycleManager::Cooking, 30)));
  state::OptionLocalDataManager::ToggleNotice(state::OptionDefine::OptionsNotice::Cooking);
  EXPECT_THAT(Leave(), IsEmpty());

  // Of three guests, the second leaves during the quiet hours.
  using wire::SymbolDefine::CustomerStatus;
  const auto customer = [](uint64_t id, int minutes, CustomerStatus status = CustomerStatus::Coming) {
    return wire::UserArrivalSpecialCustomer{
        ._id = id,
        ._special_customer_id = 5,
        ._return_datetime = state::DateTimeNow() + state::Minutes(minutes),
        ._customer_status = static_cast<int32_t>(status)};
  };
  player_.cafe_info->order->special.UpdateData(state::ListOf<wire::UserArrivalSpecialCustomer>(
      {customer(1, 100), customer(2, 200), customer(3, 300), customer(4, 400, CustomerStatus::Clear)}));
  const std::vector<int64_t> seconds = player_.cafe_info->order->special.SecondsToNotices();
  ASSERT_EQ(seconds.size(), 3u);
  const int64_t quiet =
      (TheClock().WallClock().ticks / state::Minutes(1).ticks + seconds[1] / 60) % (24 * 60);
  state::OptionLocalDataManager::ToggleQuietHours();
  state::OptionLocalDataManager::SetQuietHours(static_cast<int>(quiet / 60), static_cast<int>(quiet % 60),
                                               static_cast<int>((quiet + 2) % 1440 / 60),
                                               static_cast<int>((quiet + 2) % 60));
  EXPECT_THAT(Leave(), ElementsAre(Pair(1000, seconds[0] / 60), Pair(1001, seconds[2] / 60)));
}

TEST_F(LifeCycleTest, ComingBackCancelsEveryNotice) {
  const StandInLayout scene("scenes/Puzzle", "<scene/>");
  OpenFirst(ShowPuzzleMap{});
  LifeCycleManager::Inst().is_playing_puzzle = true;
  Cook(30);
  std::vector<std::string> story;
  LifeCycleManager::Inst().did_leave.Add([&] { story.emplace_back("left"); });
  LifeCycleManager::Inst().did_come_back.Add([&] { story.emplace_back("back"); });
  EXPECT_EQ(Leave().size(), 1u);
  World::Inst().TellPause(false);
  EXPECT_THAT(ScheduledNotifications(), IsEmpty());
  EXPECT_THAT(story, ElementsAre("left", "back"));

  player_.user->is_login = false;  // at the title there are no notifications
  EXPECT_THAT(Leave(), IsEmpty());
}

}  // namespace
}  // namespace game
