#pragma once
// The banner of a bonus at the end of a game.

#include "engine/ui/animator.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

// Hidden until Appear. Each function is a routine that ends with its motion.
class BonusBanner : public Component {
 public:
  static void Describe(Description& d);

  Routine Appear();
  // Makes room for the next one.
  Routine TurnAway();
  Routine Leave();

 private:
  FIELDS(Ref<Animator>, In_);
  FIELDS(Ref<TweenTurn>, Turn_);
  Ref<TweenPosition> Out_;
};

}  // namespace game
