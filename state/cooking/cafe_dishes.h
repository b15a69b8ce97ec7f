#pragma once
// The dishes that the player can cook or has cooked.

#include <memory>
#include <vector>

#include "base/event.h"
#include "state/cafe/point.h"
#include "wire/list.h"

namespace wire {
struct Dish;
struct UserDish;
struct UserGrade;
struct UserTrayService;
}  // namespace wire

namespace state {

class Dish;

class CafeDishes {
 public:
  using Dishes = std::vector<std::shared_ptr<Dish>>;

  // One for each kind, in the order in which they were received.
  const Dishes& All() const { return dishes_; }
  // Null for a kind that the player has never had.
  std::shared_ptr<Dish> Find(wire::Id<wire::Dish> dish_id) const;
  // The same, but returns such a kind as a beginner cooks it.
  std::shared_ptr<Dish> GetOrBeginners(wire::Id<wire::Dish> dish_id) const;
  // The dishes on any tray, on that of one counter, or in the stock.
  Dishes GetTrayItems() const;
  Dishes GetTrayItemsOf(PieceId counter) const;
  Dishes GetStockItems() const;

  // How many kinds fit into the stock, and whether it can't be made larger.
  static int StockCapacityCurrent();
  static bool IsStockCapacityCurrentMax();

  // Clears all trays; the stock stays.
  void ClearTrays();

  // --- replies ---
  // Sets the stock of some kinds.
  void Update(const wire::List<wire::UserDish>& dishes);
  // Sets what is on the trays. All other trays become empty.
  void Update(const wire::List<wire::UserTrayService>& trays);
  // BeginWith sets the grades at the start; Update changes them later and fires did_grade_up.
  void BeginWith(const wire::List<wire::UserGrade>& grades);
  void Update(const wire::List<wire::UserGrade>& grades);
  // The grade of a dish has changed.
  base::Event<const Dish&> did_grade_up;
  // The one dish of the first tutorial.
  void TutorialUpdate();

 private:
  Dish& GetOrAdd(wire::Id<wire::Dish> dish_id);

  Dishes dishes_;
};

}  // namespace state
