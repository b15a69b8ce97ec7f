#pragma once
// Tells a flick from a slow drag.

#include "engine/object/matrix.h"
#include "state/names.h"

namespace game {

// Adds up one gesture; make a new one for the next.
class FlickDiscriminator {
 public:
  enum class Direction { Horizontal, Vertical, Both };

  // `speed` in units a second: from then on a gesture is a flick.
  FlickDiscriminator(Direction direction, float speed) : direction_(direction), speed_(speed) {}

  void Move(Vec2 delta, float time_delta) {
    way_ += delta;
    seconds_ += time_delta;
  }
  // Whether what ended now was a flick.
  bool Release() const {
    const float way = direction_ == Direction::Horizontal ? std::abs(way_.x)
                      : direction_ == Direction::Vertical ? std::abs(way_.y)
                                                          : way_.Length();
    return way / seconds_ >= speed_;  // no time and no way is no flick
  }
  Vec2 Vec2Acc() const { return way_; }

 private:
  Direction direction_;
  float speed_;
  Vec2 way_;
  float seconds_ = 0;
};

}  // namespace game
