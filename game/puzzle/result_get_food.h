#pragma once
// Cell of a food that was won.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/id.h"

namespace wire {
struct Food;
}
namespace game {

class ResultGetFood : public Component {
 public:
  // Fills the cell, which stays hidden until Show.
  void SetIconData(wire::Id<wire::Food> food, int count);
  void SetCount(int count);
  void Show(bool with_effect);

 private:
  FIELDS(Ref<UISpriteAssetBundle>, SpriteFood_);
  FIELDS(Ref<Label>, LabelGetNum_);
  FIELDS(Ref<Object>, Effect_);
};

}  // namespace game
