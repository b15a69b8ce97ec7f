#pragma once
// Guests with a name, who bring an order of dishes.

#include "game/characters/cafe_customer_base.h"
#include "game/characters/cafe_name_plate.h"

namespace state {
class StepOrder;
}
namespace game {

// Comes along the street, is announced at the door, and sits until the order is complete, given up or too
// late. Who had been received before is there at once: on a chair or, if none was left, in the street.
class CafeSpecialCustomer : public CafeCustomerBase {
 public:
  // Absent where the scene has no plates.
  Ref<CafeNamePlate> plate;

 protected:
  Routine Visit() override;

  // From the street to the door, and home again: from the door, or from the place outside where he waited.
  virtual Routine Arrive() { return ComeIn(); }
  virtual Routine Depart(bool is_outside);
  // In place of Arrive for a guest who had been received before the player came.
  virtual void BeThere() {}
  virtual void EnableTouch(bool on) { body().EnableTouch(on); }

  state::StepOrder& order() const;

 private:
  Routine Announce();
};

}  // namespace game
