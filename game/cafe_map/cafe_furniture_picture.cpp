/*
 * Loads the pictures of a piece of furniture and shows the one that fits its direction. The public
 * Show loads only for a new id; the private one draws from the atlas, either at once or when
 * loading ends.
 */
#include "game/cafe_map/cafe_furniture_picture.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(CafeFurniturePicture)

void CafeFurniturePicture::Describe(Description& d) {
  d.Optionals<&CafeFurniturePicture::OverParts_>();
}

void CafeFurniturePicture::Show(wire::Id<wire::Furniture> furniture_id, state::Direction direction) {
  direction_ = direction;
  if (furniture_id == furniture_id_) {
    // If the atlas isn't there yet, the callback below draws later, with the direction_ that is
    // set by then.
    if (bundle_.asset()) Show(*bundle_.asset());
    return;
  }
  furniture_id_ = furniture_id;
  const auto show = [this](Atlas& atlas) {
    Show(atlas);
    return true;
  };
  bundle_.Load(*this, ArtKinds::AssetType::Furniture, state::FurnitureKind::GetAssetName(furniture_id), show);
}

void CafeFurniturePicture::Show(Atlas& atlas) {
  const bool is_back = direction_ == state::Direction::Top || direction_ == state::Direction::Left;
  // Top shows the back, Left the back mirrored, Right the front mirrored, and any other direction
  // the front as it is.
  const bool is_mirrored = direction_ == state::Direction::Left || direction_ == state::Direction::Right;
  object().SetScale({is_mirrored ? -1.f : 1.f, 1, 1});
  // Pieces that look the same from all sides only have a front.
  const PicturePtr back = is_back ? atlas.Find("Back") : nullptr;
  Picture_->SetPicture(back ? back : atlas.Find("Front"));
  if (OverParts_) OverParts_->SetPicture(atlas.Find(is_back ? "BackOver" : "FrontOver"));
}

}  // namespace game
