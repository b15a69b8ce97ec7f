#include "game/api/customer_api.h"

#include <algorithm>

#include "game/net/analytics_controller.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/friends/friend_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "wire/result_codes.h"

namespace game::CustomerApi {
namespace {

using AnalyticsController::SendSpend;
using AnalyticsController::SpendCategory;
using wire::ResponseCodeDefine::ResponseCode;

CafeOrderInfo& Orders() {
  return *GameDataInfo::Inst().CafeInfo->Order;
}
VisittingCafeInfo& Visit() {
  return *GameDataInfo::Inst().VisittingCafe;
}

void TakeDishes(const wire::List<wire::UserDish>& dishes) {
  GameDataInfo::Inst().CafeInfo->CuisineData->UpdateData(dishes);
}

template <typename Kind>
void TakeVisit(StepOrders<Kind>& orders, const std::shared_ptr<typename Kind::Arrival>& arrival,
               const wire::List<typename Kind::Order>& dishes = {}) {
  if (arrival) orders.UpdateData(*arrival);
  orders.UpdateData(dishes);
}

template <typename Arrival>
bool IsClear(const std::shared_ptr<Arrival>& arrival) {
  return arrival && arrival->_customer_status == CustomerStatus::Clear;
}

Result ResultOf(int32_t code) {
  if (code == 0) return Result::None;
  if (code == ResponseCode::CustomerDeliveryCompleted) return Result::DeliveryComp;
  if (code == ResponseCode::CustomerStatusCleared) return Result::OrderClear;
  if (code == ResponseCode::CustomerStatusTimeuped) return Result::OrderFailed;
  return Result::Error;
}

template <typename Reply>
void TellFailure(const Answer<Reply>& reply, const DidDeliver& didEnd) {
  Tell(didEnd, reply.code == 0 ? Result::Error : ResultOf(reply.code), OrderRewardData());
}

// A friend has brought the dish meanwhile, or all of them: nothing here is up to date.
template <typename Reply>
void TellOwnFailure(const Answer<Reply>& reply, const DidDeliver& didEnd) {
  const Result result = ResultOf(reply.code);
  if (result != Result::OrderClear && result != Result::DeliveryComp) return TellFailure(reply, didEnd);
  GetList(true, [=] { Tell(didEnd, result, OrderRewardData()); });
}

template <typename Help>
std::vector<HelpHistoryData> CreateHelpList(const wire::List<Help>& helps,
                                            const wire::List<wire::Other>& players,
                                            const wire::List<wire::OtherEquipAvatarCostume>& costumes) {
  const FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
  std::vector<HelpHistoryData> helpers;
  for (const auto& help : helps) {
    const auto player =
        std::ranges::find_if(players, [&](const auto& other) { return other->_id == help->_user_id; });
    if (player == players.end()) continue;
    const auto data = friends.ResponseOtherSearchToPlayerData(**player, costumes.Elements());
    helpers.push_back({data, *player, friends.GetPlayerDataByID(help->_user_id) != nullptr, help->_mvp_flag});
  }
  return helpers;
}

void TakeSpecialHelp(const auto& reply) {
  Orders().Special.UpdateHelpData(HelpSpecialOrderData::FromReply(
      reply._user_arrival_special_customer_help_list, reply._other_arrival_special_customer_list,
      reply._other_arrival_special_customer_order_list, &reply._other_list));
}
void TakeVipHelp(const auto& reply) {
  Orders().Vip.UpdateHelpData(HelpVipOrderData::FromReply(
      reply._user_arrival_vip_customer_help_list, reply._other_arrival_vip_customer_list,
      reply._other_arrival_vip_customer_order_list, &reply._other_list));
}

}  // namespace

Outcome GetList(bool isShowConnecting, Done didEnd) {
  return Send<wire::ResponseCustomerGetList>(
      wire::RequestCustomerGetList{}, isShowConnecting, [=](const auto& reply) {
        if (reply) {
          CafeOrderInfo& orders = Orders();
          orders.Special.UpdateData(reply->_special_customer_condition_list);
          orders.Vip.UpdateData(reply->_vip_customer_condition_list);
          orders.UpdateData(reply->_takeout_customer_condition_list);
          orders.Special.UpdateData(reply->_arrival_special_customer_list);
          orders.Vip.UpdateData(reply->_arrival_vip_customer_list);
          orders.UpdateData(reply->_arrival_takeout_customer_list);
          orders.Special.UpdateData(reply->_arrival_special_customer_order_list);
          orders.Vip.UpdateData(reply->_arrival_vip_customer_order_list);
          orders.Special.UpdateCloseData(reply->_closed_special_customer_list);
          orders.Vip.UpdateCloseData(reply->_closed_vip_customer_list);
          orders.UpdateAppearCount();
        }
        Tell(didEnd);
      });
}

void GetMyOrderList(Done didEnd) {
  const auto special = Orders().Special.HelpList();
  const auto vip = Orders().Vip.HelpList();
  if (special.empty() && vip.empty()) return Tell(didEnd);
  if (special.size() + vip.size() > 1) return void(GetList(true, didEnd));
  const DidDeliver then = [=](Result result, const OrderRewardData&) {
    if (result == Result::None) return void(GetList(true, didEnd));
    Tell(didEnd);
  };
  special.empty() ? GetVipOrderDetail(vip.front()->ArrivalCustomerId, then)
                  : GetSpecialOrderDetail(special.front()->ArrivalCustomerId, then);
}

// --- takeout guests ---

Outcome ComingTakeout(
    std::function<void(const std::shared_ptr<wire::ResponseCustomerComingTakeout>&)> didEnd) {
  return Send<wire::ResponseCustomerComingTakeout>(
      wire::RequestCustomerComingTakeout{}, true, [=](const auto& reply) {
        if (reply) {
          Orders().UpdateData(reply->_user_takeout_customer_condition_list);
          Orders().UpdateData(reply->_user_arrival_takeout_customer_list);
        }
        Tell(didEnd, reply.record);
      });
}

Outcome ForceClosedTakeout(wire::Id<wire::UserArrivalTakeoutCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerForceClosedTakeout>(
      wire::RequestCustomerForceClosedTakeout{arrivalId}, true, [=](const auto& reply) {
        if (reply) {
          Orders().UpdateData(reply->_user_takeout_customer_condition_list);
          if (const auto& guest = reply->_user_arrival_takeout_customer_data) Orders().UpdateData(*guest);
        }
        Tell(didEnd);
      });
}

Outcome DeliveryTakeout(wire::Id<wire::UserArrivalTakeoutCustomer> arrivalId,
                        std::function<void(const OrderRewardData*)> didEnd) {
  return Send<wire::ResponseCustomerDeliveryTakeout>(
      wire::RequestCustomerDeliveryTakeout{arrivalId}, true, [=](const auto& reply) {
        if (!reply) return Tell(didEnd, nullptr);
        Orders().UpdateData(reply->_user_takeout_customer_condition_list);
        if (const auto& guest = reply->_user_arrival_takeout_customer_data) Orders().UpdateData(*guest);
        TakeDishes(reply->_user_dish_list);
        SendSpend(SpendCategory::TakeOutCostomerClear, "テイクアウト納品完了");
        const OrderRewardData reward(*reply.record);
        Tell(didEnd, &reward);
      });
}

// --- special guests and VIPs ---

Outcome ComingSpecial(Done didEnd) {
  return Send<wire::ResponseCustomerComingSpecial>(
      wire::RequestCustomerComingSpecial{}, true, [=](const auto& reply) {
        if (reply) {
          Orders().Special.UpdateData(reply->_special_customer_condition_list);
          Orders().Special.UpdateData(reply->_arrival_special_customer_list);
        }
        Tell(didEnd);
      });
}

Outcome ComingVip(Done didEnd) {
  return Send<wire::ResponseCustomerComingVip>(
      wire::RequestCustomerComingVip{}, true, [=](const auto& reply) {
        if (reply) {
          Orders().Vip.UpdateData(reply->_vip_customer_condition_list);
          Orders().Vip.UpdateData(reply->_arrival_vip_customer_list);
          Orders().Vip.AppearCount = reply->_comeable_vip_custmer_count;
        }
        Tell(didEnd);
      });
}

Outcome TouchSpecial(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerTouchSpecial>(
      wire::RequestCustomerTouchSpecial{arrivalId}, true, [=](const auto& reply) {
        if (reply) {
          TakeVisit(Orders().Special, reply->_arrival_special_customer,
                    reply->_arrival_special_customer_order_list);
        }
        Tell(didEnd);
      });
}

Outcome TouchVip(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerTouchVip>(
      wire::RequestCustomerTouchVip{arrivalId}, true, [=](const auto& reply) {
        if (reply) {
          TakeVisit(Orders().Vip, reply->_arrival_vip_customer, reply->_arrival_vip_customer_order_list);
        }
        Tell(didEnd);
      });
}

Outcome GetSpecialOrderDetail(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, DidDeliver didEnd) {
  return Send<wire::ResponseCustomerGetSpecialOrderDetail>(
      wire::RequestCustomerGetSpecialOrderDetail{arrivalId}, true, [=](const auto& reply) {
        if (!reply) return TellFailure(reply, didEnd);
        Orders().Special.UpdateData(reply->_special_customer_order_detail);
        Tell(didEnd, Result::None, OrderRewardData());
      });
}

Outcome GetVipOrderDetail(wire::Id<wire::UserArrivalVipCustomer> arrivalId, DidDeliver didEnd) {
  return Send<wire::ResponseCustomerGetVipOrderDetail>(
      wire::RequestCustomerGetVipOrderDetail{arrivalId}, true, [=](const auto& reply) {
        if (!reply) return TellFailure(reply, didEnd);
        Orders().Vip.UpdateData(reply->_vip_customer_order_detail);
        Tell(didEnd, Result::None, OrderRewardData());
      });
}

Outcome DeliverySpecial(wire::Id<wire::UserArrivalSpecialCustomerOrder> orderId, int step,
                        DidDeliver didEnd) {
  return Send<wire::ResponseCustomerDeliverySpecial>(
      wire::RequestCustomerDeliverySpecial{orderId, step}, true, [=](const auto& reply) {
        if (!reply) return TellOwnFailure(reply, didEnd);
        if (IsClear(reply->_user_arrival_special_customer)) {
          SendSpend(SpendCategory::SpecialCostomerClear, "オーダー納品完了");
        }
        Orders().Special.UpdateData(reply->_user_special_customer_condition_list);
        TakeVisit(Orders().Special, reply->_user_arrival_special_customer,
                  reply->_user_arrival_special_customer_order_list);
        TakeDishes(reply->_user_dish_list);
        Tell(didEnd, Result::None, OrderRewardData(*reply.record));
      });
}

Outcome DeliveryVip(wire::Id<wire::UserArrivalVipCustomerOrder> orderId, int step, DidDeliver didEnd) {
  return Send<wire::ResponseCustomerDeliveryVip>(
      wire::RequestCustomerDeliveryVip{orderId, step}, true, [=](const auto& reply) {
        if (!reply) return TellOwnFailure(reply, didEnd);
        if (IsClear(reply->_user_arrival_vip_customer)) {
          SendSpend(SpendCategory::VipCostomerClear, "貴賓客納品完了");
        }
        Orders().Vip.UpdateData(reply->_user_vip_customer_condition_list);
        TakeVisit(Orders().Vip, reply->_user_arrival_vip_customer,
                  reply->_user_arrival_vip_customer_order_list);
        TakeDishes(reply->_user_dish_list);
        GameDataInfo::Inst().EventPoint->UpdateData(reply->_user_event_point_list);
        Tell(didEnd, Result::None, OrderRewardData(*reply.record));
      });
}

Outcome ForceClosedSpecial(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerForceClosedSpecial>(
      wire::RequestCustomerForceClosedSpecial{arrivalId}, true, [=](const auto& reply) {
        if (reply) {
          TakeVisit(Orders().Special, reply->_closed_special_customer);
          Orders().Special.UpdateData(reply->_special_customer_condition_list);
        }
        Tell(didEnd);
      });
}

Outcome ForceClosedVip(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerForceClosedVip>(
      wire::RequestCustomerForceClosedVip{arrivalId}, true, [=](const auto& reply) {
        if (reply) {
          TakeVisit(Orders().Vip, reply->_closed_vip_customer);
          Orders().Vip.UpdateData(reply->_vip_customer_condition_list);
        }
        Tell(didEnd);
      });
}

Outcome CallSpecialByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk, Done didNg) {
  return Send<wire::ResponseCustomerCallSpecialByItem>(
      wire::RequestCustomerCallSpecialByItem{itemCafeId}, true, [=](const auto& reply) {
        if (!reply) return Tell(didNg);
        SendSpend(SpendCategory::CafeItem, "オーダー客呼び込み");
        Orders().Special.UpdateData(reply->_user_special_customer_condition_list);
        Tell(didOk);
      });
}

