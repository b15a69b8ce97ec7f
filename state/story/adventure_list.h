#pragma once
// The lists of stories: those that the player can read again, and those that are still locked.

#include <cstdint>
#include <string>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Adventure;
struct Event;
}  // namespace wire

namespace state {

class Card;

struct ListedAdventure {
  enum class Type { Normal, Title, Unavailable };

  Type type = Type::Normal;
  wire::Id<wire::Adventure> adventure_id;
  std::string title;
  bool is_new = false;             // not read yet
  uint64_t unlock_level = 0;       // the level that opens it; 0 if something else does
  wire::Id<wire::Event> event_id;  // the event of a heading or of a locked story
};

struct AdventureList {
  // What unlocks the stories: the card's friendship, the café's level, or an event.
  enum class StoryType { Card, Player, Event };

  std::vector<ListedAdventure> elements;

  // All stories of the café, by theme.
  static AdventureList CreateMain();
  // The stories of the events of which the player has read at least one, newest event first. Unread stories
  // are listed as locked, but only after the first read one.
  static AdventureList CreateEvent();
  // The stories of a card.
  static AdventureList CreateFromCard(const Card& card);
  // How many stories of events the player has read.
  static int GetEventAdventureCount();
};

}  // namespace state
