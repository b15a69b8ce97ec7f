#include "game/characters/cafe_carriage.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/caction.h"
#include "state/cafe/cafe_map_info.h"

namespace game {
namespace {

constexpr Point kStreetEnd{18, -5}, kCorner{-5, -5};
constexpr float kSpeed = 240, kSpeedIn = 168;  // units of the map a second

}  // namespace

void CafeCarriage::Describe(Description& d) {
  d.Fields<&CafeCarriage::RootObject_, &CafeCarriage::Collider_, &CafeCarriage::MoveObject_,
           &CafeCarriage::StopObject_, &CafeCarriage::tpCarriage_>();
  d.Handlers<&CafeCarriage::OnTouchCharacter>();
}
COMPONENT(CafeCarriage)

Point CafeCarriage::Door(const CafeMapInfo& map) {
  return {-4, map.EntrancePoint().y - 2};
}

void CafeCarriage::Init(const CafeMapInfo& map) {
  map_ = &map;
  object().SetPosition(map.GetSquarePosition(Door(map) - Point{1, 0}));
  Stand(true);
  ActiveCollider(false);
}

void CafeCarriage::Stand(bool on) {
  MoveObject_->SetActive(!on);
  StopObject_->SetActive(on);
}

Routine CafeCarriage::Drive(Point from, Point to, float speed, Ease ease) {
  // Seen from the other side where it comes up the road beside the café.
  RootObject_->SetTurn({0, from.x == to.x ? 180.f : 0.f, 0});
  const auto way = CAction::MoveLocal::CreateWithSpeed(&object(), speed, map_->GetSquarePosition(from),
                                                       map_->GetSquarePosition(to), ease);
  while (way->Apply(TheClock().Delta()) < 0) co_await NextFrame();
}

Routine CafeCarriage::PlayAdmissionMove() {
  Stand(false);
  co_await Drive(kStreetEnd, kCorner, kSpeedIn, Easing::SineIn);
  co_await Drive(kCorner, Door(*map_) - Point{1, 0}, kSpeedIn, Easing::SineOut);
  Stand(true);
}

Routine CafeCarriage::PlayExitMove() {
  Stand(false);
  co_await Seconds(1);
  co_await Drive(Door(*map_) - Point{1, 0}, kCorner, kSpeed, Easing::Linear);
  co_await Drive(kCorner, kStreetEnd, kSpeed, Easing::Linear);
}

}  // namespace game
