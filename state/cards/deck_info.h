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

class CardData;

// The café decks, of which the main one works in the café, and the card that plays the puzzle. Filled by the
// server's replies only.
class DeckInfo {
 public:
  using Decks = std::vector<std::shared_ptr<wire::UserCafeDeck>>;
  using Members = std::vector<std::shared_ptr<wire::UserCafeDeckMember>>;

  wire::Id<wire::UserCard> puzzle_card;  // whose skill helps in the puzzle

  // --- decks, numbered from 0 ---
  // How many there are; 5 until the server has sent any.
  int MaxCafeDeck() const;
  // Null past the end.
  std::shared_ptr<wire::UserCafeDeck> GetCafeDeckByIndex(int index) const;
  // -1 without a main deck.
  int GetCafeMainDeckIndex() const;

  // --- the places of a deck, in their order; _user_card_id is 0 in an empty one ---
  Members GetDeckMemberById(wire::Id<wire::UserCafeDeck> deck) const;
  Members GetDeckMemberByIndex(int index) const;
  Members GetDeckMembersCurrent() const { return GetDeckMemberByIndex(GetCafeMainDeckIndex()); }

  // --- the main deck, place by place ---
  // The player's cards; 0 and null for empty places.
  std::vector<wire::Id<wire::UserCard>> GetCafeDeckUserCardIds() const;
  std::vector<std::shared_ptr<CardData>> GetCafeDeckCards() const;
  // Whether the clerk of a master card may be touched now. After each touch he rests for a while, in
  // whichever deck he stands.
  bool IsTouchable(wire::Id<wire::Card> card) const;

  // Whether these master cards, in any order, are others than those of a deck.
  bool HasOtherCards(int index, const std::vector<wire::Id<wire::Card>>& cards) const;

  // --- the server's news ---
  void UpdateData(const wire::User& user);
  void UpdateData(const std::shared_ptr<wire::UserCafeDeck>& deck,
                  const wire::List<wire::UserCafeDeckMember>& members);
  void UpdateData(const wire::List<wire::UserCafeDeck>& decks,
                  const wire::List<wire::UserCafeDeckMember>& members,
                  const wire::List<wire::UserCafeCardTouchLock>& locks);
  // Somebody was touched: sets how long these cards rest. The others rest on.
  void UpdateDataLockTime(const wire::List<wire::UserCafeCardTouchLock>& locks);

 private:
  wire::Id<wire::UserCafeDeck> main_deck_id_;
  Decks decks_;
  Members members_;
  std::unordered_map<wire::Id<wire::UserCard>, base::DateTime> lock_times_;
};

}  // namespace state
