#pragma once
// News from friends: who has helped, and who asks for help.

#include <set>

#include "wire/id.h"

namespace wire {
struct ResponseCustomerGetReceivedHelpList;
struct ResponseFootprintGetList;
struct UserArrivalSpecialCustomer;
struct UserFootprint;
}  // namespace wire

namespace state {

// Adds a notice (state/player/notice_queue.h) for everything that is new in a reply. The first reply of each
// kind adds none: its contents are old.
class FriendNews {
 public:
  // For players who came to help.
  void UpdateFootprint(const wire::ResponseFootprintGetList& reply);
  // For players who ask for help with a special customer.
  void UpdateCustomerHelp(const wire::ResponseCustomerGetReceivedHelpList& reply);

 private:
  std::set<wire::Id<wire::UserFootprint>> visits_;
  std::set<wire::Id<wire::UserArrivalSpecialCustomer>> requests_;
  bool knows_visits_ = false, knows_requests_ = false;
};

}  // namespace state
