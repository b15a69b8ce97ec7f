#pragma once
// The functions and windows for stories that can be used from anywhere.

#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "game/uikit/windows/window_base.h"
#include "state/cards/card.h"
#include "state/story/adventure_reader.h"
#include "wire/id.h"

namespace wire {
struct Adventure;
struct Card;
}  // namespace wire

namespace game {

// --- playing ---

// Both fill the screen with a story and mark it as read, except inside a tutorial. No café event starts
// meanwhile. They return at the end of the story, before the scene is visible again. False, at once, if there
// is no such story.
Outcome PlayAdventure(wire::Id<wire::Adventure> adventure);
// The story that a card unlocks at a level of friendship.
Outcome PlayEpisode(wire::Id<wire::Card> card, int friendship);

// Waits for a turn in the café, then offers to play a story. It is marked as read in any case.
Routine OfferAdventure(wire::Id<wire::Adventure> adventure);

// --- choosing ---

// The stories of the café and of events, to read one again. nullopt if the player closes the window.
struct ChooseAdventure {
  static constexpr WindowLayout kLayout{"story/AdventuresWindow"};
  using Answer = std::optional<wire::Id<wire::Adventure>>;
};

// The stories of one card.
struct ChooseEpisode {
  static constexpr WindowLayout kLayout{"story/EpisodesWindow"};
  using Answer = std::optional<wire::Id<wire::Adventure>>;
  std::shared_ptr<state::Card> card;
};

// Asks whether the player wants to read a new story now.
struct AskToReadAdventure {
  static constexpr WindowLayout kLayout{"story/ReadAdventureWindow"};
  using Answer = bool;
  std::string theme, title, text;
};

// --- inside a story ---

// The messages of the story so far, oldest first.
struct ShowAdventureLog {
  static constexpr WindowLayout kLayout{"story/AdventureLogWindow"};
  std::vector<state::AdventureLogElement> log;
};

}  // namespace game
