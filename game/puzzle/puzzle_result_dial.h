#pragma once
// The ranks of a place, as bands of a dial.

#include <vector>

#include "engine/draw/sprite.h"
#include "state/names.h"

namespace game {

class PuzzleResultDial : public Component {
 public:
  static void Describe(Description& d);

  // `reached` is a RankShare. On the way there, `share` from 0 to 1, the bands fill evenly and the needle
  // hurries ahead.
  void Show(float reached, float share);

 private:
  Ref<Object> Needle_;
  std::vector<Ref<Object>> Bands_;  // their turn is where the needle points
  std::vector<Ref<Sprite>> Fills_;
  std::vector<Ref<Object>> On_, Off_;  // the marks, coloured once the rank is reached
};

}  // namespace game
