/*
 * Stores the decks, the places of all decks in one flat list, and the rest times by the player's
 * card id. Queries pick a deck's places out of the flat list by deck id, and the Update()
 * overloads bring in replies. The main deck is kept as an id and its index is searched for on each
 * call, so the user record and the deck list may arrive in either order.
 */
#include "state/cards/decks.h"

#include <algorithm>
#include <set>

#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/common/server_time.h"
#include "state/player/player.h"
#include "wire/structures/user.h"
#include "wire/structures/user_cards.h"
#include "wire/values.h"

namespace state {

// --- decks ---

int Decks::MaxCafeDeck() const {
  return decks_.empty() ? wire::values::Card::CafeDeckMax : static_cast<int>(decks_.size());
}

std::shared_ptr<wire::UserCafeDeck> Decks::FindCafeDeckByIndex(int index) const {
  // Accepts the -1 of GetCafeMainDeckIndex(), so without a main deck the queries for its places
  // give empty lists.
  return index >= 0 && index < static_cast<int>(decks_.size()) ? decks_[index] : nullptr;
}

int Decks::GetCafeMainDeckIndex() const {
  const auto found = std::ranges::find(decks_, main_deck_id_, [](const auto& deck) { return deck->_id; });
  return found == decks_.end() ? -1 : static_cast<int>(found - decks_.begin());
}

// --- places ---

Decks::Members Decks::GetDeckMemberById(wire::Id<wire::UserCafeDeck> deck) const {
  Members members;
  // Copying keeps the order of members_, which is therefore the order of the places.
  std::ranges::copy_if(members_, std::back_inserter(members),
                       [&](const auto& member) { return member->_user_cafe_deck_id == deck; });
  return members;
}

Decks::Members Decks::GetDeckMemberByIndex(int index) const {
  const auto deck = FindCafeDeckByIndex(index);
  return deck ? GetDeckMemberById(deck->_id) : Members{};
}

std::vector<wire::Id<wire::UserCard>> Decks::GetCafeDeckUserCardIds() const {
  std::vector<wire::Id<wire::UserCard>> ids;
  for (const auto& member : GetDeckMembersCurrent()) ids.push_back(member->_user_card_id);
  return ids;
}

std::vector<std::shared_ptr<Card>> Decks::GetCafeDeckCards() const {
  std::vector<std::shared_ptr<Card>> cards;
  for (const auto id : GetCafeDeckUserCardIds()) {
    // An empty place stays in the list as null, so that an index into the result is still the
    // number of the place.
    cards.push_back(id == 0 ? nullptr : ThePlayer().cafe->cards->FindCardByUserCardId(id));
  }
  return cards;
}

bool Decks::IsTouchable(wire::Id<wire::Card> card) const {
  // Rest times are stored under the player's card, so the master card is first translated through
  // a place in any deck that holds it. A card in no deck, or without a stored time, counts as
  // touchable.
  const auto member = std::ranges::find(members_, card, [](const auto& member) { return member->_card_id; });
  const auto rest = member == members_.end() ? lock_times_.end() : lock_times_.find((*member)->_user_card_id);
  // A rest that ends exactly now is already over.
  return rest == lock_times_.end() || rest->second <= DateTimeNow();
}

bool Decks::HasOtherCards(int index, const std::vector<wire::Id<wire::Card>>& cards) const {
  // Comparing sets ignores order and duplicates, and empty places are left out on both sides.
  // Stored cards 12, 0, 30 against 30, 12 both give {12, 30}, so nothing differs. An index out of
  // range counts as a deck without cards.
  std::set<wire::Id<wire::Card>> stored;
  for (const auto& member : GetDeckMemberByIndex(index)) {
    if (member->_user_card_id != 0) stored.insert(member->_card_id);
  }
  std::set<wire::Id<wire::Card>> edited(cards.begin(), cards.end());
  edited.erase(0);
  return stored != edited;
}

// --- replies ---

void Decks::Update(const wire::User& user) {
  main_deck_id_ = user._main_user_cafe_deck_id;
  puzzle_card = user._puzzle_user_card_id;
}

void Decks::Update(const std::shared_ptr<wire::UserCafeDeck>& deck,
                   const wire::List<wire::UserCafeDeckMember>& members) {
  // Replaces a known record where it stands and appends a new one. Keeping the position matters,
  // because decks are addressed by their index and places are read in list order.
  const auto put = [](auto& list, const auto& record, auto same) {
    const auto known = std::ranges::find_if(list, same);
    if (known == list.end()) {
      list.push_back(record);
    } else {
      *known = record;
    }
  };
  if (deck) put(decks_, deck, [&](const auto& other) { return other->_id == deck->_id; });
  for (const auto& member : members) {
    put(members_, member, [&](const auto& other) {
      // Both ids must match: places with the same _id in different decks are separate records.
      return other->_id == member->_id && other->_user_cafe_deck_id == member->_user_cafe_deck_id;
    });
  }
}

void Decks::Update(const wire::List<wire::UserCafeDeck>& decks,
                   const wire::List<wire::UserCafeDeckMember>& members,
                   const wire::List<wire::UserCafeCardTouchLock>& locks) {
  // This reply replaces everything. The old rest times have to be cleared first, since
  // UpdateLockTimes() merely adds or overwrites and would leave outdated ones behind.
  decks_ = decks.Elements();
  members_ = members.Elements();
  lock_times_.clear();
  UpdateLockTimes(locks);
}

void Decks::UpdateLockTimes(const wire::List<wire::UserCafeCardTouchLock>& locks) {
  // The lock's _id is used as the player's card id, the key by which IsTouchable() searches.
  for (const auto& lock : locks) lock_times_[lock->_id] = lock->_next_clerk_touch_time;
}

}  // namespace state
