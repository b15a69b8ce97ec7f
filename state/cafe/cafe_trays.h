#pragma once
// The trays from which customers eat.

#include <cstdint>
#include <memory>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "state/cafe/point.h"
#include "wire/list.h"
#include "wire/rules/trays.h"

namespace wire {
struct Dish;
struct UserCafeFurniture;
struct UserTrayService;
}  // namespace wire

namespace state {

// One tray of the player's café. The server decides what is on it and when it will be empty. Between replies
// this estimates what the customers eat.
class Tray {
 public:
  Tray(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id, base::DateTime time_end);

  const wire::Id<wire::Dish> dish_id;
  const PieceId counter_id;  // the counter that it is on

  int Count() const { return tray_.count; }            // dishes left
  int ConsumeCount() const { return tray_.per_unit; }  // dishes that are eaten at a time, as one unit
  float SecondPerUnit() const { return tray_.seconds_per_unit; }
  // Time until it is empty; negative afterwards.
  base::Duration RestTime() const;

  // Updates the tray to the current time. Returns how many units were eaten since the last call.
  int Eat();
  // Fires after each Eat of a tray that wasn't empty, and when a reply has emptied it.
  base::Event<> did_eat;

  // The coins for one unit, at the dish's current price and with the café's current effects.
  int Coin() const;
  int exp = 1;  // for one unit
  // The price of one dish, of a kind that the player has.
  static int GetDishPrice(wire::Id<wire::Dish> dish_id);

  // Applies the server's state of this tray.
  void Update(int count, base::DateTime time_end);

 private:
  wire::rules::Tray tray_;
};

class CafeTrays {
 public:
  // In the server's order.
  std::vector<std::shared_ptr<Tray>> all;

  // Updates all trays to the current time and adds the earnings, until the next reply corrects them.
  void EatFromTrays();

  // A tray that keeps its dish stays the same object.
  void Update(const wire::List<wire::UserTrayService>& rows);
  // The one tray of the cooking tutorial.
  void TutorialAdd(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id);
  // Whole seconds until the last tray is empty; 0 without trays.
  int64_t SecondsUntilAllSold() const;
};

// A tray in a café that the player visits. It never becomes empty.
struct VisitedTray {
  wire::Id<wire::UserCafeFurniture> counter_id;
  wire::Id<wire::Dish> dish_id;
  int count = 0;
};

}  // namespace state
