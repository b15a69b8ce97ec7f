#pragma once
// What cooks on a piece of furniture, and what lies on it.

#include <memory>

#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace state {
class StoveData;
}
namespace wire {
struct Dish;
}
namespace game {

// Answers for the café on show from the player's records, and changes nothing. Tables and ornaments are
// always TraySupplying.
class CafePieceModel {
 public:
  enum class SensorState {
    TraySupplying,  // a counter with a dish
    TrayAble,       // an empty one
    Cooking,        // a stove with a pot on it
    CookDone,       // with a finished dish
    CookAble        // with nothing
  };

  explicit CafePieceModel(std::shared_ptr<state::FurniturePiece> item) : layout_data(std::move(item)) {}

  const std::shared_ptr<state::FurniturePiece> layout_data;

  SensorState State() const;
  // The dish on the counter, or the finished one on the stove; 0 without.
  wire::Id<wire::Dish> GetDishId() const;
  // Null for what is no stove, and for stoves on which nothing cooks in a visited café.
  std::shared_ptr<state::StoveData> GetStoveData() const;
  // Whether the player may help on this stove of a visited café. Each cooking takes his help once a day.
  bool CanHelp() const;

 private:
  wire::Id<wire::Dish> GetTrayDishId() const;
};

}  // namespace game
