/*
 * Draws the piece under the player's finger together with the squares it would occupy. Init
 * chooses between a picture with squares and a plain icon; after that, Show is to be called for
 * each new position and spot. The piece moves freely on the screen, while the squares stick to the
 * map's grid. OnMap links the two coordinate systems.
 */
#include "game/layout_edit/carried_furniture.h"

#include <utility>

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_map.h"

namespace game {
namespace {

using state::FurnitureCategory;
using state::PlaceError;

constexpr Colour kRefused{1, 0.5f, 0.5f, 1};

}  // namespace

COMPONENT(CarriedFurniture)

void CarriedFurniture::Init(CafeMap& map, const state::FurnitureKind& kind) {
  map_ = map;
  kind_ = kind;
  // Floors and walls cover the whole room and occupy no squares, so an icon stands for them.
  const bool is_look = kind.category == FurnitureCategory::Floor || kind.category == FurnitureCategory::Wall;
  Squares_->object().SetActive(!is_look);
  Picture_->object().SetActive(!is_look);
  Icon_->object().SetActive(is_look);
  if (is_look) Icon_->SetSpriteFurnitureIcon(kind.furniture_id, static_cast<int>(kind.category));
  if (kind.category == FurnitureCategory::WallPaper) PictureSprite_->object().SetPosition(HangsAt_);
}

Vec2 CarriedFurniture::OnMap(Vec2 place) const {
  return map_->Camera().Get<Camera>()->view().ToWorld(View::OfScreen().ToPixel(place));
}

void CarriedFurniture::Show(Vec2 place, const Spot& spot) {
  const float size = map_->Camera().ViewSize();
  object().SetPosition(place);
  // Matches the map's zoom: at a view size of 2 the piece is drawn at half scale.
  object().SetScale({1 / size, 1 / size, 1});
  const bool is_free = spot.error == PlaceError::None;
  if (Picture_->object().IsActiveItself()) {
    Picture_->Show(kind_.furniture_id, spot.direction);
    Squares_->object().SetActive(map_->Plan().Floor().HoldsWithWalls(spot.square));
  }
  // The squares are children of the moving piece, so they get the difference: with the square at x
  // 100 and the piece at 130 on the map, they sit at -30.
  Squares_->object().SetPosition(map_->Plan().GetSquarePosition(spot.square).xy() - OnMap(place));
  Squares_->Show(kind_, spot.direction, is_free, map_->Plan().HasTable(spot.square, spot.direction));
  // Starts the tween only when the state changes, not on every frame of the drag.
  if (std::exchange(is_free_, is_free) != is_free) Tint(is_free);
}

void CarriedFurniture::Tint(bool is_free) {
  for (const Ref<Sprite>& sprite : {PictureSprite_, OverParts_}) {
    auto& tint = PartOf<TweenColour>(sprite->object());
    tint.SetTo(is_free ? Colour() : kRefused);
    tint.Play();
  }
}

}  // namespace game
