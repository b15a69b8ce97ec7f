#pragma once
// Staff cards, decks and the clerks at work.

#include <string>
#include <vector>

#include "game/api/api_base.h"

namespace game::ClerkApi {

using namespace api;

// --- cards, by their master card ---
Outcome GetList(Done didEnd = {});
Outcome SetFavorite(wire::Id<wire::Card> cardId, bool isFavorite, Done didEnd = {});
Outcome AlreadyRead(wire::Id<wire::Card> cardId, Done didEnd = {});
// Raises the highest level that the card can reach.
Outcome UpLimit(wire::Id<wire::Card> cardId, DidSucceed didEnd = {});

// --- decks ---
Outcome GetCafeDeck(Done didEnd = {});
// Names the deck at `index` and fills its places with cards: the player's card ids, 0 for an empty place, and
// the master cards'.
Outcome SetCafeDeck(int index, std::string name, const std::vector<wire::Id<wire::UserCard>>& userCardIds,
                    const std::vector<wire::Id<wire::Card>>& masterCardIds, Done didEnd = {});
Outcome SetMainDeck(wire::Id<wire::UserCafeDeck> deckId, Done didEnd = {});

// --- clerks at work ---
// Makes friends with a clerk of the main deck. Tells whether the friendship grew, and the new
// level if it rose, else 0; at that moment the card is still as it was before.
Outcome Touch(wire::Id<wire::Card> masterCardId, std::function<void(bool isGrown, int newLevel)> didEnd = {});
// The same for a clerk of another player, or of the neighbour who isn't one. Either the one or the other is
// called.
Outcome TouchOther(wire::Id<wire::User> userId, wire::Id<wire::UserCard> cardId, Done didOk = {},
                   Done didNotEnough = {});
Outcome TouchNpcClerk(Done didOk = {}, Done didNotEnough = {});

}  // namespace game::ClerkApi
