#pragma once
// All cards of the player, to choose from.

#include "engine/object/description.h"
#include "game/cards/clerk_select_card_item.h"
#include "game/uikit/lists/pager.h"
#include "state/cards/card_order.h"

namespace game {

// Four cards a page, in the order that the player likes.
class ClerkSelectView : public Component {
 public:
  // Makes the cards, a few in each frame; they appear together.
  Routine Show(ClerkSelectCardItem::Mode mode);
  // In the order in which they stand.
  const std::vector<Ref<ClerkSelectCardItem>>& Cards() const { return cards_; }

  // A card was tapped, or held.
  std::function<void(const state::CardData& card)> did_select, did_long_press;
  // The cards stand in another order.
  std::function<void()> did_sort;

  // The highest first, and the other way round at each further tap.
  HANDLER(Sort, state::CardOrder::Key key);

 private:
  // Puts the cards on their pages, and the first page into the window.
  void PlaceCards();

  FIELDS(Ref<Pager>, Pager_);
  FIELDS(Ref<Grid>, GridCardRoot_);
  FIELDS(Template, LayoutGridCard_);
  FIELDS(std::vector<Ref<Sprite>>, ButtonSort_);  // score, rarity, level, date

  std::vector<Ref<ClerkSelectCardItem>> cards_;
  state::CardOrder order_;
};

}  // namespace game
