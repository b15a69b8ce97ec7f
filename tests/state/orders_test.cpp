/*
 * Feeds CafeOrders with rows like those in the server's replies and checks the orders made from
 * them. The rows hold ids only; names, dishes and steps come from the master tables that the
 * fixture fills, so those have to be set before an order is made. Special, VIP, ordinary and
 * takeout guests are covered, and so are calls for help from other players. Time matters in
 * several tests, which move the clock with Pass() or choose when a guest leaves.
 */
#include <cstdint>
#include <optional>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/orders/cafe_orders.h"
#include "state/player/notice_queue.h"
#include "tests/state/things.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_customers.h"
#include "wire/structures/user_kitchen.h"

namespace state {
namespace {

using testing::ElementsAre;
using testing::Pair;

// Values of _customer_status, which the rows carry as plain numbers.
constexpr int32_t kComing = 1, kReceived = 2, kClear = 3, kTimeup = 4;

class OrdersTest : public ThingsTest {
 protected:
  OrdersTest() {
    master::Set<wire::SpecialCustomer>(
        {{._id = 5, ._name = "モモ", ._character_asset_id = 55, ._words = "あの…"}});
    master::Set<wire::VipCustomer>({{._id = 6, ._name = "大使"}});
    // The last three numbers of a row are the steps of a dish: the first order needs 4 + 6 + 8 =
    // 18 in all.
    master::Set<wire::SpecialCustomerOrder>({{1, 5, 1001, 4, 6, 8}, {2, 5, 1002, 1, 1, 1}});
    master::Set<wire::NormalCustomer>({{1, 77}});
  }

  // A special guest who leaves after this many minutes.
  wire::UserArrivalSpecialCustomer Customer(uint64_t id, int32_t status, int64_t minutes = 60) const {
    // Negative minutes make a guest who should have left already.
    return {._id = id,
            ._special_customer_id = 5,
            ._return_datetime = DateTimeNow() + Minutes(minutes),
            ._customer_status = status};
  }

