#pragma once
// The kinds of downloaded art.

#include <array>
#include <string_view>

#include "game/names.h"

namespace game::ArtKinds {

enum class AssetType {
  FoodIcon,
  Background,
  Furniture,
  CharacterModel,
  CharacterIcon,
  CharacterStand,
  Puzzle,
  Max
};

// The kind's folder below the asset address, and the name of its version list.
constexpr std::array<std::string_view, 7> kAssetTypeName = {
    "foodicon", "background", "furniture", "charamodel", "charaicon", "charastand", "puzzle"};

// Pictures of things that have no table.
enum class CommonIconType { Coin, Gem, Exp, EventPoint };

}  // namespace game::ArtKinds
