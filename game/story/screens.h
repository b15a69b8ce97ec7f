#pragma once
// What of stories can be opened and played, from anywhere.

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/cards/card_data.h"
#include "state/story/adventure_model.h"
#include "wire/id.h"

namespace wire {
struct Adventure;
struct Card;
}  // namespace wire

namespace game {

// --- playing ---

// Both fill the screen with a story, which counts as read from then on, but not inside a tutorial. Meanwhile
// no event of the café begins. The routine goes on once the story has gone, before the scene is in view
// again, and learns whether there was one: without one it goes on at once.
Outcome PlayAdventure(wire::Id<wire::Adventure> adventure);
// The story that a card tells at a level of friendship.
Outcome PlayEpisode(wire::Id<wire::Card> card, int friendship);

// Waits for a turn in the café, then asks whether to read a story now. A "no" counts as read, too.
Routine OfferAdventure(wire::Id<wire::Adventure> adventure);

// --- choosing ---

// The stories of the café and of festivals, to read one again. Nothing if the player closes the window.
struct ChooseAdventure {
  static constexpr WindowLayout kLayout{"story/AdventureList"};
  using Answer = std::optional<wire::Id<wire::Adventure>>;
};

// Those of one card.
struct ChooseEpisode {
  static constexpr WindowLayout kLayout{"story/EpisodeList"};
  using Answer = std::optional<wire::Id<wire::Adventure>>;
  std::shared_ptr<state::CardData> card;
};

// Whether the player wants to read a new story now.
struct AskToReadAdventure {
  static constexpr WindowLayout kLayout{"story/DialogReadStory"};
  using Answer = bool;
  std::string theme, title, text;
};

// --- inside a story ---

// What has been said in it so far, the oldest message first.
struct ShowAdventureLog {
  static constexpr WindowLayout kLayout{"story/AdventureLog"};
  std::vector<state::AdventureLogElement> log;
};

}  // namespace game
