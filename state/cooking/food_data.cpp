/*
 * Creates FoodData from master rows or from the server's record of a player's food, and derives
 * the asset names of its pictures. All ways but the bomb's meet in Make, which needs both the
 * puzzle piece and its café food and gives null if one is missing. The asset names depend on
 * nothing but the id, so they work without a FoodData.
 */
#include "state/cooking/food_data.h"

#include <fmt/format.h>

#include <algorithm>

#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"
#include "wire/symbols.h"

namespace game {

using PuzzleDefine::BomId;

std::shared_ptr<FoodData> FoodData::Make(const wire::Vege* piece) {
  // The piece is tested first because the lookups of the callers may find nothing.
  const auto* food = piece ? master::Get<wire::Food>(piece->_food_id) : nullptr;
  if (!food) return nullptr;
  auto data = std::make_shared<FoodData>();
  data->CafeFoodId = food->_id;
  data->PuzzleFoodId = piece->_id;
  data->FoodName = food->_name;
  data->FoodComment = food->_flavor_text;
  data->RareFoodFlag = wire::SymbolDefine::Food::Rare == food->_food_type;
  // The puzzle part is keyed by the piece's id and takes its hit points from the piece, not from
  // the café food.
  data->PuzzleData = PuzzleFoodData::Food(piece->_id, piece->_food_hp);
  return data;
}

std::shared_ptr<FoodData> FoodData::Bom() {
  auto data = std::make_shared<FoodData>();
  // Sharing one id lets both FromCafeFood and FromPuzzleFood catch the bomb before they search a
  // table.
  data->CafeFoodId = data->PuzzleFoodId = BomId;
  data->FoodName = "BOM";
  data->FoodComment = "BOMの説明";
  data->PuzzleData = PuzzleFoodData::Bom();
  return data;
}

std::shared_ptr<FoodData> FoodData::FromCafeFood(uint64_t cafeFoodId) {
  // Searches the pieces for the one that refers to this café food, whereas FromPuzzleFood below
  // looks a piece up by its own id.
  return cafeFoodId == BomId ? Bom() : Make(master::First(&wire::Vege::_food_id, cafeFoodId));
}

std::shared_ptr<FoodData> FoodData::FromPuzzleFood(uint64_t puzzleFoodId) {
  return puzzleFoodId == BomId ? Bom() : Make(master::Get<wire::Vege>(puzzleFoodId));
}

std::shared_ptr<FoodData> FoodData::FromUserFood(const wire::UserFood& food) {
  auto data = FromCafeFood(food._food_id);
  if (data) data->UpdateData(food);
  return data;
}

void FoodData::UpdateData(const wire::UserFood& food) {
  // Overwrites the count instead of adding to it, so applying the same record twice does no harm.
  Count = food._num;
  LastGetDate = food._last_get_time;
}

namespace {

// One bundle holds the pictures of ten foods.
uint64_t Tens(uint64_t foodId) {
  // The shift by one puts 10 in group 0 with 1 to 9, and 11 in group 1. An id of 0 is treated as
  // 1, as the unsigned subtraction would wrap otherwise.
  return (std::max<uint64_t>(foodId, 1) - 1) / 10;
}

}  // namespace

std::string FoodAssetInfo::GetPrefabName() {
  return "Prefabs/Puzzle/ChainPuzzle/FoodObject";
}

std::string FoodAssetInfo::GetAtlasAssetName(uint64_t puzzleFoodId) {
  // Group 2, which holds 21 to 30, becomes at_foodp0020: three padded digits and a literal 0.
  return puzzleFoodId == BomId ? "at_bom" : fmt::format("at_foodp{:03}0", Tens(puzzleFoodId));
}

std::string FoodAssetInfo::GetFileName(uint64_t puzzleFoodId) {
  return puzzleFoodId == BomId ? "bom" : fmt::format("FoodA_{:05}", puzzleFoodId);
}

std::string FoodAssetInfo::GetFoodOnlySpriteName(uint64_t puzzleFoodId) {
  return puzzleFoodId == BomId ? "bom" : fmt::format("FoodB_{:05}", puzzleFoodId);
}

std::string FoodAssetInfo::GetAtlasCafeAssetName(uint64_t cafeFoodId) {
  // Grouped by the café id, so one food can fall in different groups here and in the puzzle's
  // bundles.
  return fmt::format("at_foodc{:03}0", Tens(cafeFoodId));
}

std::string FoodAssetInfo::GetCafeFileName(uint64_t cafeFoodId) {
  return fmt::format("FoodC_{:08}", cafeFoodId);
}

}  // namespace game
