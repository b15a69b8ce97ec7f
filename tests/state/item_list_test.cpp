#include "state/player/item_list.h"

#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"
#include "tests/state/things.h"
#include "wire/structures/user_customers.h"

namespace game {
namespace {

using testing::ElementsAre;
using wire::SymbolDefine::CafeEffectable;

class ItemListTest : public ThingsTest {
 protected:
  static wire::ItemCafe Item(CafeEffectable effect) {
    return {._id = 9, ._name = "ベル", ._cafe_effectable_type = static_cast<int32_t>(effect)};
  }
};

TEST_F(ItemListTest, SortsThemIntoTabs) {
  GameDataInventoryInfo& owned = *GameDataInfo::Inst().Inventory;
  wire::ItemCafe lid = Item(CafeEffectable::CookingShortTime);
  lid._name = "ふた";
  lid._display_other_flag = true;
  wire::ItemCafe flag = Item(CafeEffectable::EventPoints);  // of no festival that runs
  owned.CafeItemData = {{lid, 2}, {Item(CafeEffectable::Uptension), 0}, {flag, 1}};
  owned.GachaTicketItemData = {{{._name = "チケット"}, 1}};
  owned.BreakLimitItemData = {{{._name = "小", ._rarity = 1}, 1}, {{._name = "大", ._rarity = 3}, 1}};

  const auto names = [](const std::vector<ListedItem>& items) {
    std::vector<std::string> found;
    for (const ListedItem& item : items) found.push_back(item.Name + (item.Usable ? "!" : ""));
    return found;
  };
  const auto& [cafe, puzzle, other] = ListItems();
  EXPECT_THAT(names(cafe), ElementsAre("ベル!"));
  EXPECT_THAT(names(puzzle), ElementsAre());
  EXPECT_THAT(names(other), ElementsAre("チケット", "大", "小", "ふた"));
}

TEST_F(ItemListTest, KnowsWhatCantBeUsedNow) {
  const GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  cafe.Order->Special.AppearCount = 1;
  EXPECT_EQ(FindUseError(Item(CafeEffectable::EventPoints)), UseItemError::EventFinish);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::Uptension)), UseItemError::None);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::RecoverHelpCount)), UseItemError::None);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::SpecialCustomerCall)),
            UseItemError::SpecialCustomerCall_NoChair);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::VipCustomerCall)), UseItemError::VipCustomerCall_NoChair);

  cafe.UpTensionData->UpTensionLastTime = DateTimeNow() + Minutes(1);
  GameDataInfo::Inst().User->UserStatus.HelpCount = 1;
  cafe.Order->Special.AppearCount = 0;
  EXPECT_EQ(FindUseError(Item(CafeEffectable::Uptension)), UseItemError::UptensionAlready);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::RecoverHelpCount)), UseItemError::HelpCountLeft);
  EXPECT_EQ(FindUseError(Item(CafeEffectable::SpecialCustomerCall)),
            UseItemError::SpecialCustomerCall_Limited);
}

}  // namespace
}  // namespace game
