#pragma once
// Keeps objects at an edge of the screen.

#include "engine/object/object.h"

namespace engine {

// Keeps its object at a corner, an edge or the middle of the screen, also after the window is resized. An
// object with `anchor` is placed below one of these, so its own position is relative to it.
class ScreenPlace : public Component {
 public:
  static void Describe(Description& d);

  // See engine::place.
  void SetPlace(Vec2 place);

  void OnEnable() override { Hold(); }
  void OnFrame(float) override { Hold(); }

 private:
  void Hold();

  Vec2 place_;
};

}  // namespace engine
