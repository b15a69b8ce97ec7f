#pragma once
// What all pictures of a staff card have in common.

#include "game/uikit/rarity_star.h"
#include "wire/id.h"

namespace wire {
struct Food;
}

namespace game {

// Stars, and the foods that the clerk likes. A layout names the grids and what they are filled with.
class ClerkCardBase : public RarityStar {
 public:
  static void Describe(Description& d);

 protected:
  // Adds the foods, on the ground of a rarity.
  void SetSpecialtyFood(int rarity, const std::vector<wire::Id<wire::Food>>& foods);
  void ClearSpecialtyFood();

 private:
  Ref<Grid> SpecialtyGrid_;
  Ref<Object> BaseFoodObject_;
};

}  // namespace game
