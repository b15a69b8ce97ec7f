#pragma once
// A grid that holds one page of a long list.

#include "engine/ui/grid.h"
#include "game/uikit/lists/swipe_view.h"

namespace game {

// The items of the next page are made when it is turned over. Every item carries a TouchEvent.
class ScrollLoadView : public SwipeView {
 public:
  // Makes the item of that number below the grid.
  using HowToCreateItem = std::function<void(int index, Grid& grid)>;

  // Opens at the page that holds `current_item`. May be called again for another list.
  void Init(int item_count, int grid_size, int current_item, HowToCreateItem how_to_create_item);
  int GridCount() const { return (item_count_ + grid_size_ - 1) / grid_size_; }

 protected:
  // Another page is there, out of sight.
  virtual void WhenSwipeTargetExit() {}
  Grid& grid() const;

 private:
  void CreateItems();

  int item_count_ = 0, grid_size_ = 1;
  HowToCreateItem create_;
};

}  // namespace game
