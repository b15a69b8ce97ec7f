/*
 * Runs a customer's visit as one routine. SetOut prepares the figure, awaits the Visit of the
 * subclass and destroys the object, whereupon OnDestroy gives up the visit in CafeVisits. Flags in
 * the shared visit steer it: once is_closed is set, the walk to a seat and the waits for a dish,
 * in a meal or in the line end early, and is_pleased decides which mood is shown.
 */
#include "game/characters/cafe_customer.h"

#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/characters/cafe_character_emotion.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/way.h"
#include "state/common/random.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"

namespace game {
namespace {

using enum CharacterActions::CharacterAngle;
using enum CharacterActions::ActionName;

constexpr float kPatience = 180, kMeal = 30;  // seconds
constexpr state::Point kStreetEnd{18, -1}, kCorner{-1, -1};
constexpr int kRoadEnd = 18;  // of the one along which takeout customers come

}  // namespace

void CafeCustomer::Init(const state::FloorPlan& map, std::shared_ptr<state::CafeVisits> visits,
                        state::CafeVisitPtr visit) {
  map_ = &map;
  visits_ = std::move(visits);
  visit_ = std::move(visit);
}

void CafeCustomer::SetOut(CharacterLook look) {
  Start([this, look]() -> Routine {
    co_await body().Looks().Init(look);
    co_await Visit();
    object().Destroy();
  });
}

void CafeCustomer::OnDestroy() {
  if (visits_) visits_->Leave(visit_);
}

Routine CafeCustomer::ComeIn() {
  const state::Point door = map().EntrancePoint();
  // With a door at {0, 6} the way runs over {18, -1}, {-1, -1}, {-1, 6} and {0, 6}.
  co_await body().Walk(state::WayAlong({kStreetEnd, kCorner, {kCorner.x, door.y}, door}));
}

void CafeCustomer::SitDown() {
  const auto chair = map().FindPiece(visit().order->chair_id);
  if (chair) body().Face(wire::rules::InFrontOf(chair->place_point, chair->direction) - chair->place_point);
  body().Looks().PlayAction(Sit);
  visits().SitDown(visit());
}

void CafeCustomer::ShowMood() {
  body().Emotion().Show(visit().is_pleased ? Feeling::Pleased : Feeling::Troubled);
}

Routine CafeCustomer::GoOut() {
  visit().is_leaving = true;
  visits().StandUp(visit());
  // If no path between the furniture leads there, the customer goes straight to the door, so the
  // visit can still end.
  if (!co_await body().WalkTo(map().EntrancePoint())) co_await body().Walk({map().EntrancePoint()});
}

Routine CafeCustomer::GoHome() {
  const state::Point door = map().EntrancePoint();
  co_await body().Walk(state::WayAlong({door, {kCorner.x, door.y}, kCorner, kStreetEnd}));
}

// --- ordinary customers ---

COMPONENT(CafeNormalCustomer)

Routine CafeNormalCustomer::Visit() {
  const bool is_there = visit().order->is_there;
  if (is_there) {
    body().Place(visit().order->arrive_point);
  } else {
    co_await ComeIn();
  }
  if (is_there || co_await FindSeat()) {
    co_await Eat();
    ShowMood();
  } else if (visit().is_closed) {
    ShowMood();
  } else {
    co_await LookAbout();
  }
  co_await GoOut();
  co_await GoHome();
}

RoutineOf<bool> CafeNormalCustomer::FindSeat() {
  if (!visits().FindChair(visit())) co_return false;
  const auto is_closed = [this] { return visit().is_closed; };
  // WalkTo is also true if the walk is called off on the goal itself, so is_closed is asked once
  // more.
  co_return co_await body().WalkTo(visit().order->arrive_point, is_closed) && !is_closed();
}

Routine CafeNormalCustomer::Eat() {
  SitDown();
  const double end_of_patience = TheClock().Time() + kPatience;
  co_await Until(
      [&] { return visit().dish_id != 0 || visit().is_closed || TheClock().Time() >= end_of_patience; });
  // When patience runs out, 180 seconds after sitting down, the customer takes a dish without a
  // clerk. If that fails, or the visit is closed without a dish, is_pleased stays as it was.
  if (visit().dish_id == 0 && (visit().is_closed || !visits().PlaceDish(visit()))) co_return;
  visit().is_pleased = true;
  // Eat alone would name this method, not the action.
  body().Looks().PlayAction(CharacterActions::ActionName::Eat);
  const double end_of_meal = TheClock().Time() + kMeal;
  co_await Until([&] { return visit().is_closed || TheClock().Time() >= end_of_meal; });
}

// Takes 2 + 4 * 0.5 + 3 = 7 seconds, pauses not counted.
Routine CafeNormalCustomer::LookAbout() {
  body().Looks().PlayAction(Stand);
  co_await body().Wait(2);
  for (const auto angle : {Down, Up, Down, Up}) {
    body().Looks().SetAngle(angle);
    co_await body().Wait(0.5f);
  }
  body().Looks().SetAngle(Down);
  co_await body().Wait(3);
}

// --- takeout ---

COMPONENT(CafeTakeoutCustomer)

Routine CafeTakeoutCustomer::Visit() {
  const state::Point window = map().ShopWindowPoint();
  const bool is_home = state::ThePlayer().visit->IsHome();
  const double end = TheClock().Time() + 10 + 20 * state::TheRandom().Fraction();
  // Worked out anew at each call, since the line moves up: with the window at y = 4 and place 2 in
  // the line, it is {-1, 6}.
  const auto place = [&] { return state::Point{-1, window.y + visits().LinePlace(visit())}; };
  body().Place({-1, kRoadEnd});
  co_await body().Walk(state::WayAlong({{-1, kRoadEnd}, place()}));
  body().EnableTouch(is_home);
  for (;;) {
    co_await Until([&] {
      return visit().is_closed || body().Square() != place() || (!is_home && TheClock().Time() >= end);
    });
    // In a visited café they are served by themselves.
    if (visit().is_closed || body().Square() == place()) break;
    co_await body().Wait(1);
    co_await body().Walk(state::WayAlong({body().Square(), place()}));
  }
  // Must be read before the next line sets is_closed. A visit that isn't closed yet ended because
  // its time ran out, which counts as served.
  const bool is_served = !visit().is_closed || visit().is_pleased;
  visit().is_closed = visit().is_leaving = true;
  body().EnableTouch(false);
  const state::Point here = body().Square();
  if (is_served) body().Emotion().Show(Feeling::Pleased);
  // Leaves along x = -2, beside the line that waits at x = -1.
  co_await body().Walk(state::WayAlong({here, {-2, here.y}, {-2, kRoadEnd}}));
}

}  // namespace game
