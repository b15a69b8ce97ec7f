#pragma once
// A part of a screen whose pages are turned by flicks.

#include <functional>
#include <optional>

#include "engine/object/object.h"
#include "engine/routine/routine.h"
#include "game/names.h"

namespace game {

class PageNumber;

// A single part that is refilled for each page: a deck, a partner, a shelf of clothes. A flick slides it out,
// and it comes back from the other side with its new contents. After a slow drag it springs back. For pages
// that exist side by side, like the cells of a list, use a Pager.
//
//   <SwipeView Target="#Team" Number="#Arrows"/>
class SwipeView : public Component {
 public:
  static void Describe(Description& d);

  // Sets the number of pages and the current one, counted from 0. May be called again.
  void Init(int count, int page);
  int page() const { return page_; }
  // Call it if the part already shows this page: it changes only the number.
  void SetPage(int page);
  // Fills the part for the new page(). Called while the part is out of sight; it slides in when this ends.
  std::function<Routine()> when_turned;

  // The first call of Init makes the part and its children react to drags. Call this once for each child that
  // was added later.
  void HearDrags(Object& object);
  void OnBack() { Turn(-1); }
  void OnNext() { Turn(1); }

 protected:
  Object& target() const { return *Target_; }

 private:
  void Pull(Vec2 way);
  void LetGo();
  // Turns to the next page, or with -1 to the previous one. False if there is none.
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
