#pragma once
// The looks of characters, and the bundles of their pictures.

#include <string>
#include <string_view>
#include <utility>

#include "game/figures/character_actions.h"
#include "state/cafe/cafe_kinds.h"
#include "state/player/avatar.h"

namespace wire {
struct AvatarCostume;
struct CharacterAsset;
}  // namespace wire

namespace game {

// The look of a character, which is the same in stories, on cards and in the café.
struct CharacterLook {
  using Parts = state::Avatar::FigureParts;

  static CharacterLook Clerk(wire::Id<wire::CharacterAsset> character_id) {
    return {.character_id = character_id, .clerk_type = state::ClerkType::Normal};
  }
  // Normal, Takeout, Special, Vip or Passer.
  static CharacterLook Customer(state::CustomerType type, wire::Id<wire::CharacterAsset> character_id) {
    return {.character_id = character_id, .customer_type = type};
  }
  // 1 is the neighbour, 2 a squire.
  static CharacterLook Npc(wire::Id<wire::CharacterAsset> character_id) {
    return {.character_id = character_id, .clerk_type = state::ClerkType::Npc};
  }
  // A player's avatar in these clothes.
  static CharacterLook Avatar(Parts parts) {
    return {.clerk_type = state::ClerkType::Avatar, .parts = std::move(parts)};
  }

  wire::Id<wire::CharacterAsset> character_id;
  state::CustomerType customer_type = state::CustomerType::None;
  state::ClerkType clerk_type = state::ClerkType::None;  // has priority over customer_type
  Parts parts{};                                         // of avatars only
};

// Bundles of the type charamodel.
namespace FigureBundles {

// The picture of a whole character: from the front for Down and Right, otherwise from behind. Avatars have
// none: they consist of costumes.
std::string GetBaseAssetName(const CharacterLook& look, CharacterActions::CharacterAngle angle);
// A costume on an avatar; `parts_key` is that of FigureParts, 1 to 6.
std::string GetPartsAssetName(CharacterActions::CharacterAngle angle, int parts_key,
                              wire::Id<wire::AvatarCostume> parts_id);
// The cell of the figure's sheet into which such a costume is painted.
std::string_view GetPartsCell(int parts_key);

}  // namespace FigureBundles

}  // namespace game
