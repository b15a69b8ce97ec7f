#pragma once
// The player's decks of clerks.

#include <memory>
#include <unordered_map>
#include <vector>

#include "base/ticks.h"
#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Card;
struct User;
struct UserCafeCardTouchLock;
struct UserCafeDeck;
struct UserCafeDeckMember;
struct UserCard;
}  // namespace wire

namespace state {

class Card;

// The café's decks and the puzzle's card. The main deck's clerks work in the café. Only replies change it.
class Decks {
 public:
  using Members = std::vector<std::shared_ptr<wire::UserCafeDeckMember>>;

  wire::Id<wire::UserCard> puzzle_card;  // whose skill helps in the puzzle

  // --- decks, numbered from 0 ---
  // How many there are; 5 until the server has sent any.
  int MaxCafeDeck() const;
  // Null if out of range.
  std::shared_ptr<wire::UserCafeDeck> FindCafeDeckByIndex(int index) const;
  // -1 if there is no main deck.
  int GetCafeMainDeckIndex() const;

  // --- the places of a deck, in their order; _user_card_id is 0 in an empty one ---
  Members GetDeckMemberById(wire::Id<wire::UserCafeDeck> deck) const;
  Members GetDeckMemberByIndex(int index) const;
  Members GetDeckMembersCurrent() const { return GetDeckMemberByIndex(GetCafeMainDeckIndex()); }

  // --- the main deck, place by place ---
  // The player's cards; 0 and null for empty places.
  std::vector<wire::Id<wire::UserCard>> GetCafeDeckUserCardIds() const;
  std::vector<std::shared_ptr<Card>> GetCafeDeckCards() const;
  // Whether the clerk of a master card may be touched now. A touched clerk rests for a while, in all decks.
  bool IsTouchable(wire::Id<wire::Card> card) const;

  // Whether a deck consists of other cards than these master cards. The order doesn't matter.
  bool HasOtherCards(int index, const std::vector<wire::Id<wire::Card>>& cards) const;

  // --- replies ---
  void Update(const wire::User& user);
  void Update(const std::shared_ptr<wire::UserCafeDeck>& deck,
              const wire::List<wire::UserCafeDeckMember>& members);
  void Update(const wire::List<wire::UserCafeDeck>& decks,
              const wire::List<wire::UserCafeDeckMember>& members,
              const wire::List<wire::UserCafeCardTouchLock>& locks);
  // A clerk was touched: sets how long these cards rest. The others aren't changed.
  void UpdateLockTimes(const wire::List<wire::UserCafeCardTouchLock>& locks);

 private:
  wire::Id<wire::UserCafeDeck> main_deck_id_;
  std::vector<std::shared_ptr<wire::UserCafeDeck>> decks_;
  Members members_;
  std::unordered_map<wire::Id<wire::UserCard>, base::DateTime> lock_times_;
};

}  // namespace state
