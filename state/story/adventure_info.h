/*
 * Declares the player's store of read stories: replies fill it through two methods, lookups go by
 * the story's id, and an event announces each accepted update.
 */
#pragma once
// Which stories the player has read.

#include <memory>
#include <vector>

#include "base/event.h"
#include "wire/list.h"

namespace wire {
struct UserAdventure;
}

namespace state {

class AdventureInfo {
 public:
  bool IsRead(uint64_t adventure_id) const;
  base::Event<> event_update_read_list;

  // --- replies ---
  void ReplaceData(const wire::List<wire::UserAdventure>& read);
  void UpdateRead(const std::shared_ptr<wire::UserAdventure>& read);

 private:
  std::vector<std::shared_ptr<wire::UserAdventure>> read_;
};

}  // namespace state
