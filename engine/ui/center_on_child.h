#pragma once
// Lists that stop with one of their rows in the middle.

#include "engine/ui/scroll.h"

namespace engine {

// On the object whose children are the rows, inside a scroll: after each drag the row nearest to the middle
// of the window comes to stand there.
class CenterOnChild : public Component {
 public:
  static void Describe(Description& d);

  // The row that was centred last; null before.
  Object* centered() const { return centered_.get(); }
  // A row has come to be the middle one, or begins to.
  Event<Ref<Object>> changed;
  float strength() const { return strength_; }
  void SetStrength(float strength) { strength_ = strength; }

  // Brings a child to the middle.
  void CenterOn(Object& child);
  // Brings the nearest one there.
  virtual void Recenter();

  void OnStart() override;

 protected:
  Scroll* scroll() const { return object().GetAbove<Scroll>(); }
  // The middle of the window, and where it would come to lie when the gliding ends, in the world.
  Vec2 Middle() const;
  Vec2 MiddleToBe() const;

 private:
  Ref<Object> centered_;
  float strength_ = 8;
};

}  // namespace engine
