// Help with orders between friends, and from neighbours.

#include <gmock/gmock.h>

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "server/answers/friends.h"
#include "server/rules/others.h"
#include "server/rules/wealth.h"
#include "tests/server/world.h"
#include "wire/records.h"

namespace server {
namespace {

using wire::CustomerStatus;
using wire::PresentRewardable;

// Two players who are friends from the start: owner has the guest, and helper brings dishes.
// Deliver and Call send the owner's requests, Help and Calls the helper's. Deliver and Help name a
// dish by its index in orders, so LetGuestOrder has to run before them, and again for the next
// guest.
class OrderHelps : public testing::Test {
 protected:
  // The stock is set to ninety, and the first test relies on this number when it counts what a
  // delivery takes.
  OrderHelps() {
    world.Change(owner, [this](Player& player) { BecomeFriends(player, OpenOther(player, helpers_id)); });
    for (Phone* phone : {&owner, &helper}) {
      world.Change(*phone, [](Player& player) {
        for (const auto* dish : player.dishes.Everything()) player.dishes.Change(*dish)._num = 90;
      });
    }
  }
  // Adds the first special guest, with an order for three dishes.
  wire::Id<wire::UserArrivalSpecialCustomer> LetGuestOrder() {
    wire::Id<wire::UserArrivalSpecialCustomer> id;
    // The visit is written straight into the player's data, so no coins have to be earned first.
    // The guest leaves after 50400 s, which is 14 hours.
    world.Change(owner, [&](Player& player) {
      id = player.special_guests
               .Add({._special_customer_id = 1,
                     ._return_datetime = player.now + base::Duration::WholeSeconds(50400),
                     ._customer_status = static_cast<int32_t>(CustomerStatus::Coming)})
               ._id;
    });
    const auto taken = owner.Ask<wire::ResponseCustomerTouchSpecial>(wire::RequestCustomerTouchSpecial{id});
    orders = taken->_arrival_special_customer_order_list.Elements();
    return id;
  }
  ResponseCode Deliver(size_t dish, int32_t step) {
    return owner.Try(wire::RequestCustomerDeliverySpecial{orders.at(dish)->_id, step});
  }
  ResponseCode Help(size_t dish, int32_t step) {
    return helper.Try(wire::RequestCustomerDeliverySpecialHelp{orders.at(dish)->_id, step});
  }
  ResponseCode Call(wire::Id<wire::UserArrivalSpecialCustomer> guest) {
    return owner.Try(wire::RequestCustomerSendSpecialHelpRequest{guest});
  }
  auto Calls() {
    return helper.Ask<wire::ResponseCustomerGetReceivedHelpList>(wire::RequestCustomerGetReceivedHelpList{});
  }
  auto List() { return owner.Ask<wire::ResponseCustomerGetList>(wire::RequestCustomerGetList{}); }
  // Returns the presents given for one reason. It also replaces senders with the people of the
  // whole box, whatever the reason, so senders must be checked before the next call.
  std::vector<std::shared_ptr<wire::UserPresentbox>> Presents(Phone& phone, PresentRewardable why) {
    const auto box = phone.Ask<wire::ResponseRewardGetList>(wire::RequestRewardGetList{});
    auto presents = box->_user_presentbox_list.Elements();
    std::erase_if(presents, [&](const auto& each) { return why != each->_present_rewardable_type; });
    senders = box->_other_list.Elements();
    return presents;
  }

