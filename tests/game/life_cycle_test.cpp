// Leaving the game and coming back.

#include "game/frame/life_cycle.h"

#include <cstdint>
#include <filesystem>
#include <string>
#include <utility>
#include <vector>

#include "engine/files/places.h"
#include "engine/object/world.h"
#include "engine/phone/notifications.h"
#include "engine/routine/worker.h"
#include "game/puzzle/screens.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/orders/cafe_orders.h"
#include "state/player/local_data.h"
#include "state/player/options.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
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
  // Sets up a logged-in player in the café who owns piece 7 of furniture 201. Cook puts its dish
  // on that piece, so the pieces have to be in place before the stoves are updated.
  LifeCycleTest() {
    StartAfresh();
    state::current_scene = state::Scene::Cafe;
    player_.user->is_login = true;
    state::master::Set<wire::Furniture>({{._id = 201, ._category = 2}});
    state::master::Set<wire::Dish>({{._id = 1001}});
    state::master::Set<wire::SpecialCustomer>({{._id = 5}});
    player_.cafe->furniture->ReplacePieces(state::ListOf<wire::UserCafeFurniture>({{7, 201}}));
    player_.cafe->UpdateStoves();
  }
  // The world ends first, so that the objects of this test are gone before the local data is
  // deleted under them.
  ~LifeCycleTest() override {
    TheWorld().EndAll();
    StartAfresh();
  }
  static void StartAfresh() {
    engine::FinishWork();  // options may still be being written
    std::filesystem::remove_all(DataFolder() / "localdata");
    // The files are deleted by now, so reading again replaces what memory still holds from an
    // earlier test.
    state::LocalData::ReadAgain();
    TheLifeCycle();
  }

  // Every call uses cooking id 1 on the same piece, so a second call moves the end of the cooking
  // instead of adding another dish.
  void Cook(int minutes) {
    player_.cafe->UpdateCookings(state::ListOf<wire::UserCooking>(
        {{._id = 1,
          ._user_cafe_furniture_id = 7,
          ._dish_id = 1001,
          ._cooking_end_time = state::DateTimeNow() + state::Minutes(minutes),
          ._cooking_add_num = 20}}));
  }
  // The scheduled notifications, with the minutes until each.
  static std::vector<std::pair<int, int64_t>> Leave() {
    // The notices are scheduled as a reaction to the pause, so the list is read after it.
    TheWorld().TellPause(true);
    std::vector<std::pair<int, int64_t>> notices;
    for (const Notification& notice : ScheduledNotifications()) {
      // The division drops the rest: a notice 29 minutes and 59 seconds away would be listed as
      // 29.
      notices.emplace_back(notice.id, (notice.time - TheClock().Utc()).ticks / state::Minutes(1).ticks);
    }
    return notices;
  }

  state::Player& player_ = state::ThePlayer();
};

