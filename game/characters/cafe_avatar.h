#pragma once
// Avatars on the floor.

#include "game/characters/cafe_clerk.h"

namespace game {

// The player's own, at home. Touched, he stands still and asks for other clothes.
class CafeAvatar : public CafeClerkBase {
 public:
  void ListenToTouch();

 private:
  Routine AskForClothes();
};

}  // namespace game