Outcome CallVipByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk, Done didNg) {
  return Send<wire::ResponseCustomerCallVipByItem>(
      wire::RequestCustomerCallVipByItem{itemCafeId}, true, [=](const auto& reply) {
        if (!reply) return Tell(didNg);
        SendSpend(SpendCategory::CafeItem, "貴賓客呼び込み");
        Orders().Vip.UpdateData(reply->_user_vip_customer_condition_list);
        Tell(didOk);
      });
}

// --- help from friends ---

Outcome SendSpecialHelpRequest(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerSendSpecialHelpRequest>(
      wire::RequestCustomerSendSpecialHelpRequest{arrivalId}, true, [=](const auto& reply) {
        if (reply) TakeVisit(Orders().Special, reply->_arrival_special_customer);
        Tell(didEnd);
      });
}

Outcome SendVipHelpRequest(wire::Id<wire::UserArrivalVipCustomer> arrivalId, Done didEnd) {
  return Send<wire::ResponseCustomerSendVipHelpRequest>(
      wire::RequestCustomerSendVipHelpRequest{arrivalId}, true, [=](const auto& reply) {
        if (reply) TakeVisit(Orders().Vip, reply->_arrival_vip_customer);
        Tell(didEnd);
      });
}

Outcome GetSendedSpecialHelpByCustomer(wire::Id<wire::UserArrivalSpecialCustomer> arrivalId,
                                       DidGetHelpers didEnd) {
  return Send<wire::ResponseCustomerGetSendedSpecialHelpByCustomer>(
      wire::RequestCustomerGetSendedSpecialHelpByCustomer{arrivalId}, true, [=](const auto& reply) {
        if (!reply) return Tell(didEnd, nullptr);
        TakeVisit(Orders().Special, reply->_user_arrival_special_customer,
                  reply->_user_arrival_special_customer_order_list);
        const auto helpers = CreateHelpList(reply->_other_arrival_special_customer_help_list,
                                            reply->_other_list, reply->_other_equip_avatar_costume_list);
        Tell(didEnd, &helpers);
      });
}

