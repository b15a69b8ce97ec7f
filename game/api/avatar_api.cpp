#include "game/api/avatar_api.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "wire/api/avatar.h"

namespace game::AvatarApi {

Outcome Get(Done did_end) {
  return Send(wire::RequestAvatarGet{}, false, did_end);
}

Outcome GetAvatarCostume(Done did_end) {
  return Send(wire::RequestAvatarGetAvatarCostume{}, false, did_end);
}

Outcome Set(const Worn& equipped, const std::vector<uint64_t>& seen_new_ids, Done did_end) {
  return Send(
      wire::RequestAvatarSet{ChangedPartToJson(equipped), fmt::format("[{}]", fmt::join(seen_new_ids, ","))},
      true, did_end);
}

std::string ChangedPartToJson(const Worn& equipped) {
  std::vector<std::string> parts;
  for (const auto& part : equipped) {
    parts.push_back(fmt::format("{{\"avatar_costume_id\":{}}}", part->_avatar_costume_id));
  }
  return fmt::format("[{}]", fmt::join(parts, ","));
}

}  // namespace game::AvatarApi
