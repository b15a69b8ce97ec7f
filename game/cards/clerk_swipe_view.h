#pragma once
// A part of a screen that a flick turns over, like the pages of an album.

#include "game/uikit/flick_discrimnator.h"
#include "game/uikit/scrollable_sine_view.h"

namespace game {

// A flick slides the part out, and with new content in again from the other side. A slow drag springs back.
// Arrows beside it say where there is more.
class ClerkSwipeView : public Component {
 public:
  static void Describe(Description& d);

  // Once: so many places, numbered from 0, and the one that is shown.
  void Init(int indexMax, int index);
  int IndexCurrent() const { return index_; }
  // Without a motion.
  void SetIndexCurrent(int index);
  // The part is out of sight, and IndexCurrent() is the new place: shows that. At its end the part slides in.
  std::function<Routine()> WhenTurned;

  void OnTargetDrag(Vec2 way);
  void OnTargetDragEnd();

 private:
  Routine Turn(int step);
  Routine Slide(float from, float to, Ease ease);

  Ref<Object> SwipeTarget_;
  Ref<ScrollableSineView> MainScrollableSineLeft_, MainScrollableSineRight_;
  int index_max_ = 0, index_ = 0;
  float pos_x_start_ = 0;
  FlickDiscrimnator flick_{FlickDiscrimnator::Direction::Horizontal, 600};
  RoutineHandle turn_, spring_;
};

}  // namespace game
