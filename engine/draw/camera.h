#pragma once
// Cameras, and the conversion between world and screen.

#include "engine/draw/picture.h"
#include "engine/object/object.h"

namespace engine {

// The window in the game's units: 640 wide and at least 1136 high, whatever its size in pixels.
class Screen {
 public:
  static constexpr Vec2 kDesign{640, 1136};

  int width() const { return width_; }  // pixels
  int height() const { return height_; }
  // Pixels per unit.
  float Scale() const;
  // Width and height, in units, of the area that layouts fill. It is higher on higher windows; on wider ones
  // the sides stay empty.
  Vec2 Area() const;

  // Only for the window.
  void Resize(int width, int height) { width_ = width, height_ = height; }

 private:
  int width_ = 640, height_ = 1136;
};
Screen& TheScreen();

// A view of the world. Pixels are counted from the lower left, like touches.
struct View {
  Vec2 middle;      // world position at the middle of the picture
  float scale = 1;  // pixels per unit
  Vec2 size;        // of the picture, in pixels

  // The view of the screen's own camera.
  static View OfScreen();
  Vec2 ToPixel(Vec2 world) const { return (world - middle) * scale + size * 0.5f; }
  Vec2 ToWorld(Vec2 pixel) const { return (pixel - size * 0.5f) * (1 / scale) + middle; }
};

// Shows the objects below its own object, whose position is the middle of the view. Moving, turning or
// scaling that object changes only the view: its children are placed relative to its parent. Objects below no
// camera are shown by the screen's own, which looks at (0, 0).
class Camera : public Component {
 public:
  Camera() : Component(Role::Camera) {}
  static void Describe(Description& d);

  // The units that fill the height of a 9:16 window. Larger values show more, and smaller.
  float height() const { return height_; }
  void SetHeight(float units) { height_ = units; }
  // Cameras of a higher order are drawn later. Cameras of the same order sort their panels together.
  int order() const { return order_; }
  void SetOrder(int order) { order_ = order; }

  // Draws into a picture of this size in pixels instead of the window; 0, 0 draws into the window again.
  void SetTarget(int width, int height);
  // That picture, updated in each frame while the camera is active; null without a target.
  const PicturePtr& target() const { return target_; }

  View view() const;
  // The view through which an object is seen: that of the nearest camera above it, or the screen's own.
  static View ViewOf(const Object& object);

  // Draws what it sees now, in the size of its target or of the window.
  Pixels Photograph();

  void OnCreate() override;

 private:
  float height_ = Screen::kDesign.y;
  int order_ = 0;
  PicturePtr target_;
};

}  // namespace engine
