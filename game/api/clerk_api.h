#pragma once
// Staff cards, decks and the clerks at work.

#include <string>

#include "game/api/api_base.h"
#include "state/cards/deck_draft.h"

namespace game::ClerkApi {

using namespace api;

// --- cards, by their master card ---
Outcome GetList();
Outcome SetFavorite(wire::Id<wire::Card> card, bool is_favorite);
Outcome AlreadyRead(wire::Id<wire::Card> card);
// Raises the highest level that the card can reach.
Outcome UpLimit(wire::Id<wire::Card> card);

// --- decks ---
Outcome GetCafeDeck();
// Names the deck at `index`, and fills its places.
Outcome SetCafeDeck(int index, std::string name, const state::DeckDraft::Places& places);
Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deck);

// --- clerks at work ---
// Whether a friendship has grown, and its new level if it rose, else 0.
struct Friendship {
  bool is_grown = false;
  int new_level = 0;
  explicit operator bool() const { return is_grown; }
};
// Touches a clerk of the main deck, which increases the friendship.
OutcomeOf<Friendship> Touch(wire::Id<wire::Card> card);
// Helps a clerk of another player, or of the neighbour.
Outcome TouchOther(wire::Id<wire::User> user, wire::Id<wire::UserCard> card);
Outcome TouchNpcClerk();

}  // namespace game::ClerkApi
