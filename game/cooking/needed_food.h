#pragma once
// A food that a recipe needs.

#include "engine/draw/label.h"
#include "game/names.h"
#include "state/cooking/recipe.h"

namespace game {

class BundleSprite;

// "5/12": how many one cooking takes, and how many the player has.
class NeededFood : public Component {
 public:
  static NeededFood& Create(Object& parent, const state::Recipe::RequiredFood& food);

 private:
  void Show(const state::Recipe::RequiredFood& food);

  FIELDS(Ref<BundleSprite>, SpriteNeedFood_);
  FIELDS(Ref<Label>, LabelNeedFood_);
  FIELDS(Ref<Object>, SpriteLock_);  // there are too few
};

}  // namespace game
