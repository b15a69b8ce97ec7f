#pragma once
// What a delivery earned.

#include "base/ticks.h"

namespace game {

struct OrderRewardData {
  int BaseCoin = 0, BonusCoin = 0;
  int BaseExp = 0, BonusExp = 0;
  int BaseEventPoint = 0, BonusEventPoint = 0;
  bool IsStepReward = false;     // a step's reward came with it
  bool IsUpTention = false;      // it put the café into up-tension,
  base::DateTime UpTentionTime;  // which lasts until then

  OrderRewardData() = default;
  // From the reply to a delivery of any kind.
  template <typename Reply>
    requires requires(Reply reply) { reply._base_coin; }
  explicit OrderRewardData(const Reply& reply)
      : BaseCoin(reply._base_coin),
        BonusCoin(reply._bonus_coin),
        BaseExp(reply._base_exp),
        BonusExp(reply._bonus_exp),
        UpTentionTime(reply._uptension_period_datetime) {
    if constexpr (requires { reply._step_reward; }) IsStepReward = reply._step_reward;
    if constexpr (requires { reply._uptension_start; }) IsUpTention = reply._uptension_start;
    if constexpr (requires { reply._base_event_point; }) {
      BaseEventPoint = reply._base_event_point;
      BonusEventPoint = reply._bonus_event_point;
    }
  }
  static OrderRewardData CreateDataForOnlyEventPoint(int eventPoint) {
    OrderRewardData reward;
    reward.BaseEventPoint = eventPoint;
    return reward;
  }

  int AddCoin() const { return BaseCoin + BonusCoin; }
  int AddExp() const { return BaseExp + BonusExp; }
  int AddEventPoint() const { return BaseEventPoint + BonusEventPoint; }
};

}  // namespace game
