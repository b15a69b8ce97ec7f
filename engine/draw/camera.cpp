/*
 * Computes how world units map to pixels, for the window and for each camera. Screen derives its
 * scale from the window's size, View::OfScreen builds on that, and Camera::view adjusts it to the
 * camera's height or to a target picture. ViewOf picks the view that applies to an object.
 */
#include "engine/draw/camera.h"

#include <algorithm>
#include <memory>
#include <string_view>

#include "engine/draw/renderer.h"
#include "engine/object/description.h"

namespace engine {

float Screen::Scale() const {
  const float width = static_cast<float>(width_), height = static_cast<float>(height_);
  // The tighter side decides, so the design always fits: 1280 x 1136 pixels give min(2, 1) = 1.
  return std::min(width / kDesign.x, height / kDesign.y);
}

Vec2 Screen::Area() const {
  // A window of 640 x 1280 has scale 1 and an area 1280 high.
  return {kDesign.x, static_cast<float>(height_) / Scale()};
}

Screen& TheScreen() {
  static Screen screen;
  return screen;
}

ELEMENT("camera", Camera)

void Camera::Describe(Description& d) {
  d.Fields<&Camera::height_, &Camera::order_>();
  d.Field<Camera>(
      "target",
      [](Camera& camera, std::string_view text, TextContext& context) {
        Vec2 size;
        if (!ReadValue(text, size, context)) return false;
        camera.SetTarget(static_cast<int>(size.x), static_cast<int>(size.y));
        return true;
      },
      [](const Camera& from, Camera& to) {
        const Vec2 size = from.target_ ? from.target_->size : Vec2{};
        // Goes through SetTarget so that the copy gets a picture of its own instead of sharing one
        // with `from`.
        to.SetTarget(static_cast<int>(size.x), static_cast<int>(size.y));
      });
}

void Camera::OnCreate() {
  object().SetCarriesChildren(false);
}

void Camera::SetTarget(int width, int height) {
  if (width <= 0 || height <= 0) {
    target_ = nullptr;
    return;
  }
  const Vec2 size{static_cast<float>(width), static_cast<float>(height)};
  // Each call makes a new picture; whoever holds the old pointer keeps the old one.
  target_ = std::make_shared<Picture>(
      Picture{size, {}, {{Sheet::ForTarget(width, height), {0, 0, size.x, size.y}}}});
}

View View::OfScreen() {
  const Screen& screen = TheScreen();
  return {{}, screen.Scale(), {static_cast<float>(screen.width()), static_cast<float>(screen.height())}};
}

View Camera::view() const {
  const Vec2 middle = object().WorldPosition().xy();
  // The camera's height fills the target, whatever the window's size.
  if (target_) return {middle, target_->size.y / height_, target_->size};
  const View screen = View::OfScreen();
  // At the design height of 1136 this is the screen's scale; a height of 2272 halves it and shows
  // twice as much.
  return {middle, screen.scale * Screen::kDesign.y / height_, screen.size};
}

View Camera::ViewOf(const Object& object) {
  const Camera* camera = object.GetAbove<Camera>();
  return camera ? camera->view() : View::OfScreen();
}

Pixels Camera::Photograph() {
  return Renderer::Photograph(*this);
}

}  // namespace engine
