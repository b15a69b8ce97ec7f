/*
 * Answers from the records of replies whether a story has been read; a reply either replaces the
 * whole list or adds one record, and listeners are told afterwards.
 */
#include "state/story/adventure_info.h"

#include <algorithm>

#include "wire/structures/user_progress.h"

namespace state {

bool AdventureInfo::IsRead(uint64_t adventure_id) const {
  return std::ranges::any_of(read_, [&](const auto& story) { return story->_adventure_id == adventure_id; });
}

void AdventureInfo::ReplaceData(const wire::List<wire::UserAdventure>& read) {
  if (!read) return;
  read_ = read.Elements();
  event_update_read_list();
}

void AdventureInfo::UpdateRead(const std::shared_ptr<wire::UserAdventure>& read) {
  if (!read) return;
  // A known story isn't added twice, but the event still fires.
  if (!IsRead(read->_adventure_id)) read_.push_back(read);
  event_update_read_list();
}

}  // namespace state
