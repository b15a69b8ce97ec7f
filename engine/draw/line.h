#pragma once
// Lines through points that the code sets.

#include <utility>
#include <vector>

#include "engine/draw/picture.h"
#include "engine/draw/widget.h"

namespace engine {

// A band through its points, given in the object's space. The picture's left edge is at the first point, its
// right edge at the last.
class Line : public Widget {
 public:
  static void Describe(Description& d);

  const std::vector<Vec2>& points() const { return points_; }
  void SetPoints(std::vector<Vec2> points) { points_ = std::move(points); }
  float width() const { return width_; }
  // Null draws plain white.
  void SetPicture(PicturePtr picture) { picture_ = std::move(picture); }

  void Draw(Canvas& canvas) override;

 private:
  std::vector<Vec2> points_;
  float width_ = 8;
  PicturePtr picture_;
};

}  // namespace engine
