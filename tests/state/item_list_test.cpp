/*
 * Tests how the player's items are sorted into the tabs of the item list, and which reason
 * FindUseError gives when an item can't be used at the moment. Both tests change the state of the
 * shared player directly and then ask again; nothing is sent or received.
 */
#include "state/player/item_list.h"

#include <cstdint>
#include <string>
#include <vector>

#include "state/cafe/cafe.h"
#include "state/cafe/uptension.h"
#include "state/orders/cafe_orders.h"
#include "state/player/inventory.h"
#include "state/player/user.h"
#include "tests/state/things.h"
#include "wire/structures/user_customers.h"

namespace state {
namespace {

using testing::ElementsAre;
using wire::CafeEffectable;

class ItemListTest : public ThingsTest {
 protected:
  // Every item made here has the same id and name and differs in its effect alone, so a test that
  // must tell items apart by name sets another one.
  static wire::ItemCafe Item(CafeEffectable effect) {
    return {._id = 9, ._name = "ベル", ._cafe_effectable_type = static_cast<int32_t>(effect)};
  }
};

TEST_F(ItemListTest, SortsThemIntoTabs) {
  Inventory& owned = *ThePlayer().inventory;
  wire::ItemCafe lid = Item(CafeEffectable::CookingShortTime);
  lid._name = "ふた";
  // This flag moves the lid to the last tab, although its effect is one for the café.
  lid._display_other_flag = true;
  wire::ItemCafe flag = Item(CafeEffectable::EventPoints);  // there is no running festival for it
  owned.cafe_items = {{lid, 2}, {Item(CafeEffectable::Uptension), 0}, {flag, 1}};
  owned.gacha_tickets = {{{._name = "チケット"}, 1}};
  owned.break_limit_items = {{{._name = "小", ._rarity = 1}, 1}, {{._name = "大", ._rarity = 3}, 1}};

  // Adds "!" to the names of usable items, so that one comparison covers names, order and
  // usability.
  const auto names = [](const std::vector<ListedItem>& items) {
    std::vector<std::string> found;
    for (const ListedItem& item : items) found.push_back(item.name + (item.usable ? "!" : ""));
    return found;
  };
  const auto& [cafe, puzzle, other] = ListItems();
  EXPECT_THAT(names(cafe), ElementsAre("ベル!"));
  EXPECT_THAT(names(puzzle), ElementsAre());
  // Tickets come first, then the break limit items, with rarity 3 ahead of rarity 1 although it
  // was added later, then the lid.
  EXPECT_THAT(names(other), ElementsAre("チケット", "大", "小", "ふた"));
}

TEST_F(ItemListTest, DisablesItemsThatCannotBeUsedNow) {
  const Cafe& cafe = *ThePlayer().cafe;
  // One special customer may still appear, so the check gets past the limit and stops at the
  // missing chair.
  cafe.orders->special.appear_count = 1;
  EXPECT_EQ(FindUseError(Item(CafeEffectable::EventPoints)), UseItemError::EventFinish);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::Uptension)), UseItemError::None);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::RecoverHelpCount)), UseItemError::None);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::SpecialCustomerCall)),
            UseItemError::SpecialCustomerCallNoChair);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::VipCustomerCall)), UseItemError::VipCustomerCallNoChair);

  cafe.uptension->end_time = DateTimeNow() + Minutes(1);
  ThePlayer().user->status.help_count = 1;
  // There is still no chair, but with no appearance left the limit is reported instead: it takes
  // precedence over the chair.
  cafe.orders->special.appear_count = 0;
  EXPECT_EQ(FindUseError(Item(CafeEffectable::Uptension)), UseItemError::UptensionAlready);
  // Help can be refilled only when none is left; a single remaining one is enough to refuse.
  EXPECT_EQ(FindUseError(Item(CafeEffectable::RecoverHelpCount)), UseItemError::HelpCountLeft);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::SpecialCustomerCall)),
            UseItemError::SpecialCustomerCallLimited);
}

}  // namespace
}  // namespace state
