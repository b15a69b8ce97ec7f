#pragma once
// A part of a screen that a flick turns over, like the pages of an album.

#include "game/uikit/lists/flick_discriminator.h"
#include "game/uikit/lists/scrollable_sign_view.h"

namespace game {

// A flick slides the part out, and with new content in again from the other side. A slow drag springs back.
// Arrows beside it say where there is more, and lead there when they are tapped.
class SwipeView : public Component {
 public:
  static void Describe(Description& d);

  // So many places, numbered from 0, and the one that is shown. May be called again for others.
  void Init(int index_max, int index);
  int IndexCurrent() const { return index_; }
  // Without a motion.
  void SetIndexCurrent(int index);
  // The part is out of sight, and IndexCurrent() is the new place: shows that. At its end the part slides in.
  std::function<Routine()> when_turned;

  void OnTargetDrag(Vec2 way);
  void OnTargetDragEnd();

 protected:
  Object& target() const { return *SwipeTarget_; }

 private:
  // To the next place, or with -1 to the one before. False if there is none.
  bool Turn(int step);
  Routine TurnOver(int step);
  Routine Slide(float from, float to, Ease ease);

  Ref<Object> SwipeTarget_;
  Ref<ScrollableSignView> ScrollSignLeft_, ScrollSignRight_;
  int index_max_ = 0, index_ = 0;
  std::optional<float> home_;  // x of the part at rest
  FlickDiscriminator flick_{FlickDiscriminator::Direction::Horizontal, 600};
  RoutineHandle turn_, spring_;
};

}  // namespace game
