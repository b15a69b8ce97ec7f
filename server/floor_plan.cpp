/*
 * Checks whether the placed furniture fits into the café, decides which tables and chairs can be
 * used, and gives the limits for each level. IsPossible and PairChairs both turn pieces into
 * Footprints, which cover whole squares from the corner with the lowest x and y. IsPossible only
 * reads, while PairChairs writes the flags of the pieces.
 */
#include "server/floor_plan.h"

#include <set>

#include "wire/symbols.h"

namespace server {
namespace {

using wire::SymbolDefine::Direction;
using wire::SymbolDefine::FurnitureCategory;

using Square = std::pair<int32_t, int32_t>;

// The squares under a piece.
struct Footprint {
  int32_t x, y, width, depth;

  Footprint(const wire::UserCafeFurniture& piece, const wire::Furniture& kind)
      : x(piece._position_x), y(piece._position_y), width(kind._width), depth(kind._depth) {
    // The tables give the size for Top and Bottom. A piece 2 wide and 1 deep that faces Left
    // covers 1 by 2 squares.
    if (Direction::Top != piece._direction && Direction::Bottom != piece._direction) std::swap(width, depth);
  }

  bool LiesWithin(int32_t right, int32_t back) const {
    // The size is subtracted from the limit rather than added to x or y, so a huge position can't
    // overflow.
    return x >= 0 && y >= 0 && x <= right - width && y <= back - depth;
  }
  bool Covers(const Square& square) const {
    return square.first >= x && square.first < x + width && square.second >= y && square.second < y + depth;
  }
};

// The square that a chair looks at.
Square InFrontOf(const wire::UserCafeFurniture& chair) {
  // Top looks towards higher y and Left towards higher x; the default stands for Right.
  const int32_t x = chair._position_x, y = chair._position_y;
  switch (Direction{chair._direction}) {
    case Direction::Top:
      return {x, y + 1};
    case Direction::Left:
      return {x + 1, y};
    case Direction::Bottom:
      return {x, y - 1};
    default:
      return {x - 1, y};
  }
}

}  // namespace

bool IsPossible(const Player& player) {
  const auto* space =
      player.tables.spaces.Find(&wire::AddCafeSpace::_count, player.user->_add_cafe_space_count);
  // Without a row for this number of extensions the size is 0, and no piece that covers a square
  // fits.
  const int32_t size = space ? space->_spaces_num : 0;
  // Each layer has its own set, so furniture may stand on a carpet. The entrance is entered as
  // taken floor: with size 10, the squares (0, 7) to (0, 9).
  std::set<Square> floor, carpets, walls;
  // The entrance and, behind it, the shop window.
  for (int32_t y = size - 3; y < size; ++y) floor.emplace(0, y);

  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const wire::Furniture* kind = player.tables.furniture.Find(piece->_furniture_id);
    if (!kind || piece->_direction < 0 || Direction::None <= Direction{piece->_direction}) return false;
    const Footprint place(*piece, *kind);
    const Square corner{place.x, place.y};
    // With size 10, a piece 1 wide and 3 deep hangs on the left wall at x = 10, with y from 0 to
    // 7.
    if (FurnitureCategory::WallPaper == kind->_category) {
      // The walls are the column and the row behind the last ones. Wide pieces may overlap at their ends.
      const bool left = place.x == size + 1 - place.width && place.y >= 0 && place.y <= size - place.depth;
      const bool right = place.y == size + 1 - place.depth && place.x >= 0 && place.x <= size - place.width;
      if ((!left && !right) || !walls.insert(corner).second) return false;
      continue;
    }
    if (!place.LiesWithin(size, size)) return false;
    if (FurnitureCategory::Carpet == kind->_category) {
      // Carpets may overlap; only two with the same corner are refused.
      if (!carpets.insert(corner).second) return false;
      continue;
    }
    for (int32_t x = place.x; x < place.x + place.width; ++x) {
      for (int32_t y = place.y; y < place.y + place.depth; ++y) {
        if (!floor.emplace(x, y).second) return false;
      }
    }
  }
  return true;
}

void PairChairs(Player& player) {
  std::vector<std::pair<const wire::UserCafeFurniture*, Footprint>> tables;
  std::vector<const wire::UserCafeFurniture*> chairs, paired;
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const wire::Furniture* kind = player.tables.furniture.Find(piece->_furniture_id);
    if (kind && FurnitureCategory::Table == kind->_category)
      tables.push_back({piece, Footprint(*piece, *kind)});
    if (kind && FurnitureCategory::Chair == kind->_category) chairs.push_back(piece);
  }
  for (const auto* chair : chairs) {
    for (const auto& [table, place] : tables) {
      // A table is added again for each of its chairs, which does no harm, as only membership
      // matters below.
      if (place.Covers(InFrontOf(*chair))) paired.insert(paired.end(), {chair, table});
    }
  }
  // Goes through all pieces, so that a table or chair that has lost its partner is switched off
  // again. Pieces of other categories get false too.
  for (const wire::UserCafeFurniture* piece : player.placed.Everything()) {
    const bool usable = std::ranges::find(paired, piece) != paired.end();
    if (piece->_enabled_flag != usable) player.placed.Change(*piece)._enabled_flag = usable;
  }
}

int32_t MostOf(const Player& player, int32_t category) {
  const wire::Level* level = player.tables.levels.Find(&wire::Level::_level, player.user->_lv);
  // A level that isn't in the table allows nothing, not even the categories without a limit.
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
