// The menu of the shop's button.

#include "game/menu/ui_sub_menu_base.h"
#include "game/purchase/screens.h"

namespace game {

// From the gachas, which are grey in it, to the gems.
class UISubMenuShopController : public SubMenuFor<ShowShopMenu> {
 public:
  HANDLER(OnClickGemShop) { LeadTo(ShowGemShop{.gems_rain = true}); }
};
COMPONENT(UISubMenuShopController)

}  // namespace game
