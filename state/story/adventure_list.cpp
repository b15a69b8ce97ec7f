/*
 * Builds the story lists from the master tables and the player's read stories. The café's list and
 * a card's list go through ByLevel, which compares a level with the one needed, while the event
 * list depends only on what has been read. Each call builds a new list, so a list doesn't follow
 * later changes of the player's state.
 */
#include "state/story/adventure_list.h"

#include <algorithm>
#include <set>

#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/adventures.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_stories.h"

namespace state {
namespace {

using Element = ListedAdventure;
using Type = Element::Type;

bool IsRead(wire::Id<wire::Adventure> adventure_id) {
  return ThePlayer().adventures->IsRead(adventure_id);
}

// A story that is unlocked by a level.
Element ByLevel(const wire::Adventure& story, uint64_t needed, uint64_t level) {
  // A locked entry carries only the level that it needs, without id or title. Reaching the level
  // is enough: with 5 needed, level 4 is locked and level 5 is open.
  if (level < needed) return {.type = Type::Unavailable, .unlock_level = needed};
  return {.adventure_id = story._id, .title = story._title_name, .is_new = !IsRead(story._id)};
}

}  // namespace

AdventureList AdventureList::CreateMain() {
  AdventureList list;
  const auto level = static_cast<uint64_t>(ThePlayer().user->status.cafe_level);
  for (const auto& theme : master::Table<wire::AdventureTheme>()) {
    list.elements.push_back({.type = Type::Title, .title = theme._theme_name});
    for (const auto& row : master::Table<wire::Level>()) {
      const auto* story = master::Find<wire::Adventure>(row._adventure_id);
      // The id of a level's row is the café level that opens its story. Levels without a story, or
      // with one of another theme, are passed over here.
      if (!story || story->_adventure_theme_id != theme._id) continue;
      list.elements.push_back(ByLevel(*story, uint64_t{row._id}, level));
    }
  }
  return list;
}

AdventureList AdventureList::CreateEvent() {
  std::vector<const wire::EventAdventure*> stories;
  for (const auto& story : master::Table<wire::EventAdventure>()) stories.push_back(&story);
  std::ranges::stable_sort(stories, [](const auto* a, const auto* b) {
    // Events in descending order, the stories within one in ascending order. The loop below relies
    // on this, because it decides about an unread story by what came before it.
    return a->_event_id != b->_event_id ? a->_event_id > b->_event_id : a->_adventure_id < b->_adventure_id;
  });
  AdventureList list;
  std::set<wire::Id<wire::Event>> shown;
  for (const auto* story : stories) {
    const wire::Id<wire::Event> event = story->_event_id;
    const wire::Id<wire::Adventure> id = story->_adventure_id;
    if (IsRead(id)) {
      // The insertion succeeds only the first time, so an event gets one heading. If stories 1 and
      // 3 are unread and 2 is read, the result is the heading, story 2, and story 3 as locked;
      // story 1 is left out.
      if (shown.insert(event).second) {
        list.elements.push_back(
            {.type = Type::Title, .title = master::NameOf<wire::Event>(event), .event_id = event});
      }
      const std::string title = master::NameOf<wire::Adventure>(id, &wire::Adventure::_title_name);
      list.elements.push_back({.adventure_id = id, .title = title});
    } else if (shown.contains(event)) {
      list.elements.push_back({.type = Type::Unavailable, .adventure_id = id, .event_id = event});
    }
  }
  return list;
}

AdventureList AdventureList::CreateFromCard(const Card& card) {
  using wire::CardAdventure;
  AdventureList list;
  for (const auto* row : master::Where(&CardAdventure::_card_id, card.card_id)) {
    if (const auto* story = master::Find<wire::Adventure>(row->_adventure_id)) {
      // The level compared here is the card's friendship, not the café's level.
      list.elements.push_back(ByLevel(*story, row->_card_level, static_cast<uint64_t>(card.friendship)));
    }
  }
  return list;
}

int AdventureList::GetEventAdventureCount() {
  int count = 0;
  for (const auto& story : master::Table<wire::EventAdventure>()) count += IsRead(story._adventure_id);
  return count;
}

}  // namespace state
