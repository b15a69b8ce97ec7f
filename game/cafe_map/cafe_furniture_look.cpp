/*
 * Draws a piece of furniture with its dish, pot, icons and effects. Place moves it and sets its
 * drawing depth; depth_ remembers how much has been added so far, so that a later call adds only
 * the difference, and Make can lift new objects to the same level. Most of the other methods
 * switch existing child objects on and off, while the pot and the long-press effect are created
 * and destroyed as needed.
 */
#include "game/cafe_map/cafe_furniture_look.h"

#include <utility>

#include "engine/draw/touch_target.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/cafe/floor_plan.h"

namespace game {
namespace {

using state::FurnitureCategory;

// The height at which pots stand; the back of some stoves is higher.
constexpr float kStoveTop = 54;

// Adds to each depth instead of setting it, which keeps the order among the parts of the piece.
void ShiftDepth(const Object& object, int by) {
  for (Widget* widget : object.GetAllBelow<Widget>()) widget->SetDepth(widget->depth() + by);
  for (TouchTarget* target : object.GetAllBelow<TouchTarget>()) target->SetDepth(target->depth() + by);
}

}  // namespace

COMPONENT(CafeFurnitureLook)

void CafeFurnitureLook::Place(const state::FurniturePiece& item, const state::FloorPlan& map) {
  object().SetPosition(map.GetSquarePosition(item.place_point));
  const int depth = map.GetFurnitureDepth(item);
  // If depth_ is 40 and the new depth 55, all parts move by 15; a second call at the same place
  // moves them by 0.
  ShiftDepth(object(), depth - std::exchange(depth_, depth));
  // Somebody on a chair is drawn behind its arms. Nobody sits on larger pieces, but characters may stand in
  // front of them.
  const bool is_for_one = item.WidthX() * item.WidthY() == 1;
  // This sets a fixed depth, so it has to come after ShiftDepth, which would add to it.
  OverParts_->SetDepth(is_for_one ? map.GetCharacterDepth(item.place_point) + 3 : depth);

  if (item.category == FurnitureCategory::WallPaper) PictureSprite_->object().SetPosition(HangsAt_);
  Picture_->Show(item.furniture_id, item.direction);
  Squares_->Show(item, item.direction, true, item.is_available);

  const Vec3 front = map.GetSquarePosition(item.place_point),
             back = map.GetSquarePosition(item.PlaceMaxPoint());
  const float height =
      item.category == FurnitureCategory::Stove ? kStoveTop : static_cast<float>(item.height);
  // Half the way from the front square to the back one, seen from the front square, where the
  // object stands. If the back is at (-40, 60) from there, a stove's top is at (-20, 84). If both
  // are the same square, only the height remains.
  Top_->SetPosition((back - front) * 0.5f + Vec3{0, height});
}

void CafeFurnitureLook::SetEditLook(EditLook look) {
  Squares_->object().SetActive(look == EditLook::Chosen);
  // A carried piece is only invisible; its object stays active during the drag.
  object().SetAlpha(look == EditLook::Carried ? 0 : look == EditLook::Faint ? 0.5f : 1);
}

Object& CafeFurnitureLook::Make(std::string_view layout, Object& parent) {
  Object& made = Instantiate(layout, &parent);
  ShiftDepth(made, depth_);
  return made;
}

void CafeFurnitureLook::SetDish(wire::Id<wire::Dish> dish_id) {
  Dish_->object().SetActive(dish_id != 0);
  if (dish_id) Dish_->SetSpriteDishSign(dish_id);
}

void CafeFurnitureLook::SetPot(bool is_there) {
  if (is_there && !pot_) pot_ = Make("cafe_map/Kitchenware", *Top_);
  if (!is_there && pot_) pot_->Destroy();
  // If ShowFinishCookEffect was stopped halfway, its effect is still switched on and has to be
  // removed here.
  CookCompleteEffect_->SetActive(false);
}

Routine CafeFurnitureLook::ShowFinishCookEffect(wire::Id<wire::Dish> dish_id) {
  CookCompleteEffect_->SetActive(true);
  co_await Seconds(EffectTime_);
  // The dish takes the pot's place in the middle of the effect: with the default times, after 1.8
  // of 2.8 seconds.
  SetDish(dish_id);
  if (pot_) pot_->Destroy();
  co_await Seconds(AfterEffectEndTime_);
  CookCompleteEffect_->SetActive(false);
}

void CafeFurnitureLook::SetGuideIcon(std::optional<KitchenState> state) {
  // At most one icon is on, since all three are compared with the same state; without a state, all
  // are off.
  IconCookComplete_->SetActive(state == KitchenState::Finished);
  IconStoveFree_->SetActive(state == KitchenState::FreeStove);
  IconTrayFree_->SetActive(state == KitchenState::EmptyTray);
}

void CafeFurnitureLook::MoveGuideIcon(float height) {
  for (const Ref<Object>& icon : {IconCookComplete_, IconStoveFree_, IconTrayFree_}) {
    if (icon->IsActive()) icon->SetPosition({0, height});
  }
}

void CafeFurnitureLook::ShowGuideIcons(bool is_shown) {
  // Alpha leaves SetGuideIcon's choice alone, so the right icon is back when they are shown again.
  for (const Ref<Object>& icon : {IconCookComplete_, IconStoveFree_, IconTrayFree_})
    icon->SetAlpha(is_shown ? 1 : 0);
}

void CafeFurnitureLook::SetHelpIcon(bool is_there) {
  if (is_there && HelpIcon_->IsActiveItself()) return;
  // Ends a wait that is still running; otherwise an icon removed within its first second would
  // appear after all.
  StopRoutines();
  HelpIcon_->SetActive(false);
  if (!is_there) return;
  Start([this]() -> Routine {
    co_await Seconds(1);
    HelpIcon_->SetActive(true);
  });
}

void CafeFurnitureLook::SetLongPressEffect(bool is_there) {
  // The old effect goes first, so that repeated calls don't leave two of them.
  if (long_press_effect_) long_press_effect_->Destroy();
  if (is_there) long_press_effect_ = Make("cafe_map/LongPressEffect", *Top_);
}

}  // namespace game
