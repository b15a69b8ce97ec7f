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

struct FootPrint {
  std::shared_ptr<wire::UserFootprint> Visit;
  std::shared_ptr<wire::Other> Visitor;  // null if the server says no more of them
  std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>> Costumes;  // slot by slot
  bool IsFriend = false;
};

namespace FootPrintApi {

using namespace api;

// `isOpen` when the player looks at them now: then none is new any more. Else the badge lights up for visits
// since the last look.
Outcome GetList(bool isShowConnecting, bool isOpen,
                std::function<void(const std::vector<FootPrint>& footprints)> didFinish = {});

}  // namespace FootPrintApi
}  // namespace game
