#pragma once
// Who helped with an order.

#include <memory>

namespace wire {
struct Other;
}

namespace game {

struct PlayerData;

struct HelpHistoryData {
  std::shared_ptr<const game::PlayerData> PlayerData;
  std::shared_ptr<const wire::Other> OtherData;
  bool IsFriend = false;
  bool IsMVP = false;  // delivered the most
};

}  // namespace game
