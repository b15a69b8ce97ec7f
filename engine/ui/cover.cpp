/*
 * Scales an object by the change in screen height, so that its own scale survives as a factor.
 */
#include "engine/ui/cover.h"

#include <algorithm>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/object/description.h"

namespace engine {

ELEMENT("cover", Cover)

void Cover::Describe(Description& d) {
  d.Fields<&Cover::scale_>();
}

void Cover::Fit() {
  const float scale = std::max(1.f, TheScreen().Area().y / Screen::kDesign.y);
  if (scale == scale_) return;
  // Going from 1.2 to 1.5 multiplies by 1.25, not by 1.5.
  const float more = scale / std::exchange(scale_, scale);
  const Vec3 own = object().scale();
  object().SetScale({own.x * more, own.y * more, own.z});
}

}  // namespace engine
