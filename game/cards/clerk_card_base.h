#pragma once
// The base of all views of a staff card.

#include <vector>

#include "game/uikit/rarity_stars.h"
#include "wire/id.h"

namespace wire {
struct Food;
}

namespace game {

// Stars, and the foods of the card's specialties. The layout names the grids, and the objects that fill them.
class ClerkCardBase : public RarityStars {
 public:
  static void Describe(Description& d);

 protected:
  // Adds the foods, on the background of a rarity.
  void SetSpecialtyFood(int rarity, const std::vector<wire::Id<wire::Food>>& foods);
  void ClearSpecialtyFood();

 private:
  Ref<Grid> SpecialtyGrid_;
  Ref<Object> BaseFoodObject_;
};

}  // namespace game
