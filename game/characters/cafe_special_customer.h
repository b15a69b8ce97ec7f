#pragma once
// Special customers, who have a name and bring an order in steps.

#include "game/characters/cafe_customer.h"
#include "game/characters/cafe_name_plate.h"

namespace state {
class StepOrder;
}
namespace game {

// Comes along the street, is announced at the door, and sits until the order is complete, given up or
// expired. A customer whose order was taken before is there at once: on a chair or, if none is free, in the
// street.
class CafeSpecialCustomer : public CafeCustomer {
 public:
  // Null if the scene has no plates.
  Ref<CafeNamePlate> plate;

 protected:
  Routine Visit() override;

  // Arrive comes from the street to the door. Depart leaves from the door, or from the place outside.
  virtual Routine Arrive() { return ComeIn(); }
  virtual Routine Depart(bool is_outside);
  // Called instead of Arrive for a customer whose order was taken before the player came.
  virtual void BeThere() {}
  virtual void EnableTouch(bool on) { body().EnableTouch(on); }

  state::StepOrder& order() const;

 private:
  Routine Announce();
};

}  // namespace game
