/*
 * Fetches the visits, joins each with its visitor and costumes by user id, and passes the result
 * to a callback. The same reply also updates the friends' news and the badge for new visits.
 */
#include "game/api/foot_print_api.h"

#include <algorithm>

#include "state/friends/friend_data_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/footprint.h"

namespace game::FootPrintApi {

Outcome GetList(bool isShowConnecting, bool isOpen,
                std::function<void(const std::vector<FootPrint>&)> didFinish) {
  return Send<wire::ResponseFootprintGetList>(
      wire::RequestFootprintGetList{}, isShowConnecting, [=](const auto& reply) {
        std::vector<FootPrint> footprints;
        FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
        if (reply) friends.News.UpdateFootPrint(*reply.record);
        // A failed or empty reply still calls back, with an empty list, but leaves the badge and
        // FootPrintTime as they were.
        if (!reply || reply->_user_footprint_list.empty()) return Tell(didFinish, footprints);

        base::DateTime latest;
        for (const auto& visit : reply->_user_footprint_list) {
          const uint64_t id = visit->_target_user_id;
          const auto visitor =
              std::ranges::find_if(reply->_other_list, [&](const auto& other) { return other->_id == id; });
          footprints.push_back(
              {visit, visitor == reply->_other_list.end() ? nullptr : *visitor,
               FriendDataInfo::CostumesOf(id, reply->_other_equip_avatar_costume_list.Elements()),
               friends.getStates(id) == FriendState::Friend});
          latest = std::max(latest, visit->_visit_datetime);
        }
        // The comparison is strict: after a look whose latest visit was at 10:00, that visit keeps
        // the badge off and one at 10:01 lights it.
        friends.IsFootBatch = !isOpen && latest > friends.FootPrintTime;
        if (isOpen) friends.FootPrintTime = latest;
        Tell(didFinish, footprints);
      });
}

}  // namespace game::FootPrintApi
