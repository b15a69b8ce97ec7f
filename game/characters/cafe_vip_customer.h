#pragma once
// VIPs.

#include "game/characters/cafe_special_customer.h"

namespace game {

class CafeCarriage;

// Comes in a carriage with a squire, who waits beside the door. A touch of either counts for the VIP.
class CafeVipCustomer : public CafeSpecialCustomer {
 public:
  void OnDestroy() override;

 private:
  Routine Arrive() override;
  Routine Depart(bool is_outside) override;
  void BeThere() override;
  void EnableTouch(bool on) override;

  void CallCoach();
  void CallSquire(state::Point square);

  Ref<CafeCarriage> coach_;
  Ref<CafeCharacter> squire_;
};

}  // namespace game
