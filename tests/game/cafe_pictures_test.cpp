// Draws cafés for people to look at, in build/tests/test-game/pictures/.

#include <fmt/format.h>

#include <cmath>
#include <cstdint>

#include "game/characters/cafe_people.h"
#include "state/orders/cafe_orders.h"
#include "state/story/tutorial_progress.h"
#include "tests/game/cafe_screen_test.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/user_customers.h"

namespace game {
namespace {

class CafePicturesTest : public CafeScreenTest {
 protected:
  // Hides the base's function of the same name, which opens 320 by 568. At twice that size a
  // layout unit is a whole pixel, so the pictures come out sharper.
  static void SetUpTestSuite() { Open(640, 1136); }
};

TEST_F(CafePicturesTest, ATableWithFourChairs) {
  Add(107, {2, 2});
  Add(201, {1, 2}, state::Direction::Left);
  Add(201, {4, 2}, state::Direction::Right);
  Add(202, {2, 1}, state::Direction::Top);
  Add(202, {3, 3}, state::Direction::Bottom);
  Add(601, {4, 4});
  Add(501, {5, 5});
  Add(301, {5, 0});
  Add(3, {1, 5});
  Add(806, {6, 2}, state::Direction::Right);
  Add(807, {3, 6}, state::Direction::Top);
  Show();
  Picture("cafe_6x6");
}

TEST_F(CafePicturesTest, TheFullestCafe) {
  state::FillCafe();
  Show();
  // This has to follow Show, which makes the map that takes the dishes. The remainder spreads them
  // over 1002 to 1021, so piece 25 gets dish 1007.
  for (const auto& item : map->Plan().GetPieces(state::FurnitureCategory::Table))
    map->SetFurnitureDish(item->piece_id, 1002 + uint64_t{item->piece_id} % 20);
  for (const float size : {0.5f, 1.3f, 2.0f}) {
    // Zooms by feedback: the wheel turns by five times the remaining difference until the view is
    // within 0.01 of the wanted size. The initial 1 is no measurement; it just lets the loop
    // begin.
    for (float off = 1; std::abs(off) > 0.01f; off = map->Camera().ViewSize() - size) {
      TheInput().FeedWheel(5 * off);
      ASSERT_TRUE(app->Step());
    }
    Picture(fmt::format("cafe_10x10_{}", size));
  }
}

// Guests on four sides of a table, in the queue at the window, and the coach.
TEST_F(CafePicturesTest, Guests) {
  Add(101, {2, 2});
  Add(201, {1, 2}, state::Direction::Left);
  Add(201, {3, 2}, state::Direction::Right);
  Add(202, {2, 1}, state::Direction::Top);
  Add(202, {2, 3}, state::Direction::Bottom);
  state::ReadTable<wire::NormalCustomer>("NormalCustomer");
  state::ReadTable<wire::SpecialCustomer>("SpecialCustomer");
  state::ReadTable<wire::TakeoutCustomer>("TakeoutCustomer");
  state::ReadTable<wire::VipCustomer>("VipCustomer");
  state::ThePlayer().tutorial->is_first_tutorial_finished = true;
  state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  orders.takeout_appear_count = 3;
  // Fills the fields that the three wire types share. The return time is set, an hour ahead, just
  // for types that have such a field, so one lambda serves them all.
  const auto arrive = [&]<typename Customer>(Customer customer, uint64_t id) {
    customer._id = id;
    customer._customer_status = static_cast<int32_t>(state::CustomerStatus::Received);
    if constexpr (requires { customer._return_datetime; })
      customer._return_datetime = state::DateTimeNow() + state::Minutes(60);
    return customer;
  };
  for (uint64_t id = 1; id <= 3; ++id) {
    wire::UserArrivalTakeoutCustomer takeout = arrive(wire::UserArrivalTakeoutCustomer(), id);
    // The remainder alternates the kinds: ids 1, 2 and 3 become kinds 2, 1 and 2.
    takeout._takeout_customer_id = 1 + id % 2;
    orders.Update(takeout);
    wire::UserArrivalSpecialCustomer special = arrive(wire::UserArrivalSpecialCustomer(), id);
    special._special_customer_id = 1 + id % 2;
    orders.special.Update(special);
  }
  wire::UserArrivalVipCustomer vip = arrive(wire::UserArrivalVipCustomer(), 1);
  vip._vip_customer_id = 1;
  orders.vip.Update(vip);
  Show();
  auto& people = *TheWorld().FindComponent<CafePeople>();
  people.Init(*map, nullptr);
  TheClock().SetScale(4);
  // 540 frames are 9 seconds at 60 frames a second, and at scale 4 they give the guests 36 seconds
  // to reach their places.
  Steps(15 * 36);
  TheClock().SetScale(1);
  Picture("cafe_orders");
}

}  // namespace
}  // namespace game
