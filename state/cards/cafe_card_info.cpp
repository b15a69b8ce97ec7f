/*
 * Holds the player's cards as a list of shared CardData records: each card in a reply becomes a
 * new record, which takes the place of the one with the same card_id or joins the end. Lookups
 * scan that list.
 */
#include "state/cards/cafe_card_info.h"

#include <algorithm>

#include "state/cards/card_data.h"
#include "wire/structures/user_cards.h"

namespace state {
namespace {

// Id is deduced from both the field and the value, so looking for one kind of id in the other's
// field doesn't compile.
template <typename Id>
std::shared_ptr<CardData> Find(const std::vector<std::shared_ptr<CardData>>& cards, Id CardData::*id,
                               Id value) {
  const auto found = std::ranges::find_if(cards, [&](const auto& card) { return (*card).*id == value; });
  return found == cards.end() ? nullptr : *found;
}

}  // namespace

std::shared_ptr<CardData> CafeCardInfo::GetCardByUserCardId(wire::Id<wire::UserCard> user_card) const {
  return Find(cards_, &CardData::user_card_id, user_card);
}

std::shared_ptr<CardData> CafeCardInfo::GetCardByMasterId(wire::Id<wire::Card> card) const {
  return Find(cards_, &CardData::card_id, card);
}

void CafeCardInfo::UpdateData(const wire::List<wire::UserCard>& cards) {
  for (const auto& card : cards) UpdateData(*card);
}

void CafeCardInfo::UpdateData(const wire::UserCard& card) {
  auto news = CardData::Create(card);
  // Nothing is stored for a card without a record, so Find may dereference every entry.
  if (!news) return;
  const auto held =
      std::ranges::find_if(cards_, [&](const auto& owned) { return owned->card_id == news->card_id; });
  if (held == cards_.end()) {
    cards_.push_back(std::move(news));
  } else {
    *held = std::move(news);
  }
}

}  // namespace state
