#pragma once
// A player who helped with an order.

#include <memory>

namespace wire {
struct Other;
}

namespace state {

struct PlayerData;

struct HelpHistoryData {
  std::shared_ptr<const state::PlayerData> player_data;
  std::shared_ptr<const wire::Other> other_data;
  bool is_friend = false;
  bool is_mvp = false;  // delivered the most
};

}  // namespace state
