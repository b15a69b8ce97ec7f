/*
 * Edits a copy of one deck: its index, its name and the master card ids of its members. Select()
 * fills the copy from the player's stored decks, SetName() and Toggle() change just the copy, and
 * IsChanged() compares the two. AllPlaces() turns the copy into the lists for the server. Cards
 * are looked up by id on each call instead of being held here.
 */
#include "state/cards/deck_draft.h"

#include <algorithm>
#include <utility>

#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/decks.h"
#include "state/player/player.h"
#include "state/player/string_checker.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/user_cards.h"

namespace state {
namespace {

std::string NameOf(int deck_index) {
  const auto deck = ThePlayer().decks->FindCafeDeckByIndex(deck_index);
  return deck ? deck->_name : "";
}

}  // namespace

DeckDraft::DeckDraft() {
  // Without a main deck the index is -1, which max() turns into 0. If there are no decks at all,
  // the draft starts with an empty name and no members.
  Select(std::max(ThePlayer().decks->GetCafeMainDeckIndex(), 0));
}

void DeckDraft::Select(int deck_index) {
  index_ = deck_index;
  name_ = NameOf(deck_index);
  deck_.clear();
  for (const auto& member : ThePlayer().decks->GetDeckMemberByIndex(deck_index)) {
    // Empty places are skipped, so the draft closes gaps: card, empty, card becomes two
    // neighbouring members.
    if (member->_user_card_id != 0) deck_.push_back(member->_card_id);
  }
}

bool DeckDraft::IsMainDeck() const {
  return index_ == ThePlayer().decks->GetCafeMainDeckIndex();
}

int DeckDraft::MostMembers() const {
  const auto* level = master::Find(&wire::Level::_level, ThePlayer().user->status.cafe_level);
  // Without a row for the café's level the limit is 0, and Toggle() can then remove cards but not
  // add them.
  return level ? level->_cafe_deck_clerk_limit : 0;
}

bool DeckDraft::SetName(std::string name) {
  if (!StringChecker::IsValidNameCardDeck(name)) return false;
  name_ = std::move(name);
  return true;
}

std::vector<std::shared_ptr<Card>> DeckDraft::Members() const {
  std::vector<std::shared_ptr<Card>> cards;
  for (const auto id : deck_) {
    // An id without a card among the player's is left out, so the result can be shorter than
    // CardIds().
    if (auto card = ThePlayer().cafe->cards->FindCardByMasterId(id)) cards.push_back(std::move(card));
  }
  return cards;
}

bool DeckDraft::IsMember(const Card& card) const {
  return std::ranges::find(deck_, card.card_id) != deck_.end();
}

bool DeckDraft::HasPersonOf(const Card& card) const {
  return std::ranges::any_of(Members(),
                             [&](const auto& member) { return member->clerk_id == card.clerk_id; });
}

bool DeckDraft::Toggle(wire::Id<wire::Card> card) {
  // Removal comes before the limit check, so that a member can be taken out of a full deck.
  if (std::erase(deck_, card) > 0) return true;
  if (static_cast<int>(deck_.size()) >= MostMembers()) return false;
  deck_.push_back(card);
  return true;
}

bool DeckDraft::IsChanged() const {
  return name_ != NameOf(index_) || ThePlayer().decks->HasOtherCards(index_, deck_);
}

DeckDraft::Places DeckDraft::AllPlaces() const {
  Places places;
  for (const auto& card : Members()) {
    places.user_card_ids.push_back(card->user_card_id);
    places.card_ids.push_back(card->card_id);
  }
  // Covers the stored places too, so that removed members are sent as empty ones. With 5 stored
  // places and 3 drafted cards, both lists get 5 entries, the last two 0. The count is at least
  // deck_.size(), so resizing cuts off no member.
  const size_t count = std::max(deck_.size(), ThePlayer().decks->GetDeckMemberByIndex(index_).size());
  places.user_card_ids.resize(count);
  places.card_ids.resize(count);
  return places;
}

std::vector<std::string> DeckDraft::EffectLines() const {
  std::vector<SpecialEfficacy> by_food;
  for (const auto& card : Members()) {
    for (const SpecialEfficacy& bundle : card->efficacy) {
      // Bundles for the same food are merged: two cards that add 1 and 2 dishes with one food give
      // a single bundle with 3.
      const auto same = std::ranges::find(by_food, bundle.need_food, &SpecialEfficacy::need_food);
      if (same == by_food.end()) {
        by_food.push_back(bundle);
      } else {
        *same = *same + bundle;
        // A sum comes back without a food. Unless it is restored, the next bundle for this food
        // finds no match, and the text speaks of all dishes.
        same->need_food = bundle.need_food;
      }
    }
  }
  std::vector<std::string> lines;
  for (const SpecialEfficacy& bundle : by_food) {
    // The titles are dropped. A bundle that both saves time and adds dishes gives two lines.
    for (auto& [title, text] : bundle.GetSkillCommentDetail()) lines.push_back(std::move(text));
  }
  return lines;
}

}  // namespace state
