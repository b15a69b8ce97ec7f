#pragma once
// Who is who for the artists, and the bundles in which people are drawn.

#include <string>

#include "game/figures/part_anim_define.h"
#include "state/cafe/cafe_define.h"
#include "state/player/game_data_avatar_info.h"

namespace game {

// How somebody looks. What has one number in a story, on a card and in the café has the same one here.
struct CharacterLook {
  using Parts = GameDataAvatarInfo::FigureParts;

  static CharacterLook Clerk(uint64_t charaId) {
    return {.charaId = charaId, .clerkType = CafeDefine::ClerkType::Normal};
  }
  // Normal, Takeout, Special, VIP or Passer.
  static CharacterLook Customer(CafeDefine::CustomerType type, uint64_t charaId) {
    return {.charaId = charaId, .customerType = type};
  }
  // 1 is the neighbour with his café, 2 a squire.
  static CharacterLook Npc(uint64_t charaId) {
    return {.charaId = charaId, .clerkType = CafeDefine::ClerkType::Npc};
  }
  // A player's avatar in these clothes.
  static CharacterLook Avatar(Parts parts) {
    return {.clerkType = CafeDefine::ClerkType::Avatar, .parts = std::move(parts)};
  }

  uint64_t charaId = 0;
  CafeDefine::CustomerType customerType = CafeDefine::CustomerType::None;
  CafeDefine::ClerkType clerkType = CafeDefine::ClerkType::None;  // counts before the customer's
  Parts parts{};                                                  // of avatars only
};

// Bundles of the type charamodel.
namespace CharacterAvatarInfo {

// The whole painted person, from the front for Down and Right, else from behind. Avatars have none: they are
// put together from costumes.
std::string GetBaseAssetName(const CharacterLook& look, PartAnimDefine::ECharaAngle angle);
// A costume on an avatar; `partsKey` is that of FigureParts, 1 to 6.
std::string GetPartsAssetName(PartAnimDefine::ECharaAngle angle, int partsKey, uint64_t partsId);
// The cell of the figure's sheet into which such a costume is painted.
std::string_view GetPartsCell(int partsKey);

}  // namespace CharacterAvatarInfo

}  // namespace game
