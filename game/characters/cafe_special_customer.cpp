/*
 * Runs the visit of a customer with an order in steps. Visit holds the fixed sequence, and Arrive,
 * BeThere, EnableTouch and Depart are the steps that a derived class can replace. Touch and plate
 * come on only after the arrival and the announcement, and touch and greetings end before the
 * customer leaves.
 */
#include "game/characters/cafe_special_customer.h"

#include <memory>

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "engine/ui/touch_area.h"
#include "game/characters/customer_banner.h"
#include "game/frame/cafe_events.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/way.h"
#include "state/orders/step_order.h"

namespace game {

using enum CharacterActions::ActionName;

COMPONENT(CafeSpecialCustomer)

namespace {

// Larger than for other customers: furniture may hide a part of somebody on a chair.
constexpr Vec2 kTouchArea{150, 184};

}  // namespace

// The cast is unchecked: this component may only be added for a visit whose order is a StepOrder.
state::StepOrder& CafeSpecialCustomer::order() const {
  return static_cast<state::StepOrder&>(*visit().order);
}

Routine CafeSpecialCustomer::Visit() {
  const state::Point place = order().arrive_point;
  if (order().is_there) {
    body().Place(place);
    BeThere();
  } else {
    co_await Arrive();
    co_await Announce();
  }
  body().Get<TouchArea>()->SetSize(kTouchArea);
  EnableTouch(true);
  if (plate) plate->Show();
  // Read once, so that the stay and the departure agree even if the order changes during the
  // waits.
  const bool is_outside = order().is_outside;
  const auto is_closed = [this] { return visit().is_closed; };
  // If there is no path to the chair, they stay at the door.
  if (body().Square() == place || co_await body().WalkTo(place, is_closed)) {
    if (is_outside) {
      body().Looks().PlayAction(Stand);
      body().Face({-1, 0});
    } else {
      SitDown();
    }
  }
  co_await Until(is_closed);
  EnableTouch(false);
  if (plate) plate->StopGreeting();
  ShowMood();
  if (is_outside) {
    visit().is_leaving = true;
  } else {
    co_await GoOut();
  }
  co_await Depart(is_outside);
}

Routine CafeSpecialCustomer::Announce() {
  // Held until the routine returns, so the turn covers the whole banner.
  const auto turn = co_await TheCafeEvents().Turn();
  co_await AnnounceCustomer(std::static_pointer_cast<state::StepOrder>(visit().order));
}

Routine CafeSpecialCustomer::Depart(bool is_outside) {
  if (!is_outside) return GoHome();
  return body().Walk(state::WayAlong({body().Square(), {-1, -1}, {18, -1}}));
}

}  // namespace game
