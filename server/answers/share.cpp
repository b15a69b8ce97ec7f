// Sharing.

#include "wire/api/share.h"

#include "server/answers/requests.h"

namespace server {
namespace {

// Shares earn nothing.
wire::ResponseShareAdd Add(Player& player, const wire::RequestShareAdd&) {
  return {._user_data = player.user.Share()};
}

}  // namespace

void AddShare(Requests& requests) {
  requests.Add(Add);
}

}  // namespace server
