#pragma once
// Tells of a guest who comes with an order.

#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/orders/step_order_data.h"

namespace game {

// A banner pops up with the picture and name of a special guest or a Vip, stays for a moment and slides out.
// After the first one of each kind the player reads, as a café event of its own, what such guests are about.
Routine AnnounceCustomer(state::StepOrderPtr order);

}  // namespace game
