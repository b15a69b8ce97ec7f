#pragma once
// One login sheet, from the stamp to the last tap.

#include "engine/object/component.h"
#include "state/names.h"

namespace wire {
struct UserLoginBonus;
}

namespace game {

class LoginBonusView;

class LoginBonusController : public Component {
 public:
  static void Describe(Description& d);

  // Shows the panel: the stamp falls as soon as no curtain hides it, then comes the reward, and on the sheet
  // of every day what tomorrow brings. The routine ends when the player has seen it all.
  Routine Show(std::shared_ptr<wire::UserLoginBonus> stamp);

 private:
  Ref<LoginBonusView> View_;
};

}  // namespace game
