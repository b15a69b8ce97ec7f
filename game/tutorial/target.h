#pragma once
// What a tutorial points at.

#include <functional>
#include <string>

#include "engine/object/object.h"
#include "engine/ui/button.h"
#include "game/names.h"

namespace game {

// Something on the screen that the player shall tap. It may come late, move, go and come again.
class Target {
 public:
  // A button, by the name of its object.
  static Target Named(std::string name);
  // The stove of the first café, with the sign above it.
  static Target Stove();

  // Whether a finger reaches it now.
  bool Find();
  // Its place in units from the middle of the screen. Only after Find().
  Rect Box() const { return box_(*thing_); }
  // What lies under a pixel belongs to it.
  bool IsUnder(Vec2 pixel) const;
  // Null for what is no button.
  Button* button() const { return thing_ ? thing_->Get<Button>() : nullptr; }

 private:
  using Search = std::function<Object*()>;
  using Measure = Rect (*)(const Object& thing);
  Target(Search search, Measure box) : search_(std::move(search)), box_(box) {}

  Search search_;
  Measure box_;
  Ref<Object> thing_;
};

}  // namespace game
