#pragma once
// From the world to the screen and back.

#include "engine/draw/picture.h"
#include "engine/object/object.h"

namespace engine {

// The window as the game sees it: 640 units wide and at least 1136 high, whatever its pixels.
class Screen {
 public:
  static constexpr Vec2 kDesign{640, 1136};

  int width() const { return width_; }  // pixels
  int height() const { return height_; }
  // Pixels to a unit.
  float Scale() const;
  // Width and height in units of what the layouts fill: higher windows have more height, on wider ones the
  // sides stay free.
  Vec2 Area() const;

  // Only the window says so.
  void Resize(int width, int height) { width_ = width, height_ = height; }

 private:
  int width_ = 640, height_ = 1136;
};
Screen& TheScreen();

// A look at the world. Pixels are counted from the lower left, as touches are.
struct View {
  Vec2 middle;      // point of the world in the middle of the picture
  float scale = 1;  // pixels to a unit
  Vec2 size;        // of the picture, in pixels

  // The screen's own.
  static View OfScreen();
  Vec2 ToPixel(Vec2 world) const { return (world - middle) * scale + size * 0.5f; }
  Vec2 ToWorld(Vec2 pixel) const { return (pixel - size * 0.5f) * (1 / scale) + middle; }
};

// Shows what is below its object; the object's place is the middle of the view. Moving, turning or scaling
// that object moves only the view: what is below it is placed from the object around it. What stands below no
// camera is seen by the screen's own, which looks at (0, 0).
class Camera : public Component {
 public:
  Camera() : Component(Role::Camera) {}
  static void Describe(Description& d);

  // So many units of the world fill the height of a 9:16 window; more shows more, and smaller.
  float height() const { return height_; }
  void SetHeight(float units) { height_ = units; }
  // Higher ones are drawn later. Cameras of one order draw their panels together.
  int order() const { return order_; }
  void SetOrder(int order) { order_ = order; }

  // Draws into a picture of so many pixels instead of the window; 0, 0 ends that.
  void SetTarget(int width, int height);
  // That picture, renewed each frame while the camera is active; null without a target.
  const PicturePtr& target() const { return target_; }

  View view() const;
  // How the screen sees an object: through the camera above it, or the screen's own.
  static View ViewOf(const Object& object);

  // What it sees now, drawn afresh, in the size of its target or of the window.
  Pixels Photograph();

  void OnCreate() override;

 private:
  float height_ = Screen::kDesign.y;
  int order_ = 0;
  PicturePtr target_;
};

}  // namespace engine
