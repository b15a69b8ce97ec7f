// The player's avatar.

#include "wire/api/avatar.h"

#include <cstdint>

#include "server/answers/requests.h"
#include "server/rules/missions.h"
#include "server/rules/numbers.h"
#include "server/rules/wardrobe.h"

namespace server {
namespace {

wire::ResponseAvatarGet Get(Player& player, const wire::RequestAvatarGet&) {
  return {Worn(player)};
}

wire::ResponseAvatarGetAvatarCostume GetCostumes(Player& player, const wire::RequestAvatarGetAvatarCostume&) {
  return {player.costumes.All()};
}

// Dressing up counts for missions only if Wear returns true. The change log then lists the
// costumes that are no longer new to the player, and a log that can't be read as numbers is
// refused.
wire::ResponseAvatarSet Set(Player& player, const wire::RequestAvatarSet& request) {
  if (Wear(player, request._user_avatar_costume_set_data)) Did(player, Deed::DressUp);
  const auto seen = ReadNumbers(request._change_log_data);
  RefuseIf(!seen, ResponseCode::BaseInputError);
  for (uint64_t id : *seen) {
    const auto* costume = player.costumes.Find(&wire::UserAvatarCostume::_avatar_costume_id, id);
    // Costumes that the player doesn't own are skipped without an error, and rows whose flag is
    // already cleared aren't changed again.
    if (costume && costume->_new_flag) player.costumes.Change(*costume)._new_flag = false;
  }
  return {Worn(player), player.costumes.All()};
}

}  // namespace

void AddAvatar(Requests& requests) {
  requests.Add(Get);
  requests.Add(GetCostumes);
  requests.Add(Set);
}

}  // namespace server
