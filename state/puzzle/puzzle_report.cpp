#include "state/puzzle/puzzle_report.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <limits>

#include "state/cooking/food_data.h"

namespace game {
namespace {

uint64_t CafeFoodOf(const PuzzleModel& game, uint64_t puzzleFoodId) {
  const auto food = std::ranges::find(game.FoodKinds, puzzleFoodId, &FoodData::PuzzleFoodId);
  return food == game.FoodKinds.end() ? 0 : (*food)->CafeFoodId;
}

// The server reads it in this form, which isn't quite JSON.
std::string PlayDataOf(const PuzzleModel& game) {
  std::vector<std::string> foods;
  for (const auto& food : game.FoodKinds) {
    foods.push_back(fmt::format(R"({{"vege_id":{},"num":{}}})", food->CafeFoodId,
                                game.GetFoodAll.at(food->PuzzleFoodId)));
  }
  return fmt::format(R"([["get_food":{}]])", fmt::join(foods, ","));
}

}  // namespace

wire::RequestPuzzleResult ReportOf(const PuzzleModel& game, uint64_t userCardId) {
  constexpr int64_t kMost = std::numeric_limits<int32_t>::max();
  return {._stage_id = game.StageId,
          ._score = static_cast<int32_t>(std::min(game.Score, kMost)),
          ._main_food_id = static_cast<int32_t>(CafeFoodOf(game, game.MainFoodId)),
          ._main_food_num = game.SpecialGetMainFoodCount,
          ._user_card_id = userCardId,
          ._item_list = fmt::format("[{}]", fmt::join(game.UseItem, ",")),
          ._play_data_list = PlayDataOf(game),
          ._bom_play_count = game.BomAttackCount,
          ._skill_play_count = game.SkillRunCount};
}

}  // namespace game
