#pragma once
// The ranks of a stage, as the bands of a dial.

#include <vector>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class PuzzleResultDial : public Component {
 public:
  // `reached` is a RankShare. `share`, from 0 to 1, is the progress of the animation: the bands fill evenly,
  // and the needle is ahead of them.
  void Show(float reached, float share);

 private:
  FIELDS(Ref<Object>, Needle_);
  FIELDS(std::vector<Ref<Object>>, Bands_);  // their rotation is the needle's direction
  FIELDS(std::vector<Ref<Sprite>>, Fills_);
  FIELDS(std::vector<Ref<Object>>, On_, Off_);  // the marks, coloured once a rank is reached
};

}  // namespace game
