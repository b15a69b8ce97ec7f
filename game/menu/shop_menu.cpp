// The menu of the shop's button.

#include "game/menu/menu_base.h"
#include "game/purchase/screens.h"

namespace game {

// Leads from the gachas, whose own button is disabled, to the gem shop.
class ShopMenu : public MenuFor<ShowShopMenu> {
 public:
  HANDLER(OnGemShop) { LeadTo(ShowGemShop{.gems_rain = true}); }
};
COMPONENT(ShopMenu)

}  // namespace game
