/*
 * Compares two cards by turning the chosen key into a 64-bit number for each.
 */
#include "state/cards/card_order.h"

#include <cstdint>

#include "state/cards/card.h"

namespace state {
namespace {

int64_t ValueOf(const Card& card, CardOrder::Key key) {
  switch (key) {
    case CardOrder::Key::Score:
      return card.PuzzleBaseScore();
    case CardOrder::Key::Rarity:
      return card.rarity;
    case CardOrder::Key::Level:
      return card.level;
    case CardOrder::Key::Date:
      return card.valid_date.ticks;
    case CardOrder::Key::Id:
      return static_cast<int64_t>(uint64_t{card.card_id});
  }
  return 0;
}

}  // namespace

bool CardOrder::operator()(const Card& a, const Card& b) const {
  const int64_t of_a = ValueOf(a, key), of_b = ValueOf(b, key);
  if (of_a != of_b) return is_descending ? of_a > of_b : of_a < of_b;
  // The direction doesn't apply to ties: two cards of level 40 with ids 7 and 9 stay in that order
  // both ways. This keeps the result repeatable, as std::ranges::sort isn't stable.
  return a.card_id < b.card_id;
}

}  // namespace state
