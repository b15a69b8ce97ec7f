// Stories.

#include "wire/api/adventure.h"

#include "server/answers/requests.h"

namespace server {
namespace {

wire::ResponseAdventureGetList GetList(Player& player, const wire::RequestAdventureGetList&) {
  return {player.stories.All()};
}

wire::ResponseAdventureRead Read(Player& player, const wire::RequestAdventureRead& request) {
  RefuseIf(!player.tables.stories.Find(request._adventure_id), ResponseCode::BaseInvalidRequestParam);
  const auto* read = player.stories.Find(&wire::UserAdventure::_adventure_id, request._adventure_id);
  // Only the first reading adds a row. Reading a story again returns the row that is there, so the
  // list has no duplicates. Unknown stories are refused before this, so they never get a row.
  if (!read) read = &player.stories.Add({._adventure_id = request._adventure_id});
  return {player.stories.Share(*read)};
}

}  // namespace

void AddAdventure(Requests& requests) {
  requests.Add(GetList);
  requests.Add(Read);
}

}  // namespace server
