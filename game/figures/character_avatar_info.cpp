/*
 * Turns a figure's look, angle and costume into the names of the bundles and sheet cells in which
 * it is drawn.
 */
#include "game/figures/character_avatar_info.h"

#include <fmt/format.h>

#include <array>

#include "wire/rules/pictures.h"

namespace game::CharacterAvatarInfo {
namespace {

using enum PartAnimDefine::ECharaAngle;
using CafeDefine::ClerkType;
using CafeDefine::CustomerType;

// Indexed by partsKey. Keys begin at 1, so the first entry only fills place 0.
constexpr std::array<std::string_view, 7> kCells = {"", "Base", "EyeBrow", "Eye", "Mouth", "Hair", "Clothes"};

std::string_view NameOf(PartAnimDefine::ECharaAngle angle) {
  return angle == Down || angle == Right ? "front" : "rear";
}

std::string_view KindOf(const CharacterLook& look) {
  if (look.clerkType == ClerkType::Npc) return "npc";
  if (look.clerkType == ClerkType::Normal) return "clerk";
  return look.customerType == CustomerType::Passer ? "passer" : "customer";
}

}  // namespace

std::string GetBaseAssetName(const CharacterLook& look, PartAnimDefine::ECharaAngle angle) {
  // Pads the id to seven digits: clerk 12 from the front is
  // clerk/front/base/nude_clerk0000012_front.
  return fmt::format("{0}/{1}/base/nude_{0}{2:07}_{1}", KindOf(look), NameOf(angle), look.charaId);
}

std::string GetPartsAssetName(PartAnimDefine::ECharaAngle angle, int partsKey, uint64_t partsId) {
  // Replaces all above the last seven digits of the id with the key: key 5 with id 30000123 gives
  // 50000123.
  return wire::rules::Worn(static_cast<uint64_t>(partsKey) * 10'000'000 + partsId % 10'000'000,
                           NameOf(angle) == "rear")
      .bundle;
}

std::string_view GetPartsCell(int partsKey) {
  // A key above 6 throws std::out_of_range.
  return kCells.at(static_cast<size_t>(partsKey));
}

}  // namespace game::CharacterAvatarInfo
