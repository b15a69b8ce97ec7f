/*
 * Builds the names of the bundles with characters' pictures, whole or by costume, and names the
 * cells where costumes are painted; it loads nothing itself.
 */
#include "game/figures/character_look.h"

#include <fmt/format.h>

#include <array>
#include <cstdint>

#include "wire/rules/pictures.h"

namespace game::FigureBundles {
namespace {

using enum CharacterActions::CharacterAngle;
using state::ClerkType;
using state::CustomerType;

constexpr std::array<std::string_view, 7> kCells = {"", "Base", "EyeBrow", "Eye", "Mouth", "Hair", "Clothes"};

std::string_view NameOf(CharacterActions::CharacterAngle angle) {
  return angle == Down || angle == Right ? "front" : "rear";
}

std::string_view KindOf(const CharacterLook& look) {
  if (look.clerk_type == ClerkType::Npc) return "npc";
  if (look.clerk_type == ClerkType::Normal) return "clerk";
  return look.customer_type == CustomerType::Passer ? "passer" : "customer";
}

}  // namespace

std::string GetBaseAssetName(const CharacterLook& look, CharacterActions::CharacterAngle angle) {
  // Clerk 42 from the front is "clerk/front/base/nude_clerk0000042_front".
  return fmt::format("{0}/{1}/base/nude_{0}{2:07}_{1}", KindOf(look), NameOf(angle), look.character_id);
}

std::string GetPartsAssetName(CharacterActions::CharacterAngle angle, int parts_key,
                              wire::Id<wire::AvatarCostume> parts_id) {
  // The key stands before seven digits of the id: key 5 and costume 1234 give 50001234. The
  // remainder drops any higher digits, so the id 50001234 gives the same number.
  return wire::rules::Worn(static_cast<uint64_t>(parts_key) * 10'000'000 + uint64_t{parts_id} % 10'000'000,
                           NameOf(angle) == "rear")
      .bundle;
}

std::string_view GetPartsCell(int parts_key) {
  // at() throws for keys outside 0 to 6; 0 gives an empty cell, which Dress skips.
  return kCells.at(static_cast<size_t>(parts_key));
}

}  // namespace game::FigureBundles
