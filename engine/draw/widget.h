#pragma once
// What stands on the screen: the base of sprites, labels, figures, lines and particles.

#include "engine/object/object.h"

namespace engine {

class Canvas;

// Places of a box, as used for pivots: x from left (-1) to right (1), y from bottom (-1) to top (1).
namespace place {
inline constexpr Vec2 center{0, 0}, left{-1, 0}, right{1, 0}, top{0, 1}, bottom{0, -1}, top_left{-1, 1},
    top_right{1, 1}, bottom_left{-1, -1}, bottom_right{1, -1};
}

// A component that draws at its object's place, inside the nearest Panel above (or on the same object).
class Widget : public Component {
 public:
  static void Describe(Description& d);

  // Width and height as set, in units; 0 stands for the content's own.
  Vec2 size() const { return size_; }
  void SetSize(Vec2 size) { size_ = size; }
  // Which place of its box lies on the object's position; see `place`.
  Vec2 pivot() const { return pivot_; }
  void SetPivot(Vec2 pivot) { pivot_ = pivot; }
  // Multiplied with the content; of a label, the letters' own. The object's alpha comes on top.
  Colour colour() const { return colour_; }
  void SetColour(Colour colour) { colour_ = colour; }
  // Order inside the panel, higher is in front; equal ones stand in the order of the tree.
  int depth() const { return depth_; }
  void SetDepth(int depth) { depth_ = depth; }

  // Size of the content itself, and the size it has on the screen before its object's scale.
  virtual Vec2 NaturalSize() const { return {}; }
  virtual Vec2 DrawnSize() const;
  // Gives it the size of its content ("pixel-perfect").
  void UseNaturalSize() { SetSize(NaturalSize()); }
  // The box in the object's own space.
  Rect Box() const;
  // Whether a point of the world lies in the box, turned and mirrored as the object is.
  bool Contains(Vec2 world) const;

  // Puts the content on the canvas, which stands at the object's place. Only the renderer calls this, and
  // only while the widget is enabled and visible.
  virtual void Draw(Canvas& canvas) = 0;

 protected:
  Widget() : Component(Role::Widget) {}

 private:
  Vec2 size_, pivot_;
  Colour colour_;
  int depth_ = 0;
};

}  // namespace engine
