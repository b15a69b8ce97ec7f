#pragma once
// The order in which lists show staff cards.

namespace state {

class Card;

// Compares cards for std::ranges::sort. Equal ones are ordered by id, the smaller first.
struct CardOrder {
  enum class Key { Score, Rarity, Level, Date, Id };

  Key key = Key::Id;
  bool is_descending = false;

  bool operator()(const Card& a, const Card& b) const;

  // The order after the player presses a key's button: the highest first; the next press reverses the order.
  CardOrder Pressed(Key pressed) const { return {pressed, pressed != key || !is_descending}; }
};

}  // namespace state
