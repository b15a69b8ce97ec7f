/*
 * Measures the windows of orders for a player who has far more customers than usual. Run hands
 * Invite to the server, which uses it on a new player to add the guests together with their
 * orders. The café then runs for 12,000 frames before MeasurePages opens the four windows in turn.
 */
#include <cstdint>
#include <utility>

#include "bench/bench.h"
#include "bench/pages.h"
#include "bench/watch.h"
#include "bench/whole_game.h"
#include "game/names.h"
#include "game/orders/screens.h"
#include "server/rules/guest_kinds.h"
#include "state/cafe/cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"

namespace bench {
namespace {

using namespace game;

constexpr uint64_t kCustomers = 60;
constexpr int kUntilFull = 12'000;  // frames until the café is full

// Adds more customers than any café has, all with accepted orders.
void Invite(server::Player& player) {
  using server::SpecialGuests;
  const auto& people = SpecialGuests::Customers(player.tables).List();
  for (uint64_t i = 0; i < kCustomers; ++i) {
    // The index wraps around, so kinds of guests repeat when there are fewer than 60: with 25
    // kinds, guest 30 is of kind 5 again.
    const wire::SpecialCustomer& person = *people.Elements()[i % people.size()];
    wire::UserArrivalSpecialCustomer customer{
        ._special_customer_id = person._id,
        ._return_datetime = player.now + person._return_time,
        ._customer_status = static_cast<int32_t>(wire::CustomerStatus::Received)};
    // The orders below refer to the arrival and not to the kind of guest, so the guest must be
    // added first to get an id.
    const auto id = player.special_guests.Add(std::move(customer))._id;
    for (const auto* wish :
         player.tables.special_orders.Where(&wire::SpecialCustomerOrder::_special_customer_id, person._id))
      player.special_orders.Add(
          {._user_arrival_special_customer_id = id, ._special_customer_order_id = wish->_id});
  }
}

int Run(Arguments) {
  UseSoftwareRenderer();
  WholeGame game([](server::Api& api) { api.OnNewPlayer(Invite); });
  FrameTimes(game.app(), kUntilFull);
  // Looks up the first open order each time a window opens instead of keeping one from before. The
  // list must not be empty, which Invite's accepted orders see to.
  const auto order = [] { return state::ThePlayer().cafe->orders->special.Open().front(); };
  const Page pages[] = {{"list", [] { Open(ShowOrders{}); }},
                        {"detail", [&] { Open(ShowOrder{order()}); }},
                        {"rewards", [&] { Open(ShowOrderRewards{order()}); }},
                        {"takeout", [] { Open(ShowTakeoutOrders{}); }}};
  MeasurePages(game.app(), pages);
  return 0;
}

const Entry orders(
    "orders",
    "the windows of orders, with 60 of them: each one's longest frame while it opens, and what 20 "
    "visits leave behind",
    Run);

}  // namespace
}  // namespace bench
