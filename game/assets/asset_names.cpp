#include "game/assets/asset_names.h"

#include <fmt/format.h>

#include "wire/rules/pictures.h"

namespace game {

namespace rules = wire::rules;

std::string AtlasGroup(uint64_t id, int digits) {
  return fmt::format("{:0{}}", id / 10 * 10, digits);
}

std::string CharaIconAssetInfo::GetHalfAtlasAssetName(uint64_t charaId) {
  return rules::HalfIcon(charaId).bundle;
}

std::string CharaIconAssetInfo::GetIconAtlasAssetName(uint64_t charaId) {
  return rules::SquareIcon(charaId).bundle;
}

std::string CharaIconAssetInfo::GetSpriteName(uint64_t charaId) {
  return rules::HalfIcon(charaId).sprite;
}

std::string CharaIconAssetInfo::GetStageCharaAtlasAssetName(uint64_t charaId) {
  return rules::StageIcon(charaId).bundle;
}

std::string CharaIconAssetInfo::GetStageCharaSpriteName(uint64_t charaId) {
  return rules::StageIcon(charaId).sprite;
}

std::string CharaIconAssetInfo::GetSkillButtonAtlasAssetName(uint64_t charaId) {
  return rules::SkillButton(charaId).bundle;
}

std::string CharaIconAssetInfo::GetSkillButtonSpriteName(uint64_t charaId) {
  return rules::SkillButton(charaId).sprite;
}

std::string CharaStandAssetInfo::CreateTexureCharaStand(uint64_t id) {
  return rules::Portrait(id).bundle;
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilDetail(uint64_t id) {
  return rules::CardDetail(id).bundle;
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilPuzzle(uint64_t id) {
  return rules::PuzzlePartner(id).bundle;
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilFull(uint64_t id) {
  return fmt::format("stil/tex_chara_stil{:08}", id);
}

std::string CharaStandAssetInfo::CreateTexureMiniChara(uint64_t id) {
  return rules::Standing(id).bundle;
}

std::string CharaStandAssetInfo::CreatePrefabCharaStand(uint64_t id) {
  return rules::PortraitOfStories(id).bundle;
}

std::string CharaStandAssetInfo::CreatePrefabCharaFace(uint64_t id) {
  return rules::Face(id, 0).bundle;
}

std::string FurnitureAssetInfo::GetAtlasAssetName(uint64_t furnitureId, int category) {
  return rules::FurnitureIcon(furnitureId, category).bundle;
}

std::string FurnitureAssetInfo::GetSpriteName(uint64_t furnitureId) {
  return rules::FurnitureIcon(furnitureId, 0).sprite;
}

}  // namespace game
