#include "game/api/avatar_api.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/avatar.h"

namespace game::AvatarApi {

Outcome Get(Done didEnd) {
  return Send<wire::ResponseAvatarGet>(wire::RequestAvatarGet{}, false, [=](const auto& reply) {
    if (reply) GameDataInfo::Inst().Avatar->UpdateParts(reply->_user_equip_avatar_costume_list);
    Tell(didEnd);
  });
}

Outcome GetAvatarCostume(Done didEnd) {
  return Send<wire::ResponseAvatarGetAvatarCostume>(
      wire::RequestAvatarGetAvatarCostume{}, false, [=](const auto& reply) {
        if (reply) GameDataInfo::Inst().Avatar->UpdateHasParts(reply->_user_avatar_costume_list);
        Tell(didEnd);
      });
}

Outcome Set(const Worn& equipped, const std::vector<uint64_t>& seenNewIds, Done didEnd) {
  return Send<wire::ResponseAvatarSet>(
      wire::RequestAvatarSet{ChangedPartToJson(equipped), fmt::format("[{}]", fmt::join(seenNewIds, ","))},
      true, [=](const auto& reply) {
        if (reply) {
        }
        Tell(didEnd);
      });
}

Outcome GetOther(wire::Id<wire::User> userId, Done didOk, Done didEmpty) {
  return Send<wire::ResponseAvatarGetOther>(
      wire::RequestAvatarGetOther{userId}, false, [=](const auto& reply) {
        if (!reply || reply->_other_equip_avatar_costume_list.empty()) return Tell(didEmpty);
        GameDataInfo::Inst().VisittingCafe->UpdateAvatar(reply->_other_equip_avatar_costume_list);
        Tell(didOk);
      });
}

std::string ChangedPartToJson(const Worn& equipped) {
  std::vector<std::string> parts;
  for (const auto& part : equipped) {
    parts.push_back(fmt::format("{{\"avatar_costume_id\":{}}}", part->_avatar_costume_id));
  }
  return fmt::format("[{}]", fmt::join(parts, ","));
}

}  // namespace game::AvatarApi
