#pragma once
// A row of stars.

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

// The part `stars` has one.
class RarityStar : public Component {
 public:
  static void Describe(Description& d);

  // Adds so many stars to the row; those of an earlier call stay.
  void SetRarity(int stars);
  // Takes all away.
  void ClearRarity();

 private:
  Ref<Grid> RarityGrid_;
  Ref<Sprite> BaseSpriteStar_;
  std::vector<Ref<Object>> stars_;
};

}  // namespace game
