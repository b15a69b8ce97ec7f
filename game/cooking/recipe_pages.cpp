#include "game/cooking/recipe_pages.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "game/cooking/ui_recipe_item.h"
#include "game/uikit/input_manager.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/ui_scroll_pager.h"
#include "state/cooking/cuisine_data.h"

namespace game {

void RecipePages::Describe(Description& d) {
  d.Fields<&RecipePages::pager_, &RecipePages::grid_, &RecipePages::LblPage_>();
  d.Optionals<&RecipePages::ArrowBack_, &RecipePages::ArrowNext_>();
  d.Handlers<&RecipePages::OnPageBack, &RecipePages::OnPageNext, &RecipePages::OnPageChanged>();
}
COMPONENT(RecipePages)

Routine RecipePages::Show(Dishes dishes) {
  const ButtonsHeld held;
  while (!grid_->object().children().empty()) grid_->object().children().front()->DestroyNow();
  co_await NextFrame();  // in a new window, the pager stands only then
  pager_->ChangePage(0, false);
  co_await FillGrid(grid_, dishes.size(), [&](size_t i) {
    UIRecipeItem::Create(grid_->object(), dishes[i]).DidTap =
        Guard(this, [this](UIRecipeItem& tapped) { DidTap(tapped); });
  });
  pager_->RefreshMaxPage();
  OnPageChanged();
}

void RecipePages::Arrange(const Dishes& dishes) {
  for (size_t i = 0; i < dishes.size(); ++i) {
    if (UIRecipeItem* cell = Find(dishes[i]->CuisineId())) cell->object().SetIndex(i);
  }
  grid_->Reposition();
}

UIRecipeItem* RecipePages::Find(uint64_t dishId) const {
  for (const auto& child : grid_->object().children()) {
    auto* cell = child->Get<UIRecipeItem>();
    if (cell->Data()->CuisineId() == dishId) return cell;
  }
  return nullptr;
}

UIRecipeItem* RecipePages::First() const {
  const auto& cells = grid_->object().children();
  return cells.empty() ? nullptr : cells.front()->Get<UIRecipeItem>();
}

void RecipePages::TurnTo(const UIRecipeItem& cell) {
  pager_->ChangePage(pager_->PageOf(cell.object().Index()), true);
}

void RecipePages::OnPageBack() {
  if (pager_->Page() > 1) pager_->SetPage(pager_->Page() - 1);
}

void RecipePages::OnPageNext() {
  if (pager_->Page() < pager_->MaxPage()) pager_->SetPage(pager_->Page() + 1);
}

void RecipePages::OnPageChanged() {
  const int page = pager_->Page(), last = pager_->MaxPage();
  LblPage_->SetText(fmt::format("{}/{}", page, last));
  if (ArrowBack_) ArrowBack_->SetActive(page > 1);
  if (ArrowNext_) ArrowNext_->SetActive(page < last);
}

}  // namespace game