Outcome GetSendedVipHelpByCustomer(wire::Id<wire::UserArrivalVipCustomer> arrivalId, DidGetHelpers didEnd) {
  return Send<wire::ResponseCustomerGetSendedVipHelpByCustomer>(
      wire::RequestCustomerGetSendedVipHelpByCustomer{arrivalId}, true, [=](const auto& reply) {
        if (!reply) return Tell(didEnd, nullptr);
        TakeVisit(Orders().Vip, reply->_user_arrival_vip_customer,
                  reply->_user_arrival_vip_customer_order_list);
        const auto helpers = CreateHelpList(reply->_other_arrival_vip_customer_help_list, reply->_other_list,
                                            reply->_other_equip_avatar_costume_list);
        Tell(didEnd, &helpers);
      });
}

// --- help for friends ---

Outcome GetReceivedHelpList(
    bool isShowConnecting,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerGetReceivedHelpList>&)> didEnd) {
  return Send<wire::ResponseCustomerGetReceivedHelpList>(wire::RequestCustomerGetReceivedHelpList{},
                                                         isShowConnecting, [=](const auto& reply) {
                                                           if (reply) {
                                                             TakeSpecialHelp(*reply.record);
                                                             TakeVipHelp(*reply.record);
                                                           }
                                                           Tell(didEnd, reply.record);
                                                         });
}

