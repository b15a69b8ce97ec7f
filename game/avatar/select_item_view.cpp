#include "game/avatar/select_item_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

void SelectItemView::Describe(Description& d) {
  ScrollLoadView::Describe(d);
  d.Fields<&SelectItemView::LabelNumber_, &SelectItemView::PrefItem_>();
}
COMPONENT(SelectItemView)

void SelectItemView::Show(int count, int perPage, int selected, Fill fill) {
  per_page_ = perPage;
  selected_ = selected;
  Init(count, perPage, std::max(selected, 0), [this, fill = std::move(fill)](int index, Grid& grid) {
    Object& item = Instantiate(PrefItem_, &grid.object());
    auto& button = PartOf<UIButtonEx>(item);
    button.click.Add(Guard(this, [this, index, &item] { DidSelect(index, item); }));
    if (DidLongPress)
      button.OnLongPress.Add(Guard(this, [this, index, &item] { DidLongPress(index, item); }));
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
  int index = IndexCurrent() * per_page_;
  for (const auto& item : grid().object().children()) {
    PartOf<Sprite>(*item, "Mark_Select").object().SetActive(index++ == selected_);
  }
}

}  // namespace game
