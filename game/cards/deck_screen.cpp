// The screen on which the player edits the café's decks.

#include <string>
#include <utility>

#include "game/api/clerk_api.h"
#include "game/cards/card_choice.h"
#include "game/cards/clerk_screens.h"
#include "game/cards/deck_editor.h"
#include "game/uikit/lists/swipe_view.h"
#include "game/uikit/windows/ok_window.h"
#include "state/cards/card.h"
#include "state/cards/deck_draft.h"
#include "state/cards/decks.h"
#include "state/player/player.h"
#include "state/story/bb_text.h"
#include "wire/structures/user_cards.h"

namespace game {

using Arrival = DeckEditor::Arrival;

// The upper half shows a deck, which a flick changes; the lower half shows all cards. A tap adds a card to
// the deck, or removes it. A deck is saved when the player leaves it in any way.
class DeckScreen : public ClerkScreenBase {
 public:
  Routine Show() override;
  Routine Finish() override { return Save(); }

  HANDLER(OnEffects) { Open(ShowDeckEffects{draft_.EffectLines()}); }
  HANDLER(OnMainDeck) { StartAlone(SetMainDeck()); }
  HANDLER(OnBook) { Screens().Show(ClerkScreen::Book); }

 private:
  void OnSelect(const state::Card& card, Arrival arrival);
  void OnChangeDeckName(std::string name);
  Routine ShowNextDeck();
  Routine SetMainDeck();
  // Sends the changes, if there are any. Afterwards the deck is the same as the server's.
  Routine Save();
  void ShowDeck(Arrival arrival);

  FIELDS(Ref<CardChoice>, Cards_);
  FIELDS(Ref<SwipeView>, Decks_);
  FIELDS(Ref<DeckEditor>, Deck_);
  state::DeckDraft draft_;
  bool is_saving_ = false;
};
COMPONENT(DeckScreen)

Routine DeckScreen::Show() {
  const auto show_detail = Guard(this, [this](const state::Card& card) { Screens().ShowCard(card.card_id); });
  Deck_->did_tap = Guard(this, [this](const state::Card& card) { OnSelect(card, Arrival::Quiet); });
  Deck_->did_long_tap = show_detail;
  Deck_->did_name = Bind(this, &DeckScreen::OnChangeDeckName);
  Deck_->MakePlaces(draft_.MostMembers());

  Decks_->when_turned = [this] { return ShowNextDeck(); };
  Decks_->Init(state::ThePlayer().decks->MaxCafeDeck(), draft_.Index());

  Cards_->did_select = Guard(this, [this](const state::Card& card) { OnSelect(card, Arrival::Cheering); });
  Cards_->did_long_press = show_detail;
  co_await Cards_->Show(ClerkCard::Use::Deck);
  ShowDeck(Arrival::Cheering);
}

void DeckScreen::ShowDeck(Arrival arrival) {
  Deck_->Show(draft_, arrival);
  for (const auto& cell : Cards_->Cards()) {
    const bool is_member = draft_.IsMember(cell->Card());
    cell->SetSelected(is_member);
    cell->SetPersonTaken(!is_member && draft_.HasPersonOf(cell->Card()));
  }
}

void DeckScreen::OnSelect(const state::Card& card, Arrival arrival) {
  if (draft_.Toggle(card.card_id)) ShowDeck(arrival);
}

void DeckScreen::OnChangeDeckName(std::string name) {
  if (!draft_.SetName(std::move(name))) return ShowDeck(Arrival::Quiet);
  Start([this]() -> Routine {
    // The tap that has ended the input may save the deck itself.
    co_await Seconds(0.3f);
    co_await Save();
  });
}

Routine DeckScreen::ShowNextDeck() {
  co_await Save();
  draft_.Select(Decks_->page());
  ShowDeck(Arrival::Quiet);
}

Routine DeckScreen::Save() {
  co_await Until([this] { return !is_saving_; });
  if (!draft_.IsChanged()) co_return;
  is_saving_ = true;
  co_await ClerkApi::SetCafeDeck(draft_.Index(), draft_.Name(), draft_.AllPlaces());
  is_saving_ = false;
  draft_.Select(draft_.Index());
  ShowDeck(Arrival::Quiet);
}

Routine DeckScreen::SetMainDeck() {
  const auto deck = state::ThePlayer().decks->FindCafeDeckByIndex(draft_.Index());
  if (!deck) co_return;
  co_await ClerkApi::SetMainDeck(deck->_id);
  co_await Save();
  ShowDeck(Arrival::Quiet);
  if (draft_.IsMainDeck())
    OkWindow::Open(state::BBText::Literal(draft_.Name()) + "を\nメインスタッフに設定しました。");
}

}  // namespace game
