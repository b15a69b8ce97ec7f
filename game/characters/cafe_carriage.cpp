/*
 * Moves the carriage between the end of the street and its stop, in two straight legs that meet at
 * a bend. DriveIn and DriveAway run the same legs in opposite order through Drive. Init must come
 * first, because the routes are worked out from the map it stores.
 */
#include "game/characters/cafe_carriage.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/motion.h"
#include "state/cafe/floor_plan.h"

namespace game {
namespace {

// kBend shares its x of -5 with the stop, which is how Drive recognises the leg beside the café.
constexpr state::Point kFarEnd{18, -5}, kBend{-5, -5};
constexpr float kDrive = 240, kDriveIn = 168;  // units of the map a second

}  // namespace

COMPONENT(CafeCarriage)

state::Point CafeCarriage::Door(const state::FloorPlan& map) {
  // An entrance at y 6 puts the door at (-4, 4) and the stop at (-5, 4).
  return {-4, map.EntrancePoint().y - 2};
}

void CafeCarriage::Init(const state::FloorPlan& map) {
  map_ = &map;
  object().SetPosition(map.GetSquarePosition(Door(map) - state::Point{1, 0}));
  SetStanding(true);
  EnableTouch(false);
}

void CafeCarriage::SetStanding(bool is_standing) {
  MoveObject_->SetActive(!is_standing);
  StopObject_->SetActive(is_standing);
}

Routine CafeCarriage::Drive(state::Point from, state::Point to, float speed, Ease ease) {
  // It is mirrored on the road beside the café.
  RootObject_->SetTurn({0, from.x == to.x ? 180.f : 0.f, 0});
  const Vec3 begin = map_->GetSquarePosition(from), end = map_->GetSquarePosition(to);
  object().SetPosition(begin);
  // 480 units at speed 240 take 2 seconds; a difference in z doesn't count.
  co_await Motion((end - begin).xy().Length() / speed, MoveTo(object(), end, ease));
}

Routine CafeCarriage::DriveIn() {
  SetStanding(false);
  // Gathers speed on this leg and loses it on the next, so it doesn't halt at the bend.
  co_await Drive(kFarEnd, kBend, kDriveIn, ease::SineIn);
  co_await Drive(kBend, Door(*map_) - state::Point{1, 0}, kDriveIn, ease::SineOut);
  SetStanding(true);
}

Routine CafeCarriage::DriveAway() {
  SetStanding(false);
  co_await Seconds(1);
  co_await Drive(Door(*map_) - state::Point{1, 0}, kBend, kDrive, ease::Linear);
  co_await Drive(kBend, kFarEnd, kDrive, ease::Linear);
}

}  // namespace game
