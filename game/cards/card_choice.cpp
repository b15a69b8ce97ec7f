/*
 * Spreads the player's cards over pages of four and sorts them across all pages. Show makes pages
 * and cells once; Sort then orders the list of cells, and PlaceCards moves them to their new
 * pages.
 */
#include "game/cards/card_choice.h"

#include <algorithm>

#include "engine/ui/layouts.h"
#include "game/uikit/game_button.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"

namespace game {

constexpr size_t kCardsOnPage = 4;

COMPONENT(CardChoice)

Routine CardChoice::Show(ClerkCard::Use use) {
  const auto owned = state::ThePlayer().cafe->cards->Cards();
  // Rounds up: 9 cards need (9 + 3) / 4 = 3 pages, 8 need 2, and none need none.
  const size_t pages = (owned.size() + kCardsOnPage - 1) / kCardsOnPage;
  Object& root = Pages_->object();
  // The pages must exist before the cells, which are created right on them.
  for (size_t i = 0; i < pages; ++i) Instantiate(PageLayout_, &root);
  co_await FillGrid(Pages_, owned.size(), [&](size_t i) {
    auto& cell = ClerkCard::Create(use, owned[i], *root.children()[i / kCardsOnPage]);
    cell.Button().click.Add(Guard(this, [this, card = owned[i]] { did_select(*card); }));
    cell.Button().on_long_press.Add(Guard(this, [this, card = owned[i]] { did_long_press(*card); }));
    cards_.push_back(cell);
  });
  Pager_->Refresh();
  Sort(use == ClerkCard::Use::Partner ? state::CardOrder::Key::Score : state::CardOrder::Key::Rarity);
}

void CardChoice::PlaceCards() {
  const auto& pages = Pages_->object().children();
  for (size_t i = 0; i < cards_.size(); ++i) {
    Object& page = *pages[i / kCardsOnPage];
    Object& cell = cards_[i]->object();
    cell.SetParent(&page);
    // The cell at index 6 goes to page 1, place 2.
    cell.SetPosition({page.Get<Grid>()->PlaceOf(i % kCardsOnPage, kCardsOnPage), 0});
  }
  Pager_->JumpTo(0);
}

void CardChoice::Sort(state::CardOrder::Key key) {
  order_ = order_.Pressed(key);
  // Relies on the buttons being in the order of the Key values.
  for (size_t i = 0; i < ButtonSort_.size(); ++i) ButtonSort_[i]->SetLit(i == static_cast<size_t>(key));
  std::ranges::sort(cards_, [this](const auto& a, const auto& b) { return order_(a->Card(), b->Card()); });
  PlaceCards();
  if (did_sort) did_sort();
}

}  // namespace game
