/*
 * Builds flat lists of stories from the master tables and the player's read marks; a heading
 * applies to the elements after it. Stories of the café and of cards pass through ByLevel, which
 * opens them by level, while those of events appear according to what has been read already.
 */
#include "state/story/story_list.h"

#include <algorithm>
#include <set>

#include "state/cards/character_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/adventure_info.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_stories.h"

namespace game {
namespace {

using Element = AdventureListElementModel;
using EType = Element::EType;

bool IsRead(uint64_t adventureId) {
  return GameDataInfo::Inst().Adventrue->IsRead(adventureId);
}

// A story that opens with a level.
Element ByLevel(const wire::Adventure& story, uint64_t needed, uint64_t level) {
  // A closed story carries only the level, without id or title. Reaching exactly the needed level
  // opens it.
  if (level < needed) return {.Type = EType::Unavailable, .UnlockLevel = needed};
  return {.IdAdventure = story._id, .Title = story._title_name, .IsNew = !IsRead(story._id)};
}

}  // namespace

AdventureListModel AdventureListModel::CreateMain() {
  AdventureListModel list;
  const auto level = static_cast<uint64_t>(GameDataInfo::Inst().User->UserStatus.ReviewsLevel);
  for (const auto& theme : master::Table<wire::AdventureTheme>()) {
    // The heading goes in before the stories are searched, so a theme without any still shows it.
    list.Elements.push_back({.Type = EType::Title, .Title = theme._theme_name});
    for (const auto& row : master::Table<wire::Level>()) {
      const auto* story = master::Get<wire::Adventure>(row._adventure_id);
      if (!story || story->_adventure_theme_id != theme._id) continue;
      // The id of the level's row serves as the level that the story needs.
      list.Elements.push_back(ByLevel(*story, row._id, level));
    }
  }
  return list;
}

AdventureListModel AdventureListModel::CreateEvent() {
  std::vector<const wire::EventAdventure*> stories;
  for (const auto& story : master::Table<wire::EventAdventure>()) stories.push_back(&story);
  // The loop below needs each event's stories side by side in ascending order, because an unread
  // one is listed only after a read one.
  std::ranges::stable_sort(stories, [](const auto* a, const auto* b) {
    return a->_event_id != b->_event_id ? a->_event_id > b->_event_id : a->_adventure_id < b->_adventure_id;
  });
  AdventureListModel list;
  std::set<uint64_t> shown;  // festivals
  for (const auto* story : stories) {
    const uint64_t event = story->_event_id, id = story->_adventure_id;
    if (IsRead(id)) {
      // The insertion succeeds once per event, which puts the heading right before its first read
      // story. With stories 1, 2 and 3 of which only 2 is read, the list gets the heading, 2 and a
      // closed 3; 1 is left out.
      if (shown.insert(event).second) {
        list.Elements.push_back(
            {.Type = EType::Title, .Title = master::NameOf<wire::Event>(event), .EventId = event});
      }
      const std::string title = master::NameOf<wire::Adventure>(id, &wire::Adventure::_title_name);
      list.Elements.push_back({.IdAdventure = id, .Title = title});
    } else if (shown.contains(event)) {
      list.Elements.push_back({.Type = EType::Unavailable, .IdAdventure = id, .EventId = event});
    }
  }
  return list;
}

AdventureListModel AdventureListModel::CreateFromCard(const CharacterData& card) {
  using wire::CardAdventure;
  AdventureListModel list;
  for (const auto* row : master::All(&CardAdventure::_card_id, card.CharacterId)) {
    if (const auto* story = master::Get<wire::Adventure>(row->_adventure_id)) {
      // Here the card's Intimacy is the level that counts.
      list.Elements.push_back(ByLevel(*story, row->_card_level, static_cast<uint64_t>(card.Intimacy)));
    }
  }
  return list;
}

int AdventureListModel::GetEventAdventureCount() {
  int count = 0;
  // Counts table rows, so a story listed under two events would count twice.
  for (const auto& story : master::Table<wire::EventAdventure>()) count += IsRead(story._adventure_id);
  return count;
}

}  // namespace game
