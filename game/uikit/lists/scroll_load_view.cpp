#include "game/uikit/lists/scroll_load_view.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/touch_event.h"

namespace game {

COMPONENT(ScrollLoadView)

Grid& ScrollLoadView::grid() const {
  return PartOf<Grid>(target());
}

void ScrollLoadView::Init(int itemCount, int gridSize, int currentItem, HowToCreateItem howToCreateItem) {
  item_count_ = itemCount;
  grid_size_ = gridSize;
  create_ = std::move(howToCreateItem);
  WhenTurned = [this]() -> Routine {
    CreateItems();
    WhenSwipeTargetExit();
    co_return;
  };
  SwipeView::Init(GridCount(), currentItem / gridSize);
  CreateItems();
}

void ScrollLoadView::CreateItems() {
  const auto& items = target().children();
  while (!items.empty()) items.front()->DestroyNow();
  const int first = IndexCurrent() * grid_size_;
  for (int i = first; i < std::min(first + grid_size_, item_count_); ++i) create_(i, grid());
  for (const auto& item : items) {
    auto* touch = item->GetBelow<TouchEvent>();
    if (!touch) continue;
    touch->EventUiDrag.Add(Bind(this, &ScrollLoadView::OnTargetDrag));
    touch->EventUiDragEnd.Add(Bind(this, &ScrollLoadView::OnTargetDragEnd));
  }
}

}  // namespace game
