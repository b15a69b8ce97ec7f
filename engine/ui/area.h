#pragma once
// Boxes without a picture.

#include "engine/draw/widget.h"

namespace engine {

// Created for an <object> with a size: the box that buttons and sliders on it cover, and that lists measure.
class Area : public Widget {
 public:
  void Draw(Canvas&) override {}
};

}  // namespace engine
