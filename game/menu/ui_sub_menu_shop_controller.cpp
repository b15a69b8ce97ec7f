// The menu of the shop's button.

#include "game/menu/ui_sub_menu_base.h"
#include "game/purchase/screens.h"

namespace game {

// Leads from the gachas, whose own button is disabled, to the gem shop.
class UISubMenuShopController : public SubMenuFor<ShowShopMenu> {
 public:
  HANDLER(OnClickGemShop) { LeadTo(ShowGemShop{.gems_rain = true}); }
};
COMPONENT(UISubMenuShopController)

}  // namespace game
