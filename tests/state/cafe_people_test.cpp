// The customers of the café: their paths, seats and plates.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "base/text.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_visits.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/way.h"
#include "state/cafe/way_search.h"
#include "state/orders/cafe_orders.h"
#include "state/story/tutorial_progress.h"
#include "tests/state/full_cafe.h"
#include "tests/state/things.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_passers.h"
#include "wire/structures/user_customers.h"

namespace state {
namespace {

using base::Duration;
using State = WaySearch::NodeState;

// "2,2 3,2"; "-" marks a square from which on the person is invisible.
std::string Text(const std::vector<Point>& way) {
  std::string text;
  for (const Point square : way) text += fmt::format("{}{},{}", text.empty() ? "" : " ", square.x, square.y);
  return text;
}

// Tests put furniture into the player's café first and then call Open, which builds the floor plan
// from that furniture and the visits on top of the plan.
class CafePeopleTest : public ThingsTest {
 protected:
  CafePeopleTest() {
    ThePlayer().tutorial->is_first_tutorial_finished = true;
    ReadTable<wire::Furniture>("Furniture");
    ReadTable<wire::NormalCustomer>("NormalCustomer");
  }

  void Put(uint64_t kind, Point square, Direction direction = Direction::Bottom) {
    FurniturePieces& placed = Furniture().pieces;
    // The number is the count of pieces plus one, so the first piece gets 1, and numbers stay
    // unique as long as nothing is taken out of the list. Whether the square is free isn't checked
    // here.
    placed.push_back(std::make_shared<FurniturePiece>(static_cast<uint32_t>(placed.size()) + 1, kind, square,
                                                      FurnitureSource::Stock, direction));
  }
  // A chair on each side of a table.
  void PutTable(Point square) {
    // With the table at 3,3 the chairs stand at 2,3 and 4,3, so the caller must leave both
    // neighbours in x free.
    Put(101, square);
    Put(201, square - Point{1, 0}, Direction::Left);
    Put(201, square + Point{1, 0}, Direction::Right);
  }
  static Furnishings& Furniture() { return *ThePlayer().cafe->furniture; }
  static CafeOrders& Orders() { return *ThePlayer().cafe->orders; }
  CafeVisits& Open() {
    map_ = std::make_unique<FloorPlan>(engine::Vec3{}, ThePlayer().cafe->furniture);
    // Ordinary orders are prepared only when none is next, so an order that is already waiting
    // isn't touched.
    if (Orders().NextNormalOrder() == nullptr) Orders().PrepareNormalOrders();
    visits_ = std::make_unique<CafeVisits>(*map_);
    return *visits_;
  }
  int TakenChairs() const {
    return static_cast<int>(std::ranges::count_if(map_->PlacedFurniture(), &FurniturePiece::is_in_use));
  }
  // Adds a special guest whose order the player has accepted.
  static void Receive(uint64_t id, Duration rest) {
    wire::UserArrivalSpecialCustomer customer;
    customer._id = id;
    customer._customer_status = static_cast<int32_t>(CustomerStatus::Received);
    customer._return_datetime = DateTimeNow() + rest;
    Orders().special.Update(customer);
  }
  // Declared before visits_ and so destroyed after it, because the visits are built from this
  // plan.
  std::unique_ptr<FloorPlan> map_;
  std::unique_ptr<CafeVisits> visits_;
};

TEST_F(CafePeopleTest, PeopleFindTheirWay) {
  PutTable({3, 3});
  Open();
  // The table stands at 3,3 with chairs at 2,3 and 4,3. From 3,2 to 3,4 the way over the chair
  // takes four steps, and it is preferred to the two steps straight across the table.
  const struct {
    Point from, to;
    std::string way;  // empty: there is none
  } cases[] = {
      {{2, 1}, {2, 1}, "2,1"},
      {{2, 1}, {4, 1}, "2,1 3,1 4,1"},
      {{3, 2}, {3, 3}, "3,2 3,3"},              // over a table if there is no other way
      {{3, 2}, {3, 4}, "3,2 4,2 4,3 4,4 3,4"},  // over a free chair
      {{-1, 3}, {-2, 3}, "-1,3 -2,3"},          // in the street
      {{2, 2}, {-2, 3}, ""},
      {{1, 4}, {0, 4}, ""},  // the shop window
  };
  for (const auto& [from, to, way] : cases) {
    WaySearch search(*map_, from, to);
    // A single call may leave the search unfinished, so it is repeated until the state is no
    // longer Search. The route is read only at Goal; every other end counts as the empty text in
    // the cases.
    State state = State::Search;
    while (state == State::Search) state = search.SearchRoute();
    EXPECT_EQ(state == State::Goal ? Text(search.Route()) : "", way) << Text({from, to});
  }
}

TEST_F(CafePeopleTest, PassersFollowTheirLines) {
  master::Set<wire::PassRoot>({{1, 1}, {2, 1}});
  master::Set<wire::PassRootSequence>({{1, 1, "1,2"}, {2, 2, "3,x,99"}});
  master::Set<wire::PassPoint>({{1, 0, -2}, {2, 3, -2}, {3, 3, -5}, {4, 2, 0}});
  master::Set<wire::PassLine>({{1, 1, 2, false}, {2, 2, 3, true}, {3, 1, 4, false}});
  const auto text = [](uint64_t root) {
    std::string squares;
    for (const auto& [square, hidden] : Passer::WayOf(root))
      squares += fmt::format("{}{},{} ", hidden ? "-" : "", square.x, square.y);
    return squares;
  };
  // The "-" in "-3,-4" is the mark for hidden and not a sign: the square is 3,-4. The hidden line
  // begins at 3,-2, yet 3,-3 can still be seen.
  EXPECT_EQ(text(1), "0,-2 1,-2 2,-2 3,-2 3,-3 -3,-4 -3,-5 ");
  EXPECT_EQ(text(2), "0,-2 1,-1 2,0 ");  // rows missing in the tables are skipped
  EXPECT_EQ(text(3), "");
}

TEST_F(CafePeopleTest, OneGuestForEachTable) {
  PutTable({2, 1});
  PutTable({2, 4});
  CafeVisits& cafe = Open();
  std::vector<CafeVisitPtr> customers;
  std::vector<int> came;
  // Time passes before each question, so 3 is the earliest possible answer. After the second
  // customer at 18 seconds nobody else comes up to 60, although two of the four chairs are still
  // without a guest.
  for (int seconds = 3; seconds <= 60; seconds += 3) {
    Pass(Duration::WholeSeconds(3));
    if (const auto customer = cafe.NextCustomer()) {
      came.push_back(seconds);
      customers.push_back(customer);
    }
  }
  EXPECT_THAT(came, testing::ElementsAre(3, 18));
  EXPECT_NE(customers[0]->order->character_id, customers[1]->order->character_id);

  // A table has only one plate, until the last customer there has eaten.
  std::vector<wire::Id<wire::Dish>> plates;
  cafe.did_place_dish.Add([&](PieceId, wire::Id<wire::Dish> dish) { plates.push_back(dish); });
  for (const auto& customer : customers) {
    ASSERT_TRUE(cafe.FindChair(*customer));
    cafe.SitDown(*customer);
  }
  EXPECT_EQ(TakenChairs(), 2);
  // Customers are served in the order in which they sat down. Each is handed out once, even though
  // neither has a dish yet.
  EXPECT_EQ(cafe.NextToServe(), customers[0]);
  EXPECT_EQ(cafe.NextToServe(), customers[1]);
  EXPECT_EQ(cafe.NextToServe(), nullptr);
  EXPECT_FALSE(cafe.PlaceDish(*customers[0]));  // nothing is cooked
  // The failed PlaceDish leaves the café short of dishes until the customers concerned have left.
  EXPECT_TRUE(cafe.LacksDishes());
  for (const auto& customer : customers) cafe.Leave(customer);
  EXPECT_EQ(TakenChairs(), 0);
  EXPECT_FALSE(cafe.LacksDishes());
  // Each plate reported must be empty, with dish id 0. The matcher also passes if nothing was
  // reported at all.
  EXPECT_THAT(plates, testing::Each(0u));
}

TEST_F(CafePeopleTest, CustomersWithOrdersComeFirst) {
  PutTable({2, 1});
  CafeVisits& cafe = Open();
  const auto ordinary = cafe.NextCustomer();
  ASSERT_TRUE(ordinary);
  ASSERT_TRUE(cafe.FindChair(*ordinary));
  // Three special guests compete for two chairs, one of which an ordinary customer already holds.
  // They are called in by the time they have left, so the one with two minutes is first, and the
  // ordinary visit is closed.
  Receive(1, Minutes(10));
  Receive(2, Minutes(2));
  Receive(3, Minutes(20));
  std::vector<CafeVisitPtr> customers;
  while (const auto customer = cafe.NextCustomer()) customers.push_back(customer);
  ASSERT_EQ(customers.size(), 3u);
  EXPECT_EQ(customers[0]->order->arrival_customer_id, 2u);  // with the least time left
  EXPECT_TRUE(ordinary->is_closed);
  cafe.Leave(ordinary);
  EXPECT_EQ(TakenChairs(), 2);  // hers is still taken
  // Chair 0 means no chair, since Put numbers its pieces from 1. The third guest waits in the
  // street at -1,3 instead.
  EXPECT_EQ(customers[2]->order->chair_id, 0u);
  EXPECT_EQ(customers[2]->order->arrive_point, (Point{-1, 3}));

  // Her time is over: she leaves once and doesn't come back.
  cafe.SitDown(*customers[0]);
  EXPECT_FALSE(cafe.SendExpiredHome());
  // Three minutes outlast her two. SendExpiredHome reports her just once, so a second call finds
  // nobody new.
  Pass(Minutes(3));
  EXPECT_TRUE(cafe.SendExpiredHome());
  EXPECT_FALSE(cafe.SendExpiredHome());
  customers[0]->is_leaving = true;
  cafe.Leave(customers[0]);
  const auto next = cafe.NextCustomer();
  EXPECT_TRUE(!next || next->order->type == CustomerType::Normal);
}

TEST_F(CafePeopleTest, OrdinaryCustomersComeAsLongAsAChairIsLeft) {
  PutTable({2, 1});
  CafeVisits& cafe = Open();
  Receive(1, Minutes(10));
  const auto first = cafe.NextCustomer();
  ASSERT_EQ(first->order->type, CustomerType::Special);
  const auto ordinary = cafe.NextCustomer();
  ASSERT_TRUE(ordinary);
  cafe.Leave(ordinary);
  for (const uint64_t id : {2, 3}) {
    Receive(id, Minutes(10));
    ASSERT_EQ(cafe.NextCustomer()->order->type, CustomerType::Special);
  }
  // In the test with two tables the second ordinary customer came 15 seconds after the first. A
  // whole minute therefore shows that the missing chair, and not the pause between customers,
  // keeps the next one away.
  Pass(Minutes(1));
  EXPECT_FALSE(cafe.NextCustomer());
  first->is_leaving = true;
  cafe.Leave(first);
  EXPECT_TRUE(cafe.NextCustomer()) << "the third customer still waits outside";
}

TEST_F(CafePeopleTest, ASecondVipComesWhileTheFirstIsThere) {
  PutTable({2, 1});
  CafeVisits& cafe = Open();
  wire::UserArrivalVipCustomer first;
  first._id = 1;
  first._return_datetime = DateTimeNow() + Minutes(10);
  Orders().vip.Update(first);
  ASSERT_EQ(cafe.NextCustomer()->order->type, CustomerType::Vip);
  // The second guest becomes due one minute from now, while the first is already in the café.
  Orders().vip.Update(ListOf<wire::UserVipCustomerCondition>(
      {{1, 1, DateTimeNow(), 1}, {2, 2, DateTimeNow() + Minutes(1), 0}}));
  Orders().vip.appear_count = 1;  // by the reply with which the first one came
  EXPECT_FALSE(cafe.IsTimeToAskFor(CustomerType::Vip)) << "the second isn't due yet";
  Pass(Minutes(1));
  EXPECT_TRUE(cafe.IsTimeToAskFor(CustomerType::Vip));
  // Being due isn't enough: with a count of 0 the answer is no, although the time has come.
  Orders().vip.appear_count = 0;
  EXPECT_FALSE(cafe.IsTimeToAskFor(CustomerType::Vip));
}

TEST_F(CafePeopleTest, TheQueueMovesUp) {
  CafeVisits& cafe = Open();
  Orders().takeout_appear_count = 3;
  std::vector<CafeVisitPtr> line;
  for (uint64_t id = 1; id <= 3; ++id) {
    wire::UserArrivalTakeoutCustomer customer;
    customer._id = id;
    customer._customer_status = static_cast<int32_t>(CustomerStatus::Received);
    Orders().Update(customer);
    // Each customer is called in right after the record arrives, so line[0] belongs to id 1. No
    // furniture was put down, so these customers come without a chair.
    line.push_back(cafe.NextCustomer());
    ASSERT_TRUE(line.back());
  }
  // Calling the signal by hand plays a cancelled order. The visit closes without a pleased
  // customer, and the third in line takes place 1; places count from 0.
  line[1]->order->did_canceled();
  EXPECT_TRUE(line[1]->is_closed);
  EXPECT_FALSE(line[1]->is_pleased);
  EXPECT_EQ(cafe.LinePlace(*line[0]), 0);
  EXPECT_EQ(cafe.LinePlace(*line[2]), 1);
}

}  // namespace
}  // namespace state
