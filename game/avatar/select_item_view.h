#pragma once
// What the player can put on, page by page.

#include "engine/draw/label.h"
#include "game/uikit/lists/scroll_load_view.h"

namespace game {

// A list of the dressing room. One of its items is marked as worn.
class SelectItemView : public ScrollLoadView {
 public:
  static void Describe(Description& d);

  // Fills a new item; its number is that in the whole list.
  using Fill = std::function<void(int index, Object& item)>;
  // Opens at the page of the marked one; -1 for none.
  void Show(int count, int per_page, int selected, Fill fill);
  void SetSelected(int index);

  // An item was tapped, or held.
  std::function<void(int index, Object& item)> did_select, did_long_press;

 protected:
  void WhenSwipeTargetExit() override { ShowPage(); }

 private:
  void ShowPage();

  Ref<Label> LabelNumber_;
  Template LayoutItem_;
  int per_page_ = 1, selected_ = -1;
};

}  // namespace game
