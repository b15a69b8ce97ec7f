#pragma once
// The player's staff cards.

#include <memory>
#include <vector>

#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace state {

class Card;

class CafeCards {
 public:
  // At most one for each master card, in the order in which they were received.
  const std::vector<std::shared_ptr<Card>>& Cards() const { return cards_; }
  // Null for a card that the player doesn't have.
  std::shared_ptr<Card> FindCardByUserCardId(wire::Id<wire::UserCard> user_card) const;
  std::shared_ptr<Card> FindCardByMasterId(wire::Id<wire::Card> card) const;

  // Update some cards from a reply. Each gets a new record, which replaces the old one.
  void Update(const wire::List<wire::UserCard>& cards);
  void Update(const wire::UserCard& card);

 private:
  std::vector<std::shared_ptr<Card>> cards_;
};

}  // namespace state
