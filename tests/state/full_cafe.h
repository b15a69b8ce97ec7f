/*
 * Fills the player's café with a dense, fixed layout for tests. ReadTable parses a CSV file from
 * the content folder and makes its rows the current table of that record type. FillCafe builds
 * three lists, of pieces, cookings and trays, and then hands them to the café. The lists hang
 * together by piece id: a cooking or a tray carries the id of the stove or counter that it belongs
 * to.
 */
#pragma once
// The fullest café that the tables allow: 10 × 10 squares with 76 pieces of furniture, including 16 tables, 8
// stoves with dishes cooking or finished, and 7 trays.

#include <cstdint>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dishes.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/csv.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/master_furniture.h"
#include "wire/structures/user_cafe.h"
#include "wire/structures/user_kitchen.h"

namespace state {

// Loads the original table.
template <typename Record>
void ReadTable(const std::string& name) {
  const std::string text = base::ReadFile(base::ContentFolder() / "tables" / (name + ".csv")).value();
  std::vector<Record> records;
  // The empty callback drops whatever the reader reports through it. The cast below relies on the
  // reader making records of the type that was passed in.
  for (const auto& record : wire::ReadCsv(wire::TypeOf<Record>(), text, [](int, const std::string&) {}))
    records.push_back(*static_cast<const Record*>(record.get()));
  master::Set(std::move(records));
}

// Makes it the player's café. Needs the tables Furniture and Dish.
inline void FillCafe() {
  using enum Direction;
  const base::DateTime now = DateTimeNow();
  const base::Duration hour = base::Duration::WholeSeconds(3600);
  wire::List<wire::UserCafeFurniture> pieces;
  wire::List<wire::UserCooking> cookings;
  wire::List<wire::UserTrayService> trays;
  const auto add = [&](uint64_t kind, int x, int y, Direction direction) {
    // Ids count up from 1 in the order of the calls, so the stoves get 1 to 8 and the counters 9
    // to 15.
    const uint64_t id = pieces.size() + 1;
    pieces.push_back(std::make_shared<wire::UserCafeFurniture>(
        wire::UserCafeFurniture{id, kind, x, y, static_cast<int32_t>(direction), true}));
    return id;
  };
  for (uint64_t i = 0; i < 8; ++i) {  // along the left wall
    const uint64_t id = add(301 + i % 5, 9, static_cast<int>(i), Right);
    // Stoves 0, 3 and 6 end now and so are finished; the other five have an hour to go.
    cookings.push_back(std::make_shared<wire::UserCooking>(
        wire::UserCooking{id, id, 1001 + i, now - hour, i % 3 ? now + hour : now, 5}));
  }
  const auto add_counter = [&](uint64_t kind, int x, int y) {
    const uint64_t id = add(kind, x, y, Bottom);
    // The dish follows from the piece id: counters 9 to 15 hold dishes 1010 to 1016.
    trays.push_back(std::make_shared<wire::UserTrayService>(
        wire::UserTrayService{id, id, 1001 + id, now, now + hour, 100}));
  };
  add_counter(3, 7, 9);
  add_counter(403, 5, 9);
  add_counter(404, 3, 9);
  add_counter(401, 1, 9);
  for (const int x : {8, 6, 4}) add_counter(x == 6 ? 405 : 402, x, 8);
  for (int y = 0; y < 6; ++y) {  // tables with chairs
    const auto chair = [&](int x, Direction direction) {
      add(static_cast<uint64_t>(201 + (x + y) % 8), x, y, direction);
    };
    const auto table = [&](int x) { add(static_cast<uint64_t>(101 + (x + y) % 6), x, y, Bottom); };
    chair(0, Left);
    table(1);
    chair(2, Right);
    // Row 5 stops after its first table, which leaves squares 3 to 7 free for the pieces placed
    // there below.
    if (y == 5) break;
    chair(3, Left);
    table(4);
    chair(5, Right);
    table(6);
    chair(7, Right);
  }
  for (const int x : {3, 4, 5, 6, 7}) add(static_cast<uint64_t>(501 + x), x, 5, Bottom);
  add(501, 9, 9, Bottom);
  add(506, 9, 8, Bottom);
  // Coordinate 10 is one past the floor's squares 0 to 9, which puts these nine pieces on the
  // walls.
  for (int i = 0; i < 5; ++i) add(static_cast<uint64_t>(803 + i), 10, 2 * i, Right);
  for (int i = 0; i < 4; ++i) add(static_cast<uint64_t>(810 + i), 2 * i + 1, 10, Top);
  add(605, 2, 6, Bottom);
  add(606, 6, 6, Bottom);

  Cafe& cafe = *ThePlayer().cafe;
  cafe.furniture->floor_width = cafe.furniture->floor_height = 10;
  // The pieces go in before the cookings and trays that refer to them by id.
  cafe.furniture->ReplacePieces(pieces);
  cafe.UpdateStoves();
  cafe.UpdateCookings(cookings);
  cafe.dishes->Update(trays);
}

}  // namespace state
