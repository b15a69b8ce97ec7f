#pragma once
// What can be done with the chosen piece of furniture.

#include "engine/object/object.h"
#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace game {

class UICafeMapController;

// Four buttons round the piece, which follow it and stay whole on the screen. What they do stands in
// UICafeEditFurnitureController.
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
