#pragma once
// The targets of a tutorial.

#include <functional>
#include <string>
#include <utility>

#include "engine/object/object.h"
#include "engine/ui/button.h"
#include "game/names.h"

namespace game {

// Something on the screen to which a tutorial points. It may appear late, move, disappear and come back.
class Target {
 public:
  // A button that the player must tap, by the name of its object.
  static Target Named(std::string name);
  // Anything visible, by the name of its object, only to look at.
  static Target Seen(std::string name);
  // The stove of the first café, with the icon above it.
  static Target Stove();

  // Looks for it. True if it can be touched now, or seen, if it is only to look at.
  bool Find();
  // Its position and size, in units from the centre of the screen. Only after Find().
  Rect Box() const { return box_(*thing_); }
  // Whether the thing under a pixel belongs to it.
  bool IsUnder(Vec2 pixel) const;
  // Null if it isn't a button.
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
