/*
 * Cuts the rectangle between two marker objects out of a picture, and writes a picture as a JPEG
 * into the cache folder. Saving asks SharedPicture for the path, so the file's place is decided
 * there alone.
 */
#include "game/frame/screen_shot.h"

#include <cmath>

#include "base/files.h"
#include "engine/draw/camera.h"
#include "engine/files/places.h"

namespace game {

Pixels CaptureScreenshot(const Pixels& photograph, const Object& leftDown, const Object& rightUp) {
  const auto pixel_of = [](const Object& mark) {
    return Camera::ViewOf(mark).ToPixel(mark.WorldPosition().xy());
  };
  const Vec2 low = pixel_of(leftDown), high = pixel_of(rightUp);
  // The marks' y grows upwards, but the cut starts at its top row: with a height of 1000 and a
  // high.y of 800, that is row 200.
  return photograph.Cut(
      static_cast<int>(std::lround(low.x)), photograph.height() - static_cast<int>(std::lround(high.y)),
      static_cast<int>(std::lround(high.x - low.x)), static_cast<int>(std::lround(high.y - low.y)));
}

bool SaveScreenShot(const Pixels& picture) {
  return base::WriteFile(SharedPicture(), picture.ToJpeg(100));
}

std::filesystem::path SharedPicture() {
  return CacheFolder() / "Share.jpg";
}

}  // namespace game
