/*
 * Fetches the visits and turns each into a Footprint whose visitor is built by Player::friends. A
 * failed request gives nullopt, while an empty vector means that there is nothing to show.
 */
#include "game/api/footprint_api.h"

#include <algorithm>
#include <functional>

#include "state/friends/friends.h"
#include "state/player/player.h"
#include "wire/api/footprint.h"

namespace game::FootprintApi {

OutcomeOf<std::optional<std::vector<Footprint>>> GetList(Cup cup) {
  const auto reply = co_await Ask<wire::ResponseFootprintGetList>(wire::RequestFootprintGetList{}, cup);
  if (!reply) co_return std::nullopt;
  std::vector<Footprint> footprints;
  for (const auto& visit : reply->_user_footprint_list) {
    const auto visitor = std::ranges::find_if(
        reply->_other_list, [&](const auto& other) { return other->_id == visit->_target_user_id; });
    // Must come before the push_back, which dereferences the iterator.
    if (visitor == reply->_other_list.end()) continue;  // this account no longer exists
    footprints.push_back({visit->_visit_datetime, wire::FootprintKind{visit->_footprint_type},
                          state::ThePlayer().friends->ToPlayer(
                              **visitor, reply->_other_equip_avatar_costume_list.Elements())});
  }
  // Visits with equal times keep the order in which the server sent them.
  std::ranges::stable_sort(footprints, std::ranges::greater(), &Footprint::time);
  co_return footprints;
}

}  // namespace game::FootprintApi
