#pragma once
// What keeps its distance from an edge of the screen.

#include "engine/object/object.h"

namespace engine {

// Holds its object at a corner, an edge or the middle of the screen, also when the window changes. An object
// with `anchor` stands in one, so that its own position counts from there.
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
