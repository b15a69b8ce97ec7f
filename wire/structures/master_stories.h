#pragma once
// Master tables: stories and what unlocks them.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// A group of stories.
TABLE(AdventureTheme) {
  WIRE(Id<struct AdventureTheme>, id);
  WIRE(std::string, theme_name);
};

// One story.
TABLE(Adventure) {
  WIRE(Id<struct Adventure>, id);
  WIRE(Id<struct AdventureTheme>, adventure_theme_id);
  WIRE(std::string, title_name);
  WIRE(std::string, detail);
  WIRE(Id<struct AdventureScript>, adventure_script_id);
};

// The script of a story.
TABLE(AdventureScript) {
  WIRE(Id<struct AdventureScript>, id);
  WIRE(std::string, script_name);
  WIRE(std::string, script);
};

// A story of a card, unlocked by friendship.
TABLE(CardAdventure) {
  WIRE(Id<struct CardAdventure>, id);
  WIRE(Id<struct Card>, card_id);
  WIRE(uint64_t, card_level);  // friendship level that unlocks it
  WIRE(Id<struct Adventure>, adventure_id);
};

// A story that is unlocked at a café level.
TABLE(CafeAdventure) {
  WIRE(Id<struct CafeAdventure>, id);
  WIRE(uint64_t, cafe_level);
  WIRE(Id<struct Adventure>, adventure_id);
};

// A story of an event.
TABLE(EventAdventure) {
  WIRE(Id<struct EventAdventure>, id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct Adventure>, adventure_id);
  WIRE(int32_t, event_adventure_fireable_type);  // what unlocks it, EventAdventureFireable
  WIRE(uint64_t, event_adventure_fireable_id);   // an EventPointBonus for that type
};

}  // namespace wire
