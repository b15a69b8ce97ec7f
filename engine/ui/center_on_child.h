#pragma once
// Lists that stop with one of their rows in the middle.

#include "engine/ui/scroll.h"

namespace engine {

// On the object whose children are the rows, inside a scroll: after each drag the row nearest to the middle
// of the window comes to stand there.
class CenterOnChild : public Component {
 public:
  static void Describe(Description& d);

  // A row has come to be the middle one, or begins to.
  Event<Ref<Object>> changed;
  float strength() const { return strength_; }

  // Brings a child to the middle.
  void CenterOn(Object& child);
  // Brings the nearest one there.
  virtual void Recenter();

  void OnStart() override;

 protected:
  Scroll* scroll() const { return object().GetAbove<Scroll>(); }
  // Where the middle of the window would come to lie when the gliding ends, in the world.
  Vec2 MiddleToBe() const;

 private:
  Ref<Object> centered_;
  float strength_ = 8;
};

}  // namespace engine
