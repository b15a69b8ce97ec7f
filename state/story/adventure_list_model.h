#pragma once
// The stories that the player can read again, and those that he can't read yet.

#include <cstdint>
#include <string>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Adventure;
struct Event;
}  // namespace wire

namespace state {

class CardData;

struct AdventureListElementModel {
  enum class Type { Normal, Title, Unavailable };

  Type type = Type::Normal;
  wire::Id<wire::Adventure> adventure_id;
  std::string title;
  bool is_new = false;             // not read yet
  uint64_t unlock_level = 0;       // the level that opens it; 0 if something else does
  wire::Id<wire::Event> event_id;  // whose heading or closed story it is
};

struct AdventureListModel {
  // Whose levels open the stories: a card's friendship, the café, or nobody's.
  enum class StoryType { Card, Player, Event };

  std::vector<AdventureListElementModel> elements;

  // All stories of the café, theme after theme.
  static AdventureListModel CreateMain();
  // Those of festivals from which the player has read one, the newest festival first. Read ones and what
  // follows them; the others don't exist for him.
  static AdventureListModel CreateEvent();
  // A card's.
  static AdventureListModel CreateFromCard(const CardData& card);
  // How many stories of festivals the player has read.
  static int GetEventAdventureCount();
};

}  // namespace state
