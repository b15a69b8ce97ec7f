/*
 * Keeps the list of owned cards up to date from replies and finds cards in it by either id; a new
 * record takes over the position of the old one, so the list's order survives updates.
 */
#include "state/cards/cafe_cards.h"

#include <algorithm>
#include <utility>

#include "state/cards/card.h"
#include "wire/structures/user_cards.h"

namespace state {
namespace {

template <typename Id>
std::shared_ptr<Card> Find(const std::vector<std::shared_ptr<Card>>& cards, Id Card::*id, Id value) {
  const auto found = std::ranges::find_if(cards, [&](const auto& card) { return (*card).*id == value; });
  return found == cards.end() ? nullptr : *found;
}

}  // namespace

std::shared_ptr<Card> CafeCards::FindCardByUserCardId(wire::Id<wire::UserCard> user_card) const {
  return Find(cards_, &Card::user_card_id, user_card);
}

std::shared_ptr<Card> CafeCards::FindCardByMasterId(wire::Id<wire::Card> card) const {
  return Find(cards_, &Card::card_id, card);
}

void CafeCards::Update(const wire::List<wire::UserCard>& cards) {
  for (const auto& card : cards) Update(*card);
}

void CafeCards::Update(const wire::UserCard& card) {
  auto news = Card::Create(card);
  // Skipping null here keeps null out of cards_, which both searches dereference unchecked.
  if (!news) return;
  // The match goes by master card, so a changed user_card_id still replaces the record instead of
  // adding a second one.
  const auto held =
      std::ranges::find_if(cards_, [&](const auto& owned) { return owned->card_id == news->card_id; });
  if (held == cards_.end()) {
    cards_.push_back(std::move(news));
  } else {
    *held = std::move(news);
  }
}

}  // namespace state
