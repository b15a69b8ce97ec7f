// The menu of the shop's button.

#include "game/menu/ui_sub_menu_base.h"
#include "game/purchase/screens.h"

namespace game {

// From the gachas, which are grey in it, to the jewels.
class UISubMenuShopController : public UISubMenuBase {
 public:
  static void Describe(Description& d) {
    UISubMenuBase::Describe(d);
    d.Handlers<&UISubMenuShopController::OnClickGemShop>();
  }
  void OnClickGemShop() {
    CloseThen([] { game::Open(ShowGemShop{.gems_rain = true}); });
  }
};
COMPONENT(UISubMenuShopController)

}  // namespace game
