#pragma once
// Which touches a tutorial lets through.

#include <functional>

#include "engine/object/matrix.h"
#include "state/names.h"

namespace game {

// Holds touches back for as long as it lives: one that begins where any of these filters refuses it reaches
// nothing. Lists can't be turned with the wheel meanwhile either. Only a system's own window, such as the
// question whether to try a lost line again, can always be touched.
class TutorialTouchFilter {
 public:
  using Allows = std::function<bool(Vec2 pixel)>;

  // Without `allows` it refuses everything.
  explicit TutorialTouchFilter(Allows allows = {});
  ~TutorialTouchFilter();
  TutorialTouchFilter(const TutorialTouchFilter&) = delete;
  TutorialTouchFilter& operator=(const TutorialTouchFilter&) = delete;

 private:
  Allows allows_;
};

}  // namespace game
