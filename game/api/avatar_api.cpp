/*
 * Fetches the avatar's data and sends a new outfit, whose lists travel as JSON text inside the
 * request.
 */
#include "game/api/avatar_api.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include "wire/api/avatar.h"

namespace game::AvatarApi {

Outcome Get() {
  return Send(wire::RequestAvatarGet{}, Cup::Hidden);
}

Outcome GetAvatarCostume() {
  return Send(wire::RequestAvatarGetAvatarCostume{}, Cup::Hidden);
}

Outcome Set(const Worn& equipped, const std::vector<wire::Id<wire::AvatarCostume>>& seen) {
  // Ids 3 and 5 in `seen` become the text [3,5].
  return Send(wire::RequestAvatarSet{ToJson(equipped), fmt::format("[{}]", fmt::join(seen, ","))});
}

std::string ToJson(const Worn& equipped) {
  std::vector<std::string> parts;
  for (const auto& part : equipped) {
    // Doubled braces are fmt's escape for literal ones; an empty outfit gives [].
    parts.push_back(fmt::format("{{\"avatar_costume_id\":{}}}", part->_avatar_costume_id));
  }
  return fmt::format("[{}]", fmt::join(parts, ","));
}

}  // namespace game::AvatarApi
