#pragma once
// Names of bundles and of the pictures in them, as the asset server has them. Ten ids in a row share an
// atlas.

#include <cstdint>
#include <string>

namespace game {

namespace CharaIconAssetInfo {
std::string GetHalfAtlasAssetName(uint64_t charaId);
std::string GetIconAtlasAssetName(uint64_t charaId);
std::string GetSpriteName(uint64_t charaId);  // in both atlases above
std::string GetStageCharaAtlasAssetName(uint64_t charaId);
std::string GetStageCharaSpriteName(uint64_t charaId);
std::string GetSkillButtonAtlasAssetName(uint64_t charaId);
std::string GetSkillButtonSpriteName(uint64_t charaId);
}  // namespace CharaIconAssetInfo

// Bundles of type charastand, unless said otherwise.
namespace CharaStandAssetInfo {
std::string CreateTexureCharaStand(uint64_t id);
std::string CreateTexureCharaStandStilDetail(uint64_t id);
std::string CreateTexureCharaStandStilPuzzle(uint64_t id);
std::string CreateTexureCharaStandStilFull(uint64_t id);  // background
std::string CreateTexureMiniChara(uint64_t id);           // charaicon
std::string CreatePrefabCharaStand(uint64_t id);          // the template of who stands in a story
std::string CreatePrefabCharaFace(uint64_t id);           // the faces for it
}  // namespace CharaStandAssetInfo

namespace FurnitureAssetInfo {
std::string GetAtlasAssetName(uint64_t furnitureId, int category);
std::string GetSpriteName(uint64_t furnitureId);
}  // namespace FurnitureAssetInfo

// The number with at least so many digits, its last one 0: what ten ids have in common.
std::string AtlasGroup(uint64_t id, int digits);

}  // namespace game
