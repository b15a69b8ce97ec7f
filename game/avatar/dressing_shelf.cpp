/*
 * Shows a list as pages of a grid and keeps items only for the open page. Show, Refresh and a new
 * screen height go through Arrange, which works out the pages and then fills one; turning a page
 * only fills it.
 */
#include "game/avatar/dressing_shelf.h"

#include <algorithm>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "game/uikit/game_button.h"

namespace game {

void DressingShelf::Describe(Description& d) {
  SwipeView::Describe(d);
  d.Fields<&DressingShelf::LayoutItem_>();
}
COMPONENT(DressingShelf)

void DressingShelf::Show(int count, int rows, int selected, FillItem fill) {
  count_ = count;
  least_rows_ = rows;
  selected_ = selected;
  fill_ = std::move(fill);
  when_turned = [this]() -> Routine {
    Fill();
    co_return;
  };
  Arrange(std::max(selected, 0));
}

void DressingShelf::Refresh(int count, int selected) {
  count_ = count;
  selected_ = selected;
  Arrange(page() * per_page_);
}

void DressingShelf::OnFrame(float) {
  // The first item of the open page stays in view. With 8 places, page 2 starts at item 16; with
  // 12 places, that item is on page 1.
  if (fill_ && PlacesOnPage() != per_page_) Arrange(page() * per_page_);  // the window has another height now
}

int DressingShelf::PlacesOnPage() const {
  const Grid& grid = PartOf<Grid>(target());
  const float room = TheScreen().Area().y - Screen::kDesign.y;
  // Only whole extra rows count: 4 across, 1 row at least, 320 of room and cells 150 high give 4 *
  // (1 + 2) = 12 places.
  return grid.across() * (least_rows_ + static_cast<int>(room / grid.cell().y));
}

void DressingShelf::Arrange(int shown) {
  per_page_ = PlacesOnPage();
  // The page count is rounded up: 17 items at 8 a page give (17 + 7) / 8 = 3 pages, and item 9
  // opens page 1.
  Init((count_ + per_page_ - 1) / per_page_, shown / per_page_);
  Fill();
}

void DressingShelf::SetSelected(int index) {
  selected_ = index;
  Mark();
}

void DressingShelf::Fill() {
  while (!target().children().empty()) target().children().front()->DestroyNow();
  const int first = page() * per_page_;
  for (int index = first; index < std::min(first + per_page_, count_); ++index) {
    Object& item = Instantiate(LayoutItem_, &target());
    auto& button = PartOf<GameButton>(item);
    button.click.Add(Guard(this, [this, index, &item] { did_select(index, item); }));
    if (did_long_press)
      button.on_long_press.Add(Guard(this, [this, index, &item] { did_long_press(index, item); }));
    fill_(index, item);
  }
  PartOf<Grid>(target()).Reposition();
  HearDrags(target());
  Mark();
}

void DressingShelf::Mark() {
  int index = page() * per_page_;
  for (const auto& item : target().children())
    PartOf<Sprite>(*item, "Mark_Select").object().SetActive(index++ == selected_);
}

}  // namespace game
