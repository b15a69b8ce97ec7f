#include "game/api/footprint_api.h"

#include <algorithm>

#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/footprint.h"

namespace game::FootprintApi {

Outcome GetList(bool is_show_connecting, bool is_open,
                std::function<void(const std::vector<Footprint>&)> did_finish) {
  return Send<wire::ResponseFootprintGetList>(
      wire::RequestFootprintGetList{}, is_show_connecting, [=](const auto& reply) {
        std::vector<Footprint> footprints;
        FriendInfo& friends = *GameDataInfo::Inst().friend_info;
        if (reply) friends.news.UpdateFootprint(*reply.record);
        if (!reply || reply->_user_footprint_list.empty()) return Tell(did_finish, footprints);

        base::DateTime latest;
        for (const auto& visit : reply->_user_footprint_list) {
          const uint64_t id = visit->_target_user_id;
          const auto visitor =
              std::ranges::find_if(reply->_other_list, [&](const auto& other) { return other->_id == id; });
          footprints.push_back(
              {visit, visitor == reply->_other_list.end() ? nullptr : *visitor,
               FriendInfo::CostumesOf(id, reply->_other_equip_avatar_costume_list.Elements()),
               friends.GetState(id) == FriendState::Friend});
          latest = std::max(latest, visit->_visit_datetime);
        }
        friends.has_new_footprints = !is_open && latest > friends.footprint_time;
        if (is_open) friends.footprint_time = latest;
        Tell(did_finish, footprints);
      });
}

}  // namespace game::FootprintApi
