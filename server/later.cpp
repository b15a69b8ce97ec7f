// Requests of screens that the game doesn't have yet: there is nothing to win or buy, and nobody helps with
// orders, and the answers say so. Whoever builds such a screen takes its lines from here.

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
  AddNothing<wire::ResponseCustomerGetReceivedHelpListByUserId,
             wire::RequestCustomerGetReceivedHelpListByUserId>(requests);
  const ResponseCode gone = ResponseCode::CustomerNotFoundHelp;
  requests.Refuse<wire::RequestCustomerDeliverySpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedSpecialHelp>(gone);
  requests.Refuse<wire::RequestCustomerDeliveryVipHelp>(gone);
  requests.Refuse<wire::RequestCustomerCloseReceivedVipHelp>(gone);
  const ResponseCode nobody = ResponseCode::CustomerNotHelpTwoCall;
  requests.Refuse<wire::RequestCustomerSendSpecialHelpRequest>(nobody);
  requests.Refuse<wire::RequestCustomerSendVipHelpRequest>(nobody);
}

void AddMissions(Requests& requests) {
  AddNothing<wire::ResponseMissionGetMissionList, wire::RequestMissionGetMissionList>(requests);
  AddNothing<wire::ResponseMissionDisplayBeginnerMissionEnd, wire::RequestMissionDisplayBeginnerMissionEnd>(
      requests);
}

}  // namespace

void AddLater(Requests& requests) {
  AddHelpers(requests);
  AddMissions(requests);
}

}  // namespace server
