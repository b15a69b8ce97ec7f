/*
 * Fills a paged grid with one cell for each dish, and later finds, reorders and turns to those
 * cells. The grid's children are the only record of what is shown, so Find, First and Arrange read
 * them anew, and a cell's index among them decides its page.
 */
#include "game/cooking/recipe_cells.h"

#include "game/cooking/recipe_cell.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/pager.h"
#include "state/cooking/dish.h"

namespace game {

COMPONENT(RecipeCells)

Routine RecipeCells::Show(Dishes dishes) {
  const ButtonsHeld held;
  while (!Grid_->object().children().empty()) Grid_->object().children().front()->DestroyNow();
  Pager_->JumpTo(0);
  // The lambda reads the dishes over several frames, so the list is taken by value and lives in
  // the routine until the await ends.
  co_await FillGrid(Grid_, dishes.size(), [&](size_t i) {
    RecipeCell::Create(Grid_->object(), dishes[i]).did_tap =
        Guard(this, [this](RecipeCell& tapped) { did_tap(tapped); });
  });
  Pager_->Refresh();
}

void RecipeCells::Arrange(const Dishes& dishes) {
  for (size_t i = 0; i < dishes.size(); ++i) {
    if (RecipeCell* cell = Find(dishes[i]->DishId())) cell->object().SetIndex(i);
  }
  Grid_->Reposition();
}

RecipeCell* RecipeCells::Find(wire::Id<wire::Dish> dish) const {
  for (const auto& child : Grid_->object().children()) {
    auto* cell = child->Get<RecipeCell>();
    if (cell->Data()->DishId() == dish) return cell;
  }
  return nullptr;
}

RecipeCell* RecipeCells::First() const {
  const auto& cells = Grid_->object().children();
  return cells.empty() ? nullptr : cells.front()->Get<RecipeCell>();
}

void RecipeCells::TurnTo(const RecipeCell& cell) {
  Pager_->TurnTo(Pager_->PageOf(cell.object().Index()));
}

}  // namespace game
