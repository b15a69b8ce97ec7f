#pragma once
// The reward of a delivery, counted up before the player's eyes.

#include "engine/draw/label.h"
#include "engine/routine/routine.h"
#include "game/names.h"
#include "state/orders/order_reward_data.h"

namespace game {

// It also books what it shows: replies to deliveries leave the player's coins and experience alone. All is
// booked once, whether the player watches, hurries it on or leaves.
class OrderDetailRewardEffect : public Component {
 public:
  // Shows the coins, then the bonus, then the experience, and at last the café's cheer if it gets into
  // up-tension by this delivery.
  Routine Show(state::OrderRewardData reward);
  // A tap anywhere ends the counting.
  HANDLER(OnSkip);

  void OnDisable() override { BookUpTo(Done); }

 private:
  enum Stage { Coin, Bonus, Exp, Done };

  Routine CountUp();
  // Books everything before a stage that isn't booked yet.
  void BookUpTo(Stage stage);
  void ShowEventPoints();

  FIELDS(Ref<Object>, ObjectExpEffect_, ObjectCoinEffect_, ObjectBonus_, ObjectEventPointEffect_, Skip_);
  FIELDS(Ref<Label>, LabelCoin_, LabelBonus_, LabelExp_, LabelEventPoint_, LabelAddEventPoint_);

  state::OrderRewardData reward_;
  RoutineHandle counting_;
  Stage stage_ = Done;  // the first that isn't booked yet
};

}  // namespace game
