#pragma once
// The buttons for the selected piece of furniture.

#include "engine/object/object.h"
#include "game/names.h"
#include "state/cafe/furniture.h"

namespace game {

class CafeMap;

// Four buttons around the piece, which follow it and stay completely on the screen.
// LayoutEdit handles the taps.
class FurnitureMenu : public Component {
 public:
  // Null hides it.
  void ShowFor(CafeMap& map, const state::FurniturePiece* item);

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Object>, ButtonRotation_, ButtonInformation_);
  Ref<CafeMap> map_;
  Vec2 place_;  // on the map
};

}  // namespace game
