#pragma once
// What friends have done and asked for since the player last looked.

#include <cstdint>
#include <set>

namespace wire {
struct ResponseCustomerGetReceivedHelpList;
struct ResponseFootprintGetList;
}  // namespace wire

namespace state {

// Puts what is new into the queue of notices. What the first replies bring is old news.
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
