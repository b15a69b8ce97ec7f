#pragma once
// What a delivery earned.

#include <cstdint>
#include <vector>

#include "base/ticks.h"

namespace wire {
struct ResponseCustomerDeliverySpecial;
struct ResponseCustomerDeliverySpecialHelp;
struct ResponseCustomerDeliveryTakeout;
struct ResponseCustomerDeliveryVip;
struct ResponseCustomerDeliveryVipHelp;
}  // namespace wire

namespace game {

struct OrderRewardData {
  int BaseCoin = 0, BonusCoin = 0;
  int BaseExp = 0, BonusExp = 0;
  int BaseEventPoint = 0, BonusEventPoint = 0;
  bool IsStepReward = false;     // a step's reward came with it
  bool IsUpTention = false;      // it put the café into up-tension,
  base::DateTime UpTentionTime;  // which lasts until then

  OrderRewardData() = default;
  explicit OrderRewardData(const wire::ResponseCustomerDeliveryTakeout& reply);
  explicit OrderRewardData(const wire::ResponseCustomerDeliverySpecial& reply);
  explicit OrderRewardData(const wire::ResponseCustomerDeliverySpecialHelp& reply);
  explicit OrderRewardData(const wire::ResponseCustomerDeliveryVip& reply);
  explicit OrderRewardData(const wire::ResponseCustomerDeliveryVipHelp& reply);
  static OrderRewardData CreateDataForOnlyEventPoint(int eventPoint);

  int AddCoin() const { return BaseCoin + BonusCoin; }
  int AddExp() const { return BaseExp + BonusExp; }
  int AddEventPoint() const { return BaseEventPoint + BonusEventPoint; }
  // Stories of the running event that its points have opened and the player hasn't read.
  std::vector<uint64_t> GetEventAdventureList() const;
};

}  // namespace game
