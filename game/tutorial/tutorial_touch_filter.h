#pragma once
// Which touches a tutorial lets through.

#include <functional>

#include "engine/ui/touches.h"
#include "game/names.h"

namespace game {

// Filters touches while it exists: a touch that begins where any filter refuses it has no effect. Only system
// windows, such as the question whether to try a lost connection again, can always be touched.
class TutorialTouchFilter {
 public:
  using Allows = std::function<bool(Vec2 pixel)>;
  // Whether the mouse wheel scrolls lists where touches are allowed. It could scroll a tutorial's target
  // away.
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
