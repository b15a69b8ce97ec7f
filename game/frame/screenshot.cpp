/*
 * Turns the positions of two marker objects into a pixel rectangle and cuts it out of a picture; a
 * separate call stores a picture as a JPEG under one fixed name.
 */
#include "game/frame/screenshot.h"

#include <cmath>

#include "base/files.h"
#include "engine/draw/camera.h"
#include "engine/files/places.h"

namespace game {

Pixels CaptureScreenshot(const Pixels& photograph, const Object& left_down, const Object& right_up) {
  const auto pixel_of = [](const Object& mark) {
    return Camera::ViewOf(mark).ToPixel(mark.WorldPosition().xy());
  };
  const Vec2 low = pixel_of(left_down), high = pixel_of(right_up);
  // Width and height are rounded from the unrounded difference: for x from 10.4 to 20.6, the cut
  // starts at 10 and is 10 wide.
  return photograph.Cut(
      static_cast<int>(std::lround(low.x)), photograph.height() - static_cast<int>(std::lround(high.y)),
      static_cast<int>(std::lround(high.x - low.x)), static_cast<int>(std::lround(high.y - low.y)));
}

bool SaveScreenshot(const Pixels& picture) {
  return base::WriteFile(SharedPicture(), picture.ToJpeg(100));
}

std::filesystem::path SharedPicture() {
  return CacheFolder() / "Share.jpg";
}

}  // namespace game
