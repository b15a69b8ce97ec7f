#pragma once
// The shelves of the dressing room.

#include "engine/ui/layouts.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

// What the player can put on, page by page. One of the items is marked as worn. They are counted from 0, over
// all pages.
class ShelfView : public SwipeView {
 public:
  static void Describe(Description& d);

  // Opens at the page of the one that is worn, or at the first if that is -1. `fill` fills an item, which is
  // made from the layout whenever its page is turned to.
  using FillItem = std::function<void(int index, Object& item)>;
  void Show(int count, int per_page, int selected, FillItem fill);
  // Marks another one as worn; -1 for none. The page stays.
  void SetSelected(int index);

  // The player has tapped an item, or held it for a second. To be set before Show.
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
