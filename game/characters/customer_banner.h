#pragma once
// Announces a customer with an order.

#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/orders/step_order.h"

namespace game {

// A banner pops up with the picture and the name of a special customer or a VIP, stays for a moment and
// slides out. After the first one of each kind, a separate café event explains such customers.
Routine AnnounceCustomer(state::StepOrderPtr order);

}  // namespace game
