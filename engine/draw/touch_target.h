#pragma once
// Objects that can be touched.

#include <vector>

#include "engine/object/object.h"

namespace engine {

// Base class of everything that can be touched, such as the touch areas in engine/ui.
class TouchTarget : public Component {
 public:
  // True if the target contains this point of the world, as its camera sees it.
  virtual bool Contains(Vec2 world) const = 0;
  // Order inside the panel if the object has no widget; otherwise the widget's depth counts.
  int depth() const { return depth_; }
  void SetDepth(int depth) { depth_ = depth; }

 protected:
  TouchTarget() : Component(Role::TouchTarget) {}

 private:
  int depth_ = 0;
};

// The enabled targets at a pixel (counted from the lower left), frontmost first: by panel, then smaller z,
// then drawing order. Clipped and hidden targets are left out. Uses the order of the last drawn frame.
std::vector<TouchTarget*> TargetsAt(Vec2 pixel);

}  // namespace engine
