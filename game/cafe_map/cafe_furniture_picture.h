#pragma once
// Furniture as it is drawn.

#include "engine/draw/sprite.h"
#include "game/assets/picture_bundle.h"
#include "state/cafe/furniture.h"

namespace game {

// Shows the downloaded picture of a piece of furniture, a floor or a wall, in one of four directions: there
// are pictures of the front and the back, and both can be mirrored.
class CafeFurniturePicture : public Component {
 public:
  static void Describe(Description& d);

  // The last picture stays until the new one is loaded.
  void Show(wire::Id<wire::Furniture> furniture_id, state::Direction direction);

 private:
  void Show(Atlas& atlas);

  FIELDS(Ref<Sprite>, Picture_);
  Ref<Sprite> OverParts_;  // what covers a character who sits there; some pieces have none
  wire::Id<wire::Furniture> furniture_id_;
  state::Direction direction_ = state::Direction::None;
  PictureBundle bundle_;
};

}  // namespace game
