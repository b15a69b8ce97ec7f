#include "game/cards/clerk_list_ctrl.h"

#include "engine/object/description.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/common/timer.h"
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
  Grid_->object().SetScale({0, 0, 0});  // until all are there
  CoroutineTimer budget;
  for (const wire::Card& row : master::Table<wire::Card>()) {
    const auto owned = cards.GetMasterData(row._id);
    const auto card = owned ? owned : CharacterData::CreateCharacter(row._id, 1);
    if (!card || !card->IsVisible) continue;
    auto& cell = ClerkSelectCardItem::Create(owned ? ClerkList : ClerkListBlack, card, Grid_->object());
    cell.Button().click.Add(Guard(this, [this, id = card->CharacterId] {
      Manager().CreateNewView(ClerkViewManager::EView::Detail, id);
    }));
    co_await budget.FrameStop();
  }
  Arrange(false, false);
  Grid_->object().SetScale({1, 1, 1});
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
    cell->SetActive(!onlyFavorites || card_of(*cell).IsFavorite);
  }
  Grid_->SetOrder(
      [=, order = order_](const Object& a, const Object& b) { return order(card_of(a), card_of(b)); });
  Scroll_->Reset();
  Grid_->Reposition();
}

}  // namespace game
