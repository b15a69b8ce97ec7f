/*
 * Gives the names of bundles and sprites one at a time, for callers that need only one of them.
 * Except for the full still and AtlasGroup, each function takes its half of a pair from
 * wire::rules, so the naming schemes themselves are kept there. A sprite name fits its atlas only
 * if both were made from the same id.
 */
#include "game/assets/asset_names.h"

#include <fmt/format.h>

#include "wire/rules/pictures.h"

namespace game {

namespace rules = wire::rules;

std::string AtlasGroup(uint64_t id, int digits) {
  // The division drops the last digit: ids 20 to 29 with 5 digits all give "00020". The number of
  // digits is a minimum, so longer ids aren't cut.
  return fmt::format("{:0{}}", id / 10 * 10, digits);
}

std::string CharacterIconNames::GetHalfAtlasAssetName(wire::Id<wire::CharacterAsset> character_id) {
  return rules::HalfIcon(character_id).bundle;
}

std::string CharacterIconNames::GetIconAtlasAssetName(wire::Id<wire::CharacterAsset> character_id) {
  return rules::SquareIcon(character_id).bundle;
}

std::string CharacterIconNames::GetSpriteName(wire::Id<wire::CharacterAsset> character_id) {
  // The rule for half icons also names the sprite in the atlas of square icons.
  return rules::HalfIcon(character_id).sprite;
}

std::string CharacterIconNames::GetStageCharacterAtlasAssetName(wire::Id<wire::CharacterAsset> character_id) {
  return rules::StageIcon(character_id).bundle;
}

std::string CharacterIconNames::GetStageCharacterSpriteName(wire::Id<wire::CharacterAsset> character_id) {
  return rules::StageIcon(character_id).sprite;
}

std::string CharacterIconNames::GetSkillButtonAtlasAssetName(wire::Id<wire::Card> card_id) {
  return rules::SkillButton(card_id).bundle;
}

std::string CharacterIconNames::GetSkillButtonSpriteName(wire::Id<wire::Card> card_id) {
  return rules::SkillButton(card_id).sprite;
}

std::string CharacterStandNames::GetStandTextureName(wire::Id<wire::CharacterAsset> id) {
  return rules::Portrait(id).bundle;
}

std::string CharacterStandNames::GetStillDetailTextureName(wire::Id<wire::CharacterAsset> id) {
  return rules::CardDetail(id).bundle;
}

std::string CharacterStandNames::GetStillPuzzleTextureName(wire::Id<wire::CharacterAsset> id) {
  return rules::PuzzlePartner(id).bundle;
}

std::string CharacterStandNames::GetStillFullTextureName(wire::Id<wire::CharacterAsset> id) {
  // Built here and not by the rules: id 123 gives "stil/tex_chara_stil00000123".
  return fmt::format("stil/tex_chara_stil{:08}", id);
}

std::string CharacterStandNames::GetMiniTextureName(wire::Id<wire::CharacterAsset> id) {
  return rules::Standing(id).bundle;
}

std::string CharacterStandNames::GetStandLayoutName(wire::Id<wire::CharacterAsset> id) {
  return rules::PortraitOfStories(id).bundle;
}

std::string CharacterStandNames::GetFaceLayoutName(wire::Id<wire::CharacterAsset> id) {
  // Only the bundle is used, so the second argument is fixed; this relies on the bundle being the
  // same for all of its values.
  return rules::Face(id, 0).bundle;
}

std::string FurnitureNames::GetAtlasAssetName(wire::Id<wire::Furniture> furniture_id, int category) {
  return rules::FurnitureIcon(furniture_id, category).bundle;
}

std::string FurnitureNames::GetSpriteName(wire::Id<wire::Furniture> furniture_id) {
  // The category is fixed at 0, so this fits the atlas above only as long as the rule names the
  // sprite alike in every category.
  return rules::FurnitureIcon(furniture_id, 0).sprite;
}

}  // namespace game
