#pragma once
// The player's staff cards.

#include <cstdint>
#include <memory>
#include <vector>

#include "wire/id.h"
#include "wire/list.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace state {

class CardData;

class CafeCardInfo {
 public:
  // At most one for each master card, in the order in which they were received.
  const std::vector<std::shared_ptr<CardData>>& Cards() const { return cards_; }
  // Null for a card that the player doesn't have.
  std::shared_ptr<CardData> GetCardByUserCardId(wire::Id<wire::UserCard> user_card) const;
  std::shared_ptr<CardData> GetCardByMasterId(wire::Id<wire::Card> card) const;

  // Update some cards from a reply. Each gets a new record, which replaces the old one.
  void UpdateData(const wire::List<wire::UserCard>& cards);
  void UpdateData(const wire::UserCard& card);

 private:
  std::vector<std::shared_ptr<CardData>> cards_;
};

}  // namespace state
