// The list of all cards.

#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "engine/ui/scroll.h"
#include "game/cards/clerk_card.h"
#include "game/cards/clerk_screens.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/cards/card_order.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {

// Shows the player's own cards, and all others as shadows.
class BookScreen : public ClerkScreenBase {
 public:
  Routine Show() override;

  // Reverses the order; switches between all cards and the favourites.
  HANDLER(OnOrder) {
    order_.is_descending = !order_.is_descending;
    Arrange();
  }
  HANDLER(OnChoice) {
    only_favorites_ = !only_favorites_;
    Arrange();
    // Either choice can be much shorter than the other, so the old scroll position would mean
    // nothing. OnOrder keeps the position, since the number of cells stays the same.
    Scroll_->Reset();
  }

 private:
  // Shows the selected cards in the selected order.
  void Arrange();

  FIELDS(Ref<engine::Scroll>, Scroll_);
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Label>, LabelOrder_, LabelChoice_);
  FIELDS(Ref<Object>, NoFavorites_);
  state::CardOrder order_;
  bool only_favorites_ = false;
};
COMPONENT(BookScreen)

Routine BookScreen::Show() {
  using enum ClerkCard::Use;
  // This reference and `all` live in the coroutine's frame, so the lambda below may refer to them
  // while FillGrid is awaited.
  const auto& cards = *state::ThePlayer().cafe->cards;
  std::vector<std::shared_ptr<state::Card>> all;
  for (const wire::Card& row : state::master::Table<wire::Card>()) {
    const auto owned = cards.FindCardByMasterId(row._id);
    // A card the player doesn't own gets a record made from the master table, so the grid can show
    // and sort it like the others.
    auto card = owned ? owned : state::Card::Create(row._id, 1);
    if (card && card->is_visible) all.push_back(std::move(card));
  }
  co_await FillGrid(Grid_, all.size(), [&](size_t i) {
    // The click handler outlives `all`, which ends with Show, so it keeps just the id.
    const auto id = all[i]->card_id;
    const auto use = cards.FindCardByMasterId(id) ? Book : Shadow;
    ClerkCard::Create(use, all[i], Grid_->object()).Button().click.Add(Guard(this, [this, id] {
      Screens().ShowCard(id);
    }));
  });
  Arrange();
  Scroll_->Reset();
}

void BookScreen::Arrange() {
  LabelOrder_->SetText(order_.is_descending ? "番号の逆順" : "番号順");
  LabelChoice_->SetText(only_favorites_ ? "お気に入り" : "ぜんいん");

  const auto card_of = [](const Object& cell) -> const state::Card& { return cell.Get<ClerkCard>()->Card(); };
  // Stays true if no cell is listed: with three cards and no favourite among them, the favourites
  // view hides all three and shows the note instead.
  bool is_empty = true;
  for (const auto& cell : Grid_->object().children()) {
    const bool is_listed = !only_favorites_ || card_of(*cell).is_favorite;
    cell->SetActive(is_listed);
    if (is_listed) is_empty = false;
  }
  NoFavorites_->SetActive(is_empty);
  // The comparator takes a copy of the order. A later change of `order_` has no effect on the grid
  // until Arrange runs again.
  Grid_->SetOrder(
      [=, order = order_](const Object& a, const Object& b) { return order(card_of(a), card_of(b)); });
  Grid_->Reposition();
}

}  // namespace game
