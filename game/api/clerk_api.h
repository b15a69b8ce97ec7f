#pragma once
// Staff cards, decks and the clerks at work.

#include <string>

#include "game/api/api_base.h"
#include "state/cards/cafe_clerk_select_model.h"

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
Outcome SetCafeDeck(int index, std::string name, const CafeClerkSelectModel::Places& places);
Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deck);

// --- clerks at work ---
// Makes friends with a clerk of the main deck. Tells whether the friendship grew, and the new
// level if it rose, else 0; at that moment the card is still as it was before.
Outcome Touch(wire::Id<wire::Card> master_card_id,
              std::function<void(bool is_grown, int new_level)> did_end = {});
// The same for a clerk of another player, or of the neighbour who isn't one. Either the one or the other is
// called.
Outcome TouchOther(wire::Id<wire::User> user_id, wire::Id<wire::UserCard> card_id, Done did_ok = {},
                   Done did_not_enough = {});
Outcome TouchNpcClerk(Done did_ok = {}, Done did_not_enough = {});

}  // namespace game::ClerkApi
