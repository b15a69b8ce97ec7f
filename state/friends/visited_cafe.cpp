/*
 * Turns server replies into the state shown while the player visits another café. Furniture with
 * its stoves, trays, the owner's avatar and clerks are each rebuilt from scratch by their own
 * method. Update reads the owner, so that member has to be set first. Help orders may belong to
 * several owners: a full reply swaps those of one owner, and a delivery changes a single order in
 * place.
 */
#include "state/friends/visited_cafe.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "state/cafe/furnishings.h"
#include "state/common/server_time.h"
#include "state/cooking/stove.h"
#include "wire/api/cafe.h"
#include "wire/api/customer.h"

namespace state {
namespace {

// Trays in a visited café never become empty.
constexpr int kEndlessDishes = 999;
constexpr int kStoveReservations = 3;

// Stops at the first order of the visit; if none is known, nothing changes. The rows are raw
// pointers into `news` and last only as long as that list does.
template <typename Order, typename Other>
void UpdateOrders(const std::vector<std::shared_ptr<Order>>& orders, VisitId arrival_id,
                  const wire::List<Other>& news) {
  for (const auto& order : orders) {
    if (order->arrival_customer_id != arrival_id) continue;
    std::vector<const Other*> rows;
    for (const auto& row : news) rows.push_back(row.get());
    order->UpdateOrders(rows);
    return;
  }
}

// Matches by visit id. Say the list holds A and C of owner 7 and B of owner 9, and owner 7's reply
// brings C and D. A follows null, the old C takes the place of the new one in `news`, and both
// leave the list. Appending `news` then gives B, C, D.
template <typename Order>
void ReplaceOrders(std::vector<std::shared_ptr<Order>>& orders, wire::Id<wire::User> owner_id,
                   std::vector<std::shared_ptr<Order>> news) {
  std::erase_if(orders, [&](const auto& known) {
    if (known->target_user_id != owner_id) return false;
    const auto same = std::ranges::find(news, known->arrival_customer_id,
                                        [](const auto& order) { return order->arrival_customer_id; });
    // Has to come before the swap below, after which `same` would hold the known order itself and
    // the new data would be lost.
    known->Follow(same == news.end() ? nullptr : same->get());
    if (same != news.end()) *same = known;
    return true;
  });
  std::ranges::move(news, std::back_inserter(orders));
}

StepOrderPtr Find(const auto& orders, VisitId visit) {
  const auto found =
      std::ranges::find(orders, visit, [](const auto& order) { return order->arrival_customer_id; });
  return found == orders.end() ? nullptr : *found;
}

}  // namespace

StepOrderPtr VisitedCafe::FindOrder(const StepOrder& call) const {
  return call.IsVip() ? Find(vip_orders, call.arrival_customer_id)
                      : Find(special_orders, call.arrival_customer_id);
}

// Without an owner or café data, the furniture and stoves of the last reply stay.
void VisitedCafe::Update(const wire::ResponseCafeOtherLoad& reply) {
  if (!owner || !reply._other_cafe_data) return;

  FurniturePieces items;
  for (const auto& piece : reply._other_cafe_furniture_list) {
    items.push_back(std::make_shared<FurniturePiece>(items.size() + 1, *piece));
  }
  stoves.clear();
  for (const auto& cooking : reply._other_cooking_list) {
    // A dish that is done by now gets no stove, and neither does one whose furniture isn't among
    // the pieces.
    if (cooking->_cooking_end_time <= DateTimeNow()) continue;
    const auto item = std::ranges::find_if(
        items, [&](const auto& placed) { return placed->saved_id == cooking->_user_cafe_furniture_id; });
    if (item == items.end()) continue;
    const auto stove = std::make_shared<Stove>((*item)->furniture_id, (*item)->piece_id, (*item)->saved_id,
                                               kStoveReservations);
    stove->UpdateCooking(
        Cooking(cooking->_id, cooking->_dish_id, cooking->_cooking_end_time, cooking->_cooking_num));
    stoves.push_back(stove);
  }

  const int size = kRoomSpaceInitialWidth + owner->_add_cafe_space_count;
  // Gives `items` away, so the stoves, which look for their furniture in it, have to be built
  // before.
  furniture = std::make_shared<Furnishings>(size, reply._other_cafe_data->_floor_furniture_id,
                                            reply._other_cafe_data->_wall_furniture_id, std::move(items));
}

void VisitedCafe::UpdateTrayService(const wire::List<wire::OtherTrayService>& trays) {
  this->trays.clear();
  for (const auto& tray : trays) {
    // A tray with 0 dishes is left out; one with 12 is listed with 999.
    if (tray->_num > 0)
      this->trays.push_back({uint64_t{tray->_user_cafe_furniture_id}, tray->_dish_id, kEndlessDishes});
  }
}

void VisitedCafe::UpdateAvatar(const wire::List<wire::OtherEquipAvatarCostume>& costumes) {
  owner_costumes = costumes.Elements();
  wire::List<wire::UserEquipAvatarCostume> worn;
  for (const auto& costume : costumes) {
    worn.push_back(std::make_shared<wire::UserEquipAvatarCostume>(wire::UserEquipAvatarCostume{
        costume->_id, costume->_user_avatar_id, costume->_equipable_type, costume->_avatar_costume_id}));
  }
  avatar = {};  // clears what the last owner wore
  avatar.UpdateParts(worn);
}

void VisitedCafe::UpdateClerks(const wire::List<wire::OtherCard>& cards) {
  clerks.clear();
  for (const auto& card : cards) clerks.push_back({card->_id, card->_card_id});
}

void VisitedCafe::UpdateCustomers(wire::Id<wire::User> owner_id,
                                  const wire::ResponseCustomerGetReceivedHelpListByUserId& reply) {
  // If the reply has no orders of a kind for this owner, his known ones of that kind are told so
  // through Follow(nullptr) and dropped.
  ReplaceOrders(special_orders, owner_id,
                HelpSpecialOrder::FromReply(reply._user_arrival_special_customer_help_list,
                                            reply._other_arrival_special_customer_list,
                                            reply._other_arrival_special_customer_order_list));
  ReplaceOrders(vip_orders, owner_id,
                HelpVipOrder::FromReply(reply._user_arrival_vip_customer_help_list,
                                        reply._other_arrival_vip_customer_list,
                                        reply._other_arrival_vip_customer_order_list));
}

void VisitedCafe::UpdateCustomers(const wire::OtherArrivalSpecialCustomer& customer,
                                  const wire::List<wire::OtherArrivalSpecialCustomerOrder>& orders) {
  UpdateOrders(special_orders, uint64_t{customer._id}, orders);
}

void VisitedCafe::UpdateCustomers(const wire::OtherArrivalVipCustomer& customer,
                                  const wire::List<wire::OtherArrivalVipCustomerOrder>& orders) {
  UpdateOrders(vip_orders, uint64_t{customer._id}, orders);
}

}  // namespace state
