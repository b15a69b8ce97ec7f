#pragma once
// Who has visited the player's café.

#include <vector>

#include "game/api/api_base.h"

namespace wire {
struct Other;
struct OtherEquipAvatarCostume;
struct UserFootprint;
}  // namespace wire

namespace game {

struct Footprint {
  std::shared_ptr<wire::UserFootprint> visit;
  std::shared_ptr<wire::Other> visitor;  // null if the server says no more of them
  std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>> costumes;  // slot by slot
  bool is_friend = false;
};

namespace FootprintApi {

using namespace api;

// `is_open` when the player looks at them now: then none is new any more. Else the badge lights up for visits
// since the last look.
Outcome GetList(bool is_show_connecting, bool is_open,
                std::function<void(const std::vector<Footprint>& footprints)> did_finish = {});

}  // namespace FootprintApi
}  // namespace game
