#pragma once
// A food: won as a piece of the puzzle, used up by cooking.

#include <memory>
#include <string>

#include "base/ticks.h"
#include "state/puzzle/piece_rules.h"
#include "wire/id.h"

namespace wire {
struct Food;
struct UserFood;
struct Vege;
}  // namespace wire

namespace state {

// A food has two ids: one for the café, its recipes and the server, and one for the puzzle. Only this class
// converts between them. A copy has piece_rules of its own.
class Food {
 public:
  // A food by either id, owned or not; also the puzzle's bomb. Null if the master data lacks it.
  static std::shared_ptr<Food> FromCafeFood(wire::Id<wire::Food> cafe_food_id);
  static std::shared_ptr<Food> FromPuzzleFood(wire::Id<wire::Vege> puzzle_food_id);
  // One of the player's foods. Null if the master data lacks it.
  static std::shared_ptr<Food> FromUserFood(const wire::UserFood& food);

  wire::Id<wire::Food> cafe_food_id;
  wire::Id<wire::Vege> puzzle_food_id;
  std::string food_name;
  std::string food_comment;
  bool rare_food_flag = false;
  int count = 0;                 // owned
  base::DateTime last_get_date;  // when the player last won some
  PieceRules piece_rules;

  // Applies the server's count and date.
  void Update(const wire::UserFood& food);

 private:
  static std::shared_ptr<Food> Make(const wire::Vege* piece);
  static std::shared_ptr<Food> Bomb();
};

// The names of a food's pictures.
namespace FoodPictures {
// In the puzzle: the layout of a piece, its bundle, and the pictures of the food with and without its bubble.
std::string GetLayoutName();
std::string GetAtlasAssetName(wire::Id<wire::Vege> puzzle_food_id);
std::string GetFileName(wire::Id<wire::Vege> puzzle_food_id);
std::string GetFoodOnlySpriteName(wire::Id<wire::Vege> puzzle_food_id);
// In the café.
std::string GetAtlasCafeAssetName(wire::Id<wire::Food> cafe_food_id);
std::string GetCafeFileName(wire::Id<wire::Food> cafe_food_id);
}  // namespace FoodPictures

}  // namespace state
