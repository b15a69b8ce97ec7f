#pragma once
// The trays from which guests eat.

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

// One tray of the player's café. The server says what lies on it and when it will be empty; between its
// replies the guests eat here.
class CafeTrayService {
 public:
  CafeTrayService(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id, base::DateTime time_end);

  const wire::Id<wire::Dish> dish_id;
  const PieceId counter_id;  // on which it stands

  int Count() const { return tray_.count; }            // dishes left
  int ConsumeCount() const { return tray_.per_unit; }  // dishes that go at a time, as one unit
  float SecondPerUnit() const { return tray_.seconds_per_unit; }
  // Until it is empty; below zero when that has passed.
  base::Span RestTime() const;

  // Lets the guests eat until now. Returns how many units have gone since the last call.
  int Eat();
  // After each Eat of a tray that wasn't empty.
  base::Event<> did_eat;

  // What one unit earns, at the dish's present price and with the café's present effects.
  int Coin() const;
  int exp = 1;
  // Coins of one dish of a kind that the player has.
  static int GetDishPrice(wire::Id<wire::Dish> dish_id);

  // Takes over the server's word on this very tray.
  void Update(int count, base::DateTime time_end);

 private:
  wire::rules::Tray tray_;
};

class CafeTrayServiceInfo {
 public:
  // In the server's order.
  std::vector<std::shared_ptr<CafeTrayService>> tray_services;

  // Lets the guests eat until now and books what they pay, until the server says how it is. Returns the
  // counters that have become empty: they want to be drawn again.
  std::vector<PieceId> EatFromTrays();

  // A tray that goes on with the same dish stays the same object.
  void UpdateData(const wire::List<wire::UserTrayService>& tray_services_server);
  // The one tray of the cooking tutorial.
  void TutorialAddTrayService(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id);
  // Whole seconds until the last tray is empty; 0 without trays.
  int64_t GetTrayServiceMaxTime() const;
};

// A tray of a café that the player visits: nobody eats it up.
struct TrayServiceData {
  wire::Id<wire::UserCafeFurniture> counter_id;
  wire::Id<wire::Dish> dish_id;
  int count = 0;
};

}  // namespace state
