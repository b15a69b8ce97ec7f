#include "game/cooking/recipe_pages.h"

#include <fmt/format.h>

#include <algorithm>

#include "game/cooking/ui_recipe_item.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/ui_scroll_pager.h"
#include "state/cooking/dish_data.h"

namespace game {

COMPONENT(RecipePages)

Routine RecipePages::Show(Dishes dishes) {
  const ButtonsHeld held;
  while (!Grid_->object().children().empty()) Grid_->object().children().front()->DestroyNow();
  co_await NextFrame();  // in a new window, the pager stands only then
  Pager_->ChangePage(0, false);
  co_await FillGrid(Grid_, dishes.size(), [&](size_t i) {
    UIRecipeItem::Create(Grid_->object(), dishes[i]).did_tap =
        Guard(this, [this](UIRecipeItem& tapped) { did_tap(tapped); });
  });
  Pager_->RefreshMaxPage();
  OnPageChanged();
}

void RecipePages::Arrange(const Dishes& dishes) {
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
  Pager_->ChangePage(Pager_->PageOf(cell.object().Index()), true);
}

void RecipePages::OnPageBack() {
  if (Pager_->Page() > 1) Pager_->SetPage(Pager_->Page() - 1);
}

void RecipePages::OnPageNext() {
  if (Pager_->Page() < Pager_->MaxPage()) Pager_->SetPage(Pager_->Page() + 1);
}

void RecipePages::OnPageChanged() {
  const int page = Pager_->Page(), last = Pager_->MaxPage();
  LabelPage_->SetText(fmt::format("{}/{}", page, last));
  if (ArrowBack_) ArrowBack_->SetActive(page > 1);
  if (ArrowNext_) ArrowNext_->SetActive(page < last);
}

}  // namespace game
