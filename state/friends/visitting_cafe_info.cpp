/*
 * Keeps the picture of a visited café in step with the server. Layout and stoves come from one
 * reply and are built together, after OwnerCurrent is set, because the room's width depends on it.
 * Trays, clerks and the avatar are cleared and filled anew by methods of their own. Orders for
 * help are instead merged by visit, so that an order object outlives the replies that renew it.
 */
#include "state/friends/visitting_cafe_info.h"

#include <algorithm>

#include "state/cafe/furniture_info.h"
#include "state/common/server_time.h"
#include "state/cooking/stove_data.h"
#include "wire/api/cafe.h"
#include "wire/api/customer.h"

namespace game {
namespace {

// Guests never eat up what somebody else has cooked.
constexpr int kEndlessDishes = 999;
constexpr int kStoveReservations = 3;

// Passes the whole of `news` to the one order with this visit id, without sorting rows by order,
// so the caller must give only rows of that visit. An unknown id is ignored.
template <typename Order, typename Other>
void UpdateOrders(const std::vector<std::shared_ptr<Order>>& orders, uint64_t arrivalId,
                  const wire::List<Other>& news) {
  for (const auto& order : orders) {
    if (order->ArrivalCustomerId != arrivalId) continue;
    std::vector<const Other*> rows;
    for (const auto& row : news) rows.push_back(row.get());
    order->UpdateOrderData(rows);
    return;
  }
}

// Works in two passes. The first takes this owner's orders out of the list, and puts those that
// are still in `news` there in place of their new copies. The second appends `news`. With visits
// 11 and 12 known and 12 and 13 in the reply, 11 ends, 12 keeps its object and 13 is added.
template <typename Order>
void ReplaceOrders(std::vector<std::shared_ptr<Order>>& orders, uint64_t ownerId,
                   std::vector<std::shared_ptr<Order>> news) {
  std::erase_if(orders, [&](const auto& known) {
    if (known->TargetUserId != ownerId) return false;
    const auto same = std::ranges::find(news, known->ArrivalCustomerId,
                                        [](const auto& order) { return order->ArrivalCustomerId; });
    // Copies nothing by itself: the known order gets the new one to follow, or null when its visit
    // is no longer listed. This needs the new object, so it precedes the assignment.
    known->Follow(same == news.end() ? nullptr : same->get());
    if (same != news.end()) *same = known;
    return true;
  });
  std::ranges::move(news, std::back_inserter(orders));
}

StepOrderPtr Find(const auto& orders, VisitId visit) {
  const auto found =
      std::ranges::find(orders, visit, [](const auto& order) { return order->ArrivalCustomerId; });
  return found == orders.end() ? nullptr : *found;
}

}  // namespace

// Special and VIP visits are searched apart, so an id is compared only with orders of the call's
// own kind.
StepOrderPtr VisittingCafeInfo::FindOrder(const MultiStepOrderDataBase& call) const {
  return call.IsVip() ? Find(VipOrder, call.ArrivalCustomerId) : Find(SpecialOrder, call.ArrivalCustomerId);
}

void VisittingCafeInfo::UpdateCafeData(const wire::ResponseCafeOtherLoad& reply) {
  if (!OwnerCurrent || !reply._other_cafe_data) return;

  FurnitureLayoutList items;
  for (const auto& piece : reply._other_cafe_furniture_list) {
    const auto id = static_cast<uint32_t>(items.size()) + 1;  // a chair with 0 for a partner has none
    items.push_back(std::make_shared<FurnitureLayoutData>(id, *piece));
  }
  Stoves.clear();
  for (const auto& cooking : reply._other_cooking_list) {
    if (cooking->_cooking_end_time <= DateTimeNow()) continue;
    // Cooking rows name their furniture by the server's id, while the layout's own ids are counted
    // from 1 here.
    const auto item = std::ranges::find_if(items, [&](const auto& placed) {
      return placed->ServerUniqueId == cooking->_user_cafe_furniture_id;
    });
    if (item == items.end()) continue;
    const auto stove = std::make_shared<StoveData>((*item)->FurnitureId, (*item)->ClientUniqueId,
                                                   (*item)->ServerUniqueId, kStoveReservations);
    stove->UpdateCook(
        CookData(cooking->_id, cooking->_dish_id, cooking->_cooking_end_time, cooking->_cooking_num));
    Stoves.push_back(stove);
  }

  // The width is the initial one plus the owner's bought or given extra spaces, so an extra count
  // of 2 makes the room 2 wider.
  const int size = CafeDefine::RoomSpaceInitialWidth + OwnerCurrent->_add_cafe_space_count;
  Funiture = std::make_shared<FurnitureInfo>(size, reply._other_cafe_data->_floor_furniture_id,
                                             reply._other_cafe_data->_wall_furniture_id, std::move(items));
}

void VisittingCafeInfo::UpdateTrayService(const wire::List<wire::OtherTrayService>& trays) {
  Trays.clear();
  for (const auto& tray : trays) {
    if (tray->_num > 0) Trays.push_back({tray->_user_cafe_furniture_id, tray->_dish_id, kEndlessDishes});
  }
}

void VisittingCafeInfo::UpdateAvatar(const wire::List<wire::OtherEquipAvatarCostume>& costumes) {
  EquipAvatarCostume = costumes.Elements();
  wire::List<wire::UserEquipAvatarCostume> worn;
  for (const auto& costume : costumes) {
    // UpdateParts takes the player's own kind of row, so the visited owner's rows are converted
    // field by field.
    worn.push_back(std::make_shared<wire::UserEquipAvatarCostume>(wire::UserEquipAvatarCostume{
        costume->_id, costume->_user_avatar_id, costume->_equipable_type, costume->_avatar_costume_id}));
  }
  Avatar = {};  // nothing of the last visit's owner
  Avatar.UpdateParts(worn);
}

void VisittingCafeInfo::UpdateClerks(const wire::List<wire::OtherCard>& cards) {
  Clerks.clear();
  for (const auto& card : cards) Clerks.push_back({card->_id, card->_card_id});
}

void VisittingCafeInfo::UpdateCustomers(uint64_t ownerId,
                                        const wire::ResponseCustomerGetReceivedHelpListByUserId& reply) {
  ReplaceOrders(SpecialOrder, ownerId,
                HelpSpecialOrderData::FromReply(reply._user_arrival_special_customer_help_list,
                                                reply._other_arrival_special_customer_list,
                                                reply._other_arrival_special_customer_order_list));
  ReplaceOrders(VipOrder, ownerId,
                HelpVipOrderData::FromReply(reply._user_arrival_vip_customer_help_list,
                                            reply._other_arrival_vip_customer_list,
                                            reply._other_arrival_vip_customer_order_list));
}

void VisittingCafeInfo::UpdateCustomers(const wire::OtherArrivalSpecialCustomer& customer,
                                        const wire::List<wire::OtherArrivalSpecialCustomerOrder>& orders) {
  // Changes only an order that an earlier full reply has brought; a delivery never adds one.
  UpdateOrders(SpecialOrder, customer._id, orders);
}

void VisittingCafeInfo::UpdateCustomers(const wire::OtherArrivalVipCustomer& customer,
                                        const wire::List<wire::OtherArrivalVipCustomerOrder>& orders) {
  UpdateOrders(VipOrder, customer._id, orders);
}

}  // namespace game
