#pragma once
// What friends have done and asked for since the player last looked.

#include <cstdint>
#include <set>

namespace wire {
struct ResponseCustomerGetReceivedHelpList;
struct ResponseFootprintGetList;
}  // namespace wire

namespace state {

// Adds a notice (state/player/notice_queue.h) for all that a reply tells for the first time, but for the
// first reply of each kind: that is old news.
class FriendNews {
 public:
  // Who has come to help.
  void UpdateFootprint(const wire::ResponseFootprintGetList& reply);
  // Who asks for help with a special guest.
  void UpdateCustomerHelp(const wire::ResponseCustomerGetReceivedHelpList& reply);

 private:
  std::set<uint64_t> visits_, requests_;
  bool knows_visits_ = false, knows_requests_ = false;
};

}  // namespace state
