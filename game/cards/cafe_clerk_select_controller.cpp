// The screen on which the player puts the café's decks together.

#include "game/api/clerk_api.h"
#include "game/cards/cafe_clerk_select_deck_view.h"
#include "game/cards/clerk_screens.h"
#include "game/cards/clerk_select_view.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cards/cafe_clerk_select_model.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/user_cards.h"

namespace game {

using Arrival = CafeClerkSelectDeckView::Arrival;

// Above a deck, which a flick changes for the next one; below all cards. A tap brings a card into the deck or
// out of it. A deck is saved when the player leaves it, whichever way.
class CafeClerkSelectController : public ClerkScreenBase {
 public:
  Routine Show() override;
  Routine Finish() override { return Save(); }

  HANDLER(OnStrengthInfoClick) { Open(ShowDeckEffects{model_.GetDeckEfficacy()}); }
  HANDLER(OnSetMainDeckClick) {
    if (!main_deck_.IsRunning()) main_deck_ = Start(SetMainDeck());
  }
  HANDLER(OnClickOpenClerkList) { Screens().Show(ClerkScreen::List); }

 private:
  void OnSelect(const state::CardData& card, Arrival arrival);
  void OnChangeDeckName(std::string name);
  Routine ShowNextDeck();
  Routine SetMainDeck();
  // Sends what has changed, if anything has. Then the deck is as the server has it.
  Routine Save();
  void ShowDeck(Arrival arrival);

  FIELDS(Ref<ClerkSelectView>, Cards_);
  FIELDS(Ref<SwipeView>, Decks_);
  FIELDS(Ref<CafeClerkSelectDeckView>, DeckView_);
  state::CafeClerkSelectModel model_;
  bool is_saving_ = false;
  RoutineHandle main_deck_;
};
COMPONENT(CafeClerkSelectController)

Routine CafeClerkSelectController::Show() {
  const auto show_detail =
      Guard(this, [this](const state::CardData& card) { Screens().ShowCard(card.card_id); });
  DeckView_->did_tap = Guard(this, [this](const state::CardData& card) { OnSelect(card, Arrival::Quiet); });
  DeckView_->did_long_tap = show_detail;
  DeckView_->did_name = Bind(this, &CafeClerkSelectController::OnChangeDeckName);
  DeckView_->MakePlaces(model_.DeckMembersMax());

  Decks_->when_turned = [this] { return ShowNextDeck(); };
  Decks_->Init(state::GameDataInfo::Inst().deck->MaxCafeDeck(), model_.SelectedDeckIndex());

  Cards_->did_select =
      Guard(this, [this](const state::CardData& card) { OnSelect(card, Arrival::Cheering); });
  Cards_->did_long_press = show_detail;
  co_await Cards_->Show(ClerkSelectCardItem::Mode::CafeClerkSelect);
  ShowDeck(Arrival::Cheering);
}

void CafeClerkSelectController::ShowDeck(Arrival arrival) {
  DeckView_->Show(model_, arrival);
  for (const auto& cell : Cards_->Cards()) {
    const bool is_member = model_.IsMember(cell->Card());
    cell->SetActiveSelectMark(is_member);
    cell->SetSameCharacterMask(!is_member && model_.IsPersonThere(cell->Card()));
  }
}

void CafeClerkSelectController::OnSelect(const state::CardData& card, Arrival arrival) {
  if (model_.ToggleCard(card.card_id)) ShowDeck(arrival);
}

void CafeClerkSelectController::OnChangeDeckName(std::string name) {
  if (!model_.SetName(std::move(name))) return ShowDeck(Arrival::Quiet);
  Start([this]() -> Routine {
    // The tap that ended the writing may be one that saves the deck itself.
    co_await Seconds(0.3f);
    co_await Save();
  });
}

Routine CafeClerkSelectController::ShowNextDeck() {
  co_await Save();
  model_.Select(Decks_->page());
  ShowDeck(Arrival::Quiet);
}

Routine CafeClerkSelectController::Save() {
  co_await Until([this] { return !is_saving_; });
  if (!model_.IsChanged()) co_return;
  is_saving_ = true;
  co_await ClerkApi::SetCafeDeck(model_.SelectedDeckIndex(), model_.Name(), model_.GetUpdateDeckInfo());
  is_saving_ = false;
  model_.Select(model_.SelectedDeckIndex());
  ShowDeck(Arrival::Quiet);
}

Routine CafeClerkSelectController::SetMainDeck() {
  const auto deck = state::GameDataInfo::Inst().deck->GetCafeDeckByIndex(model_.SelectedDeckIndex());
  if (!deck) co_return;
  co_await ClerkApi::SetMainDeck(deck->_id);
  co_await Save();
  ShowDeck(Arrival::Quiet);
  if (model_.IsMainDeck()) UIDialogYes::Open(model_.Name() + "が、\nお店に出ます！");
}

}  // namespace game
