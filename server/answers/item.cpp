// Items.

#include "wire/api/item.h"

#include "server/answers/requests.h"

namespace server {
namespace {

// Answers an item list request with all of the player's item rows, not just changed ones.
wire::ResponseItemGetList GetList(Player& player, const wire::RequestItemGetList&) {
  return {player.items.All()};
}

}  // namespace

void AddItem(Requests& requests) {
  requests.Add(GetList);
}

}  // namespace server
