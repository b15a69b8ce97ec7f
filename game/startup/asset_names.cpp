/*
 * Builds the names of pictures, atlases and prefabs from the ids of characters and furniture. An
 * atlas name carries the id rounded down to a ten, shortened first for characters, so neighbouring
 * ids share an atlas. The other names carry the whole id, padded with zeros to eight digits.
 */
#include "game/startup/asset_names.h"

#include <fmt/format.h>

#include "wire/rules/pictures.h"

namespace game {

std::string AtlasGroup(uint64_t id, int digits) {
  // Integer division drops the last digit, and the inner braces take the width from digits: 2345
  // with 5 digits gives 2340 and then "02340".
  return fmt::format("{:0{}}", id / 10 * 10, digits);
}

std::string CharaIconAssetInfo::GetHalfAtlasAssetName(uint64_t charaId) {
  // Only the last four digits count: 10012345 gives "icon/at_charaicon02340".
  return "icon/at_charaicon" + AtlasGroup(charaId % 10000, 5);
}

std::string CharaIconAssetInfo::GetIconAtlasAssetName(uint64_t charaId) {
  // Keeps seven digits, not four: 10012345 becomes 12345 and then "00012340".
  return "icon/at_charaitemicon" + AtlasGroup(charaId % 10'000'000, 8);
}

std::string CharaIconAssetInfo::GetSpriteName(uint64_t charaId) {
  return fmt::format("CharaIcon{:08}", charaId);
}

std::string CharaIconAssetInfo::GetStageCharaAtlasAssetName(uint64_t charaId) {
  // Four digits again, but padded to eight: 10012345 gives "00002340".
  return "icon/at_charastageicon" + AtlasGroup(charaId % 10000, 8);
}

std::string CharaIconAssetInfo::GetStageCharaSpriteName(uint64_t charaId) {
  return fmt::format("SelectChara{:08}", charaId);
}

std::string CharaIconAssetInfo::GetSkillButtonAtlasAssetName(uint64_t charaId) {
  return "icon/at_charaskillbutton" + AtlasGroup(charaId % 10000, 5);
}

std::string CharaIconAssetInfo::GetSkillButtonSpriteName(uint64_t charaId) {
  return fmt::format("PuzzleChara{:08}", charaId);
}

std::string CharaStandAssetInfo::CreateTexureCharaStand(uint64_t id) {
  return fmt::format("tex_chara{:08}", id);
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilDetail(uint64_t id) {
  return fmt::format("tex_chara_detail{:08}", id);
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilPuzzle(uint64_t id) {
  return fmt::format("tex_chara_puzzle{:08}", id);
}

std::string CharaStandAssetInfo::CreateTexureCharaStandStilFull(uint64_t id) {
  return fmt::format("stil/tex_chara_stil{:08}", id);
}

std::string CharaStandAssetInfo::CreateTexureMiniChara(uint64_t id) {
  return fmt::format("minichara/charaiconss{:08}", id);
}

std::string CharaStandAssetInfo::CreatePrefabCharaStand(uint64_t id) {
  return fmt::format("pref_charastand{:08}", id);
}

std::string CharaStandAssetInfo::CreatePrefabCharaFace(uint64_t id) {
  return fmt::format("at_charaface{:08}", id);
}

std::string FurnitureAssetInfo::GetAtlasAssetName(uint64_t furnitureId, int category) {
  // The rule for furniture lives in wire::rules and needs the category as well; only the bundle of
  // its result is used here.
  return wire::rules::FurnitureIcon(furnitureId, category).bundle;
}

std::string FurnitureAssetInfo::GetSpriteName(uint64_t furnitureId) {
  return fmt::format("FurnitureIcon{:08}", furnitureId);
}

}  // namespace game
