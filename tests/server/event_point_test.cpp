#include "wire/api/event_point.h"

#include "tests/server/world.h"

namespace server {
namespace {

TEST(EventPoints, AnItemRaisesThoseOfTheFestivalThatRuns) {
  constexpr uint64_t kFlag = 103;
  World world;
  world.now = *base::DateTime::Parse("2026-01-03 12:00:00");  // another festival
  Phone phone = world.NewPlayer();
  const wire::RequestEventPointStartByItem use{kFlag};
  EXPECT_EQ(phone.Try(use), ResponseCode::EventPointExpiredByReceived);

  world.now = *base::DateTime::Parse("2026-04-01 12:00:00");
  phone.LogIn();
  EXPECT_EQ(phone.Try(wire::RequestEventPointStartByItem{102}), ResponseCode::BaseInvalidRequestParam);
  const auto reply = phone.Ask<wire::ResponseEventPointStartByItem>(use);
  ASSERT_EQ(reply->_user_event_point_list.size(), 1u);
  const wire::UserEventPoint& points = *reply->_user_event_point_list[0];
  EXPECT_EQ(points._point, 0);
  EXPECT_EQ(points._event_point_up_end_datetime, world.now + base::Span::WholeSeconds(3600));
  EXPECT_EQ(reply->_user_item_list[0]->_num, 0);
  EXPECT_EQ(phone.Try(use), ResponseCode::EventPointAlreadyEventPointUped);
}

}  // namespace
}  // namespace server
