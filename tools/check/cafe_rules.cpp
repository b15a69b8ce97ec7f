// The café: levels, furniture, and the layout of new cafés.

#include <algorithm>
#include <cstdint>
#include <deque>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "base/files.h"
#include "tools/check/rules.h"
#include "wire/csv.h"
#include "wire/rules/floor.h"
#include "wire/structures/kept.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/master_npc.h"

namespace tools {
namespace {

using wire::FurnitureCategory;

// Checks that every piece is in a valid place, none overlap, and every chair faces a table.
template <typename Placed>
void CheckRoom(const Checked& check, const std::vector<Row<Placed>>& room, int32_t size) {
  const auto& kinds = check.All<wire::Furniture>();
  // The bool makes two layers: carpets collide only with carpets, and other pieces only with each
  // other. The value is the line of the piece that took the square first.
  std::map<std::pair<bool, wire::rules::Point>, int> taken;  // carpets may lie below other pieces
  std::vector<wire::rules::Footprint> tables;
  // The place and direction come from the piece, the width and depth from its kind.
  const auto footprint = [](const auto& piece, const wire::Furniture& kind) {
    return wire::rules::Footprint({piece->_position_x, piece->_position_y},
                                  wire::Direction{piece->_direction}, kind._width, kind._depth);
  };
  for (const auto& piece : room) {
    const wire::Furniture& kind = *ById(kinds, piece->_furniture_id)->record;
    const FurnitureCategory category{kind._category};
    const wire::rules::Footprint squares = footprint(piece, kind);
    if (!wire::rules::Floor{size}.Fits(category, squares)) {
      check.Wrong(piece, "stands where it can't: outside, off the wall or in the guests' way");
    }
    if (category == FurnitureCategory::Table) tables.push_back(squares);
    // Both ends are included: a footprint from (2, 3) to (3, 3) takes two squares. Pieces that
    // overlap on several squares are reported for each of them.
    for (int x = squares.first.x; x <= squares.last.x; ++x) {
      for (int y = squares.first.y; y <= squares.last.y; ++y) {
        // emplace leaves an existing entry alone, so the message names the piece that was there
        // first.
        const auto [first, is_free] = taken.emplace(
            std::pair(category == FurnitureCategory::Carpet, wire::rules::Point{x, y}), piece.line);
        if (!is_free) check.Wrong(piece, "shares a square with line {}", first->second);
      }
    }
  }
  // A second pass, because a chair may be listed before its table; by now all tables are known.
  for (const auto& piece : room) {
    if ((*ById(kinds, piece->_furniture_id))->_category != FurnitureCategory::Chair) continue;
    const auto front =
        wire::rules::InFrontOf({piece->_position_x, piece->_position_y}, wire::Direction{piece->_direction});
    // One table that covers the square in front is enough, whichever of its squares that is.
    if (std::ranges::none_of(tables, [&](const auto& table) { return table.Covers(front); }))
      check.Wrong(piece, "the chair looks at no table");
  }
}

// Checks the neighbours' cafés at each level.
void CheckNeighbours(const Checked& check) {
  using Piece = wire::NeighbourFurniture;
  const std::string file = "tables/server/NeighbourFurniture.csv";
  std::vector<int> lines;
  // Read here directly, since Tables loads only tables/{name}.csv and this file is in
  // tables/server. The plans below point into these records, which must therefore live until the
  // end of the function.
  const auto records = wire::ReadCsv(
      wire::TypeOf<Piece>(), base::ReadFile(check.content / file).value_or(""),
      [&](int line, const std::string& mistake) { check.mistakes.Add(file, line, mistake); }, &lines);
  std::map<wire::Id<wire::User>, std::vector<Row<Piece>>> plans;
  for (size_t i = 0; i < records.size(); ++i) {
    const auto* piece = static_cast<const Piece*>(records[i].get());
    plans[piece->_neighbour_id].push_back({piece, lines[i]});
  }
  const auto& kinds = check.All<wire::Furniture>();
  const auto& spaces = check.All<wire::AddCafeSpace>();
  for (const auto& [neighbour, plan] : plans) {
    for (const auto& level : check.All<wire::Level>()) {
      // The size of a new café plus the enlargements allowed at this level: 6 squares and a limit
      // of 2 give 8.
      const int32_t size = spaces[0]->_spaces_num + level->_add_cafe_space_limit;
      // Later levels are skipped as well, which relies on the limit never falling from level to
      // level; CheckLevels reports limits that do.
      if (size > wire::kNeighbourRoom) break;
      // A deque, because room keeps pointers to its elements: emplace_back doesn't move them, as
      // it could in a vector.
      std::deque<Piece> pieces;
      std::vector<Row<Piece>> room;
      std::map<FurnitureCategory, int32_t> counts;
      for (const auto& piece : plan) {
        // A piece appears from its own level on, so each level tests a different selection of the
        // same plan.
        if (piece->_lv > level->_level) continue;
        Piece& moved = pieces.emplace_back(*piece.record);
        // Positions are planned for the full room, and a smaller one loses its squares at the low
        // end. If the room is 3 squares smaller, a piece planned at x = 5 stands at x = 2.
        moved._position_x -= wire::kNeighbourRoom - size;
        moved._position_y -= wire::kNeighbourRoom - size;
        // The copy keeps the line of the original, so that mistakes point into the file.
        room.push_back({&moved, piece.line});
        ++counts[FurnitureCategory{(*ById(kinds, piece->_furniture_id))->_category}];
      }
      CheckRoom(check, room, size);
      // Categories without a piece count as 0. A count above a limit of 0 or more means that there
      // is at least one piece, so back() has something to return.
      if (counts[FurnitureCategory::Table] > level->_cafe_table_limit ||
          counts[FurnitureCategory::Stove] > level->_cafe_stove_limit ||
          counts[FurnitureCategory::CateringTable] > level->_cafe_tray_service_limit)
        check.Wrong(room.back(), "neighbour {} has more tables, stoves or counters than level {} allows",
                    neighbour, level->_level);
    }
  }
}

// The first steps point at these pieces by their position.
void CheckFirstRoom(const Checked& check) {
  const auto& room = check.All<wire::CafeFurnitureDefault>();
  const auto& kinds = check.All<wire::Furniture>();
  // Each group keeps the order of the table, so its element 0 is the first piece of that category.
  // References to the groups stay valid while later lookups add new ones to the map.
  std::map<FurnitureCategory, std::vector<Row<wire::CafeFurnitureDefault>>> pieces;
  for (const auto& piece : room)
    pieces[FurnitureCategory{(*ById(kinds, piece->_furniture_id))->_category}].push_back(piece);
  const auto stands = [](const auto& piece, int x, int y) {
    return piece->_position_x == x && piece->_position_y == y;
  };

  CheckCounts(check, room, &wire::CafeFurnitureDefault::_id, 1, "trays count from it");
  // The lines are compared to see whether the first ornament is also the first row of the table.
  if (room.empty() || pieces[FurnitureCategory::Ornament].empty() ||
      pieces[FurnitureCategory::Ornament][0].line != room[0].line) {
    check.Lacks<wire::CafeFurnitureDefault>("the first piece must be an ornament");
  }
  const auto& chairs = pieces[FurnitureCategory::Chair];
  const int price = chairs.empty() ? 0 : (*ById(kinds, chairs[0]->_furniture_id))->_price_coin;
  // The size is tested first, as the other conditions need chairs[0]. The price of 0 for a missing
  // chair is never judged on its own. Prices of 1 and 3000 pass, 3001 doesn't.
  if (chairs.size() != 1 || !stands(chairs[0], 2, 2) || price < 1 || price > 3000) {
    check.Lacks<wire::CafeFurnitureDefault>("exactly one chair, on (2, 2), at a price of 1 to 3000 coins");
  }
  const auto& stoves = pieces[FurnitureCategory::Stove];
  if (stoves.size() != 1 || !stands(stoves[0], 4, 4))
    check.Lacks<wire::CafeFurnitureDefault>("one stove, on (4, 4)");
  const auto& counters = pieces[FurnitureCategory::CateringTable];
  if (counters.size() != 1 || counters[0]->_furniture_id != 3) {
    check.Lacks<wire::CafeFurnitureDefault>("one catering table, furniture 3");
  }
  const auto& first = check.All<wire::Level>().at(0);
  // Only an upper limit: fewer tables, or none, pass. ssize is signed like the limit, so the
  // comparison mixes no signs.
  if (std::ssize(pieces[FurnitureCategory::Table]) > first->_cafe_table_limit) {
    check.Lacks<wire::CafeFurnitureDefault>("more tables than level 1 allows");
  }
}

}  // namespace

void CheckFurniture(const Checked& check) {
  const auto& kinds = check.All<wire::Furniture>();
  const auto& effects = check.All<wire::FurnitureEffect>();
  for (const auto& kind : kinds) {
    // Having neither price is allowed; only two at once are wrong.
    if (kind->_price_coin && kind->_price_gem) check.Wrong(kind, "only one price");
    if (kind->_category < 0 || kind->_category > 8)
      check.Wrong(kind, "category is 0 to 8; all that hangs is 8");
    if (kind->_category == FurnitureCategory::Stove &&
        (kind->_stove_booking_num < 1 || kind->_stove_booking_num > 3)) {
      check.Wrong(kind, "a stove takes 1 to 3 bookings");
    }
    // An effect id of 0 means no effect. Otherwise the link must hold in both directions: if piece
    // 5 names effect 9, effect 9 must name piece 5.
    if (kind->_furniture_effect_id &&
        (*ById(effects, kind->_furniture_effect_id))->_furniture_id != kind->_id) {
      check.Wrong(kind, "its effect belongs to another piece");
    }
  }
  for (const auto& offer : check.All<wire::FurnitureExchangeFurniture>()) {
    const auto& kind = *ById(kinds, offer->_furniture_id);
    // Only pieces that have no price, a rarity of at least 2 and no flag against it may be
    // offered.
    if (kind->_price_coin || kind->_price_gem || kind->_rarity < 2 || kind->_no_exchange_flag) {
      check.Wrong(offer, "this piece can't be exchanged");
    }
  }
  for (const auto& first : check.All<wire::CafeDefault>()) {
    if ((*ById(kinds, first->_floor_furniture_id))->_category != FurnitureCategory::Floor ||
        (*ById(kinds, first->_wall_furniture_id))->_category != FurnitureCategory::Wall) {
      check.Wrong(first, "its floor is no floor, or its wall no wall");
    }
  }
  CheckFirstRoom(check);
  // New cafés have the size in the first row of AddCafeSpace, before any enlargement.
  CheckRoom(check, check.All<wire::CafeFurnitureDefault>(),
            check.All<wire::AddCafeSpace>().at(0)->_spaces_num);

  CheckNeighbours(check);

  const auto& neighbours = check.All<wire::NpcCafeFurniture>();
  // The same pieces are tested once for each Npc, in a room of that Npc's size: an expansion of 2
  // gives 6 + 2 = 8.
  for (const auto& neighbour : check.All<wire::Npc>())
    CheckRoom(check, neighbours, 6 + neighbour->_space_expansion_num);
  // Follows each row to its piece and from there to the kind, which holds the category. Generic,
  // because the rows of both tables name their piece in the same field.
  const auto stands_on = [&](const auto& rows, FurnitureCategory category) {
    for (const auto& row : rows) {
      const auto& piece = *ById(neighbours, row->_npc_cafe_furniture_id);
      if ((*ById(kinds, piece->_furniture_id))->_category != category)
        check.Wrong(row, "stands on the wrong kind of furniture");
    }
  };
  stands_on(check.All<wire::NpcCooking>(), FurnitureCategory::Stove);
  stands_on(check.All<wire::NpcTrayService>(), FurnitureCategory::CateringTable);
}

void CheckLevels(const Checked& check) {
  const auto& levels = check.All<wire::Level>();
  const auto& spaces = check.All<wire::AddCafeSpace>();
  CheckCounts(check, levels, &wire::Level::_id, 1, "levels have no gap");
  CheckCounts(check, levels, &wire::Level::_level, 1, "level and id are the same");
  // Together these two tie the size to the number of enlargements: count 0 has 6 squares, count 2
  // has 8. CheckNeighbours relies on this when it adds a level's limit to the first size.
  CheckCounts(check, spaces, &wire::AddCafeSpace::_count, 0, "enlargements have no gap");
  CheckCounts(check, spaces, &wire::AddCafeSpace::_spaces_num, 6, "one more square each time");
  for (size_t i = 1; i < levels.size(); ++i) {
    // Goes through the fields by name, so a new column that ends in _limit is covered without a
    // change here. The name is tested first, and only such fields are read as int32_t; they must
    // have that type.
    for (const wire::Field& field : wire::TypeOf<wire::Level>().Fields()) {
      if (field.key.ends_with("_limit") &&
          field.In<int32_t>(levels[i].record) < field.In<int32_t>(levels[i - 1].record)) {
        check.Wrong(levels[i], "{} falls", field.key);
      }
    }
    // Looks at the level before, so the last one is exempt: of three levels, 1 and 2 must lead on
    // to a next one.
    if (levels[i - 1]->_next_up_exp < 1) check.Wrong(levels[i - 1], "next_up_exp must be above 0");
  }
  if (levels.empty() || !levels[0]->_adventure_id) check.Lacks<wire::Level>("level 1 must name a story");
  if (levels.back()->_add_cafe_space_limit > spaces.back()->_count)
    check.Wrong(levels.back(), "more enlargements than AddCafeSpace has");
  const auto& effects = check.All<wire::CafeEffectableDetail>();
  // Nine rows that count up from 0 are exactly the kinds 0 to 8, so both checks are needed.
  if (effects.size() != 9) check.Lacks<wire::CafeEffectableDetail>("kinds 0 to 8, one each");
  CheckCounts(check, effects, &wire::CafeEffectableDetail::_cafe_effectable_type, 0, "one row for each kind");
}

}  // namespace tools
