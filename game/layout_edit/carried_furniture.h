#pragma once
// A piece of furniture that the player is dragging.

#include "engine/ui/tween.h"
#include "game/assets/bundle_sprite.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_furniture_squares.h"
#include "state/cafe/layout_draft.h"

namespace game {

class CafeMap;

// Follows the finger, in front of everything else on the screen and at its size on the map. Below it, shows
// the square where it would be placed.
class CarriedFurniture : public Component {
 public:
  using Spot = state::LayoutDraft::Spot;

  void Init(CafeMap& map, const state::FurnitureKind& kind);
  // Converts a position on the screen to one on the map.
  Vec2 OnMap(Vec2 place) const;
  // Moves it to a position on the screen.
  void Show(Vec2 place, const Spot& spot);

 private:
  void Tint(bool is_free);

  FIELDS(Ref<CafeFurnitureSquares>, Squares_);
  FIELDS(Ref<CafeFurniturePicture>, Picture_);
  FIELDS(Ref<Sprite>, PictureSprite_, OverParts_);
  FIELDS(Ref<BundleSprite>, Icon_);
  FIELDS(Vec2, HangsAt_);
  Ref<CafeMap> map_;
  state::FurnitureKind kind_;
  bool is_free_ = true;
};

}  // namespace game
