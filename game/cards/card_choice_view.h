#pragma once
// All cards of the player, to choose from.

#include "engine/object/description.h"
#include "game/cards/clerk_card_view.h"
#include "game/uikit/lists/pager.h"
#include "state/cards/card_order.h"

namespace game {

// Four cards a page, below four buttons that order them.
class CardChoiceView : public Component {
 public:
  // Makes the cards, a few in each frame, and ends when they appear together. Once only.
  Routine Show(ClerkCardView::Use use);
  // In the order in which they stand.
  const std::vector<Ref<ClerkCardView>>& Cards() const { return cards_; }

  // The player has tapped a card, or held it for a second.
  std::function<void(const state::CardData& card)> did_select, did_long_press;
  // The player has put the cards into another order.
  std::function<void()> did_sort;

  // Orders the cards by a key: the highest first, and the other way round at each further tap.
  HANDLER(Sort, state::CardOrder::Key key);

 private:
  // Puts the cards on their pages, and the first page into the window.
  void PlaceCards();

  FIELDS(Ref<Pager>, Pager_);
  FIELDS(Ref<Grid>, Pages_);
  FIELDS(Template, PageLayout_);
  FIELDS(std::vector<Ref<Sprite>>, ButtonSort_);  // score, rarity, level, date

  std::vector<Ref<ClerkCardView>> cards_;
  state::CardOrder order_;
};

}  // namespace game
