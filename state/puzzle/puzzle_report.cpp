/*
 * Turns a finished game into the request that reports it to the server. ReportOf takes the
 * counters straight from the game and limits the score, while two helpers translate piece ids into
 * café food ids and write the foods won as text. The game itself isn't changed.
 */
#include "state/puzzle/puzzle_report.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <cstdint>
#include <limits>
#include <string>
#include <vector>

#include "state/cooking/food.h"

namespace state {
namespace {

// A piece that is none of the game's kinds gives a default id instead of an error.
wire::Id<wire::Food> CafeFoodOf(const Puzzle& game, wire::Id<wire::Vege> piece) {
  const auto food = std::ranges::find(game.food_kinds, piece, &Food::puzzle_food_id);
  return food == game.food_kinds.end() ? wire::Id<wire::Food>() : (*food)->cafe_food_id;
}

// The server expects this format, which isn't valid JSON.
std::string PlayDataOf(const Puzzle& game) {
  // Two foods 12 and 15, won 3 and 0 times, give
  // [["get_food":{"vege_id":12,"num":3},{"vege_id":15,"num":0}]]. The value under vege_id is the
  // café food's id, not the piece's.
  std::vector<std::string> foods;
  for (const auto& food : game.food_kinds) {
    foods.push_back(fmt::format(R"({{"vege_id":{},"num":{}}})", food->cafe_food_id,
                                game.foods_won.at(food->puzzle_food_id)));
  }
  return fmt::format(R"([["get_food":{}]])", fmt::join(foods, ","));
}

}  // namespace

wire::RequestPuzzleResult ReportOf(const Puzzle& game, wire::Id<wire::UserCard> user_card_id) {
  // The score has 64 bits but its field only 32, so anything larger is sent as 2147483647.
  constexpr int64_t kMost = std::numeric_limits<int32_t>::max();
  return {._stage_id = game.stage_id,
          ._score = static_cast<int32_t>(std::min(game.score, kMost)),
          ._main_food_id = static_cast<int32_t>(uint64_t{CafeFoodOf(game, game.main_food_id)}),
          ._main_food_num = game.found_main_foods,
          ._user_card_id = user_card_id,
          ._item_list = fmt::format("[{}]", fmt::join(game.use_item, ",")),
          ._play_data_list = PlayDataOf(game),
          ._bom_play_count = game.bomb_attack_count,
          ._skill_play_count = game.skill_run_count};
}

}  // namespace state
