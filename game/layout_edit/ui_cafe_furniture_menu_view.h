#pragma once
// The buttons for the selected piece of furniture.

#include "engine/object/object.h"
#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace game {

class UICafeMapController;

// Four buttons around the piece, which follow it and stay completely on the screen.
// UICafeEditFurnitureController handles the taps.
class UICafeFurnitureMenuView : public Component {
 public:
  // Null hides it.
  void ShowFor(UICafeMapController& map, const state::FurniturePiece* item);

  void OnFrame(float delta) override;

 private:
  FIELDS(Ref<Object>, ButtonRotation_, ButtonInformation_);
  Ref<UICafeMapController> map_;
  Vec2 place_;  // on the map
};

}  // namespace game
