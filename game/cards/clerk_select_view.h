#pragma once
// All cards of the player, to choose from.

#include "engine/ui/scroll.h"
#include "game/cards/clerk_select_card_item.h"
#include "game/uikit/lists/page.h"
#include "game/uikit/lists/scrollable_sign_view.h"
#include "game/uikit/lists/ui_scroll_view_ex.h"
#include "state/cards/card_order.h"

namespace game {

// Four cards a page, in the order that the player likes.
class ClerkSelectView : public Component {
 public:
  static void Describe(Description& d);

  // Makes the cards, a few in each frame; they appear together.
  Routine Init(ClerkSelectCardItem::Mode mode);
  // In the order in which they stand.
  const std::vector<Ref<ClerkSelectCardItem>>& Cards() const { return cards_; }

  // A card was tapped, or held.
  std::function<void(const CardData& card)> did_select, did_long_press;
  // The cards stand in another order.
  std::function<void()> did_sort;

  void OnClickSortByScore() { Sort(CardOrder::Key::Score); }
  void OnClickSortByRarity() { Sort(CardOrder::Key::Rarity); }
  void OnClickSortByLevel() { Sort(CardOrder::Key::Level); }
  void OnClickSortByDate() { Sort(CardOrder::Key::Date); }

  void OnFrame(float delta) override;

 private:
  // To the next page, or with -1 to the one before.
  void Turn(int step);
  void Sort(CardOrder::Key key);
  // Puts the cards on their pages, and the first page into the window.
  void PlaceCards();

  Ref<Scroll> ScrollSelectClerkCard_;
  Ref<Grid> GridCardRoot_;
  Ref<UICenterOnChildEx> CenterOnChild_;
  Template LayoutGridCard_;
  std::vector<Ref<Sprite>> ButtonSort_;  // score, rarity, level, date
  Ref<ScrollableSignView> SelectScrollableSignLeft_, SelectScrollableSignRight_;
  Ref<Page> Page_;

  std::vector<Ref<ClerkSelectCardItem>> cards_;
  CardOrder order_;
};

}  // namespace game
