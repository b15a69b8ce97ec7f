#pragma once
// The order in which lists show staff cards.

namespace state {

class CardData;

// Tells whether one card stands before another, for std::ranges::sort. Equal ones stand by their number, the
// smaller first.
struct CardOrder {
  enum class Key { Score, Rarity, Level, Date, Id };

  Key key = Key::Id;
  bool is_descending = false;

  bool operator()(const CardData& a, const CardData& b) const;

  // The order after a press on the button of a key: the highest first, and the other way round at each
  // further press.
  CardOrder Pressed(Key pressed) const { return {pressed, pressed != key || !is_descending}; }
};

}  // namespace state
