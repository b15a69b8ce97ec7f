// News over the café: which there are, and how they are shown.

#include <gmock/gmock.h>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "state/friends/friend_news.h"
#include "state/player/notice_queue.h"
#include "tests/game/kit_test.h"
#include "tests/state/things.h"
#include "wire/api/customer.h"
#include "wire/api/footprint.h"

namespace game {
namespace {

class CafeNoticesTest : public KitTest {
 protected:
  CafeNoticesTest() {
    while (TakeNotice()) continue;
  }
  ~CafeNoticesTest() override {
    while (TakeNotice()) continue;
  }
};

TEST_F(CafeNoticesTest, ComeOneAfterTheOther) {
  for (const std::string_view text : {"one", "two", "three"}) AddNotice(std::string(text));
  Object& banner = engine::Instantiate("cafe/CafeNotification");
  const auto shown = [&] {
    Object& box = *banner.Find("Banner");
    return box.IsActive() ? banner.Find("Label_Notification")->Get<Label>()->text() : "nothing";
  };
  Wait(30);
  EXPECT_EQ(shown(), "one");
  Wait(3 * 60);
  EXPECT_EQ(shown(), "one") << "there is time to read it";
  Wait(60 + 30);
  EXPECT_EQ(shown(), "two");

  banner.SetActive(false);  // the player furnishes his café
  Wait(10 * 60);
  banner.SetActive(true);
  Wait(30);
  EXPECT_EQ(shown(), "three");
  Wait(5 * 60);
  EXPECT_EQ(shown(), "nothing");
  AddNotice("four");
  Wait(30);
  EXPECT_EQ(shown(), "four");
}

TEST_F(CafeNoticesTest, OnlyWhatIsNewIsNews) {
  FriendNews news;
  wire::ResponseFootprintGetList visits;
  visits._other_list = ListOf<wire::Other>({{._id = 7, ._user_name = "モリオ"}});
  visits._user_footprint_list = ListOf<wire::UserFootprint>({{._id = 1, ._target_user_id = 7}});
  news.UpdateFootprint(visits);
  EXPECT_EQ(TakeNotice(), std::nullopt) << "he came before the game began";
  visits._user_footprint_list = ListOf<wire::UserFootprint>(
      {{._id = 1, ._target_user_id = 7}, {._id = 2, ._target_user_id = 7}, {._id = 3, ._target_user_id = 8}});
  news.UpdateFootprint(visits);
  EXPECT_EQ(TakeNotice(), "【お手伝い】\nモリオさんが\nお手伝いに来ました");
  EXPECT_EQ(TakeNotice(), std::nullopt) << "nobody knows the other one";

  wire::ResponseCustomerGetReceivedHelpList requests;
  news.UpdateCustomerHelp(requests);
  requests._other_list = visits._other_list;
  requests._user_arrival_special_customer_help_list = ListOf<wire::UserArrivalSpecialCustomerHelp>(
      {{._id = 1, ._target_user_id = 7, ._user_arrival_special_customer_id = 5}});
  news.UpdateCustomerHelp(requests);
  EXPECT_EQ(TakeNotice(), "【応援】\nモリオさんのお店が\n応援を待っています");
}

}  // namespace
}  // namespace game
