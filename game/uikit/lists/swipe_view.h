#pragma once
// A part of a screen that a flick turns over, like the pages of an album.

#include <functional>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

class PageNumber;

// One part that is filled anew for each page: a deck, a partner, a shelf of clothes. A flick slides it out,
// and with its new contents in again from the other side; a slow drag springs back. What exists side by side,
// as the cells of a list do, is turned by a Pager.
//
//   <SwipeView Target="#Team" Number="#Arrows"/>
class SwipeView : public Component {
 public:
  static void Describe(Description& d);

  // So many pages, and the one that is on the screen, counted from 0. May be called again.
  void Init(int count, int page);
  int page() const { return page_; }
  // Only notes that the part shows another page now.
  void SetPage(int page);
  // The part is out of sight, and page() is the new one: fills it. At the end of this the part slides in.
  std::function<Routine()> when_turned;

  // Drags turn the part that begin on it, or on what it held when Init was called first. For what has been
  // put on it since, say so here, once.
  void HearDrags(Object& object);
  void OnBack() { Turn(-1); }
  void OnNext() { Turn(1); }

 protected:
  Object& target() const { return *Target_; }

 private:
  void Pull(Vec2 way);
  void LetGo();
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
