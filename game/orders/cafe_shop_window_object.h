#pragma once
// The café's window to the street, where takeout guests wait.

#include "engine/object/component.h"
#include "state/names.h"

namespace game {

class CafeShopWindowObject : public Component {
 public:
  static void Describe(Description& d);
  // Opens the takeout orders, unless the player takes his first steps.
  void OnTouchEvent();
};

}  // namespace game