  CafeOrders orders_;
};

TEST_F(OrdersTest, AnOrderIsUpdatedInPlace) {
  orders_.special.Update(Customer(30, kComing));
  // The order is held across the next updates. IsTaken() below turns true through this same
  // pointer, so an update has to change the order and not replace it.
  const auto order = orders_.special.Find(30);
  ASSERT_TRUE(order);
  EXPECT_EQ(order->customer_name, "モモ");
  EXPECT_FALSE(order->IsTaken());

  orders_.special.Update(
      ListOf<wire::UserArrivalSpecialCustomer>({Customer(30, kReceived), Customer(31, kComing)}));
  // Row 82 belongs to guest 99 and row 83 names order 404, which has no master row. Guest 30 keeps
  // 80 and 81.
  orders_.special.Update(ListOf<wire::UserArrivalSpecialCustomerOrder>(
      {{80, 30, 1, true, false, false}, {81, 30, 2}, {82, 99, 1}, {83, 30, 404}}));
  EXPECT_TRUE(order->IsTaken());
  ASSERT_EQ(order->Dishes().size(), 2u) << "other guests' dishes and unknown ones are left out";
  // Only the first of the steps 4, 6 and 8 is delivered, hence 4 of 18.
  EXPECT_EQ(order->Dishes()[0].Total(), (Tally{4, 18}));
  EXPECT_TRUE(order->IsAnyStepDelivered());
  EXPECT_FALSE(order->IsAllComplete());

  orders_.special.Update(ListOf<wire::UserArrivalSpecialCustomer>({Customer(31, kReceived)}));
  EXPECT_EQ(orders_.special.Find(30), order) << "orders that are missing in a reply are kept";
  EXPECT_EQ(orders_.special.VisitCount(), 2);
}

TEST_F(OrdersTest, GuestsLeaveInTime) {
  const struct {
    int32_t status;
    int64_t minutes;
    bool expired;
    int64_t notice;
  } cases[] = {
      {kComing, -1, false, 0},   {kReceived, 120, false, 5400}, {kReceived, 30, false, 0},
      {kReceived, 29, false, 0}, {kReceived, 0, true, 0},       {kTimeup, 60, true, 1800},
  };
  // The notice is due 30 minutes before the guest leaves: 120 minutes give 7200 - 1800 = 5400
  // seconds. At 30 minutes or less it is 0. A guest who is still coming doesn't expire, even with
  // a time in the past, while the status kTimeup expires an order with an hour left.
  for (const auto& c : cases) {
    SpecialOrder order;
    order.UpdateCustomer(Customer(1, c.status, c.minutes));
    EXPECT_EQ(order.IsExpired(), c.expired) << c.status << " with " << c.minutes;
    EXPECT_EQ(order.SecondsToNotice(), c.notice) << c.status << " with " << c.minutes;
  }
}

TEST_F(OrdersTest, ClosedOrdersAreReportedOnce) {
  while (TakeNotice()) continue;
  // Both guests are closed, but only the cleared order gives a notice. The one whose time is up
  // and the VIP leave the queue empty.
  orders_.special.UpdateClosed(
      ListOf<wire::UserArrivalSpecialCustomer>({Customer(30, kClear), Customer(31, kTimeup)}));
  orders_.vip.UpdateClosed(ListOf<wire::UserArrivalVipCustomer>({{._id = 32, ._vip_customer_id = 6}}));
  EXPECT_EQ(orders_.special.TakeClosed().size(), 2u);
  EXPECT_EQ(orders_.vip.TakeClosed().size(), 1u);
  // TakeClosed() hands the orders over, so a second call finds none.
  EXPECT_TRUE(orders_.special.TakeClosed().empty());
  EXPECT_EQ(TakeNotice(), "【オーダークリア】\nモモ\nオーダークリアしました");
  EXPECT_EQ(TakeNotice(), std::nullopt);
}

TEST_F(OrdersTest, SpecialGuestsComeForPointsAndOthersInTime) {
  orders_.special.Update(ListOf<wire::UserSpecialCustomerCondition>({{1, 5, 9, 0}}));
  orders_.vip.Update(ListOf<wire::UserVipCustomerCondition>({{1, 6, DateTimeNow() + Minutes(1), 0}}));
  const auto& special = orders_.GetCondition(CustomerType::Special).at(0);
  const auto& vip = orders_.GetCondition(CustomerType::Vip).at(0);
  EXPECT_FALSE(special->IsArrival() || vip->IsArrival());
  // Five points on top of 9 stop at 10, which is enough for the special guest to arrive.
  orders_.AddArrivalPoint(5);
  // Reaches the VIP's time exactly, and that already counts as arrived.
  Pass(Minutes(1));
  EXPECT_TRUE(special->IsArrival() && vip->IsArrival());
  EXPECT_EQ(special->arrival_point, 10);
  // The row now names arrival 30, so the guest is on the way and no longer waits for points.
  orders_.special.Update(ListOf<wire::UserSpecialCustomerCondition>({{1, 5, 0, 30}}));
  EXPECT_TRUE(special->IsComing());
}

TEST_F(OrdersTest, OrdinaryGuestsNeverRunOut) {
  EXPECT_EQ(orders_.NextNormalOrder(), nullptr);
  orders_.PrepareNormalOrders();
  // Asking for more orders than were prepared must go on giving guests, with ids counted from 0.
  for (uint64_t id = 0; id < 20; ++id) EXPECT_EQ(orders_.NextNormalOrder()->arrival_customer_id, id);
  const auto customer = orders_.NextNormalOrder();
  EXPECT_EQ(customer->character_id, 77u);
  customer->SetOrderDish();
  EXPECT_EQ(customer->order_dish_id, 0u) << "there are no dishes on the trays";

  // Without any ordinary guest in the master data, an order still can be made, with character 0.
  master::Set<wire::NormalCustomer>({});
  EXPECT_EQ(NormalOrder(1).character_id, 0u);
}

TEST_F(OrdersTest, HelpNeedsItsGuestItsDishesAndItsOwner) {
  // Only help 1 is complete. Guest 31 of help 2 isn't in the reply, owner 8 of help 3 isn't among
  // the players, and guest 32 of help 4 has no dishes.
  const auto helps =
      ListOf<wire::UserArrivalSpecialCustomerHelp>({{1, 7, 30}, {2, 7, 31}, {3, 8, 30}, {4, 7, 32}});
  const auto customers = ListOf<wire::OtherArrivalSpecialCustomer>(
      {{30, 7, 5, DateTimeNow() + Minutes(5), {}, kReceived}, {32, 7, 5}});
  const auto dishes = ListOf<wire::OtherArrivalSpecialCustomerOrder>({{80, 7, 30, 1, true, false, false}});
  const auto players = ListOf<wire::Other>({{._id = 7, ._user_name = "ハナ"}});

  const auto orders = HelpSpecialOrder::FromReply(helps, customers, dishes, &players);
  ASSERT_EQ(orders.size(), 1u);
  EXPECT_EQ(orders[0]->target_user_name, "ハナ");
  EXPECT_EQ(orders[0]->help_id, 1u);
  EXPECT_TRUE(orders[0]->IsTaken() && orders[0]->is_help);
  EXPECT_EQ(orders[0]->Dishes()[0].GetClearCount(), 1);
  // Without the list, owners aren't checked, so help 3 stays as well.
  EXPECT_EQ(HelpSpecialOrder::FromReply(helps, customers, dishes).size(), 2u)
      << "during a visit, the list of players isn't needed";
}

TEST_F(OrdersTest, ACallIsNewUntilThePlayerHelpsOrSeesIt) {
  // Builds new orders on each call, as a new reply does. What is new must therefore be remembered
  // outside the orders.
  const auto hear = [&](int delivered, uint64_t call = 1) {
    orders_.special.UpdateHelps(HelpSpecialOrder::FromReply(
        ListOf<wire::UserArrivalSpecialCustomerHelp>({{._id = call,
                                                       ._target_user_id = 7,
                                                       ._user_arrival_special_customer_id = 30,
                                                       ._delivery_count = delivered}}),
        ListOf<wire::OtherArrivalSpecialCustomer>({{30, 7, 5, DateTimeNow() + Minutes(5), {}, kReceived}}),
        ListOf<wire::OtherArrivalSpecialCustomerOrder>({{80, 7, 30, 1}})));
    return orders_.special.HasNewCall();
  };
  EXPECT_FALSE(orders_.special.HasNewCall());
  EXPECT_TRUE(hear(0));
  EXPECT_TRUE(hear(0)) << "the call stays new if it is received again";
  // Takes the id of the guest's arrival, not the id of the call.
  orders_.special.AnswerCall(30);
  EXPECT_FALSE(orders_.special.HasNewCall());
  EXPECT_FALSE(hear(1));

  // The guest is the same, so a call is recognized by its own id.
  EXPECT_TRUE(hear(0, 2)) << "another call is new";
  orders_.SeeCalls();
  EXPECT_FALSE(hear(0, 2));
  EXPECT_TRUE(hear(0, 3));
}

TEST_F(OrdersTest, ATakeoutGuestPaysAsThePlayerCooksNow) {
  master::Set<wire::Dish>({{._id = 1001, ._name = "トースト", ._price = 100, ._exp = 10}});
  master::Set<wire::Grade>({{1, 1001, 0}, {2, 1001, 2}});
  master::Set<wire::TakeoutCustomer>({{._id = 3, ._name = "ゴロー"}});
  orders_.Update(wire::UserArrivalTakeoutCustomer{40, 3, kReceived, 1001, 3, 1, 50, 5});
  const auto& order = orders_.TakeoutOrders().at(0);
  EXPECT_EQ(order->customer_name, "ゴロー");
  EXPECT_EQ(order->DishName(), "トースト");
  // Three dishes at 100 coins plus 50 from the guest make 350; three times 10 points plus 5 make
  // 35.
  EXPECT_EQ(order->RewardCoin(), 350);
  EXPECT_EQ(order->RewardPoint(), 35);

  auto& dishes = *ThePlayer().cafe->dishes;
  dishes.Update(ListOf<wire::UserDish>({{1, 1001, 8}}));
  dishes.BeginWith(ListOf<wire::UserGrade>({{1, 1001, 2}}));
  EXPECT_EQ(order->DishStockCount(), 8);
  // The better grade raises the price to 110, so 3 * 110 + 50 = 380. The order was made before
  // that, so the reward is worked out when asked for.
  EXPECT_EQ(order->RewardCoin(), 380);
}

}  // namespace
}  // namespace state
