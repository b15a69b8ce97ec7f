#pragma once
// Counts up the reward of a delivery on the screen.

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/orders/earnings.h"

namespace game {

// Also adds the reward to the player's coins and exp, which the replies to deliveries don't change.
// Everything is added exactly once, whether the player watches, skips it or leaves, and not at all if a later
// reply has brought the new sums first.
class RewardTally : public Component {
 public:
  // Shows the coins, the bonus, the exp and, if this delivery starts uptension, the effect for that.
  Routine Show(state::Earnings reward);
  // A tap anywhere ends the counting.
  HANDLER(OnSkip);

  void OnDisable() override { BookUpTo(Done); }

 private:
  enum Stage { Coin, Bonus, Exp, Done };

  Routine CountUp();
  // Adds everything before a stage that wasn't added yet.
  void BookUpTo(Stage stage);
  // Shows the points of this delivery, and the festival's sum before it. The sum rises with the exp.
  void ShowEventPoints();
  void ShowEventSum(int points);

  FIELDS(Ref<Object>, ObjectExpEffect_, ObjectCoinEffect_, ObjectBonus_, ObjectEventPointEffect_, Skip_);
  FIELDS(Ref<Label>, LabelCoin_, LabelBonus_, LabelExp_, LabelEventPoint_, LabelAddEventPoint_);

  state::Earnings reward_;
  RoutineHandle counting_, points_;
  Stage stage_ = Done;  // the first one that wasn't added yet
};

}  // namespace game
