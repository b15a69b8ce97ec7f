#pragma once
// How a piece of furniture looks on the map.

#include <optional>

#include "engine/draw/sprite.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cafe_map/cafe_footprint.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_piece_model.h"

namespace state {
class CafeMapInfo;
}
namespace game {

// Draws the piece, and on demand what lies on it and what hangs over it.
class CafePieceView : public Component {
 public:
  using SensorState = CafePieceModel::SensorState;

  // Moves it to where it stands now, turned as it is now.
  void Place(const state::FurniturePiece& item, const state::CafeMapInfo& map);

  // How it looks while the layout is edited, without dishes and icons.
  enum class EditLook {
    Off,
    Normal,
    Chosen,  // with its footprint
    Faint,   // and fingers go through it
    Carried  // the player has it under his finger
  };
  void SetEditLook(EditLook look);

  // A dish on it, or the pot that stands on a stove while it cooks. 0 and false take them away.
  void SetDish(wire::Id<wire::Dish> dish_id);
  void SetPot(bool is_there);
  // The pot shakes, and the dish comes out of it.
  Routine ShowFinishCookEffect(wire::Id<wire::Dish> dish_id);

  // The icon of a state over it; those of all pieces stand `height` above their places. Without a state there
  // is none.
  void SetGuideIcon(std::optional<SensorState> state);
  void MoveGuideIcon(float height);
  void ShowGuideIcons(bool is_shown);
  // The icon that asks for help appears a moment later, and goes at once.
  void SetHelpIcon(bool is_there);
  // What shows that the player holds it.
  void SetLongPressEffect(bool is_there);

 private:
  // Makes something that belongs to it, in its depth.
  Object& Make(std::string_view layout, Object& parent);

  FIELDS(Ref<CafeFurniturePicture>, Picture_);
  FIELDS(Ref<Sprite>, PictureSprite_, OverParts_);
  FIELDS(Vec2, HangsAt_);
  FIELDS(Ref<Object>, Top_, HelpIcon_, CookCompleteEffect_);
  FIELDS(Ref<CafeFootprint>, Footprint_);
  FIELDS(Ref<UISpriteAssetBundle>, Dish_);
  FIELDS(Ref<Object>, IconCookComplete_, IconStoveFree_, IconTrayFree_);
  // Seconds until the dish is there, and from then to the effect's end.
  FIELDS(float, EffectTime_) = 1.8f;
  FIELDS(float, AfterEffectEndTime_) = 1;
  int depth_ = 0;
  Ref<Object> pot_, long_press_effect_;
};

}  // namespace game
