// The screen on which the player chooses the partner for the puzzle.

#include "engine/object/description.h"
#include "game/api/puzzle_api.h"
#include "game/cards/card_choice_view.h"
#include "game/cards/clerk_screens.h"
#include "game/puzzle/puzzle_clerk_status_view.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cafe/cafe_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cards/card_data.h"
#include "state/player/game_data_info.h"
#include "state/puzzle/puzzle_stage_info.h"

namespace state {
class CardData;
}
namespace game {

class CardChoiceView;
class SwipeView;
class PuzzleClerkStatusView;

// The upper half shows the selected partner, whom a flick changes; the lower half shows all cards. The choice
// is saved when the player leaves the screen in any way.
class PuzzleClerkSelectController : public ClerkScreenBase {
 public:
  Routine Show() override;
  Routine Finish() override;

  HANDLER(OnClickBook) { Screens().Show(ClerkScreen::List); }

 private:
  // Taps and flicks both end here, so the page, the marks and the details stay in step.
  void OnSelect(const state::CardData& card);
  Routine ShowNext();
  void UpdateCard();
  // The index of the partner's card.
  int Index() const;

  FIELDS(Ref<CardChoiceView>, Cards_);
  // Its pages follow the order of the cells in Cards_, so a page number is also a cell index.
  FIELDS(Ref<SwipeView>, Partners_);
  FIELDS(Ref<PuzzleClerkStatusView>, StatusView_);
  std::shared_ptr<state::CardData> selected_;  // null only if the player owns no card
};

COMPONENT(PuzzleClerkSelectController)

Routine PuzzleClerkSelectController::Show() {
  const auto& cards = state::GameDataInfo::Inst().cafe_info->cards->Cards();
  selected_ = state::GameDataInfo::Inst().stage_info->ActiveCard();
  // Without an active partner the first card is preselected, and Finish saves it even if the
  // player touches nothing, unless its id is already the stored one.
  if (!selected_ && !cards.empty()) selected_ = cards.front();
  StatusView_->SetCard(selected_.get());
  if (!selected_) UIDialogYes::Open("所属している店員が一人もいません。");

  Cards_->did_select = Bind(this, &PuzzleClerkSelectController::OnSelect);
  Cards_->did_long_press =
      Guard(this, [this](const state::CardData& card) { Screens().ShowCard(card.card_id); });
  // Index() searches the cells, so the list has to be complete before the pages are set up.
  co_await Cards_->Show(ClerkCardView::Use::Partner);
  Partners_->when_turned = [this] { return ShowNext(); };
  Partners_->Init(static_cast<int>(cards.size()), Index());
  // Sorting moves the cells, so the selected card gets a new page. This is assigned after Init
  // because it sets a page.
  Cards_->did_sort = Guard(this, [this] { Partners_->SetPage(Index()); });
  UpdateCard();
}

// The position in the currently shown order: the third cell gives 2. A card that isn't among the
// cells gives the number of cells. With no cells the comparison never runs, so a null selected_ is
// not touched and the result is 0.
int PuzzleClerkSelectController::Index() const {
  const auto& cells = Cards_->Cards();
  const auto found = std::ranges::find_if(
      cells, [this](const auto& cell) { return cell->Card().card_id == selected_->card_id; });
  return static_cast<int>(found - cells.begin());
}

void PuzzleClerkSelectController::OnSelect(const state::CardData& card) {
  // The cell only passes a reference, so the shared pointer to keep is fetched from the player's
  // cards by id.
  selected_ = state::GameDataInfo::Inst().cafe_info->cards->GetCardByMasterId(card.card_id);
  Partners_->SetPage(Index());
  UpdateCard();
}

Routine PuzzleClerkSelectController::ShowNext() {
  // The page has already changed when this runs; OnSelect then brings the marks and the details up
  // to date.
  OnSelect(Cards_->Cards()[static_cast<size_t>(Partners_->page())]->Card());
  co_return;
}

void PuzzleClerkSelectController::UpdateCard() {
  // One pass sets the new mark and clears the old one.
  for (const auto& cell : Cards_->Cards()) cell->SetSelected(cell->Card().card_id == selected_->card_id);
  StatusView_->SetCard(selected_.get());
}

Routine PuzzleClerkSelectController::Finish() {
  // No request is sent if there is no card or the choice is already the stored one. The stored id
  // is compared with user_card_id, not with the card_id that the list uses.
  if (!selected_ || selected_->user_card_id == state::GameDataInfo::Inst().stage_info->puzzle_character_id)
    co_return;
  co_await PuzzleApi::SetPuzzleCard(selected_->user_card_id);
}

}  // namespace game
