// Requests of screens that the game doesn't have yet: there are no guests with orders, no other players and
// nothing to win or buy, and the answers say so. Whoever builds such a screen takes its lines from here.

#include "server/requests.h"
#include "wire/records.h"

namespace server {
namespace {

// A record whose lists are all there, and empty.
template <typename Reply>
Reply Nothing() {
  Reply reply;
  for (const wire::Field& field : wire::TypeOf<Reply>().Fields()) {
    if (field.kind == wire::Kind::Records) field.nested->clear(&field.In<char>(&reply));
    if (field.kind == wire::Kind::Numbers) field.In<wire::List<uint64_t>>(&reply).clear();
  }
  return reply;
}

template <typename Reply, typename Request>
void AddNothing(Requests& requests) {
  requests.Add([](Player&, const Request&) { return Nothing<Reply>(); });
}

void AddGuests(Requests& requests) {
  AddNothing<wire::ResponseCustomerGetList, wire::RequestCustomerGetList>(requests);
  AddNothing<wire::ResponseCustomerGetReceivedHelpList, wire::RequestCustomerGetReceivedHelpList>(requests);
  AddNothing<wire::ResponseCustomerComingTakeout, wire::RequestCustomerComingTakeout>(requests);
  AddNothing<wire::ResponseCustomerComingSpecial, wire::RequestCustomerComingSpecial>(requests);
  AddNothing<wire::ResponseCustomerComingVip, wire::RequestCustomerComingVip>(requests);
  const ResponseCode gone = ResponseCode::CustomerNotFoundHelp;
  requests.Refuse<wire::RequestCustomerForceClosedTakeout>(gone);
  requests.Refuse<wire::RequestCustomerDeliveryTakeout>(gone);
  requests.Refuse<wire::RequestCustomerGetSpecialOrderDetail>(gone);
  requests.Refuse<wire::RequestCustomerTouchSpecial>(gone);
  requests.Refuse<wire::RequestCustomerForceClosedSpecial>(gone);
  requests.Refuse<wire::RequestCustomerDeliverySpecial>(gone);
  requests.Refuse<wire::RequestCustomerDeliverySpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedSpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerSendSpecialHelpRequest>(gone);
  requests.Refuse<wire::RequestCustomerGetSendedSpecialHelpByCustomer>(gone);
  requests.Refuse<wire::RequestCustomerGetVipOrderDetail>(gone);
  requests.Refuse<wire::RequestCustomerTouchVip>(gone);
  requests.Refuse<wire::RequestCustomerForceClosedVip>(gone);
  requests.Refuse<wire::RequestCustomerDeliveryVip>(gone);
  requests.Refuse<wire::RequestCustomerDeliveryVipHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedVipHelp>(gone);
  requests.Refuse<wire::RequestCustomerSendVipHelpRequest>(gone);
  requests.Refuse<wire::RequestCustomerGetSendedVipHelpByCustomer>(gone);
  requests.Refuse<wire::RequestCustomerCallSpecialByItem>(ResponseCode::CustomerSpecialCanNotComing);
  requests.Refuse<wire::RequestCustomerCallVipByItem>(ResponseCode::CustomerVipCanNotComing);
}

void AddOtherPlayers(Requests& requests) {
  AddNothing<wire::ResponseOtherFriendList, wire::RequestOtherGetList>(requests);
  AddNothing<wire::ResponseOtherGetNonFriend, wire::RequestOtherGetNonFriend>(requests);
  AddNothing<wire::ResponseFootprintGetList, wire::RequestFootprintGetList>(requests);
  const ResponseCode nobody = ResponseCode::FriendInvalidUserToken;
  requests.Refuse<wire::RequestOtherFriendRemove>(nobody);
  requests.Refuse<wire::RequestOtherFriendRequest>(nobody);
  requests.Refuse<wire::RequestOtherFriendRequestRemove>(nobody);
  requests.Refuse<wire::RequestOtherFriendRequestReject>(nobody);
  requests.Refuse<wire::RequestOtherFriendRequestAccept>(nobody);
  requests.Refuse<wire::RequestOtherSearch>(nobody);
  requests.Refuse<wire::RequestCafeOtherLoad>(nobody);
  requests.Refuse<wire::RequestClerkGetOtherCafeDeck>(nobody);
  requests.Refuse<wire::RequestClerkTouchOther>(nobody);
  requests.Refuse<wire::RequestCookingHelp>(nobody);
  requests.Refuse<wire::RequestTrayServiceGetOtherList>(nobody);
  requests.Refuse<wire::RequestAvatarGetOther>(nobody);
  requests.Refuse<wire::RequestCustomerGetReceivedHelpListByUserId>(nobody);
}

void AddShops(Requests& requests) {
  AddNothing<wire::ResponsePurchaseGet, wire::RequestPurchaseGet>(requests);
  AddNothing<wire::ResponsePurchaseAgeAuth, wire::RequestPurchaseAgeAuth>(requests);
  requests.Refuse<wire::RequestPurchasePurchaseAndroid>(ResponseCode::PurchaseExpireEvent);
}

}  // namespace

void AddLater(Requests& requests) {
  AddGuests(requests);
  AddOtherPlayers(requests);
  AddShops(requests);
}

}  // namespace server
