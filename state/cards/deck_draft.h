#pragma once
// Editing the café's decks.

#include <memory>
#include <string>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace state {

class Card;

// A draft of one deck. Select() loads the server's version. The screen sends the draft to the server with
// ClerkApi::SetCafeDeck(deck.Index(), deck.Name(), deck.AllPlaces()).
class DeckDraft {
 public:
  // The places of a deck in their order, for the server. An empty one has 0 in both lists.
  struct Places {
    std::vector<wire::Id<wire::UserCard>> user_card_ids;
    std::vector<wire::Id<wire::Card>> card_ids;
  };

  // Selects the main deck, or the first one if there is no main deck.
  DeckDraft();

  // Loads a deck, counted from 0. Changes that weren't sent are lost.
  void Select(int deck_index);
  int Index() const { return index_; }
  bool IsMainDeck() const;
  // How many clerks the café's level allows.
  int MostMembers() const;

  const std::string& Name() const { return name_; }
  // Returns false and keeps the old name if the new one isn't allowed.
  bool SetName(std::string name);

  // The members in order, as master card ids and as cards.
  const std::vector<wire::Id<wire::Card>>& CardIds() const { return deck_; }
  std::vector<std::shared_ptr<Card>> Members() const;
  bool IsMember(const Card& card) const;
  // Whether a member shows the same clerk, on this card or on another one.
  bool HasPersonOf(const Card& card) const;
  // Adds a card, or removes it if it is a member. False if the deck is full.
  bool Toggle(wire::Id<wire::Card> card);

  // Whether the name or the members differ from the server's. The order doesn't matter.
  bool IsChanged() const;
  Places AllPlaces() const;

  // The effects of all members' specialties together, one line for each food.
  std::vector<std::string> EffectLines() const;

 private:
  int index_ = 0;
  std::string name_;
  std::vector<wire::Id<wire::Card>> deck_;
};

}  // namespace state
