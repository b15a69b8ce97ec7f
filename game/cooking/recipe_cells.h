#pragma once
// A list of dishes, nine on a page.

#include <functional>
#include <memory>
#include <vector>

#include "engine/object/description.h"
#include "engine/routine/routine.h"
#include "engine/ui/grid.h"
#include "game/names.h"
#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {
class Dish;
}
namespace game {

class Pager;
class RecipeCell;

// The cells of a list of dishes.
class RecipeCells : public Component {
 public:
  using Dishes = std::vector<std::shared_ptr<state::Dish>>;

  // Shows these dishes instead of the old ones, from the first page on. May take some frames, in which the
  // buttons are disabled.
  Routine Show(Dishes dishes);
  // Puts the same dishes into another order.
  void Arrange(const Dishes& dishes);

  // The cell of a dish, or null; and the first cell, or null.
  RecipeCell* Find(wire::Id<wire::Dish> dish) const;
  RecipeCell* First() const;
  void TurnTo(const RecipeCell& cell);

  std::function<void(RecipeCell&)> did_tap;

 private:
  FIELDS(Ref<Pager>, Pager_);
  FIELDS(Ref<Grid>, Grid_);
};

}  // namespace game