Outcome GetReceivedHelpListById(wire::Id<wire::User> userId, bool isShowConnecting, Done didEnd) {
  return Send<wire::ResponseCustomerGetReceivedHelpListByUserId>(
      wire::RequestCustomerGetReceivedHelpListByUserId{userId}, isShowConnecting, [=](const auto& reply) {
        if (reply) Visit().UpdateCustomers(userId, *reply.record);
        Tell(didEnd);
      });
}

Outcome DeliverySpecialHelp(wire::Id<wire::UserArrivalSpecialCustomerOrder> orderId, int step,
                            DidDeliver didEnd) {
  return Send<wire::ResponseCustomerDeliverySpecialHelp>(
      wire::RequestCustomerDeliverySpecialHelp{orderId, step}, true, [=](const auto& reply) {
        if (!reply) return TellFailure(reply, didEnd);
        if (IsClear(reply->_other_arrival_special_customer)) {
          SendSpend(SpendCategory::HelpSpecialCostomerClear, "オーダー納品完了");
        }
        if (const auto& guest = reply->_other_arrival_special_customer) {
          Visit().UpdateCustomers(*guest, reply->_other_arrival_special_customer_order_list);
        }
        TakeDishes(reply->_user_dish_list);
        Tell(didEnd, Result::None, OrderRewardData(*reply.record));
      });
}

