#pragma once
// A grid that holds one page of a long list.

#include "engine/ui/grid.h"
#include "game/uikit/flick_discrimnator.h"
#include "game/uikit/scrollable_sine_view.h"

namespace game {

// A flick or an arrow slides the page out; then the next page's items are made and slide in. A slow drag
// springs back. Every item carries a TouchEvent.
class ScrollLoadView : public Component {
 public:
  // Makes the item of that number below the grid.
  using HowToCreateItem = std::function<void(int index, Grid& grid)>;

  static void Describe(Description& d);

  // Opens at the page that holds `currentItem`. CreateItems() then fills it. May be called again for another
  // list.
  void Init(int itemCount, int gridSize, int currentItem, HowToCreateItem howToCreateItem);
  void CreateItems();
  void Clear();

  int GridCurrent() const { return grid_current_; }
  int GridCount() const { return (item_count_ + grid_size_ - 1) / grid_size_; }
  bool IsMovableRight() const { return GridCount() >= 2 && grid_current_ > 0; }
  bool IsMovableLeft() const { return GridCount() >= 2 && grid_current_ <= GridCount() - 2; }
  // To the page before; to the next one.
  void MoveRight() { Slide(1); }
  void MoveLeft() { Slide(-1); }

  void OnTargetDrag(Vec2 way);
  void OnTargetDragEnd();
  void OnFrame(float delta) override;

 protected:
  // Destroys one item at once.
  virtual void ClearItem(Object& item) { item.DestroyNow(); }
  // The old page is out of sight.
  virtual void WhenSwipeTargetExit(bool isLeftSwipe);
  Grid& grid() const { return *Grid_; }

 private:
  void Slide(float side);
  void SineSetFadeAction();

  Ref<Grid> Grid_;
  Ref<ScrollableSineView> ScrollSineLeft_, ScrollSineRight_;
  int item_count_ = 0, grid_size_ = 1, grid_current_ = 0;
  std::optional<float> home_;  // x of the grid at rest
  FlickDiscrimnator flick_{FlickDiscrimnator::Direction::Horizontal, 600};
  CAction::ActionPtr swipe_;
  HowToCreateItem create_;
};

}  // namespace game
