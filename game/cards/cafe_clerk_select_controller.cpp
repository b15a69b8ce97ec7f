#include "game/cards/cafe_clerk_select_controller.h"

#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/cards/cafe_clerk_deck_controller.h"
#include "game/cards/cafe_clerk_select_deck_view.h"
#include "game/cards/clerk_select_view.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/user_cards.h"

namespace game {

void CafeClerkSelectController::Describe(Description& d) {
  d.Fields<&CafeClerkSelectController::Cards_, &CafeClerkSelectController::Decks_,
           &CafeClerkSelectController::DeckView_>();
  d.Handlers<&CafeClerkSelectController::OnStrengthInfoClick, &CafeClerkSelectController::OnSetMainDeckClick,
             &CafeClerkSelectController::OnClickOpenClerkList>();
}
COMPONENT(CafeClerkSelectController)

Routine CafeClerkSelectController::Init(uint64_t) {
  const auto show_detail = Guard(this, [this](const CardData& card) {
    Manager().CreateNewView(ClerkViewManager::Screen::Detail, card.card_id);
  });
  DeckView_->did_tap = Guard(this, [this](const CardData& card) { OnSelect(card, false); });
  DeckView_->did_long_tap = show_detail;
  DeckView_->did_name = Bind(this, &CafeClerkSelectController::OnChangeDeckName);
  DeckView_->Init(model_.DeckMembersMax());

  Decks_->when_turned = [this] { return ShowNextDeck(); };
  Decks_->Init(GameDataInfo::Inst().deck->MaxCafeDeck(), model_.SelectedDeckIndex());

  Cards_->did_select = Guard(this, [this](const CardData& card) { OnSelect(card, true); });
  Cards_->did_long_press = show_detail;
  co_await Cards_->Init(ClerkSelectCardItem::Mode::CafeClerkSelect);
  UpdateDeckData(true);
}

void CafeClerkSelectController::UpdateDeckData(bool is_action) {
  DeckView_->UpdateDeckData(model_, is_action);
  for (const auto& cell : Cards_->Cards()) {
    const bool is_member = model_.IsMember(cell->Card());
    cell->SetActiveSelectMark(is_member);
    cell->SetSameCharacterMask(!is_member && model_.IsPersonThere(cell->Card()));
  }
}

void CafeClerkSelectController::OnSelect(const CardData& card, bool is_action) {
  if (model_.ToggleCard(card.card_id)) UpdateDeckData(is_action);
}

void CafeClerkSelectController::OnChangeDeckName(std::string name) {
  if (!model_.SetName(std::move(name))) return UpdateDeckData(false);
  Start([this]() -> Routine {
    // The tap that ended the writing may be one that saves the deck itself.
    co_await Seconds(0.3f);
    co_await Save();
  });
}

Routine CafeClerkSelectController::ShowNextDeck() {
  co_await Save();
  model_.Select(Decks_->IndexCurrent());
  UpdateDeckData(false);
}

Routine CafeClerkSelectController::Save() {
  co_await Until([this] { return !is_saving_; });
  if (!model_.IsChanged()) co_return;
  is_saving_ = true;
  const auto places = model_.GetUpdateDeckInfo();
  co_await ClerkApi::SetCafeDeck(model_.SelectedDeckIndex(), model_.Name(), places.user_card_ids,
                                 places.card_ids);
  is_saving_ = false;
  model_.Select(model_.SelectedDeckIndex());
  UpdateDeckData(false);
}

void CafeClerkSelectController::OnSetMainDeckClick() {
  if (!main_deck_.IsRunning()) main_deck_ = Start(SetMainDeck());
}

Routine CafeClerkSelectController::SetMainDeck() {
  const auto deck = GameDataInfo::Inst().deck->GetCafeDeckByIndex(model_.SelectedDeckIndex());
  if (!deck) co_return;
  co_await ClerkApi::SetMainDeck(deck->_id);
  co_await Save();
  UpdateDeckData(false);
  if (model_.IsMainDeck()) UIDialogYes::Open(model_.Name() + "が、\nお店に出ます！");
}

void CafeClerkSelectController::OnStrengthInfoClick() {
  CafeClerkDeckController::Create(model_.GetDeckEfficacy());
}

}  // namespace game
