#pragma once
// People on screens.

#include "game/figures/part_animation_manager.h"

namespace game {

// A figure that the code puts into a screen: the player's avatar, or the person of a staff card. It faces the
// player, and is seen once it is complete. As in layouts, its place is 80 units above the soles.
class UIAvatar : public PartAnimationManager {
 public:
  //   UIAvatar::Create(*Stage_, CharacterLook::Avatar(player.avatar->GetParts()));
  static UIAvatar& Create(Object& place, const CharacterLook& look);

  // From now on it can be tapped.
  void EnableTouch(std::function<void()> did_touch);
};

// Somebody is glad for a moment, and then stands again.
void Cheer(PartAnimationManager& figure);

}  // namespace game
