/*
 * Keeps one cell per dish as a child of a grid and passes their taps on to did_tap. Show has to
 * finish before Find, First or TurnTo can count on the new cells, since it destroys the old ones
 * first and adds the others over several frames.
 */
#include "game/cooking/recipe_pages.h"

#include <algorithm>

#include "game/cooking/ui_recipe_item.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/pager.h"
#include "state/cooking/dish_data.h"

namespace game {

COMPONENT(RecipePages)

Routine RecipePages::Show(Dishes dishes) {
  const ButtonsHeld held;
  while (!Grid_->object().children().empty()) Grid_->object().children().front()->DestroyNow();
  Pager_->JumpTo(0);
  co_await FillGrid(Grid_, dishes.size(), [&](size_t i) {
    UIRecipeItem::Create(Grid_->object(), dishes[i]).did_tap =
        Guard(this, [this](UIRecipeItem& tapped) { did_tap(tapped); });
  });
  Pager_->Refresh();
}

void RecipePages::Arrange(const Dishes& dishes) {
  // Changes only the indices of existing cells, so a chosen cell stays chosen; a dish without a
  // cell is skipped.
  for (size_t i = 0; i < dishes.size(); ++i) {
    if (UIRecipeItem* cell = Find(dishes[i]->DishId())) cell->object().SetIndex(i);
  }
  Grid_->Reposition();
}

UIRecipeItem* RecipePages::Find(wire::Id<wire::Dish> dish) const {
  for (const auto& child : Grid_->object().children()) {
    auto* cell = child->Get<UIRecipeItem>();
    if (cell->Data()->DishId() == dish) return cell;
  }
  return nullptr;
}

UIRecipeItem* RecipePages::First() const {
  const auto& cells = Grid_->object().children();
  return cells.empty() ? nullptr : cells.front()->Get<UIRecipeItem>();
}

void RecipePages::TurnTo(const UIRecipeItem& cell) {
  Pager_->TurnTo(Pager_->PageOf(cell.object().Index()));
}

}  // namespace game
