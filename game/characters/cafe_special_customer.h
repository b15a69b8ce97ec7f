#pragma once
// Guests with a name, who bring an order of dishes.

#include "game/characters/cafe_character_front_ui.h"
#include "game/characters/cafe_customer_base.h"

namespace state {
class MultiStepOrderDataBase;
}
namespace game {

// Comes along the street, is announced at the door, and sits until the order is complete, given up or too
// late. Who had been received before is there at once: on a chair or, if none was left, in the street.
class CafeSpecialCustomer : public CafeCustomerBase {
 public:
  // The name plate, if the scene has any.
  Ref<CafeCharacterFrontUI> front_ui;

 protected:
  Routine Visit() override;

  // How somebody of this kind comes to the door, and goes home from there or from outside.
  virtual Routine Arrive() { return ComeIn(); }
  virtual Routine Depart(bool is_outside);
  // Somebody who is there already.
  virtual void BeThere() {}
  virtual void EnableTouch(bool on) { body().EnableTouch(on); }

  state::MultiStepOrderDataBase& order() const;

 private:
  Routine Announce();
};

}  // namespace game
