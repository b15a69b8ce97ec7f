// Requests of screens that the game doesn't have yet: there is nothing to win or buy, and nobody helps with
// orders, and the answers say so. Whoever builds such a screen takes its lines from here.

#include "server/requests.h"
#include "wire/records.h"

namespace server {
namespace {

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

}  // namespace

void AddLater(Requests& requests) {
  AddHelpers(requests);
}

}  // namespace server
