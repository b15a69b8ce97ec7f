/*
 * Draws the piece under the player's finger and marks the square where it would land. Init chooses
 * between a picture with a footprint and a plain icon, depending on the kind. Show is then called
 * with a screen position and the spot found for it; it places and scales the piece, puts the
 * footprint on the spot's square and tints the picture if the spot is refused. OnMap links the two
 * coordinate systems and also serves callers who need the map position.
 */
#include "game/layout_edit/furniture_item_clone.h"

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/ui_cafe_map_controller.h"

namespace game {
namespace {

using state::CafeDefine::FurnitureCategory;
using state::CafeDefine::FurnitureErrorType;

constexpr Colour kRefused{1, 0.5f, 0.5f, 1};

}  // namespace

COMPONENT(FurnitureItemClone)

void FurnitureItemClone::Init(UICafeMapController& map, const state::FurnitureKind& kind) {
  map_ = map;
  kind_ = kind;
  // Floors and walls apply to the whole room, so they have no square to mark and are dragged as an
  // icon.
  const bool is_look = kind.category == FurnitureCategory::Floor || kind.category == FurnitureCategory::Wall;
  Footprint_->object().SetActive(!is_look);
  Picture_->object().SetActive(!is_look);
  Icon_->object().SetActive(is_look);
  if (is_look) Icon_->SetSpriteFurnitureIcon(kind.furniture_id, static_cast<int>(kind.category));
  if (kind.category == FurnitureCategory::WallPaper) PictureSprite_->object().SetPosition(HangsAt_);
}

Vec2 FurnitureItemClone::OnMap(Vec2 place) const {
  // Goes through pixels, which both views share: from the screen's view to a pixel, then through
  // the map's camera to the map.
  return map_->CameraController().Get<Camera>()->view().ToWorld(View::OfScreen().ToPixel(place));
}

void FurnitureItemClone::Show(Vec2 place, const Spot& spot) {
  const float size = map_->CameraController().ViewSize();
  object().SetPosition(place);
  // The larger the part of the map in view, the smaller the piece: a view size of 2 gives a scale
  // of 0.5.
  object().SetScale({1 / size, 1 / size, 1});
  const bool is_free = spot.error == FurnitureErrorType::None;
  if (Picture_->object().IsActiveItself()) Picture_->Show(kind_.furniture_id, spot.direction);
  // The offset from the finger to the square, both on the map. It keeps the footprint on its
  // square while the piece itself moves freely.
  Footprint_->object().SetPosition(map_->MapInfo().GetSquarePosition(spot.square).xy() - OnMap(place));
  Footprint_->Show(kind_, spot.direction, is_free, map_->MapInfo().HasTable(spot.square, spot.direction));
  // Tints only when the state changes; otherwise each movement would start the tween again. As
  // is_free_ begins as true, a refused first spot is tinted at once.
  if (std::exchange(is_free_, is_free) != is_free) Tint(is_free);
}

void FurnitureItemClone::Tint(bool is_free) {
  for (const Ref<Sprite>& sprite : {PictureSprite_, OverParts_}) {
    auto& tint = PartOf<TweenColour>(sprite->object());
    tint.SetTo(is_free ? Colour() : kRefused);
    tint.Play();
  }
}

}  // namespace game
