#include "game/cafe/cafe_model.h"

#include <algorithm>

#include "game/api/clerk_api.h"
#include "game/api/customer_api.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/deck_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/structures/others.h"

namespace game::CafeModel {
namespace {

using CafeDefine::CustomerType;

const VisittingCafeInfo& Visit() {
  return *GameDataInfo::Inst().VisittingCafe;
}

// An order of the player's own café.
template <typename Orders, typename Detail, typename Touch>
void TouchOwn(const Orders& orders, uint64_t arrivalId, Detail getDetail, Touch touch,
              const std::function<void()>& didEnd) {
  if (!orders.IsValidDetail(arrivalId)) return void(touch(arrivalId, didEnd));
  getDetail(arrivalId, [=, order = orders.Get(arrivalId)](CustomerApi::Result result, const auto&) {
    if (result == CustomerApi::Result::None) {
      didEnd();
    } else if (order->DidCleared) {
      order->DidCleared();
    }
  });
}

// One of the visited café, with which the player may help.
template <typename Orders>
void TouchOther(const Orders& orders, uint64_t arrivalId, const std::function<void()>& didEnd) {
  const auto order = std::ranges::find_if(
      orders, [arrivalId](const auto& order) { return order->ArrivalCustomerId == arrivalId; });
  if (order != orders.end()) CustomerApi::GetReceivedHelpListById((*order)->TargetUserId, true, didEnd);
}

}  // namespace

void RequestClerkTouch(uint64_t cardId, std::function<void(bool, int)> didEnd,
                       std::function<void()> didLackHelpPoints) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (Visit().IsHome()) {
    if (!player.Deck->GetLockTime(cardId)) return didEnd(false, 0);
    return void(ClerkApi::Touch(cardId, didEnd));
  }
  if (!player.User->UserStatus.IsHelpable()) return didLackHelpPoints();
  const auto did_help = [didEnd] { didEnd(true, 0); };
  if (Visit().CafeType == CafeDefine::CafeType::NpcFriend) {
    ClerkApi::TouchNpcClerk(did_help, {});
  } else {
    ClerkApi::TouchOther(Visit().OwnerCurrent->_id, cardId, did_help, {});
  }
}

void RequestOrderTouch(CustomerType type, uint64_t arrivalId, std::function<void()> didEnd) {
  const CafeOrderInfo& own = *GameDataInfo::Inst().CafeInfo->Order;
  const bool is_vip = type == CustomerType::VIP;
  if (!Visit().IsHome()) {
    is_vip ? TouchOther(Visit().VipOrder, arrivalId, didEnd)
           : TouchOther(Visit().SpecialOrder, arrivalId, didEnd);
  } else if (is_vip) {
    TouchOwn(own.Vip, arrivalId, CustomerApi::GetVipOrderDetail, CustomerApi::TouchVip, didEnd);
  } else {
    TouchOwn(own.Special, arrivalId, CustomerApi::GetSpecialOrderDetail, CustomerApi::TouchSpecial, didEnd);
  }
}

}  // namespace game::CafeModel
