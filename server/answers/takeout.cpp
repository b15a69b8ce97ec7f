// Takeout guests, who order a number of one dish.

#include "wire/rules/takeout.h"

#include <cstdint>

#include "server/answers/requests.h"
#include "server/rules/deliveries.h"
#include "server/rules/dishes.h"
#include "server/rules/guests.h"
#include "server/rules/wealth.h"
#include "wire/api/customer.h"

namespace server {
namespace {

using Guest = wire::UserArrivalTakeoutCustomer;

// Builds the order but doesn't store it. Both bonuses are fixed here and kept in the record, and
// Deliver later pays them as they stand. The coin bonus is a percentage of the dishes' price,
// multiplied before it is divided so that little is lost: 3 dishes at 50 with a takeout_bonus of
// 20 give 150 * 20 / 100 = 30.
Guest NewOrder(Player& player, const wire::TakeoutCustomer& person) {
  const Tables& tables = player.tables;
  const auto dishes = wire::rules::TakeoutDishes(tables.dishes, player.user->_lv);
  // Pick's result is dereferenced next, so an empty choice has to be refused first.
  RefuseIf(dishes.empty(), ResponseCode::BaseMasterError);
  const wire::Dish& dish = *player.chance.Pick(dishes);
  // The upper bound grows by one with every five levels. The division drops the rest, so level 14
  // adds 2 and level 15 adds 3.
  const int32_t count =
      player.chance.Draw(tables.takeout_dishes_min, tables.takeout_dishes_max + player.user->_lv / 5);
  return {._takeout_customer_id = person._id,
          ._customer_status = static_cast<int32_t>(CustomerStatus::Received),
          ._dish_id = dish._id,
          ._dish_count = count,
          ._order_type = static_cast<int32_t>(wire::TakeoutCustomerOrder::Normal),
          ._order_bonus_coin = count * dish._price * tables.takeout_bonus / 100,
          ._order_bonus_exp = person._possession_exp};
}

wire::ResponseCustomerComingTakeout Coming(Player& player, const wire::RequestCustomerComingTakeout&) {
  // Visits that are over aren't needed any more.
  for (const Guest* guest : player.takeout_guests.Everything()) {
    if (!IsHere(*guest)) player.takeout_guests.Remove(*guest);
  }
  // May be zero or less, for example if the limit is already reached. Then the loop below adds
  // nobody.
  int32_t places = LimitsOf(player)._takeout_customer_limit - CountGuests<TakeoutGuests>(player);
  // A condition waits if it is linked to no visit (id 0) and its pause, set in Leave, has passed.
  auto waiting = player.takeout_conditions.Where([&](const auto& condition) {
    return condition._user_arrival_takeout_customer_id == 0 && condition._next_arrival_datetime <= player.now;
  });
  // Without this, the same people at the front would take the few free places each time.
  player.chance.Shuffle(waiting);
  for (const auto* condition : waiting) {
    const wire::TakeoutCustomer* person = PersonOf<TakeoutGuests>(player, *condition);
    // The person is tested first, so a condition without one doesn't use up a place. With 2 places
    // the counter reads 2, 1, 0, and the third person is skipped.
    if (!person || places-- <= 0) continue;
    // NewOrder leaves the order's own id unset, so the id for the link below is read from the
    // stored record.
    const Guest& guest = player.takeout_guests.Add(NewOrder(player, *person));
    // This link keeps the condition out of the next search for waiting ones, and Leave uses it to
    // find the way back from the guest.
    auto& met = player.takeout_conditions.Change(*condition);
    met._takeout_customer_id = person->_id;
    met._user_arrival_takeout_customer_id = guest._id;
  }
  return {player.takeout_conditions.All(), player.takeout_guests.All()};
}

// Returns a guest; refuses if the visit is over.
const Guest& GetHere(const Player& player, wire::Id<Guest> id) {
  // A guest that isn't found counts as timed out, because Coming removes visits that are over.
  const Guest* guest = player.takeout_guests.Find(id);
  RefuseIf(!guest, ResponseCode::CustomerStatusTimeuped);
  // Tested ahead of IsHere, so that an order already delivered is reported as cleared and not as
  // timed out.
  RefuseIf(guest->_customer_status == CustomerStatus::Clear, ResponseCode::CustomerStatusCleared);
  RefuseIf(!IsHere(*guest), ResponseCode::CustomerStatusTimeuped);
  return *guest;
}

// Ends a visit for both outcomes, delivered or sent away. The guest's record stays with its last
// status, so that the callers can still share it in their replies.
void Leave(Player& player, const Guest& guest, CustomerStatus how) {
  player.takeout_guests.Change(guest)._customer_status = static_cast<int32_t>(how);
  const auto* condition = player.takeout_conditions.Find(
      &wire::UserTakeoutCustomerCondition::_user_arrival_takeout_customer_id, guest._id);
  if (!condition) return;
  auto& next = player.takeout_conditions.Change(*condition);
  // Zero frees the condition for Coming, but only after the pause, which counts from the moment of
  // leaving and not from the arrival.
  next._user_arrival_takeout_customer_id = 0;
  next._next_arrival_datetime = player.now + TakeoutPause(player);
}

wire::ResponseCustomerForceClosedTakeout SendAway(Player& player,
                                                  const wire::RequestCustomerForceClosedTakeout& request) {
  const Guest& guest = GetHere(player, request._user_arrival_takeout_customer_id);
  Leave(player, guest, CustomerStatus::Timeup);
  return {player.takeout_conditions.All(), player.takeout_guests.Share(guest)};
}

// Pays what the order promised.
wire::ResponseCustomerDeliveryTakeout Deliver(Player& player,
                                              const wire::RequestCustomerDeliveryTakeout& request) {
  const Guest& guest = GetHere(player, request._user_arrival_takeout_customer_id);
  // The dishes are taken before anything is paid. If a later step refuses, Run rolls back the
  // whole request.
  TakeDish(player, guest._dish_id, guest._dish_count);
  const Earned worth = WorthOf(player, player.tables.dishes.Get(guest._dish_id), guest._dish_count);
  // Widening the first amount makes the addition run in 64 bits.
  EarnCoins(player, int64_t{worth.coins} + guest._order_bonus_coin);
  EarnExp(player, int64_t{worth.exp} + guest._order_bonus_exp);
  Leave(player, guest, CustomerStatus::Clear);
  const bool begins = FinishOrder(player, wire::CustomerKind::Takeout, guest._takeout_customer_id);
  // Base and bonus were paid as one sum but are reported apart.
  return {._user_data = player.user.Share(),
          ._user_takeout_customer_condition_list = player.takeout_conditions.All(),
          ._user_arrival_takeout_customer_data = player.takeout_guests.Share(guest),
          ._user_dish_list = player.dishes.Changed(),
          ._base_coin = worth.coins,
          ._base_exp = worth.exp,
          ._bonus_coin = guest._order_bonus_coin,
          ._bonus_exp = guest._order_bonus_exp,
          ._uptension_period_datetime = player.uptension->_effect_period_datetime,
          ._uptension_start = begins};
}

}  // namespace

void AddTakeout(Requests& requests) {
  requests.Add(Coming);
  requests.Add(SendAway);
  requests.Add(Deliver);
}

}  // namespace server
