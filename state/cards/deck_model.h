#pragma once
// The café's decks while the player puts them together.

#include <memory>
#include <string>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace state {

class CardData;

// A draft of one deck. Select() begins it as the server has it. Who shows the draft sends it there:
// ClerkApi::SetCafeDeck(deck.Index(), deck.Name(), deck.AllPlaces()).
class DeckModel {
 public:
  // The places of a deck in their order, for the server. An empty one has 0 in both lists.
  struct Places {
    std::vector<wire::Id<wire::UserCard>> user_card_ids;
    std::vector<wire::Id<wire::Card>> card_ids;
  };

  // Begins with the main deck, or without one with the first.
  DeckModel();

  // Takes up a deck, counted from 0. What wasn't sent is lost.
  void Select(int deck_index);
  int Index() const { return index_; }
  bool IsMainDeck() const;
  // How many the café's level lets work.
  int MostMembers() const;

  const std::string& Name() const { return name_; }
  // False for a name that can't be used; then the old one stays.
  bool SetName(std::string name);

  // The members in their order, by their master cards and as cards.
  const std::vector<wire::Id<wire::Card>>& CardIds() const { return deck_; }
  std::vector<std::shared_ptr<CardData>> Members() const;
  bool IsMember(const CardData& card) const;
  // A member shows the same clerk, on this card or on another one.
  bool HasPersonOf(const CardData& card) const;
  // Takes a card in, or out if it is a member. False if the deck is full.
  bool Toggle(wire::Id<wire::Card> card);

  // Whether the server has another name or other members. The order alone doesn't count.
  bool IsChanged() const;
  Places AllPlaces() const;

  // What the members' specialties do together, food by food.
  std::vector<std::string> EffectLines() const;

 private:
  int index_ = 0;
  std::string name_;
  std::vector<wire::Id<wire::Card>> deck_;
};

}  // namespace state
