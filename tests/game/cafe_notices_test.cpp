// Notices over the café.

#include <gmock/gmock.h>

#include <optional>
#include <string>
#include <string_view>

#include "engine/draw/label.h"
#include "engine/draw/panel.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_events.h"
#include "game/names.h"
#include "game/uikit/windows/ok_window.h"
#include "state/friends/friend_news.h"
#include "state/player/notice_queue.h"
#include "tests/game/kit_test.h"
#include "tests/state/things.h"
#include "wire/api/customer.h"
#include "wire/api/footprint.h"

namespace game {
namespace {

// Notices wait in a queue that outlives a single test, so it is emptied before and after each one;
// a leftover would otherwise show up as the first notice of the next test.
class CafeNoticesTest : public KitTest {
 protected:
  CafeNoticesTest() {
    while (state::TakeNotice()) continue;
  }
  ~CafeNoticesTest() override {
    while (state::TakeNotice()) continue;
  }
};

TEST_F(CafeNoticesTest, ComeOneAfterTheOther) {
  for (const std::string_view text : {"one", "two", "three"}) state::AddNotice(std::string(text));
  Object& banner = engine::Instantiate("cafe/CafeNotices");
  // Looks at the box before the label, because a hidden banner may still hold the text of its last
  // notice.
  const auto shown = [&] {
    Object& box = *banner.Find("Banner");
    return box.IsActive() ? banner.Find("Label_Notification")->Get<Label>()->text() : "nothing";
  };
  Wait(30);
  EXPECT_EQ(shown(), "one");
  Wait(3 * 60);
  EXPECT_EQ(shown(), "one") << "each notice stays long enough to be read";
  // 300 frames after the start, the first notice has gone and the second has taken its place.
  Wait(60 + 30);
  EXPECT_EQ(shown(), "two");

  // "two" is on the screen when the banner is switched off. It isn't shown again afterwards, but
  // "three" must still be waiting, so nothing may be taken from the queue in the meantime.
  banner.SetActive(false);  // as while the player is editing the layout
  Wait(10 * 60);
  banner.SetActive(true);
  Wait(30);
  EXPECT_EQ(shown(), "three");
  Wait(5 * 60);
  EXPECT_EQ(shown(), "nothing");
  // The banner has already run out of notices once and must still notice a new one.
  state::AddNotice("four");
  Wait(30);
  EXPECT_EQ(shown(), "four");
}

TEST_F(CafeNoticesTest, AreReadOverAWindowButNotOverAStory) {
  Object& notices = engine::Instantiate("cafe/CafeNotices");
  const Object& banner = *notices.Find("Banner");
  const Object& window = OkWindow::Open("…").object();
  {
    // The window is open the whole time, so the story alone decides: the notice is held back in
    // this block and appears once the block has ended.
    const CafeEventsHeld story;
    state::AddNotice("one");
    Wait(30);
    EXPECT_FALSE(banner.IsActive());
  }
  Wait(30);
  EXPECT_TRUE(banner.IsActive());
  EXPECT_GT(notices.Get<engine::Panel>()->Order(), window.Get<engine::Panel>()->Order());
}

TEST_F(CafeNoticesTest, OnlyNewThingsAreAnnounced) {
  state::FriendNews news;
  wire::ResponseFootprintGetList visits;
  visits._other_list = state::ListOf<wire::Other>({{._id = 7, ._user_name = "モリオ"}});
  visits._user_footprint_list = state::ListOf<wire::UserFootprint>({{._id = 1, ._target_user_id = 7}});
  // The first reply only sets what is already known and announces nothing.
  news.UpdateFootprint(visits);
  EXPECT_EQ(state::TakeNotice(), std::nullopt) << "the visit was before the start of the game";
  visits._user_footprint_list = state::ListOf<wire::UserFootprint>(
      {{._id = 1, ._target_user_id = 7}, {._id = 2, ._target_user_id = 7}, {._id = 3, ._target_user_id = 8}});
  // Of the three visits, 1 is known, 2 is new and comes from a user on the list, and 3 is new but
  // its visitor 8 is missing from `_other_list`. That leaves a single notice.
  news.UpdateFootprint(visits);
  EXPECT_EQ(state::TakeNotice(), "【お手伝い】\nモリオさんが\nお手伝いに来ました");
  EXPECT_EQ(state::TakeNotice(), std::nullopt) << "the reply doesn't say who visitor 8 is";

  wire::ResponseCustomerGetReceivedHelpList requests;
  // An empty first reply counts as a start too, so the request in the next one is new.
  news.UpdateCustomerHelp(requests);
  requests._other_list = visits._other_list;
  requests._user_arrival_special_customer_help_list = state::ListOf<wire::UserArrivalSpecialCustomerHelp>(
      {{._id = 1, ._target_user_id = 7, ._user_arrival_special_customer_id = 5}});
  news.UpdateCustomerHelp(requests);
  EXPECT_EQ(state::TakeNotice(), "【応援要請】\nモリオさんから\n応援要請が届きました");
}

}  // namespace
}  // namespace game
