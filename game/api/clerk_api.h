#pragma once
// Staff cards, decks and the clerks at work.

#include <string>
#include <vector>

#include "game/api/api_base.h"

namespace game::ClerkApi {

using namespace api;

// --- cards, by their master card ---
Outcome GetList(Done did_end = {});
Outcome SetFavorite(wire::Id<wire::Card> card_id, bool is_favorite, Done did_end = {});
Outcome AlreadyRead(wire::Id<wire::Card> card_id, Done did_end = {});
// Raises the highest level that the card can reach.
Outcome UpLimit(wire::Id<wire::Card> card_id, DidSucceed did_end = {});

// --- decks ---
Outcome GetCafeDeck(Done did_end = {});
// Names the deck at `index` and fills its places with cards: the player's card ids, 0 for an empty place, and
// the master cards'.
Outcome SetCafeDeck(int index, std::string name, const std::vector<wire::Id<wire::UserCard>>& user_card_ids,
                    const std::vector<wire::Id<wire::Card>>& master_card_ids, Done did_end = {});
Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deck_id, Done did_end = {});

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
