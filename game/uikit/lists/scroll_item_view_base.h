#pragma once
// Lists with an arrow at each end.

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/uikit/lists/scrollable_sign_view.h"

namespace game {

// Base of a scrolling list whose arrows appear where it ends.
class ScrollItemViewBase : public Component {
 public:
  static void Describe(Description& d);

  // Fills the list and sets the arrows up.
  virtual void Init();
  // Its owner calls this once a frame.
  virtual void UpdateView();
  // There is more than fits the window.
  virtual bool IsScrollable() const { return ScrollView_->VisibleShare() < 1; }

 protected:
  virtual void AddItems() {}

  Ref<Scroll> ScrollView_;
  Ref<Grid> Grid_;
  Ref<ScrollableSignView> ScrollableSign0_, ScrollableSign1_;  // at the end, at the beginning
};

}  // namespace game
