/*
 * Builds foods from the master data and names their pictures. Either id leads to a puzzle piece,
 * and Make joins that piece with the café food it refers to, so both ids end up in one object. The
 * bomb is built from constants instead, and its id is tested before any table lookup. Server data
 * then sets only the count and the date.
 */
#include "state/cooking/food.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>

#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"
#include "wire/symbols.h"

namespace state {

using PuzzleRules::kBombId;

std::shared_ptr<Food> Food::Make(const wire::Vege* piece) {
  // Accepts a null piece, so that callers can pass on a failed lookup unchecked; a piece without
  // its food gives null too.
  const auto* food = piece ? master::Find<wire::Food>(piece->_food_id) : nullptr;
  if (!food) return nullptr;
  auto data = std::make_shared<Food>();
  data->cafe_food_id = food->_id;
  data->puzzle_food_id = piece->_id;
  data->food_name = food->_name;
  data->food_comment = food->_flavor_text;
  data->rare_food_flag = food->_food_type == wire::FoodRarity::Rare;
  data->piece_rules = PieceRules::Food(piece->_id, piece->_food_hp);
  return data;
}

std::shared_ptr<Food> Food::Bomb() {
  auto data = std::make_shared<Food>();
  // The bomb has the same id on both sides, so either conversion recognises it.
  data->cafe_food_id = kBombId;
  data->puzzle_food_id = kBombId;
  data->food_name = "BOM";
  data->food_comment = "BOMの説明";
  data->piece_rules = PieceRules::Bomb();
  return data;
}

std::shared_ptr<Food> Food::FromCafeFood(wire::Id<wire::Food> cafe_food_id) {
  // The piece is searched by its food column here, since the café id is not the key of that table.
  return cafe_food_id == kBombId ? Bomb() : Make(master::Find(&wire::Vege::_food_id, cafe_food_id));
}

std::shared_ptr<Food> Food::FromPuzzleFood(wire::Id<wire::Vege> puzzle_food_id) {
  return puzzle_food_id == kBombId ? Bomb() : Make(master::Find<wire::Vege>(puzzle_food_id));
}

std::shared_ptr<Food> Food::FromUserFood(const wire::UserFood& food) {
  auto data = FromCafeFood(food._food_id);
  // A food that the master data lacks stays null, and its count is dropped.
  if (data) data->Update(food);
  return data;
}

void Food::Update(const wire::UserFood& food) {
  count = food._num;
  last_get_date = food._last_get_time;
}

namespace {

// One bundle holds the pictures of ten foods.
uint64_t Tens(uint64_t food_id) {
  // Ids 1 to 10 give 0 and 11 to 20 give 1. Raising 0 to 1 first keeps the unsigned subtraction
  // from wrapping round.
  return (std::max<uint64_t>(food_id, 1) - 1) / 10;
}

}  // namespace

std::string FoodPictures::GetLayoutName() {
  return "puzzle/PuzzleFood";
}

std::string FoodPictures::GetAtlasAssetName(wire::Id<wire::Vege> puzzle_food_id) {
  // The 0 after the braces is literal: food 25 is in group 2 and gives at_foodp0020.
  return puzzle_food_id == kBombId ? "at_bom" : fmt::format("at_foodp{:03}0", Tens(uint64_t{puzzle_food_id}));
}

std::string FoodPictures::GetFileName(wire::Id<wire::Vege> puzzle_food_id) {
  // Padded to at least five digits, so 25 gives FoodA_00025; longer ids are not cut.
  return puzzle_food_id == kBombId ? "bom" : fmt::format("FoodA_{:05}", puzzle_food_id);
}

std::string FoodPictures::GetFoodOnlySpriteName(wire::Id<wire::Vege> puzzle_food_id) {
  return puzzle_food_id == kBombId ? "bom" : fmt::format("FoodB_{:05}", puzzle_food_id);
}

std::string FoodPictures::GetAtlasCafeAssetName(wire::Id<wire::Food> cafe_food_id) {
  return fmt::format("at_foodc{:03}0", Tens(uint64_t{cafe_food_id}));
}

std::string FoodPictures::GetCafeFileName(wire::Id<wire::Food> cafe_food_id) {
  // Café pictures use eight digits where the puzzle's use five: 1001 gives FoodC_00001001.
  return fmt::format("FoodC_{:08}", cafe_food_id);
}

}  // namespace state