TEST_F(LifeCycleTest, SchedulesANoticeForEachFutureEvent) {
  EXPECT_THAT(Leave(), IsEmpty());
  Cook(30);
  // Half a second later the dish needs a little less than 30 minutes. A notice at a time rounded
  // down would give 29 below, so the expected 30 shows that it doesn't come before the dish is
  // done.
  TheClock().StepBy(0.5);
  EXPECT_THAT(Leave(), ElementsAre(Pair(LifeCycle::Cooking, 30)));  // not a moment too early
  // Losing the focus after a pause schedules again but must not double the notice.
  TheLifeCycle().SetFocus(false);
  EXPECT_EQ(ScheduledNotifications().size(), 1u);
  TheLifeCycle().SetFocus(true);
  EXPECT_THAT(ScheduledNotifications(), IsEmpty());
  TheLifeCycle().SetFocus(false);
  // The dish changes after the notice was scheduled for it. Quitting has to schedule anew, or the
  // notice would still be about 30 minutes away and fail the check for more than 40.
  Cook(45);
  TheWorld().TellQuit();
  ASSERT_EQ(ScheduledNotifications().size(), 1u);
  EXPECT_GT(ScheduledNotifications()[0].time, TheClock().Utc() + state::Minutes(40))
      << "as it was at the end";
  // The dish is still cooking, so an empty list shows that the option alone holds the notice back.
  state::Options::ToggleNotice(state::NoticeKind::Cooking);
  EXPECT_THAT(Leave(), IsEmpty());

  // Of three customers, the second leaves during the quiet hours.
  using wire::CustomerStatus;
  const auto customer = [](uint64_t id, int minutes, CustomerStatus status = CustomerStatus::Coming) {
    return wire::UserArrivalSpecialCustomer{
        ._id = id,
        ._special_customer_id = 5,
        ._return_datetime = state::DateTimeNow() + state::Minutes(minutes),
        ._customer_status = static_cast<int32_t>(status)};
  };
  // The fourth customer has the status Clear and gets no notice, which leaves three entries in
  // SecondsToNotices.
  player_.cafe->orders->special.Update(state::ListOf<wire::UserArrivalSpecialCustomer>(
      {customer(1, 100), customer(2, 200), customer(3, 300), customer(4, 400, CustomerStatus::Clear)}));
  const std::vector<int64_t> seconds = player_.cafe->orders->special.SecondsToNotices();
  ASSERT_EQ(seconds.size(), 3u);
  // The minute of the day at which the second notice is due. At 23:50, which is minute 1430, a
  // notice 200 minutes away gives 1630 % 1440 = 190, or 3:10.
  const int64_t quiet =
      (TheClock().WallClock().ticks / state::Minutes(1).ticks + seconds[1] / 60) % (24 * 60);
  state::Options::ToggleQuietHours();
  // Quiet hours of two minutes, beginning with the minute of the second notice, so the others lie
  // far outside. The end may fall on the next day: from 1439, or 23:59, it is 1441 % 1440 = 1, or
  // 0:01.
  state::Options::SetQuietHours(static_cast<int>(quiet / 60), static_cast<int>(quiet % 60),
                                static_cast<int>((quiet + 2) % 1440 / 60),
                                static_cast<int>((quiet + 2) % 60));
  // The ids count the notices that are kept, so the third customer gets 1001 and not 1002.
  EXPECT_THAT(Leave(), ElementsAre(Pair(1000, seconds[0] / 60), Pair(1001, seconds[2] / 60)));
}

TEST_F(LifeCycleTest, ComingBackCancelsEveryNotice) {
  // The scene is an empty element, as this test looks at notices and events and at nothing in the
  // puzzle.
  const StandInLayout scene("scenes/Puzzle", "<scene/>");
  OpenFirst(ShowPuzzleMap{});
  const Undisturbed puzzle;
  Cook(30);
  std::vector<std::string> story;
  TheLifeCycle().did_leave.Add([&] { story.emplace_back("left"); });
  TheLifeCycle().did_come_back.Add([&] { story.emplace_back("back"); });
  EXPECT_EQ(Leave().size(), 1u);
  TheWorld().TellPause(false);
  EXPECT_THAT(ScheduledNotifications(), IsEmpty());
  // One pause and one return fire each event once, in this order.
  EXPECT_THAT(story, ElementsAre("left", "back"));

  player_.user->is_login = false;  // at the title there are no notifications
  EXPECT_THAT(Leave(), IsEmpty());
}

// The player may end the game at the title, where the café isn't loaded yet.
TEST_F(LifeCycleTest, AtTheTitleTheNoticesOfTheLastTimeStay) {
  state::current_scene = state::Scene::Title;
  // Put there directly, as if left over from the last time the game ran.
  ScheduleNotifications({{LifeCycle::Cooking, TheClock().Utc() + state::Minutes(5)}});
  const auto last_time = ElementsAre(Pair(LifeCycle::Cooking, 5));
  // Gaining focus, leaving, coming back and quitting would each cancel or replace the notice in
  // the café. At the title none of them may touch it.
  TheLifeCycle().SetFocus(true);
  EXPECT_THAT(Leave(), last_time);
  TheWorld().TellPause(false);
  EXPECT_THAT(Leave(), last_time);
  TheWorld().TellQuit();
  EXPECT_EQ(ScheduledNotifications().size(), 1u);

  // In the café, leaving replaces the old notices with those for the present state.
  state::current_scene = state::Scene::Cafe;
  EXPECT_THAT(Leave(), IsEmpty());  // nothing cooks any more
}

}  // namespace
}  // namespace game
