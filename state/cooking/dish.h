#pragma once
// A kind of dish: how well the player cooks it, and where finished ones lie.

#include <cstdint>
#include <vector>

#include "base/event.h"
#include "state/cafe/point.h"
#include "state/cooking/dish_grade.h"
#include "state/cooking/recipe.h"

namespace state {

// Dishes of one kind that lie together, always at least one.
struct DishPlace {
  PieceId counter;  // 0 for the stock
  int count = 0;
};

// The player's own kinds live as long as the café: screens may keep them, and always see the current numbers.
// Change these only to apply a reply, or after the server was asked.
class Dish {
 public:
  // A kind that was never cooked.
  explicit Dish(wire::Id<wire::Dish> dish_id);

  Recipe recipe;  // at the present grade
  DishGrade grade;
  wire::Id<wire::Dish> DishId() const { return recipe.dish_id; }

  // `made`: how many of these dishes the player has ever made.
  void SetGrade(int level, uint64_t made);

  // --- where they lie ---
  const std::vector<DishPlace>& Places() const { return places_; }
  int TotalCount() const;
  int StockCount() const { return CountAt({}); }
  int CountOnTray(PieceId counter) const { return CountAt(counter); }
  int TrayCount() const { return TotalCount() - StockCount(); }  // on all of them
  bool IsStocked() const { return StockCount() > 0; }

  // --- changes ---
  void SetStockCount(int count) { SetCountAt({}, count); }
  void SetCountOnTray(PieceId counter, int count) { SetCountAt(counter, count); }
  // Removes dishes that customers have eaten. True if the tray is empty now: its counter must be redrawn.
  bool EatFromTray(PieceId counter, int count);
  // Removes all dishes but those in stock.
  void ClearTrays();

  // The number in stock has changed.
  base::Event<const Dish&> did_stock_change;

 private:
  int CountAt(PieceId place) const;
  void SetCountAt(PieceId place, int count);

  std::vector<DishPlace> places_;
};

}  // namespace state
