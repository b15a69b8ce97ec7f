/*
 * Builds the asset names of figures from a look, an angle and the numbers of parts. The functions
 * keep no state. Angles are reduced to front and rear pictures, and one table gives the folder,
 * file and cell for a parts key.
 */
#include "game/characters/character_avatar_info.h"

#include <fmt/format.h>

#include <array>

namespace game::CharacterAvatarInfo {
namespace {

using enum PartAnimDefine::ECharaAngle;
using CafeDefine::ClerkType;
using CafeDefine::CustomerType;

struct Costume {
  std::string_view cell, folder, file;
};
// The index is the parts key, and entry 0 is an empty filler. Lookups use at(), so a key of 7 or
// more, or a negative one, throws.
constexpr std::array<Costume, 7> kCostumes = {{
    {},
    {"Base", "face/nude", "tex_ssfacepartsbase"},
    {"EyeBrow", "face/eyebrows", "tex_ssfacepartseyebrows"},
    {"Eye", "face/eye", "tex_ssfacepartseye"},
    {"Mouth", "face/mouth", "tex_ssfacepartsmouth"},
    {"Hair", "face/hair", "tex_ssfacepartshair"},
    {"Clothes", "clothes", "tex_ssclothes"},
}};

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
  // Customer 12 seen from the front gives "customer/front/base/nude_customer0000012_front".
  return fmt::format("{0}/{1}/base/nude_{0}{2:07}_{1}", KindOf(look), NameOf(angle), look.charaId);
}

std::string GetPartsAssetName(PartAnimDefine::ECharaAngle angle, int partsKey, uint64_t partsId) {
  const Costume& costume = kCostumes.at(static_cast<size_t>(partsKey));
  const std::string_view view = NameOf(angle);
  // Only the last seven digits count: hair 120000345 from the front ends in "hairfront00000345". A
  // base with that number seen from behind becomes 45 + 100, so 00000145.
  uint64_t number = partsId % 10'000'000;
  // From behind all skins of one colour look the same.
  if (view == "rear" && costume.cell == "Base") number = number % 100 + 100;
  return fmt::format("character/{0}/{1}/{2}{0}{3:08}", view, costume.folder, costume.file, number);
}

std::string_view GetPartsCell(int partsKey) {
  return kCostumes.at(static_cast<size_t>(partsKey)).cell;
}

}  // namespace game::CharacterAvatarInfo
