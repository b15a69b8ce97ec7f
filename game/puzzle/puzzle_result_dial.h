#pragma once
// The ranks of a place, as bands of a dial.

#include <vector>

#include "engine/draw/sprite.h"
#include "game/names.h"

namespace game {

class PuzzleResultDial : public Component {
 public:
  // `reached` is a RankShare. On the way there, `share` from 0 to 1, the bands fill evenly and the needle
  // hurries ahead.
  void Show(float reached, float share);

 private:
  FIELDS(Ref<Object>, Needle_);
  FIELDS(std::vector<Ref<Object>>, Bands_);  // their turn is where the needle points
  FIELDS(std::vector<Ref<Sprite>>, Fills_);
  FIELDS(std::vector<Ref<Object>>, On_, Off_);  // the marks, coloured once the rank is reached
};

}  // namespace game
