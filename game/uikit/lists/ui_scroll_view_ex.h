#pragma once
// Scrolls of the game's own.

#include "engine/ui/center_on_child.h"
#include "engine/ui/scroll.h"
#include "state/names.h"

namespace game {

// A scroll that, in its in-by mode, can't be pulled past either end.
class UIScrollViewEx : public Scroll {
 public:
  static void Describe(Description& d);
  void MoveRelative(Vec2 way) override;

 private:
  bool IsInbyMode_ = false;
};

// Centres a child after a drag, going on by one at most.
class UICenterOnChildEx : public CenterOnChild {
 public:
  static void Describe(Description& d);

  // From 0; -1 before the first.
  int CurrentPage() const { return current_page_; }
  void SetCurrentPage(int page) { current_page_ = page; }
  // Finds out which child is the page now.
  void UpdateCurrentPage();
  void Recenter() override;

 private:
  float ThresholdX_ = 0;  // units that a child must leave the middle by; 0: the nearest child is the page
  int current_page_ = -1;
};

}  // namespace game
