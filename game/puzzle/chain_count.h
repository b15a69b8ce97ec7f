#pragma once
// The number beside a chain.

#include "engine/draw/label.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

class ChainCount : public Component {
 public:
  void SetCountAndPos(int count, Vec2 place);
  // For a chain that was taken: the number grows, turns yellow and fades out within `seconds`.
  void SetLastEffect(float seconds);

 private:
  FIELDS(Ref<Label>, LabelCount_);
  FIELDS(Ref<TweenAlpha>, TweenAlpha_);
};

}  // namespace game
