#pragma once
// A row of stars.

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "game/names.h"

namespace game {

class RarityStar : public Component {
 public:
  static void Describe(Description& d);

  // Adds so many stars to the row.
  void SetRarity(int rarity_count);
  void ClearRarity();

 private:
  Ref<Grid> RarityGrid_;
  Ref<Sprite> BaseSpriteStar_;
  std::vector<Ref<Object>> rarity_list_;
};

}  // namespace game