Outcome DeliveryVipHelp(wire::Id<wire::UserArrivalVipCustomerOrder> orderId, int step, DidDeliver didEnd) {
  return Send<wire::ResponseCustomerDeliveryVipHelp>(
      wire::RequestCustomerDeliveryVipHelp{orderId, step}, true, [=](const auto& reply) {
        if (!reply) return TellFailure(reply, didEnd);
        if (IsClear(reply->_other_arrival_vip_customer)) {
          SendSpend(SpendCategory::HelpVipCostomerClear, "貴賓客納品完了");
        }
        if (const auto& guest = reply->_other_arrival_vip_customer) {
          Visit().UpdateCustomers(*guest, reply->_other_arrival_vip_customer_order_list);
        }
        TakeDishes(reply->_user_dish_list);
        GameDataInfo::Inst().EventPoint->UpdateData(reply->_user_event_point_list);
        Tell(didEnd, Result::None, OrderRewardData(*reply.record));
      });
}

Outcome CloseReceivedSpecialHelp(
    wire::Id<wire::UserArrivalSpecialCustomerHelp> helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedSpecialHelp>&)> didEnd) {
  return Send<wire::ResponseCustomerCloseReceivedSpecialHelp>(
      wire::RequestCustomerCloseReceivedSpecialHelp{helpId}, true, [=](const auto& reply) {
        if (reply) TakeSpecialHelp(*reply.record);
        Tell(didEnd, reply.record);
      });
}

Outcome CloseReceivedVipHelp(
    wire::Id<wire::UserArrivalVipCustomerHelp> helpId,
    std::function<void(const std::shared_ptr<wire::ResponseCustomerCloseReceivedVipHelp>&)> didEnd) {
  return Send<wire::ResponseCustomerCloseReceivedVipHelp>(wire::RequestCustomerCloseReceivedVipHelp{helpId},
                                                          true, [=](const auto& reply) {
                                                            if (reply) TakeVipHelp(*reply.record);
                                                            Tell(didEnd, reply.record);
                                                          });
}

}  // namespace game::CustomerApi
