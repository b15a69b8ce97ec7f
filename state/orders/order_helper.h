#pragma once
// A player who helped with an order.

#include <memory>

namespace wire {
struct Other;
}

namespace state {

struct OtherPlayer;

struct OrderHelper {
  std::shared_ptr<const OtherPlayer> player;
  std::shared_ptr<const wire::Other> record;
  bool is_friend = false;
  bool is_mvp = false;  // delivered the most
};

}  // namespace state
