#pragma once
// The shelves of the dressing room.

#include <functional>

#include "engine/ui/layouts.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

// The player's items, page by page. One of them is marked as worn. Items are counted from 0, over all pages.
class DressingShelf : public SwipeView {
 public:
  static void Describe(Description& d);

  // Opens the page of the selected item, or the first page if `selected` is -1. `fill` fills an item, which
  // is created from the layout each time its page is opened. A page has this many rows, and more on higher
  // screens.
  using FillItem = std::function<void(int index, Object& item)>;
  void Show(int count, int rows, int selected, FillItem fill);
  // Fills the open page again.
  void Refresh(int count, int selected);
  // Marks another item as worn; -1 for none. Doesn't change the page.
  void SetSelected(int index);

  // Called when the player has tapped an item, or held it for a second. Set them before Show.
  std::function<void(int index, Object& item)> did_select, did_long_press;

  void OnFrame(float delta) override;

 private:
  int PlacesOnPage() const;
  // Opens the page of this item.
  void Arrange(int shown);
  // Creates the items of the page.
  void Fill();
  void Mark();

  Template LayoutItem_;
  int count_ = 0, least_rows_ = 1, per_page_ = 1, selected_ = -1;
  FillItem fill_;
};

}  // namespace game
