// The screen on which the player chooses the partner for the puzzle.

#include <algorithm>
#include <memory>

#include "engine/object/description.h"
#include "game/api/puzzle_api.h"
#include "game/cards/card_choice.h"
#include "game/cards/clerk_screens.h"
#include "game/puzzle/chosen_partner.h"
#include "game/uikit/lists/swipe_view.h"
#include "game/uikit/windows/ok_window.h"
#include "state/cafe/cafe.h"
#include "state/cards/cafe_cards.h"
#include "state/cards/card.h"
#include "state/player/player.h"
#include "state/puzzle/puzzle_stages.h"

namespace game {

// The upper half shows the selected partner, whom a flick changes; the lower half shows all cards. The choice
// is saved when the player leaves the screen in any way.
class PartnerScreen : public ClerkScreenBase {
 public:
  Routine Show() override;
  Routine Finish() override;

  HANDLER(OnBook) { Screens().Show(ClerkScreen::Book); }

 private:
  void OnSelect(const state::Card& card);
  Routine ShowNext();
  void UpdateCard();
  // The index of the partner's card.
  int Index() const;

  FIELDS(Ref<CardChoice>, Cards_);
  FIELDS(Ref<SwipeView>, Partners_);
  FIELDS(Ref<ChosenPartner>, Partner_);
  std::shared_ptr<state::Card> selected_;  // null only if the player owns no card
};

COMPONENT(PartnerScreen)

Routine PartnerScreen::Show() {
  const auto& cards = state::ThePlayer().cafe->cards->Cards();
  selected_ = state::ThePlayer().stages->ActiveCard();
  if (!selected_ && !cards.empty()) selected_ = cards.front();
  Partner_->SetCard(selected_.get());
  if (!selected_) OkWindow::Open("所属している店員が一人もいません。");

  Cards_->did_select = Bind(this, &PartnerScreen::OnSelect);
  Cards_->did_long_press = Guard(this, [this](const state::Card& card) { Screens().ShowCard(card.card_id); });
  co_await Cards_->Show(ClerkCard::Use::Partner);
  Partners_->when_turned = [this] { return ShowNext(); };
  Partners_->Init(static_cast<int>(cards.size()), Index());
  Cards_->did_sort = Guard(this, [this] { Partners_->SetPage(Index()); });
  UpdateCard();
}

int PartnerScreen::Index() const {
  const auto& cells = Cards_->Cards();
  const auto found = std::ranges::find_if(
      cells, [this](const auto& cell) { return cell->Card().card_id == selected_->card_id; });
  return static_cast<int>(found - cells.begin());
}

void PartnerScreen::OnSelect(const state::Card& card) {
  selected_ = state::ThePlayer().cafe->cards->FindCardByMasterId(card.card_id);
  Partners_->SetPage(Index());
  UpdateCard();
}

Routine PartnerScreen::ShowNext() {
  OnSelect(Cards_->Cards()[static_cast<size_t>(Partners_->page())]->Card());
  co_return;
}

void PartnerScreen::UpdateCard() {
  for (const auto& cell : Cards_->Cards()) cell->SetSelected(cell->Card().card_id == selected_->card_id);
  Partner_->SetCard(selected_.get());
}

Routine PartnerScreen::Finish() {
  if (!selected_ || selected_->user_card_id == state::ThePlayer().stages->puzzle_character_id) co_return;
  co_await PuzzleApi::SetPuzzleCard(selected_->user_card_id);
}

}  // namespace game
