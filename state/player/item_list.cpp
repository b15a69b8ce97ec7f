#include "state/player/item_list.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/missions/event_point_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

using wire::SymbolDefine::CafeEffectable;

template <typename Master>
void Add(std::vector<ListedItem>& list, Wealth kind, const ItemStruct<Master>& owned) {
  const Master& item = owned.Item;
  list.push_back({kind, item._item_asset_id, item._name, item._detail, owned.Count, {}});
}

bool IsForNow(const wire::ItemCafe& item) {
  if (CafeEffectable{item._cafe_effectable_type} != CafeEffectable::EventPoints) return true;
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  return event && event->EventPointId == item._cafe_effectable_id;
}

template <typename Kind>
int CountGuests(const StepOrders<Kind>& orders) {
  return static_cast<int>(
      std::ranges::count_if(orders.List(true), [](const auto& order) { return !order->IsExpire(); }));
}

UseItemError FindEventError() {
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (!event) return UseItemError::EventFinish;
  return event->IsBuffed() ? UseItemError::EventBuffAlready : UseItemError::None;
}

UseItemError FindGuestError(bool isVip) {
  const GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
  const int specials = CountGuests(cafe.Order->Special), vips = CountGuests(cafe.Order->Vip);
  const bool is_limited = isVip ? vips > 0 : specials >= cafe.Order->Special.AppearCount;
  const bool has_chair = specials + vips < cafe.Furniture->CountChairValid();
  if (is_limited)
    return isVip ? UseItemError::VipCustomerCall_Limited : UseItemError::SpecialCustomerCall_Limited;
  if (has_chair) return UseItemError::None;
  return isVip ? UseItemError::VipCustomerCall_NoChair : UseItemError::SpecialCustomerCall_NoChair;
}

}  // namespace

std::array<std::vector<ListedItem>, 3> ListItems() {
  const GameDataInventoryInfo& owned = *GameDataInfo::Inst().Inventory;
  std::array<std::vector<ListedItem>, 3> lists;
  auto& [cafe, puzzle, other] = lists;

  for (const auto& item : owned.StageItemData) Add(puzzle, Wealth::ItemPuzzles, item);
  for (const auto& item : owned.GachaTicketItemData) Add(other, Wealth::ItemGachaTickets, item);
  auto crystals = owned.BreakLimitItemData;
  std::ranges::stable_sort(crystals, std::greater(), [](const auto& item) { return item.Item._rarity; });
  for (const auto& item : crystals) Add(other, Wealth::ItemBreakLimits, item);

  for (const auto& item : owned.CafeItemData) {
    if (item.Item._display_other_flag) {
      Add(other, Wealth::ItemCafes, item);
    } else if (IsForNow(item.Item)) {
      Add(cafe, Wealth::ItemCafes, item);
      cafe.back().Usable = item.Item;
    }
  }
  return lists;
}

UseItemError FindUseError(const wire::ItemCafe& item) {
  const GameDataInfo& player = GameDataInfo::Inst();
  switch (CafeEffectable{item._cafe_effectable_type}) {
    case CafeEffectable::EventPoints:
      return FindEventError();
    case CafeEffectable::Uptension:
      return player.CafeInfo->UpTensionData->IsUpTensionMode() ? UseItemError::UptensionAlready
                                                               : UseItemError::None;
    case CafeEffectable::SpecialCustomerCall:
      return FindGuestError(false);
    case CafeEffectable::VipCustomerCall:
      return FindGuestError(true);
    case CafeEffectable::RecoverHelpCount:
      return player.User->UserStatus.IsHelpable() ? UseItemError::HelpCountLeft : UseItemError::None;
    default:
      return UseItemError::None;
  }
}

}  // namespace game
