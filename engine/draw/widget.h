#pragma once
// The base class of sprites, labels, figures, lines and particles.

#include "engine/object/object.h"

namespace engine {

class Canvas;

// A component that is drawn at its object's position, inside the nearest Panel above it (or on the same
// object).
class Widget : public Component {
 public:
  static void Describe(Description& d);

  // Width and height as set, in units; 0 means the content's own size.
  Vec2 size() const { return size_; }
  void SetSize(Vec2 size) { size_ = size; }
  // The position in its box that is placed at the object; see `place`.
  Vec2 pivot() const { return pivot_; }
  void SetPivot(Vec2 pivot) { pivot_ = pivot; }
  // Multiplied with the content; for a label, the colour of its letters. The object's alpha is applied too.
  Colour colour() const { return colour_; }
  void SetColour(Colour colour) { colour_ = colour; }
  // Order inside the panel; higher is in front. Widgets of the same depth are drawn in the order of the tree.
  int depth() const { return depth_; }
  void SetDepth(int depth) { depth_ = depth; }

  // Size of the content itself, and its size on the screen before the object's scale is applied.
  virtual Vec2 NaturalSize() const { return {}; }
  virtual Vec2 DrawnSize() const;
  // Sets the size to that of its content ("pixel-perfect").
  void UseNaturalSize() { SetSize(NaturalSize()); }
  // The box in the object's own space.
  Rect Box() const;
  // True if the box contains this point of the world, with the object's rotation and mirroring applied.
  bool Contains(Vec2 world) const;

  // Draws the content; the canvas is already placed at the object. Called only by the renderer, while the
  // widget is enabled and visible.
  virtual void Draw(Canvas& canvas) = 0;

 protected:
  Widget() : Component(Role::Widget) {}

 private:
  Vec2 size_, pivot_;
  Colour colour_;
  int depth_ = 0;
};

}  // namespace engine
