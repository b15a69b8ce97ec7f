#pragma once
// A piece of furniture that the player is dragging.

#include "engine/ui/tween.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cafe_map/cafe_footprint.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

class UICafeMapController;

// Follows the finger, in front of everything else on the screen and at its size on the map. Below it, shows
// the square where it would be placed.
class FurnitureItemClone : public Component {
 public:
  using Spot = state::UICafeEditFurnitureModel::Spot;

  void Init(UICafeMapController& map, const state::FurnitureKind& kind);
  // Converts a position on the screen to one on the map.
  Vec2 OnMap(Vec2 place) const;
  // Moves it to a position on the screen.
  void Show(Vec2 place, const Spot& spot);

 private:
  void Tint(bool is_free);

  FIELDS(Ref<CafeFootprint>, Footprint_);
  FIELDS(Ref<CafeFurniturePicture>, Picture_);
  FIELDS(Ref<Sprite>, PictureSprite_, OverParts_);
  FIELDS(Ref<UISpriteAssetBundle>, Icon_);
  FIELDS(Vec2, HangsAt_);
  Ref<UICafeMapController> map_;
  state::FurnitureKind kind_;
  bool is_free_ = true;
};

}  // namespace game
