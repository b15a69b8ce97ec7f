/*
 * Keeps the records of read stories that replies deliver, for lookup by id; both ways of updating
 * notify listeners, and a missing list or record changes nothing.
 */
#include "state/story/adventures.h"

#include <algorithm>

#include "wire/structures/user_progress.h"

namespace state {

bool Adventures::IsRead(wire::Id<wire::Adventure> adventure) const {
  return std::ranges::any_of(read_, [&](const auto& story) { return story->_adventure_id == adventure; });
}

void Adventures::Replace(const wire::List<wire::UserAdventure>& read) {
  if (!read) return;
  read_ = read.Elements();
  did_update();
}

void Adventures::UpdateRead(const std::shared_ptr<wire::UserAdventure>& read) {
  if (!read) return;
  // A story already in the list keeps its old record.
  if (!IsRead(read->_adventure_id)) read_.push_back(read);
  did_update();
}

}  // namespace state
