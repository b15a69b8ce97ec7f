#pragma once
// What lies under a finger.

#include <vector>

#include "engine/object/object.h"

namespace engine {

// Base of everything that can be touched; engine/ui builds its touch areas on it.
class TouchTarget : public Component {
 public:
  // Whether a point of the world, as the target's camera sees it, lies in it.
  virtual bool Contains(Vec2 world) const = 0;
  // Order inside the panel where the object has no widget; else the widget's depth counts.
  int depth() const { return depth_; }
  void SetDepth(int depth) { depth_ = depth; }

 protected:
  TouchTarget() : Component(Role::TouchTarget) {}

 private:
  int depth_ = 0;
};

// The enabled targets under a pixel (counted from the lower left), frontmost first: by panel, then the
// smaller z, then the order of drawing. Clipped and hidden ones are left out. It is the order of the last
// drawn frame.
std::vector<TouchTarget*> TargetsAt(Vec2 pixel);

}  // namespace engine
