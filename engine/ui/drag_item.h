#pragma once
// Things that a finger takes along.

#include "engine/object/event.h"
#include "engine/ui/touch_area.h"

namespace engine {

// Its object, or a target in its place, follows the finger from the first drag to the last. Classes of the
// game build on it and say what dropping means; where it is let go it stays.
class DragItem : public Component {
 public:
  static void Describe(Description& d);

  // What moves instead of the object.
  void SetTarget(Object* target) { target_ = target; }
  bool is_dragged() const { return is_dragged_; }
  // Lets go now, as if the finger had left over `surface`.
  void Release(Object* surface);

  void OnCreate() override;
  void OnDisable() override;

 protected:
  virtual void OnDragDropStart() {}
  // `way`: since the last call, in units of the screen.
  virtual void OnDragDropMove(Vec2 way);
  // `surface`: the object of the frontmost other touch area under the finger, or null.
  virtual void OnDragDropRelease(Object* surface) {}
  virtual void OnDragDropEnd() {}

 private:
  void Drag(Vec2 way);
  void Drop();

  Ref<Object> target_;
  bool is_dragged_ = false;
};

}  // namespace engine
