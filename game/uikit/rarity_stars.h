#pragma once
// A row of stars.

#include <vector>

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

// Used by the part `stars`.
class RarityStars : public Component {
 public:
  static void Describe(Description& d);

  // Adds this many stars to the row; those of earlier calls stay.
  void SetRarity(int stars);
  // Removes all stars.
  void ClearRarity();

 private:
  Ref<Grid> RarityGrid_;
  Ref<Sprite> BaseSpriteStar_;
  std::vector<Ref<Object>> stars_;
};

}  // namespace game
