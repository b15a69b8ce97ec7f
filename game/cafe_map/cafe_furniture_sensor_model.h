#pragma once
// What cooks on a piece of furniture, and what lies on it.

#include <memory>

#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace state {
class StoveData;
}
namespace game {

// Answers for the café on show from the player's records, and changes nothing. Tables and ornaments are
// always TraySupplying.
class CafeFurnitureSensorModel {
 public:
  enum class SensorState {
    TraySupplying,  // a counter with a dish
    TrayAble,       // an empty one
    Cooking,        // a stove with a pot on it
    CookDone,       // with a finished dish
    CookAble        // with nothing
  };

  explicit CafeFurnitureSensorModel(std::shared_ptr<state::FurnitureLayoutData> item)
      : layout_data(std::move(item)) {}

  const std::shared_ptr<state::FurnitureLayoutData> layout_data;

  SensorState State() const;
  // The dish on the counter, or the finished one on the stove; 0 without.
  uint64_t GetDishId() const;
  // Null for what is no stove, and for stoves on which nothing cooks in a visited café.
  std::shared_ptr<state::StoveData> GetStoveData() const;
  // Whether the player may help on this stove of a visited café. Each cooking takes his help once a day.
  bool CanHelp() const;

 private:
  uint64_t GetTrayDishId() const;
};

}  // namespace game
