#pragma once
// Cell of a food that was won.

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "wire/id.h"

namespace wire {
struct Food;
}
namespace game {

class WonFood : public Component {
 public:
  // Fills the cell, which stays hidden until Show.
  void Fill(wire::Id<wire::Food> food, int count);
  void SetCount(int count);
  void Show(bool with_effect);

 private:
  FIELDS(Ref<BundleSprite>, SpriteFood_);
  FIELDS(Ref<Label>, LabelGetNum_);
  FIELDS(Ref<Object>, Effect_);
};

}  // namespace game
