#pragma once
// A part of a screen that a flick turns over, like the pages of an album.

#include <functional>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

class PageNumber;

// A flick slides the part out, and with new contents in again from the other side. A slow drag springs back.
// For lists, whose pages lie side by side, there is Pager.
class SwipeView : public Component {
 public:
  static void Describe(Description& d);

  // So many pages, counted from 0, and the one that is shown. May be called again for others.
  void Init(int count, int page);
  int page() const { return page_; }
  // Without a motion.
  void SetPage(int page);
  // The part is out of sight, and page() is the new one: shows that. At its end the part slides in.
  std::function<Routine()> when_turned;

  // Drags that begin on a relay (TouchEvent) at or below an object turn the part, too.
  void ListenTo(Object& object);
  void OnTargetDrag(Vec2 way);
  void OnTargetDragEnd();
  void OnBack() { Turn(-1); }
  void OnNext() { Turn(1); }

 protected:
  Object& target() const { return *Target_; }

 private:
  // To the next page, or with -1 to the one before. False if there is none.
  bool Turn(int step);
  Routine TurnOver(int step);

  Ref<Object> Target_;
  Ref<PageNumber> Number_;
  int count_ = 0, page_ = 0;
  std::optional<Vec3> home_;     // of the part at rest
  float way_ = 0, seconds_ = 0;  // of the drag
  RoutineHandle turn_, spring_;
};

}  // namespace game
