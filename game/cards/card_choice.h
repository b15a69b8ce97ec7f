#pragma once
// The player's cards, to choose one.

#include <functional>
#include <vector>

#include "engine/object/description.h"
#include "game/cards/clerk_card.h"
#include "game/uikit/lists/pager.h"
#include "state/cards/card_order.h"

namespace game {

// Four cards on a page, below four buttons that sort them.
class CardChoice : public Component {
 public:
  // Creates the cards, a few in each frame, and ends when they appear together. Call it only once.
  Routine Show(ClerkCard::Use use);
  // In the order on the screen.
  const std::vector<Ref<ClerkCard>>& Cards() const { return cards_; }

  // Called when the player has tapped a card, or held it for a second.
  std::function<void(const state::Card& card)> did_select, did_long_press;
  // Called when the player has sorted the cards.
  std::function<void()> did_sort;

  // Sorts the cards by a key: the highest first; the next tap reverses the order.
  HANDLER(Sort, state::CardOrder::Key key);

 private:
  // Puts the cards on their pages, and the first page into the window.
  void PlaceCards();

  FIELDS(Ref<Pager>, Pager_);
  FIELDS(Ref<Grid>, Pages_);
  FIELDS(Template, PageLayout_);
  FIELDS(std::vector<Ref<Sprite>>, ButtonSort_);  // score, rarity, level, date

  std::vector<Ref<ClerkCard>> cards_;
  state::CardOrder order_;
};

}  // namespace game
