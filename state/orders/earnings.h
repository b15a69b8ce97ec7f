#pragma once
// The earnings of a delivery.

#include "base/ticks.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace state {

struct Earnings {
  int base_coin = 0, bonus_coin = 0;
  int base_exp = 0, bonus_exp = 0;
  int base_event_point = 0, bonus_event_point = 0;
  bool is_step_reward = false;    // a step's reward came with it
  bool is_uptension = false;      // it started the café's uptension,
  base::DateTime uptension_time;  // which lasts until then
  int replies = 0;                // User::Status::replies when this was earned

  Earnings() = default;
  // From the reply to a delivery of any kind.
  template <typename Record>
    requires requires(Record reply) { reply._base_coin; }
  explicit Earnings(const Record& reply)
      : base_coin(reply._base_coin),
        bonus_coin(reply._bonus_coin),
        base_exp(reply._base_exp),
        bonus_exp(reply._bonus_exp),
        uptension_time(reply._uptension_period_datetime),
        replies(ThePlayer().user->status.replies) {
    if constexpr (requires { reply._step_reward; }) is_step_reward = reply._step_reward;
    if constexpr (requires { reply._uptension_start; }) is_uptension = reply._uptension_start;
    if constexpr (requires { reply._base_event_point; }) {
      base_event_point = reply._base_event_point;
      bonus_event_point = reply._bonus_event_point;
    }
  }
  static Earnings OfEventPoints(int event_point) {
    Earnings reward;
    reward.base_event_point = event_point;
    return reward;
  }

  int AddCoin() const { return base_coin + bonus_coin; }
  int AddExp() const { return base_exp + bonus_exp; }
  int AddEventPoint() const { return base_event_point + bonus_event_point; }
};

}  // namespace state
