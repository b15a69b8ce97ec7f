#pragma once
// Which stories the player has read.

#include <memory>
#include <vector>

#include "base/event.h"
#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Adventure;
struct UserAdventure;
}  // namespace wire

namespace state {

class Adventures {
 public:
  // A story that the player has skipped counts as read, too.
  bool IsRead(wire::Id<wire::Adventure> adventure) const;
  // Fires after each reply that contains stories.
  base::Event<> did_update;

  // --- replies ---
  void Replace(const wire::List<wire::UserAdventure>& read);
  void UpdateRead(const std::shared_ptr<wire::UserAdventure>& read);

 private:
  std::vector<std::shared_ptr<wire::UserAdventure>> read_;
};

}  // namespace state
