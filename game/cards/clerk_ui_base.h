#pragma once
// What all pictures of a staff card have in common.

#include "game/uikit/rarity_star.h"

namespace game {

// Stars, and the foods that the clerk likes.
class ClerkUIBase : public RarityStar {
 public:
  static void Describe(Description& d);

 protected:
  void SetForteFood(int rarity, const std::vector<uint64_t>& foodIds);
  void ClearForteFood();

 private:
  Ref<Grid> ForteGrid_;
  Ref<Object> BaseFoodObject_;
};

}  // namespace game
