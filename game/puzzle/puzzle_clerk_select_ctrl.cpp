/*
 * Lets the player pick the puzzle partner from a list of cards or by turning pages, and saves the
 * choice on the way back. Init picks a starting card, waits for the list and then sets up the
 * pages in the list's order. Taps reach OnSelect directly and page turns reach it through
 * ShowNext; it updates selected_, the page, the marks and the details together. OnBackView sends
 * the result, but only if it differs from the stored partner.
 */
#include "game/puzzle/puzzle_clerk_select_ctrl.h"

#include "engine/object/description.h"
#include "game/api/puzzle_api.h"
#include "game/cards/clerk_select_view.h"
#include "game/puzzle/puzzle_clerk_status_view.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/character_data.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"

namespace game {

void PuzzleClerkSelectCtrl::Describe(Description& d) {
  // The description learns of the fields and the handler here, so new ones have to be added to
  // these lists.
  d.Fields<&PuzzleClerkSelectCtrl::Cards_, &PuzzleClerkSelectCtrl::Partners_,
           &PuzzleClerkSelectCtrl::StatusView_>();
  d.Handlers<&PuzzleClerkSelectCtrl::OnClickOpenClerkList>();
}
COMPONENT(PuzzleClerkSelectCtrl)

Routine PuzzleClerkSelectCtrl::Init(uint64_t) {
  const auto& cards = GameDataInfo::Inst().CafeInfo->CharaData->PossessionCharaData();
  selected_ = GameDataInfo::Inst().StageInfo->IdActiveCharacterData();
  if (!selected_ && !cards.empty()) selected_ = cards.front();
  StatusView_->SetCharaData(selected_.get());
  // Init goes on after this message. With no cells, neither Index() nor the marking loop looks
  // into the null selected_.
  if (!selected_) UIDialog_Yes::Open("所属している店員が一人もいません。");

  Cards_->DidSelect = Bind(this, &PuzzleClerkSelectCtrl::OnSelect);
  Cards_->DidLongPress = Guard(this, [this](const CharacterData& card) {
    Manager().CreateNewView(ClerkViewManager::EView::Detail, card.CharacterId);
  });
  // The wait must come before Index() below, which searches the cells that this call sets up.
  co_await Cards_->Init(ClerkSelectCardItem::Mode::PazzleClerkSelect);
  Partners_->WhenTurned = [this] { return ShowNext(); };
  Partners_->Init(static_cast<int>(cards.size()), Index());
  Cards_->DidSort = Guard(this, [this] { Partners_->SetIndexCurrent(Index()); });
  UpdateCharaData();
}

int PuzzleClerkSelectCtrl::Index() const {
  const auto& cells = Cards_->Cards();
  // Cells are compared by CharacterId, in the order shown now. The first cell gives 0.
  const auto found = std::ranges::find_if(
      cells, [this](const auto& cell) { return cell->Card().CharacterId == selected_->CharacterId; });
  return static_cast<int>(found - cells.begin());
}

void PuzzleClerkSelectCtrl::OnSelect(const CharacterData& card) {
  selected_ = GameDataInfo::Inst().CafeInfo->CharaData->GetMasterData(card.CharacterId);
  Partners_->SetIndexCurrent(Index());
  UpdateCharaData();
}

Routine PuzzleClerkSelectCtrl::ShowNext() {
  // Cells and pages share one order, which DidSort restores after sorting, so the page number
  // picks the cell.
  OnSelect(Cards_->Cards()[static_cast<size_t>(Partners_->IndexCurrent())]->Card());
  co_return;
}

void PuzzleClerkSelectCtrl::UpdateCharaData() {
  for (const auto& cell : Cards_->Cards())
    cell->SetActiveSelectMark(cell->Card().CharacterId == selected_->CharacterId);
  StatusView_->SetCharaData(selected_.get());
}

Routine PuzzleClerkSelectCtrl::OnBackView() {
  // Leaving without a change costs no request. ServerUniqueId is what gets stored, while the list
  // goes by CharacterId.
  if (!selected_ || selected_->ServerUniqueId == GameDataInfo::Inst().StageInfo->PuzzleCharacterId) co_return;
  co_await PuzzleApi::SetPuzzleCard(selected_->ServerUniqueId);
}

}  // namespace game
