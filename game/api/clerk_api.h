#pragma once
// Staff cards, decks and the clerks at work.

#include <string>
#include <vector>

#include "game/api/api_base.h"

namespace game::ClerkApi {

using namespace api;

// --- cards, by the player's card id ---
Outcome GetList(Done didEnd = {});
Outcome SetFavorite(uint64_t cardId, bool isFavorite, Done didEnd = {});
Outcome AlreadyRead(uint64_t cardId, Done didEnd = {});
// Raises the highest level that the card can reach.
Outcome UpLimit(uint64_t cardId, DidSucceed didEnd = {});

// --- decks ---
Outcome GetCafeDeck(Done didEnd = {});
// Names the deck at `index` and fills its places with cards: the player's card ids, 0 for an empty place, and
// the master cards'.
Outcome SetCafeDeck(int index, std::string name, const std::vector<uint64_t>& userCardIds,
                    const std::vector<uint64_t>& masterCardIds, Done didEnd = {});
Outcome SetMainDeck(uint64_t deckId, Done didEnd = {});

// --- clerks at work ---
// Makes friends with the clerk at a place of the main deck. Tells whether the friendship grew, and the new
// level if it rose, else 0; at that moment the card is still as it was before.
Outcome Touch(uint64_t masterCardId, int place, std::function<void(bool isGrown, int newLevel)> didEnd = {});
// The same for a clerk of another player, or of the neighbour who isn't one. Either the one or the other is
// called.
Outcome TouchOther(uint64_t userId, uint64_t cardId, Done didOk = {}, Done didNotEnough = {});
Outcome TouchNpcClerk(Done didOk = {}, Done didNotEnough = {});
// Who works in another player's café, into GameDataInfo::VisittingCafe.
Outcome GetOtherCafeDeck(uint64_t userId, Done didEnd = {});

}  // namespace game::ClerkApi
