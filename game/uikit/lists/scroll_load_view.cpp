#include "game/uikit/lists/scroll_load_view.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/touch_event.h"

namespace game {

COMPONENT(ScrollLoadView)

Grid& ScrollLoadView::grid() const {
  return PartOf<Grid>(target());
}

void ScrollLoadView::Init(int item_count, int grid_size, int current_item,
                          HowToCreateItem how_to_create_item) {
  item_count_ = item_count;
  grid_size_ = grid_size;
  create_ = std::move(how_to_create_item);
  when_turned = [this]() -> Routine {
    CreateItems();
    WhenSwipeTargetExit();
    co_return;
  };
  SwipeView::Init(GridCount(), current_item / grid_size);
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
    touch->EventUIDrag_.Add(Bind(this, &ScrollLoadView::OnTargetDrag));
    touch->EventUIDragEnd_.Add(Bind(this, &ScrollLoadView::OnTargetDragEnd));
  }
}

}  // namespace game
