#pragma once
// Boxes without a picture.

#include "engine/draw/widget.h"

namespace engine {

// What an <object> with a size has: a box that buttons and sliders on it cover, and lists take into account.
class Area : public Widget {
 public:
  void Draw(Canvas&) override {}
};

}  // namespace engine
