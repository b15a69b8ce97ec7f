#include "game/assets/asset_names.h"

#include <fmt/format.h>

#include "wire/rules/pictures.h"

namespace game {

namespace rules = wire::rules;

std::string AtlasGroup(uint64_t id, int digits) {
  return fmt::format("{:0{}}", id / 10 * 10, digits);
}

std::string CharacterIconNames::GetHalfAtlasAssetName(uint64_t character_id) {
  return rules::HalfIcon(character_id).bundle;
}

std::string CharacterIconNames::GetIconAtlasAssetName(uint64_t character_id) {
  return rules::SquareIcon(character_id).bundle;
}

std::string CharacterIconNames::GetSpriteName(uint64_t character_id) {
  return rules::HalfIcon(character_id).sprite;
}

std::string CharacterIconNames::GetStageCharacterAtlasAssetName(uint64_t character_id) {
  return rules::StageIcon(character_id).bundle;
}

std::string CharacterIconNames::GetStageCharacterSpriteName(uint64_t character_id) {
  return rules::StageIcon(character_id).sprite;
}

std::string CharacterIconNames::GetSkillButtonAtlasAssetName(uint64_t character_id) {
  return rules::SkillButton(character_id).bundle;
}

std::string CharacterIconNames::GetSkillButtonSpriteName(uint64_t character_id) {
  return rules::SkillButton(character_id).sprite;
}

std::string CharacterStandNames::GetStandTextureName(uint64_t id) {
  return rules::Portrait(id).bundle;
}

std::string CharacterStandNames::GetStillDetailTextureName(uint64_t id) {
  return rules::CardDetail(id).bundle;
}

std::string CharacterStandNames::GetStillPuzzleTextureName(uint64_t id) {
  return rules::PuzzlePartner(id).bundle;
}

std::string CharacterStandNames::GetStillFullTextureName(uint64_t id) {
  return fmt::format("stil/tex_chara_stil{:08}", id);
}

std::string CharacterStandNames::GetMiniTextureName(uint64_t id) {
  return rules::Standing(id).bundle;
}

std::string CharacterStandNames::GetStandLayoutName(uint64_t id) {
  return rules::PortraitOfStories(id).bundle;
}

std::string CharacterStandNames::GetFaceLayoutName(uint64_t id) {
  return rules::Face(id, 0).bundle;
}

std::string FurnitureNames::GetAtlasAssetName(uint64_t furniture_id, int category) {
  return rules::FurnitureIcon(furniture_id, category).bundle;
}

std::string FurnitureNames::GetSpriteName(uint64_t furniture_id) {
  return rules::FurnitureIcon(furniture_id, 0).sprite;
}

}  // namespace game
