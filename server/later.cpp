// Requests of screens that the game doesn't have yet: there are no other players and nothing to win or
// buy, and the answers say so. Whoever builds such a screen takes its lines from here.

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

// Friends who help each other with orders.
void AddHelpers(Requests& requests) {
  AddNothing<wire::ResponseCustomerGetReceivedHelpList, wire::RequestCustomerGetReceivedHelpList>(requests);
  const ResponseCode gone = ResponseCode::CustomerNotFoundHelp;
  requests.Refuse<wire::RequestCustomerDeliverySpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedSpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerDeliveryVipHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedVipHelp>(gone);
  const ResponseCode nobody = ResponseCode::CustomerNotHelpTwoCall;
  requests.Refuse<wire::RequestCustomerSendSpecialHelpRequest>(nobody);
  requests.Refuse<wire::RequestCustomerSendVipHelpRequest>(nobody);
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

void AddMissions(Requests& requests) {
  AddNothing<wire::ResponseMissionGetMissionList, wire::RequestMissionGetMissionList>(requests);
  AddNothing<wire::ResponseMissionDisplayBeginnerMissionEnd, wire::RequestMissionDisplayBeginnerMissionEnd>(
      requests);
}

void AddShops(Requests& requests) {
  AddNothing<wire::ResponsePurchaseGet, wire::RequestPurchaseGet>(requests);
  AddNothing<wire::ResponsePurchaseAgeAuth, wire::RequestPurchaseAgeAuth>(requests);
  requests.Refuse<wire::RequestPurchasePurchaseAndroid>(ResponseCode::PurchaseExpireEvent);
}

}  // namespace

void AddLater(Requests& requests) {
  AddHelpers(requests);
  AddOtherPlayers(requests);
  AddMissions(requests);
  AddShops(requests);
}

}  // namespace server
