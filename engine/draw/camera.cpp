#include "engine/draw/camera.h"

namespace engine {

float Screen::Scale() const {
  const float width = static_cast<float>(width_), height = static_cast<float>(height_);
  return std::min(width / kDesign.x, height / kDesign.y);
}

Vec2 Screen::Area() const {
  return {kDesign.x, static_cast<float>(height_) / Scale()};
}

Screen& TheScreen() {
  static Screen screen;
  return screen;
}

void Camera::OnCreate() {
  object().SetCarriesChildren(false);
}

void Camera::SetTarget(int width, int height) {}

View Camera::view() const {
  const Vec2 middle = object().WorldPosition().xy();
  if (target_) return {middle, target_->size.y / height_, target_->size};
  const Screen& screen = TheScreen();
  return {middle,
          screen.Scale() * Screen::kDesign.y / height_,
          {static_cast<float>(screen.width()), static_cast<float>(screen.height())}};
}

View Camera::ViewOf(const Object& object) {
  if (const Camera* camera = object.GetAbove<Camera>()) return camera->view();
  const Screen& screen = TheScreen();
  return {{}, screen.Scale(), {static_cast<float>(screen.width()), static_cast<float>(screen.height())}};
}

Pixels Camera::Photograph() {
  return {};
}

}  // namespace engine
