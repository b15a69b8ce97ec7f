#pragma once
// Lists with an arrow at each end.

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/uikit/lists/scrollable_sine_view.h"

namespace game {

// Base of a scrolling list whose arrows appear where it ends.
class ScrollItemViewBase : public Component {
 public:
  static void Describe(Description& d);

  // Fills the list and sets the arrows up.
  virtual void Init();
  // Its owner calls this once a frame.
  virtual void Update_();
  // There is more than fits the window.
  virtual bool IsScrollable() const { return ScrollView_->VisibleShare() < 1; }

 protected:
  virtual void AddItems() {}

  Ref<Scroll> ScrollView_;
  Ref<Grid> Grid_;
  Ref<ScrollableSineView> ScrollableSine0_, ScrollableSine1_;  // at the end, at the beginning
};

}  // namespace game
