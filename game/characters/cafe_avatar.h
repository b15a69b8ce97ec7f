#pragma once
// Avatars in the café.

#include "game/characters/cafe_clerk.h"

namespace game {

// The player's own, at home. After a touch it stands still, and offers to change its clothes.
class CafeAvatar : public CafeWorker {
 public:
  void ListenToTouch();

 private:
  Routine AskForClothes();
};

}  // namespace game
