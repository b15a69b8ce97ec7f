#include "state/cards/card_order.h"

#include "state/cards/character_data.h"

namespace game {
namespace {

int64_t ValueOf(const CharacterData& card, CardOrder::Key key) {
  switch (key) {
    case CardOrder::Key::Score:
      return card.PuzzleBaseScore();
    case CardOrder::Key::Rarity:
      return card.Rarity;
    case CardOrder::Key::Level:
      return card.Lv;
    case CardOrder::Key::Date:
      return card.ValidDate.ticks;
    case CardOrder::Key::Id:
      return static_cast<int64_t>(card.CharacterId);
  }
  return 0;
}

}  // namespace

bool CardOrder::operator()(const CharacterData& a, const CharacterData& b) const {
  const int64_t of_a = ValueOf(a, key), of_b = ValueOf(b, key);
  if (of_a != of_b) return is_descending ? of_a > of_b : of_a < of_b;
  return a.CharacterId < b.CharacterId;
}

}  // namespace game
