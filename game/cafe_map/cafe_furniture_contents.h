#pragma once
// The state of a stove or a tray.

#include <memory>
#include <utility>

#include "game/names.h"
#include "state/cafe/furniture.h"

namespace state {
class Stove;
}
namespace wire {
struct Dish;
}
namespace game {

// Only reads the records of the café on show. Tables and ornaments, where nothing is to do, are always
// FullTray.
class CafeFurnitureContents {
 public:
  enum class KitchenState {
    FullTray,   // a tray with a dish
    EmptyTray,  // an empty tray
    Cooking,    // a stove with a pot on it
    Finished,   // a stove with a finished dish
    FreeStove   // an empty stove
  };

  explicit CafeFurnitureContents(std::shared_ptr<state::FurniturePiece> item) : record(std::move(item)) {}

  const std::shared_ptr<state::FurniturePiece> record;

  KitchenState State() const;
  // The dish on the tray, or the finished one on the stove; 0 if there is none.
  wire::Id<wire::Dish> FindDishId() const;
  // Null if it isn't a stove, or is only tried out in the layout, or nothing cooks on it in a visited café.
  std::shared_ptr<state::Stove> FindStove() const;
  // Whether the player can help on this stove of a visited café. Each cooking can be helped once a day.
  bool CanHelp() const;

 private:
  wire::Id<wire::Dish> FindTrayDishId() const;
};

}  // namespace game
