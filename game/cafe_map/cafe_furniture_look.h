#pragma once
// The picture of a piece of furniture on the map, with dishes and icons.

#include <optional>
#include <string_view>

#include "engine/draw/sprite.h"
#include "game/assets/bundle_sprite.h"
#include "game/cafe_map/cafe_furniture_contents.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_furniture_squares.h"

namespace state {
class FloorPlan;
}
namespace game {

// Shows the piece and, if needed, a dish on it and icons over it.
class CafeFurnitureLook : public Component {
 public:
  using KitchenState = CafeFurnitureContents::KitchenState;

  // Applies the item's current position and direction.
  void Place(const state::FurniturePiece& item, const state::FloorPlan& map);

  // How it looks while the layout is edited.
  enum class EditLook {
    Off,
    Normal,
    Chosen,  // with its footprint
    Faint,   // touches go through it
    Carried  // the player is dragging it
  };
  void SetEditLook(EditLook look);

  // Show a dish on it, or the pot on a stove that is cooking. 0 and false remove them.
  void SetDish(wire::Id<wire::Dish> dish_id);
  void SetPot(bool is_there);
  // The pot shakes, and the dish comes out of it.
  Routine ShowFinishCookEffect(wire::Id<wire::Dish> dish_id);

  // Shows the icon of a state over it, or none. MoveGuideIcon sets the icon's height.
  void SetGuideIcon(std::optional<KitchenState> state);
  void MoveGuideIcon(float height);
  void ShowGuideIcons(bool is_shown);
  // The help icon appears after a moment, but disappears at once.
  void SetHelpIcon(bool is_there);
  // Shows that the player is holding it.
  void SetLongPressEffect(bool is_there);

 private:
  // Creates an object that belongs to the piece, at its depth.
  Object& Make(std::string_view layout, Object& parent);

  FIELDS(Ref<CafeFurniturePicture>, Picture_);
  FIELDS(Ref<Sprite>, PictureSprite_, OverParts_);
  FIELDS(Vec2, HangsAt_);
  FIELDS(Ref<Object>, Top_, HelpIcon_, CookCompleteEffect_);
  FIELDS(Ref<CafeFurnitureSquares>, Squares_);
  FIELDS(Ref<BundleSprite>, Dish_);
  FIELDS(Ref<Object>, IconCookComplete_, IconStoveFree_, IconTrayFree_);
  // Seconds until the dish appears, and from then until the effect ends.
  FIELDS(float, EffectTime_) = 1.8f;
  FIELDS(float, AfterEffectEndTime_) = 1;
  int depth_ = 0;
  Ref<Object> pot_, long_press_effect_;
};

}  // namespace game
