/*
 * Places an object by fractions of half the screen from its middle: {1, -1} on 640 x 1136 gives
 * {320, -568}.
 */
#include "engine/ui/screen_place.h"

#include "engine/draw/camera.h"
#include "engine/object/description.h"

namespace engine {

ELEMENT("screen place", ScreenPlace)

void ScreenPlace::Describe(Description& d) {
  d.Fields<&ScreenPlace::place_>();
}

void ScreenPlace::SetPlace(Vec2 place) {
  place_ = place;
  Hold();
}

void ScreenPlace::Hold() {
  object().SetPosition(place_ * TheScreen().Area() * 0.5f);
}

}  // namespace engine
