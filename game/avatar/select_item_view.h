#pragma once
// What the player can put on, page by page.

#include "engine/ui/layouts.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

// A list of the dressing room. One of its items is marked as worn.
class SelectItemView : public SwipeView {
 public:
  static void Describe(Description& d);

  // Fills a new item; its number is that in the whole list.
  using FillItem = std::function<void(int index, Object& item)>;
  // Opens at the page of the marked one; -1 for none.
  void Show(int count, int per_page, int selected, FillItem fill);
  void SetSelected(int index);

  // An item was tapped, or held.
  std::function<void(int index, Object& item)> did_select, did_long_press;

 private:
  // Makes the items of the page.
  void Fill();
  void Mark();

  Template LayoutItem_;
  int count_ = 0, per_page_ = 1, selected_ = -1;
  FillItem fill_;
};

}  // namespace game