  // The order of these members matters: the phones are made by the world, and the ids are read
  // from the phones' accounts.
  World world;
  Phone owner = world.NewPlayer(), helper = world.NewPlayer();
  const wire::Id<wire::User> owners_id = owner.account._user_id, helpers_id = helper.account._user_id;
  std::vector<std::shared_ptr<wire::UserArrivalSpecialCustomerOrder>> orders;
  std::vector<std::shared_ptr<wire::Other>> senders;
};

// The order has three dishes with three steps each, nine deliveries in all. The owner makes six of
// them and the helper three: step 2 of dish 0, step 1 of dish 1 and step 3 of dish 2.
TEST_F(OrderHelps, TheOwnerAndAFriendDeliverTogether) {
  using enum ResponseCode;
  const auto guest = LetGuestOrder();
  EXPECT_EQ(Call(guest), CustomerNotHelpCallOneDeliveryOver);
  EXPECT_EQ(Deliver(0, 1), BaseSuccess);
  EXPECT_EQ(Help(0, 2), CustomerNotFoundHelp) << "the owner hasn't called for help";
  // Another friend, who is there before the call but delivers nothing, for the check of the
  // presents at the end.
  Phone idle = world.NewPlayer();
  world.Change(owner,
               [&](Player& player) { BecomeFriends(player, OpenOther(player, idle.account._user_id)); });
  EXPECT_EQ(Call(guest), BaseSuccess);
  EXPECT_EQ(Call(guest), CustomerNotHelpTwoCall);
  EXPECT_EQ(owner.Try(wire::RequestCustomerForceClosedSpecial{guest}), CustomerNotForceClosedSpecial);

  const auto calls = Calls();
  ASSERT_EQ(calls->_user_arrival_special_customer_help_list.size(), 1);
  EXPECT_EQ(calls->_other_arrival_special_customer_order_list.size(), 3);
  EXPECT_EQ(calls->_other_list[0]->_id, owners_id);

  // Ask instead of Help, because the payment and the remaining stock are checked. 90 - 2 = 88, so
  // this delivery took two dishes.
  const auto paid = helper.Ask<wire::ResponseCustomerDeliverySpecialHelp>(
      wire::RequestCustomerDeliverySpecialHelp{orders.at(0)->_id, 2});
  EXPECT_GT(paid->_base_coin, 0);
  EXPECT_EQ(paid->_user_dish_list[0]->_num, 88) << "the dishes come from the helper's stock";
  EXPECT_EQ(Help(0, 2), CustomerDeliveryCompleted);
  EXPECT_EQ(Help(1, 1), BaseSuccess);
  // A helper who has delivered something can no longer decline the call.
  const auto help = calls->_user_arrival_special_customer_help_list[0]->_id;
  EXPECT_EQ(helper.Try(wire::RequestCustomerCloseReceivedSpecialHelp{help}), CustomerNotCloseHelp);
  const auto prints = owner.Ask<wire::ResponseFootprintGetList>(wire::RequestFootprintGetList{});
  EXPECT_EQ(prints->_user_footprint_list.size(), 1) << "several deliveries count as one visit";

  // Five of the six open deliveries. The last one is left to the helper, so that the order ends
  // without a request from the owner.
  for (const auto& [dish, step] :
       std::vector<std::pair<size_t, int>>{{0, 3}, {1, 2}, {1, 3}, {2, 1}, {2, 2}}) {
    EXPECT_EQ(Deliver(dish, step), BaseSuccess);
  }
  EXPECT_EQ(Help(2, 3), BaseSuccess) << "the last step";
  EXPECT_EQ(Deliver(2, 3), CustomerStatusCleared);

  // The owner was offline and is told once.
  EXPECT_EQ(List()->_closed_special_customer_list.size(), 1);
  // The first List counts as the report, so the second one has nothing left to tell.
  EXPECT_EQ(List()->_closed_special_customer_list.size(), 0);
  // One present for each step that all three dishes have passed, and one more for the whole order.
  EXPECT_EQ(Presents(owner, PresentRewardable::SpecialCustomerSteps).size(), 3);
  EXPECT_EQ(Presents(owner, PresentRewardable::SpecialCustomers).size(), 1);
  EXPECT_EQ(Presents(helper, PresentRewardable::SpecialCustomerMvpHelps).size(), 1);
  ASSERT_EQ(Presents(helper, PresentRewardable::SpecialCustomerJoinHelps).size(), 1);
  ASSERT_EQ(senders.size(), 1);
  EXPECT_EQ(senders[0]->_id, owners_id);
  EXPECT_EQ(Presents(idle, PresentRewardable::SpecialCustomerJoinHelps).size(), 0)
      << "a friend who brought nothing gets nothing";
  const auto helpers = owner.Ask<wire::ResponseCustomerGetSendedSpecialHelpByCustomer>(
      wire::RequestCustomerGetSendedSpecialHelpByCustomer{guest});
  ASSERT_EQ(helpers->_other_arrival_special_customer_help_list.size(), 1);
  EXPECT_EQ(helpers->_other_arrival_special_customer_help_list[0]->_delivery_count, 3);
  EXPECT_TRUE(helpers->_other_arrival_special_customer_help_list[0]->_mvp_flag);

  // The helper can see the result for three days.
  world.Wait(3 * 24 * 3600 - 1);
  EXPECT_EQ(helper.LogIn(), BaseSuccess);
  EXPECT_EQ(Calls()->_user_arrival_special_customer_help_list.size(), 1);
  // With this second, exactly three days or 259200 s are over, and the call is gone.
  world.Wait(1);
  EXPECT_EQ(Calls()->_user_arrival_special_customer_help_list.size(), 0);
}

// helper makes one delivery, other two, and the owner the remaining six. Both friends get a
// present for joining, and other, with 2 against 1, also gets the one for the most deliveries.
TEST_F(OrderHelps, TheFriendWhoBroughtMostIsThankedTwice) {
  Phone other = world.NewPlayer();
  world.Change(owner,
               [&](Player& player) { BecomeFriends(player, OpenOther(player, other.account._user_id)); });
  world.Change(other, [](Player& player) {
    for (const auto* dish : player.dishes.Everything()) player.dishes.Change(*dish)._num = 90;
  });
  const auto guest = LetGuestOrder();
  // These results aren't checked, but their order matters: the owner's first delivery makes the
  // call possible, and the call makes the help possible.
  Deliver(0, 1);
  Call(guest);
  Help(0, 2);
  for (const int32_t step : {1, 2})
    EXPECT_EQ(other.Try(wire::RequestCustomerDeliverySpecialHelp{orders.at(1)->_id, step}),
              ResponseCode::BaseSuccess);
  for (const auto& [dish, step] :
       std::vector<std::pair<size_t, int>>{{0, 3}, {1, 3}, {2, 1}, {2, 2}, {2, 3}}) {
    EXPECT_EQ(Deliver(dish, step), ResponseCode::BaseSuccess);
  }
  for (const auto& [friends_phone, thanks] : {std::pair(&helper, 0u), std::pair(&other, 1u)}) {
    EXPECT_EQ(Presents(*friends_phone, PresentRewardable::SpecialCustomerJoinHelps).size(), 1u);
    EXPECT_EQ(Presents(*friends_phone, PresentRewardable::SpecialCustomerMvpHelps).size(), thanks);
  }
}

TEST_F(OrderHelps, DeclinedAndExpiredCallsDisappear) {
  using enum ResponseCode;
  const auto first = LetGuestOrder();
  Deliver(0, 1);
  Call(first);
  const auto help = Calls()->_user_arrival_special_customer_help_list[0]->_id;
  EXPECT_EQ(helper
                .Ask<wire::ResponseCustomerCloseReceivedSpecialHelp>(
                    wire::RequestCustomerCloseReceivedSpecialHelp{help})
                ->_user_arrival_special_customer_help_list.size(),
            0);
  EXPECT_EQ(Help(0, 2), CustomerNotFoundHelp);

  world.Wait(50400);  // the guest has left, which ends the call
  // This also makes orders refer to the second guest, so Deliver and Help no longer reach the
  // first one.
  const auto second = LetGuestOrder();
  Deliver(0, 1);
  EXPECT_EQ(Call(second), BaseSuccess);
  world.Wait(50400);
  EXPECT_EQ(Help(0, 2), CustomerStatusTimeuped)
      << "the call ends with the visit, even if the owner hasn't logged in since";
  EXPECT_EQ(Calls()->_user_arrival_special_customer_help_list.size(), 0);
}

// The neighbour, here 201, has no phone. Its deliveries show up as time passes, and it has guests
// of its own, for whom it calls the owner.
TEST_F(OrderHelps, NeighboursHelpTwiceAndAskForHelp) {
  world.Change(owner, [](Player& player) { BecomeFriends(player, OpenOther(player, 201)); });
  owner.Try(wire::RequestOtherGetList{});
  const auto guest = LetGuestOrder();
  Deliver(0, 1);
  Call(guest);
  // Counts the delivered steps of all dishes in the owner's list, at most 9 for one order. The
  // flags are added as numbers.
  const auto done = [&] {
    const auto list = List();
    int32_t count = 0;
    for (const auto& order : list->_arrival_special_customer_order_list) {
      count += order->_clear_flag_by_step_1 + order->_clear_flag_by_step_2 + order->_clear_flag_by_step_3;
    }
    return count;
  };
  EXPECT_EQ(done(), 1);
  // The neighbour delivers once within half an hour, and once more within the next three hours.
  world.Wait(1800);
  EXPECT_EQ(done(), 2);
  world.Wait(3 * 3600);
  EXPECT_EQ(done(), 3);

  // With this, 1800 + 10800 + 21600 = 34200 s have passed since the call, less than the 50400 s
  // that the owner's guest stays.
  world.Wait(6 * 3600);
  List();
  // Now the roles are exchanged: the owner receives the call, and the neighbour's guest has the
  // order.
  const auto calls =
      owner.Ask<wire::ResponseCustomerGetReceivedHelpList>(wire::RequestCustomerGetReceivedHelpList{});
  ASSERT_EQ(calls->_user_arrival_special_customer_help_list.size(), 1);
  EXPECT_EQ(calls->_other_list[0]->_id, 201);
  EXPECT_EQ(owner.Try(wire::RequestCustomerDeliverySpecialHelp{
                calls->_other_arrival_special_customer_order_list[1]->_id, 1}),
            ResponseCode::BaseSuccess);

  for (int day = 0; day < 60; ++day) {
    world.Wait(24 * 3600);
    owner.LogIn();
    List();
  }
  world.Change(owner, [](Player& player) {
    EXPECT_LT(OpenOther(player, 201).special_guests.Everything().size(), 25)
        << "old visits of a neighbour's guests are removed";
  });
}

// No request is made between the call and the end of the visit, but both deliveries of the
// neighbour still count. The visit ends as Timeup, because 1 + 2 deliveries are fewer than the 9
// needed.
TEST_F(OrderHelps, NeighboursDeliverBeforeTheGuestLeaves) {
  world.Change(owner, [](Player& player) { BecomeFriends(player, OpenOther(player, 201)); });
  owner.Try(wire::RequestOtherGetList{});
  const auto guest = LetGuestOrder();
  Deliver(0, 1);
  Call(guest);
  world.Wait(50400);
  const auto over = owner.Ask<wire::ResponseCustomerGetSendedSpecialHelpByCustomer>(
      wire::RequestCustomerGetSendedSpecialHelpByCustomer{guest});
  EXPECT_EQ(over->_user_arrival_special_customer->_customer_status,
            static_cast<int32_t>(CustomerStatus::Timeup));
  ASSERT_EQ(over->_other_arrival_special_customer_help_list.size(), 1);
  EXPECT_EQ(over->_other_arrival_special_customer_help_list[0]->_delivery_count, 2);
}

}  // namespace
}  // namespace server
