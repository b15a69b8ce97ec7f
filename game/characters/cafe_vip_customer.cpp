/*
 * Adds a carriage and a squire to the visit of a special customer by replacing its steps. Arrive
 * or BeThere creates both, and one of them has to run before EnableTouch, which uses both without
 * a check; the sequence in Visit ensures that. Taps on either end in OnTap of the VIP's body. Both
 * are siblings of the VIP and not children, so OnDestroy has to remove them.
 */
#include "game/characters/cafe_vip_customer.h"

#include <cstdint>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/characters/cafe_carriage.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/way.h"

namespace game {
namespace {

using enum CharacterActions::ActionName;

constexpr uint64_t kSquire = 2;

// Where the squire waits.
state::Point PostOf(const state::FloorPlan& map) {
  return {-1, map.EntrancePoint().y - 1};
}

}  // namespace

COMPONENT(CafeVipCustomer)

void CafeVipCustomer::OnDestroy() {
  // Either can be missing, for example the squire if the visit ends while the carriage is still
  // driving in.
  if (coach_) coach_->object().Destroy();
  if (squire_) squire_->object().Destroy();
  CafeSpecialCustomer::OnDestroy();
}

void CafeVipCustomer::CallCoach() {
  coach_ = InstantiateAs<CafeCarriage>("characters/CafeCarriage", object().parent());
  coach_->Init(map());
  coach_->did_tap.Add(Guard(this, [this] { body().OnTap(); }));
}

void CafeVipCustomer::CallSquire(state::Point square) {
  squire_ = InstantiateAs<CafeCharacter>("characters/CafeCharacter", object().parent());
  squire_->Init(map(), square);
  squire_->Looks().Init(CharacterLook::Npc(kSquire));
  squire_->did_tap.Add(Guard(this, [this] { body().OnTap(); }));
}

void CafeVipCustomer::EnableTouch(bool on) {
  body().EnableTouch(on);
  coach_->EnableTouch(on);
  squire_->EnableTouch(on);
}

void CafeVipCustomer::BeThere() {
  CallCoach();
  CallSquire(PostOf(map()));
  squire_->Face({-1, 0});
}

Routine CafeVipCustomer::Arrive() {
  const state::Point step = CafeCarriage::Door(map()), beside = step + state::Point{1, 0},
                     door = map().EntrancePoint();
  // Out of sight until the carriage has stopped and the squire has made room at its door.
  body().SetVisible(false);
  CallCoach();
  co_await coach_->DriveIn();
  CallSquire(step);
  co_await squire_->Wait(1);
  co_await squire_->Walk({step, beside, beside - state::Point{0, 1}});
  squire_->Face({0, 1});
  body().Place(step);
  body().SetVisible(true);
  // Not awaited, so the VIP walks at the same time, and Arrive may end while the squire is still
  // on his way to his post. That is why `beside` is copied.
  Start([this, beside]() -> Routine {
    co_await squire_->Wait(1.5f);  // a step behind the VIP
    co_await squire_->Walk(
        state::WayAlong({beside - state::Point{0, 1}, beside, {-1, beside.y}, PostOf(map())}));
    squire_->Face({-1, 0});
  });
  co_await body().Walk(state::WayAlong({step, {-1, step.y}, {-1, door.y}, door}));
}

Routine CafeVipCustomer::Depart(bool is_outside) {
  const state::Point step = CafeCarriage::Door(map()), corner{-2, step.y + 1};
  if (!is_outside) co_await body().Walk(state::WayAlong({body().Square(), {-2, body().Square().y}, corner}));
  const RoutineHandle boards = Start([this, step, corner]() -> Routine {  // a step behind the VIP
    // Starts from wherever he is now. He comes up column -2 while a VIP from inside turns off into
    // column -3, so they don't share a square there.
    co_await squire_->Walk(state::WayAlong({squire_->Square(), corner, {-2, step.y}, step}));
    squire_->SetVisible(false);
  });
  const state::Point here = body().Square();
  co_await body().Walk(is_outside ? state::WayAlong({here, {here.x, step.y}, step})
                                  : state::WayAlong({here, {-3, here.y}, {-3, step.y}, step}));
  body().SetVisible(false);
  // The carriage may only leave when the squire has boarded too, as he started later or from
  // further away.
  co_await Until([&] { return !boards.IsRunning(); });
  co_await coach_->DriveAway();
}

}  // namespace game
