/*
 * Builds the names of a dish's atlas and icon from its id.
 */
#include <fmt/format.h>

#include "game/cooking/cuisine_master_data.h"
#include "game/startup/asset_names.h"

namespace game {

// Ids 0 and 1 both pass 0, since unsigned 0 - 1 would wrap.
std::string CuisineAssetInfo::GetAtlasAssetName(uint64_t cuisineId) {
  return "at_cuisine" + AtlasGroup(cuisineId == 0 ? 0 : cuisineId - 1, 4);
}

std::string CuisineAssetInfo::GetSpriteName(uint64_t cuisineId) {
  return fmt::format("Cuisine{:05}_Icon", cuisineId);
}

}  // namespace game
