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

// A draft of one deck. It begins as the server has it; whoever shows it sends it there.
class CafeClerkSelectModel {
 public:
  // What the server is told of a deck: its places in order, 0 for an empty one.
  struct Places {
    std::vector<wire::Id<wire::UserCard>> user_card_ids;
    std::vector<wire::Id<wire::Card>> card_ids;
  };

  // With the main deck, or else the first.
  CafeClerkSelectModel();

  // Takes up another deck, and forgets what wasn't saved.
  void Select(int deck_index);
  int SelectedDeckIndex() const { return index_; }
  bool IsMainDeck() const;
  // How many the café's level lets work.
  int DeckMembersMax() const;

  const std::string& Name() const { return name_; }
  // False for a name that can't be used; then the old one stays.
  bool SetName(std::string name);

  // The members, by their master cards and as cards.
  const std::vector<wire::Id<wire::Card>>& SelectedDeck() const { return deck_; }
  std::vector<std::shared_ptr<CardData>> GetCurrentDeckList() const;
  bool IsMember(const CardData& card) const;
  // Somebody in the deck is the same person, maybe on another card.
  bool IsPersonThere(const CardData& card) const;
  // Takes a card in, or out if it is a member. False if the deck is full.
  bool ToggleCard(wire::Id<wire::Card> card);

  // Whether the server has another name or other members. The order alone doesn't count.
  bool IsChanged() const;
  Places GetUpdateDeckInfo() const;

  // What the members' specialties do together, food by food.
  std::vector<std::string> GetDeckEfficacy() const;

 private:
  int index_ = 0;
  std::string name_;
  std::vector<wire::Id<wire::Card>> deck_;
};

}  // namespace state
