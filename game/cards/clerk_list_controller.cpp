// The staff book.

#include "engine/ui/layouts.h"
#include "engine/ui/scroll.h"
#include "game/cards/clerk_select_card_item.h"
#include "game/cards/clerk_view_manager.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/cafe/cafe_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/cards/card_order.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {

// Everybody who may ever work here: the player's own staff, and as shadows those who are still to be found.
class ClerkListController : public ClerkViewManagedBase {
 public:
  Routine Show(wire::Id<wire::Card>) override;

  // Each of the four handlers changes one setting and passes the other on as it stands, so sorting
  // keeps the filter and filtering keeps the direction.
  HANDLER(OnClickSortExec) { Arrange(true, only_favorites_); }
  HANDLER(OnClickSortRelease) { Arrange(false, only_favorites_); }
  HANDLER(OnClickFavoriteExec) { Arrange(order_.is_descending, true); }
  HANDLER(OnClickFavoriteRelease) { Arrange(order_.is_descending, false); }

 private:
  void Arrange(bool is_descending, bool only_favorites);

  FIELDS(Ref<engine::Scroll>, Scroll_);
  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<Object>, ButtonSortExec_, ButtonSortRelease_, ButtonFavoriteExec_, ButtonFavoriteRelease_,
         NoFavorites_);
  state::CardOrder order_;
  bool only_favorites_ = false;
};
COMPONENT(ClerkListController)

Routine ClerkListController::Show(wire::Id<wire::Card>) {
  using enum ClerkSelectCardItem::Mode;
  // Kept as a reference for the whole routine, as it is asked again for each cell below.
  const auto& cards = *state::GameDataInfo::Inst().cafe_info->cards;
  std::vector<std::shared_ptr<state::CardData>> all;
  for (const wire::Card& row : state::master::Table<wire::Card>()) {
    const auto owned = cards.GetCardByMasterId(row._id);
    // A card that the player lacks is created from its master id, so that both kinds can go
    // through the same cell code.
    auto card = owned ? owned : state::CardData::Create(row._id, 1);
    if (card && card->is_visible) all.push_back(std::move(card));
  }
  // The callback borrows the local list by reference. That holds because this routine waits here
  // until the grid is filled.
  co_await FillGrid(Grid_, all.size(), [&](size_t i) {
    const auto id = all[i]->card_id;
    // The list mixes owned and created cards, so ownership is looked up again to choose the mode.
    const auto mode = cards.GetCardByMasterId(id) ? ClerkList : ClerkListBlack;
    // The click listener outlives this routine, so it takes a copy of the id and no reference to
    // the list.
    ClerkSelectCardItem::Create(mode, all[i], Grid_->object()).Button().click.Add(Guard(this, [this, id] {
      Manager().Show(ClerkScreen::Detail, id);
    }));
  });
  // Has to follow the filling, since it works on the cells that are in the grid: ascending, and
  // without the filter.
  Arrange(false, false);
}

void ClerkListController::Arrange(bool is_descending, bool only_favorites) {
  order_.is_descending = is_descending;
  only_favorites_ = only_favorites;
  ButtonSortExec_->SetActive(is_descending);
  ButtonSortRelease_->SetActive(!is_descending);
  // Of this pair, the button whose tap would change the filter is the active one.
  ButtonFavoriteExec_->SetActive(!only_favorites);
  ButtonFavoriteRelease_->SetActive(only_favorites);

  const auto card_of = [](const Object& cell) -> const state::CardData& {
    return cell.Get<ClerkSelectCardItem>()->Card();
  };
  // Turns false at the first listed cell. With three cards and no favourite among them it stays
  // true under the filter, and the notice appears.
  bool is_empty = true;
  for (const auto& cell : Grid_->object().children()) {
    const bool is_listed = !only_favorites || card_of(*cell).is_favorite;
    cell->SetActive(is_listed);
    if (is_listed) is_empty = false;
  }
  NoFavorites_->SetActive(is_empty);
  // The comparison holds its own copy of the order, so a change to order_ has no effect on the
  // grid until SetOrder is called again.
  Grid_->SetOrder(
      [=, order = order_](const Object& a, const Object& b) { return order(card_of(a), card_of(b)); });
  Scroll_->Reset();
  Grid_->Reposition();
}

}  // namespace game
