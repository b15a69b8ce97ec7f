/*
 * Builds a grid with one cell for each visible card of the master table, owned or not, and
 * arranges these cells in place. Init creates them once and ends with a first call of Arrange.
 * Arrange then stores the direction and the filter, hides or shows cells and hands the grid a new
 * comparison, without creating any cell again.
 */
#include "game/cards/clerk_list_ctrl.h"

#include "engine/object/description.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cards.h"

namespace game {

void ClerkListCtrl::Describe(Description& d) {
  d.Fields<&ClerkListCtrl::Scroll_, &ClerkListCtrl::Grid_, &ClerkListCtrl::ButtonSortExec_,
           &ClerkListCtrl::ButtonSortRelease_, &ClerkListCtrl::ButtonFavoriteExec_,
           &ClerkListCtrl::ButtonFavoriteRelease_>();
  d.Handlers<&ClerkListCtrl::OnClickSortExec, &ClerkListCtrl::OnClickSortRelease,
             &ClerkListCtrl::OnClickFavoriteExec, &ClerkListCtrl::OnClickFavoriteRelease>();
}
COMPONENT(ClerkListCtrl)

Routine ClerkListCtrl::Init(uint64_t) {
  using enum ClerkSelectCardItem::Mode;
  const auto& cards = *GameDataInfo::Inst().CafeInfo->CharaData;
  std::vector<std::shared_ptr<CharacterData>> all;
  // The master table decides which cards appear; the player's data only replaces a created card
  // with the owned one. Null results and invisible cards are skipped.
  for (const wire::Card& row : master::Table<wire::Card>()) {
    const auto owned = cards.GetMasterData(row._id);
    auto card = owned ? owned : CharacterData::CreateCharacter(row._id, 1);
    if (card && card->IsVisible) all.push_back(std::move(card));
  }
  // Waiting here keeps the local list alive while the callback refers to it.
  co_await FillGrid(Grid_, all.size(), [&](size_t i) {
    const uint64_t id = all[i]->CharacterId;
    const auto mode = cards.GetMasterData(id) ? ClerkList : ClerkListBlack;
    // A tap opens the details by id, copied because the list is gone by then. Cells in
    // ClerkListBlack mode get the listener too, but their button is disabled when they are set up.
    ClerkSelectCardItem::Create(mode, all[i], Grid_->object()).Button().click.Add(Guard(this, [this, id] {
      Manager().CreateNewView(ClerkViewManager::EView::Detail, id);
    }));
  });
  Arrange(false, false);
}

void ClerkListCtrl::Arrange(bool isDescending, bool onlyFavorites) {
  order_.is_descending = isDescending;
  only_favorites_ = onlyFavorites;
  ButtonSortExec_->SetActive(isDescending);
  ButtonSortRelease_->SetActive(!isDescending);
  ButtonFavoriteExec_->SetActive(!onlyFavorites);
  ButtonFavoriteRelease_->SetActive(onlyFavorites);

  const auto card_of = [](const Object& cell) -> const CharacterData& {
    return cell.Get<ClerkSelectCardItem>()->Card();
  };
  for (const auto& cell : Grid_->object().children()) {
    // Without the filter, the test ends before the card is read, and each cell is shown.
    cell->SetActive(!onlyFavorites || card_of(*cell).IsFavorite);
  }
  // Captures the order by value, so each call of Arrange has to pass a new comparison.
  Grid_->SetOrder(
      [=, order = order_](const Object& a, const Object& b) { return order(card_of(a), card_of(b)); });
  Scroll_->Reset();
  Grid_->Reposition();
}

}  // namespace game
