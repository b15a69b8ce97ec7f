#include "game/api/avatar_api.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "wire/api/avatar.h"

namespace game::AvatarApi {

Outcome Get(Done didEnd) {
  return Send(wire::RequestAvatarGet{}, false, didEnd);
}

Outcome GetAvatarCostume(Done didEnd) {
  return Send(wire::RequestAvatarGetAvatarCostume{}, false, didEnd);
}

Outcome Set(const Worn& equipped, const std::vector<uint64_t>& seenNewIds, Done didEnd) {
  return Send(
      wire::RequestAvatarSet{ChangedPartToJson(equipped), fmt::format("[{}]", fmt::join(seenNewIds, ","))},
      true, didEnd);
}

std::string ChangedPartToJson(const Worn& equipped) {
  std::vector<std::string> parts;
  for (const auto& part : equipped) {
    parts.push_back(fmt::format("{{\"avatar_costume_id\":{}}}", part->_avatar_costume_id));
  }
  return fmt::format("[{}]", fmt::join(parts, ","));
}

}  // namespace game::AvatarApi
