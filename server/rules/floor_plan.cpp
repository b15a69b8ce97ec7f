/*
 * Judges a whole layout by the squares that its pieces cover, and switches seats on or off.
 * IsPossible changes nothing and stops at the first piece that doesn't fit. PairChairs checks no
 * positions itself; it only compares the square in front of each chair with the squares of the
 * tables.
 */
#include "server/rules/floor_plan.h"

#include <algorithm>
#include <limits>
#include <set>
#include <utility>
#include <vector>

#include "wire/rules/floor.h"

namespace server {
namespace {

using wire::Direction;
using wire::FurnitureCategory;
using wire::rules::Footprint;
using wire::rules::Point;

Footprint FootprintOf(const wire::UserCafeFurniture& piece, const wire::Furniture& kind) {
  return {{piece._position_x, piece._position_y}, Direction{piece._direction}, kind._width, kind._depth};
}

}  // namespace

bool IsPossible(const Player& player) {
  const auto* space =
      player.tables.spaces.Find(&wire::AddCafeSpace::_count, player.user->_add_cafe_space_count);
  const wire::rules::Floor floor{space ? space->_spaces_num : 0};
  std::set<Point> furniture, carpets;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    // The number is checked before it is used as a direction in a footprint.
    if (piece->_direction < 0 || Direction::None <= Direction{piece->_direction}) return false;
    // Check the first square before looping over all: a piece could be far outside.
    if (!floor.HoldsWithWalls({piece->_position_x, piece->_position_y})) return false;
    const wire::Furniture* kind = player.tables.furniture.Find(piece->_furniture_id);
    if (!kind) continue;  // removed from the tables
    const FurnitureCategory category{kind->_category};
    const Footprint place = FootprintOf(*piece, *kind);
    if (!floor.Fits(category, place)) return false;
    // Carpets have a set of their own, so furniture can stand on them. Two carpets collide only if
    // they share their first square.
    if (category == FurnitureCategory::Carpet) {
      if (!carpets.insert(place.first).second) return false;
      continue;
    }
    // Things on walls may overlap at their ends.
    const Point last = category == FurnitureCategory::WallPaper ? place.first : place.last;
    // Each square can be claimed once. A piece from (2, 3) to (3, 4) claims four, and a later
    // piece that needs one of them makes the layout impossible.
    for (int32_t x = place.first.x; x <= last.x; ++x) {
      for (int32_t y = place.first.y; y <= last.y; ++y) {
        if (!furniture.insert({x, y}).second) return false;
      }
    }
  }
  return true;
}

void PairChairs(Player& player) {
  // Tables and chairs are collected before any are compared, since a chair can come before its
  // table in the list.
  std::vector<std::pair<const wire::UserCafeFurniture*, Footprint>> tables;
  std::vector<const wire::UserCafeFurniture*> chairs, paired;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const wire::Furniture* kind = player.tables.furniture.Find(piece->_furniture_id);
    if (kind && kind->_category == FurnitureCategory::Table)
      tables.push_back({piece, FootprintOf(*piece, *kind)});
    if (kind && kind->_category == FurnitureCategory::Chair) chairs.push_back(piece);
  }
  for (const auto* chair : chairs) {
    const Point front =
        wire::rules::InFrontOf({chair->_position_x, chair->_position_y}, Direction{chair->_direction});
    for (const auto& [table, place] : tables) {
      // A table with several chairs is entered several times, which doesn't matter because the
      // list is only searched.
      if (place.Covers(front)) paired.insert(paired.end(), {chair, table});
    }
  }
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    // Pieces other than chairs and tables are never paired, so their flag is turned off too. Rows
    // whose flag is already right aren't changed.
    const bool usable = std::ranges::find(paired, piece) != paired.end();
    if (piece->_enabled_flag != usable) player.placed.Change(*piece)._enabled_flag = usable;
  }
}

int32_t MostOf(const Player& player, int32_t category) {
  const wire::Level* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  // At a level that isn't in the tables no piece is allowed, not even of the categories that
  // otherwise have no limit.
  if (!level) return 0;
  switch (FurnitureCategory{category}) {
    case FurnitureCategory::Table:
      return level->_cafe_table_limit;
    case FurnitureCategory::Stove:
      return level->_cafe_stove_limit;
    case FurnitureCategory::CateringTable:
      return level->_cafe_tray_service_limit;
    default:
      return std::numeric_limits<int32_t>::max();
  }
}

}  // namespace server
