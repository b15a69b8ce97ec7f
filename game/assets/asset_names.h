#pragma once
// The names of bundles and of their pictures, as on the asset server. Ten consecutive ids share an atlas.

#include <cstdint>
#include <string>

#include "game/names.h"
#include "wire/id.h"

namespace wire {
struct Card;
struct CharacterAsset;
struct Furniture;
}  // namespace wire

namespace game {

namespace CharacterIconNames {
std::string GetHalfAtlasAssetName(wire::Id<wire::CharacterAsset> character_id);
std::string GetIconAtlasAssetName(wire::Id<wire::CharacterAsset> character_id);
std::string GetSpriteName(wire::Id<wire::CharacterAsset> character_id);  // in both atlases above
std::string GetStageCharacterAtlasAssetName(wire::Id<wire::CharacterAsset> character_id);
std::string GetStageCharacterSpriteName(wire::Id<wire::CharacterAsset> character_id);
std::string GetSkillButtonAtlasAssetName(wire::Id<wire::Card> card_id);
std::string GetSkillButtonSpriteName(wire::Id<wire::Card> card_id);
}  // namespace CharacterIconNames

// Bundles of type charastand, unless said otherwise.
namespace CharacterStandNames {
std::string GetStandTextureName(wire::Id<wire::CharacterAsset> id);
std::string GetStillDetailTextureName(wire::Id<wire::CharacterAsset> id);
std::string GetStillPuzzleTextureName(wire::Id<wire::CharacterAsset> id);
std::string GetStillFullTextureName(wire::Id<wire::CharacterAsset> id);  // background
std::string GetMiniTextureName(wire::Id<wire::CharacterAsset> id);       // charaicon
std::string GetStandLayoutName(wire::Id<wire::CharacterAsset> id);  // the template of a character in a story
std::string GetFaceLayoutName(wire::Id<wire::CharacterAsset> id);   // the faces for that character
}  // namespace CharacterStandNames

namespace FurnitureNames {
std::string GetAtlasAssetName(wire::Id<wire::Furniture> furniture_id, int category);
std::string GetSpriteName(wire::Id<wire::Furniture> furniture_id);
}  // namespace FurnitureNames

// The id with 0 as its last digit, which ten ids have in common, filled up to `digits` digits.
std::string AtlasGroup(uint64_t id, int digits);

}  // namespace game
