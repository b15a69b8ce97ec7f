/*
 * Builds a paged, sortable list of the owned cards. Show makes the pages and cells, collects the
 * cells in cards_ and then calls Sort, which reorders cards_ and lets PlaceCards move the cells to
 * match. Later taps on the sort buttons take the same path, so cards_ gives the order on the
 * screen.
 */
#include "game/cards/card_choice_view.h"

#include "engine/ui/layouts.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/ui_button_ex.h"
#include "state/cafe/cafe_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/player/game_data_info.h"

namespace game {

constexpr size_t kCardsOnPage = 4;

COMPONENT(CardChoiceView)

Routine CardChoiceView::Show(ClerkCardView::Use use) {
  const auto owned = state::GameDataInfo::Inst().cafe_info->cards->Cards();
  // Rounds up: 9 cards need (9 + 3) / 4 = 3 pages, and no cards need none.
  const size_t pages = (owned.size() + kCardsOnPage - 1) / kCardsOnPage;
  Object& root = Pages_->object();
  for (size_t i = 0; i < pages; ++i) Instantiate(PageLayout_, &root);
  co_await FillGrid(Pages_, owned.size(), [&](size_t i) {
    auto& cell = ClerkCardView::Create(use, owned[i], *root.children()[i / kCardsOnPage]);
    // Each handler keeps its own pointer to the card, so later sorting doesn't change what a tap
    // reports. did_select and did_long_press must be set before a tap, because calling an empty
    // std::function throws.
    cell.Button().click.Add(Guard(this, [this, card = owned[i]] { did_select(*card); }));
    cell.Button().on_long_press.Add(Guard(this, [this, card = owned[i]] { did_long_press(*card); }));
    cards_.push_back(cell);
  });
  Pager_->Refresh();
  // The first order takes the same path as a tap, so did_sort is called here too if it is set.
  Sort(use == ClerkCardView::Use::Partner ? state::CardOrder::Key::Score : state::CardOrder::Key::Rarity);
}

void CardChoiceView::PlaceCards() {
  const auto& pages = Pages_->object().children();
  for (size_t i = 0; i < cards_.size(); ++i) {
    Object& page = *pages[i / kCardsOnPage];
    Object& cell = cards_[i]->object();
    cell.SetParent(&page);
    // Card 5, counted from 0, goes to page 5 / 4 = 1, place 5 % 4 = 1.
    cell.SetPosition({page.Get<Grid>()->PlaceOf(i % kCardsOnPage, kCardsOnPage), 0});
  }
  Pager_->JumpTo(0);
}

void CardChoiceView::Sort(state::CardOrder::Key key) {
  order_ = order_.Pressed(key);
  // The key's number is the index of its button, so ButtonSort_ must keep the order of the Key
  // values.
  for (size_t i = 0; i < ButtonSort_.size(); ++i) ButtonSort_[i]->SetLit(i == static_cast<size_t>(key));
  std::ranges::sort(cards_, [this](const auto& a, const auto& b) { return order_(a->Card(), b->Card()); });
  PlaceCards();
  if (did_sort) did_sort();
}

}  // namespace game
