#pragma once
// Lets a list be dragged from outside.

#include "engine/ui/scroll.h"

namespace engine {

// Drags that begin on its object, or below it, move another scroll than the one around them: <forward>.
class Forward : public Component {
 public:
  static void Describe(Description& d);

  Scroll* to() const { return to_.get(); }
  void SetTo(Scroll* scroll) { to_ = scroll; }

 private:
  Ref<Scroll> to_;
};

}  // namespace engine
