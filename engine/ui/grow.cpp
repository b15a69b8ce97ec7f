/*
 * Adds the change in spare screen height to a scroll or, if there is none, to a widget.
 */
#include "engine/ui/grow.h"

#include <utility>

#include "engine/draw/camera.h"
#include "engine/draw/widget.h"
#include "engine/object/description.h"
#include "engine/ui/scroll.h"

namespace engine {

ELEMENT("grow", Grow)

void Grow::Describe(Description& d) {
  d.Fields<&Grow::grown_>();
}

void Grow::Fit() {
  const float room = TheScreen().Area().y - Screen::kDesign.y;
  if (room == grown_) return;
  // Only the difference counts: going from 100 to 160 adds 60, and further calls add nothing.
  const float more = room - std::exchange(grown_, room);
  if (auto* scroll = Get<Scroll>()) {
    scroll->Grow(more);
  } else if (auto* widget = Get<Widget>()) {
    widget->SetSize(widget->DrawnSize() + Vec2{0, more});
  }
}

}  // namespace engine
