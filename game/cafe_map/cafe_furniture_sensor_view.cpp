/*
 * Draws one piece: its picture, pot, dish, icons and footprint. Place puts it on its square and
 * gives all its parts a common depth, and Make brings parts created later to that same depth. Pot
 * and hold effect hang on Top_, which Place moves above the middle of the piece and SetEditLook
 * hides during the layout edit. The end of cooking is a timed sequence in which the dish takes the
 * pot's place.
 */
#include "game/cafe_map/cafe_furniture_sensor_view.h"

#include "engine/draw/touch_target.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cafe/cafe_map_info.h"

namespace game {
namespace {

using CafeDefine::FurnitureCategory;

// Where pots stand. Some stoves rise higher behind that.
constexpr float kStoveTop = 54;

// Adds to the depths instead of setting them, so the parts keep their order among themselves.
// Touch targets move along, so that touches follow what is drawn in front.
void ShiftDepth(const Object& object, int by) {
  for (Widget* widget : object.GetAllBelow<Widget>()) widget->SetDepth(widget->depth() + by);
  for (TouchTarget* target : object.GetAllBelow<TouchTarget>()) target->SetDepth(target->depth() + by);
}

}  // namespace

COMPONENT(CafeFurnitureSensorView)

void CafeFurnitureSensorView::Describe(Description& d) {
  d.Fields<&CafeFurnitureSensorView::Picture_, &CafeFurnitureSensorView::PictureSprite_,
           &CafeFurnitureSensorView::OverParts_, &CafeFurnitureSensorView::HangsAt_,
           &CafeFurnitureSensorView::Top_, &CafeFurnitureSensorView::Dish_,
           &CafeFurnitureSensorView::HelpIcon_, &CafeFurnitureSensorView::CookCompEffect_,
           &CafeFurnitureSensorView::Footprint_, &CafeFurnitureSensorView::IconCookComp_,
           &CafeFurnitureSensorView::IconStoveFree_, &CafeFurnitureSensorView::IconCaterpillarFree_,
           &CafeFurnitureSensorView::EffectablTime_, &CafeFurnitureSensorView::AfterEffEndTime_>();
}

void CafeFurnitureSensorView::Place(const FurnitureLayoutData& item, const CafeMapInfo& map) {
  object().SetPosition(map.GetSquarePosition(item.PlacePoint));
  const int depth = map.GetFurnitureDepth(item);
  // depth_ is what was added last time, so only the difference is added now: from 120 to 150 each
  // part moves by 30, and a second call with 150 moves nothing.
  ShiftDepth(object(), depth - std::exchange(depth_, depth));
  // Who sits on a chair is behind its arms. Nobody is on larger pieces, but others may stand before them.
  const bool is_for_one = item.WidthX() * item.WidthY() == 1;
  // This depth is absolute, so it is set after the relative shift.
  OverParts_->SetDepth(is_for_one ? map.GetCharacterDepth(item.PlacePoint) + 3 : depth);

  if (item.Category == FurnitureCategory::WallPaper) PictureSprite_->object().SetPosition(HangsAt_);
  Picture_->Show(item.FurnitureId, item.Direction);
  Footprint_->Show(item, item.Direction, true, item.IsAvailable);

  const Vec3 front = map.GetSquarePosition(item.PlacePoint),
             back = map.GetSquarePosition(item.PlaceMaxPoint());
  const float height =
      item.Category == FurnitureCategory::Stove ? kStoveTop : static_cast<float>(item.Height);
  // Halfway between the front and the back square, then up. If the back lies 40 to the right and
  // 60 above, a stove's Top_ is at (20, 84).
  Top_->SetPosition((back - front) * 0.5f + Vec3{0, height});
}

void CafeFurnitureSensorView::SetEditLook(EditLook look) {
  // Everything that hangs on Top_ vanishes with it in each look but Off.
  Top_->SetActive(look == EditLook::Off);
  Footprint_->object().SetActive(look == EditLook::Chosen);
  object().SetAlpha(look == EditLook::Carried ? 0 : look == EditLook::Faint ? 0.5f : 1);
}

Object& CafeFurnitureSensorView::Make(std::string_view layout, Object& parent) {
  Object& made = Instantiate(layout, &parent);
  // A new part has only the depths of its layout. With depth_ added, later shifts by Place keep it
  // in step.
  ShiftDepth(made, depth_);
  return made;
}

void CafeFurnitureSensorView::SetDish(uint64_t dishId) {
  Dish_->object().SetActive(dishId != 0);
  if (dishId) Dish_->SetSpriteCuisine(dishId, false);
}

void CafeFurnitureSensorView::SetPot(bool isThere) {
  // A pot that is already there stays, so repeated calls don't pile up pots.
  if (isThere && !pot_) pot_ = Make("Cafe/Object/Kitchenware", *Top_);
  if (!isThere && pot_) pot_->Destroy();
  // Also clears away an effect whose routine was stopped halfway.
  CookCompEffect_->SetActive(false);
}

// The dish replaces the pot while the effect is still on, after EffectablTime_; the effect goes
// AfterEffEndTime_ later.
Routine CafeFurnitureSensorView::ShowFinishCookEffect(uint64_t dishId) {
  CookCompEffect_->SetActive(true);
  co_await Seconds(EffectablTime_);
  SetDish(dishId);
  if (pot_) pot_->Destroy();
  co_await Seconds(AfterEffEndTime_);
  CookCompEffect_->SetActive(false);
}

void CafeFurnitureSensorView::SetGuideIcon(std::optional<EState> state) {
  // An empty optional equals no state, so it hides all three icons, as Cooking and TraySupplying
  // do.
  IconCookComp_->SetActive(state == EState::CookDone);
  IconStoveFree_->SetActive(state == EState::CookAble);
  IconCaterpillarFree_->SetActive(state == EState::TrayAble);
}

void CafeFurnitureSensorView::MoveGuideIcon(float height) {
  for (const Ref<Object>& icon : {IconCookComp_, IconStoveFree_, IconCaterpillarFree_}) {
    // Hidden icons keep their old height until a call finds them active.
    if (icon->IsActive()) icon->SetPosition({0, height});
  }
}

void CafeFurnitureSensorView::SetHelpIcon(bool isThere) {
  if (isThere && HelpIcon_->IsActiveItself()) return;
  // Drops an icon that is still waiting for its second to pass; otherwise it would appear after it
  // was turned off.
  StopRoutines();
  HelpIcon_->SetActive(false);
  if (!isThere) return;
  Start([this]() -> Routine {
    co_await Seconds(1);
    HelpIcon_->SetActive(true);
  });
}

void CafeFurnitureSensorView::SetLongPressEffect(bool isThere) {
  if (long_press_effect_) long_press_effect_->Destroy();
  if (isThere) long_press_effect_ = Make("Cafe/Object/IconUp", *Top_);
}

}  // namespace game
