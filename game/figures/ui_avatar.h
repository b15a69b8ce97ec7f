#pragma once
// People on screens.

#include "game/figures/part_anim_anim_mng.h"

namespace game {

// A figure that the code puts into a screen: the player's avatar, or the person of a staff card. It faces the
// player, and is seen once it is complete. As in layouts, its place is 80 units above the soles.
class UiAvatar : public PartAnimAnimMng {
 public:
  //   UiAvatar::Create(*Stage_, CharacterLook::Avatar(GameDataInfo::Inst().Avatar->GetParts()));
  static UiAvatar& Create(Object& place, const CharacterLook& look, std::function<void()> didEnd = {});

  // From now on it can be tapped.
  void EnableTouch(std::function<void()> didTouch);
};

// Somebody is glad for a moment, and then stands again.
void Cheer(PartAnimAnimMng& figure);

}  // namespace game
