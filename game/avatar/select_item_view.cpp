/*
 * Shows a list in pages, creating items through a callback given to Init, and marks the selected
 * one by its number in the whole list.
 */
#include "game/avatar/select_item_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

void SelectItemView::Describe(Description& d) {
  ScrollLoadView::Describe(d);
  d.Fields<&SelectItemView::LabelNumber_, &SelectItemView::LayoutItem_>();
}
COMPONENT(SelectItemView)

void SelectItemView::Show(int count, int per_page, int selected, Fill fill) {
  per_page_ = per_page;
  selected_ = selected;
  // A selection of -1 opens the first page, as item 0 is asked for instead.
  Init(count, per_page, std::max(selected, 0), [this, fill = std::move(fill)](int index, Grid& grid) {
    Object& item = Instantiate(LayoutItem_, &grid.object());
    auto& button = PartOf<UIButtonEx>(item);
    button.click.Add(Guard(this, [this, index, &item] { did_select(index, item); }));
    if (did_long_press)
      button.on_long_press.Add(Guard(this, [this, index, &item] { did_long_press(index, item); }));
    fill(index, item);
    grid.Reposition();
  });
  ShowPage();
}

void SelectItemView::SetSelected(int index) {
  selected_ = index;
  ShowPage();
}

void SelectItemView::ShowPage() {
  LabelNumber_->SetText(fmt::format("{}/{}", IndexCurrent() + 1, std::max(GridCount(), 1)));
  // Children are numbered on from the page's first item: on page 2 with 6 per page they start at
  // 12, so a selection of 13 marks the second child.
  int index = IndexCurrent() * per_page_;
  for (const auto& item : grid().object().children()) {
    PartOf<Sprite>(*item, "Mark_Select").object().SetActive(index++ == selected_);
  }
}

}  // namespace game
