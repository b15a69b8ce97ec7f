#pragma once
// The names of bundles and of their pictures, as on the asset server. Ten consecutive ids share an atlas.

#include <cstdint>
#include <string>

#include "game/names.h"

namespace game {

namespace CharacterIconNames {
std::string GetHalfAtlasAssetName(uint64_t character_id);
std::string GetIconAtlasAssetName(uint64_t character_id);
std::string GetSpriteName(uint64_t character_id);  // in both atlases above
std::string GetStageCharacterAtlasAssetName(uint64_t character_id);
std::string GetStageCharacterSpriteName(uint64_t character_id);
std::string GetSkillButtonAtlasAssetName(uint64_t character_id);
std::string GetSkillButtonSpriteName(uint64_t character_id);
}  // namespace CharacterIconNames

// Bundles of type charastand, unless said otherwise.
namespace CharacterStandNames {
std::string GetStandTextureName(uint64_t id);
std::string GetStillDetailTextureName(uint64_t id);
std::string GetStillPuzzleTextureName(uint64_t id);
std::string GetStillFullTextureName(uint64_t id);  // background
std::string GetMiniTextureName(uint64_t id);       // charaicon
std::string GetStandLayoutName(uint64_t id);       // the template of a character in a story
std::string GetFaceLayoutName(uint64_t id);        // the faces for that character
}  // namespace CharacterStandNames

namespace FurnitureNames {
std::string GetAtlasAssetName(uint64_t furniture_id, int category);
std::string GetSpriteName(uint64_t furniture_id);
}  // namespace FurnitureNames

// The id with 0 as its last digit, which ten ids have in common, filled up to `digits` digits.
std::string AtlasGroup(uint64_t id, int digits);

}  // namespace game
