#pragma once
// Which touches a tutorial lets through.

#include <functional>

#include "engine/ui/touches.h"
#include "game/names.h"

namespace game {

// Holds touches back for as long as it lives: one that begins where any of these filters refuses it reaches
// nothing. Only a system's own window, such as the question whether to try a lost line again, can always be
// touched.
class TutorialTouchFilter {
 public:
  using Allows = std::function<bool(Vec2 pixel)>;
  // Whether the mouse's wheel turns lists meanwhile, where touches may begin. It would turn away what a
  // tutorial points at.
  enum class Wheel { Stands, Turns };

  // Without `allows` it refuses everything.
  explicit TutorialTouchFilter(Allows allows = {}, Wheel wheel = Wheel::Stands);
  ~TutorialTouchFilter();
  TutorialTouchFilter(const TutorialTouchFilter&) = delete;
  TutorialTouchFilter& operator=(const TutorialTouchFilter&) = delete;

 private:
  static bool MayReach(Touches::Deed deed, Vec2 pixel);

  Allows allows_;
  Wheel wheel_;
};

}  // namespace game
