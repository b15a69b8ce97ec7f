#include "game/avatar/dressing_shelf.h"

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

void DressingShelf::Show(int count, int per_page, int selected, FillItem fill) {
  count_ = count;
  per_page_ = per_page;
  selected_ = selected;
  fill_ = std::move(fill);
  when_turned = [this]() -> Routine {
    Fill();
    co_return;
  };
  Init((count + per_page - 1) / per_page, std::max(selected, 0) / per_page);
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
