/*
 * Keeps the team's panel and the list of cards in step with one model. A tap changes the model,
 * and UpdateDeckData then redraws both sides from it. Changes stay in the model until Save sends
 * them; turning to another team, going back, renaming and choosing the main team all lead there.
 */
#include "game/cards/cafe_clerk_select_ctrl.h"

#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/cards/cafe_clerk_select_team_view.h"
#include "game/cards/cafe_clerk_team_dialog.h"
#include "game/cards/clerk_select_view.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/swipe_view.h"
#include "state/cards/character_data.h"
#include "state/cards/deck_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/user_cards.h"

namespace game {

void CafeClerkSelectCtrl::Describe(Description& d) {
  d.Fields<&CafeClerkSelectCtrl::Cards_, &CafeClerkSelectCtrl::Teams_, &CafeClerkSelectCtrl::TeamView_>();
  d.Handlers<&CafeClerkSelectCtrl::OnStrengthInfoClick, &CafeClerkSelectCtrl::OnSetMainTeamClick,
             &CafeClerkSelectCtrl::OnClickOpenClerkList>();
}
COMPONENT(CafeClerkSelectCtrl)

Routine CafeClerkSelectCtrl::Init(uint64_t) {
  const auto show_detail = Guard(this, [this](const CharacterData& card) {
    Manager().CreateNewView(ClerkViewManager::EView::Detail, card.CharacterId);
  });
  TeamView_->DidTap = Guard(this, [this](const CharacterData& card) { OnSelect(card, false); });
  TeamView_->DidLongTap = show_detail;
  TeamView_->DidName = Bind(this, &CafeClerkSelectCtrl::OnChangeDeckName);
  // Init copies the tap callbacks into each place, so they have to be set before this call.
  TeamView_->Init(model_.DeckMembersMax());

  Teams_->WhenTurned = [this] { return ShowNextDeck(); };
  Teams_->Init(GameDataInfo::Inst().Deck->MaxCafeDeck(), model_.SelectedDeckIndex());

  Cards_->DidSelect = Guard(this, [this](const CharacterData& card) { OnSelect(card, true); });
  Cards_->DidLongPress = show_detail;
  co_await Cards_->Init(ClerkSelectCardItem::Mode::CafeClerkSelect);
  UpdateDeckData(true);
}

void CafeClerkSelectCtrl::UpdateDeckData(bool isAction) {
  TeamView_->UpdateDeckData(model_, isAction);
  for (const auto& cell : Cards_->Cards()) {
    const bool is_member = model_.IsMember(cell->Card());
    cell->SetActiveSelectMark(is_member);
    // Masks the other cards of a person who is already in the team. The member's own card has the
    // select mark instead.
    cell->SetSameCharaMask(!is_member && model_.IsPersonThere(cell->Card()));
  }
}

void CafeClerkSelectCtrl::OnSelect(const CharacterData& card, bool isAction) {
  if (model_.SetDeckChara(card.CharacterId)) UpdateDeckData(isAction);
}

void CafeClerkSelectCtrl::OnChangeDeckName(std::string name) {
  // If the model doesn't take the name, the redraw puts the model's name back into the input.
  if (!model_.SetName(std::move(name))) return UpdateDeckData(false);
  Start([this]() -> Routine {
    // The tap that ended the writing may be one that saves the team itself.
    co_await Seconds(0.3f);
    // If that tap has already saved the team, Save finds nothing changed and sends nothing.
    co_await Save();
  });
}

Routine CafeClerkSelectCtrl::ShowNextDeck() {
  // Must come before Select: Save sends the model's selected team, which is still the one being
  // left.
  co_await Save();
  model_.Select(Teams_->IndexCurrent());
  UpdateDeckData(false);
}

Routine CafeClerkSelectCtrl::Save() {
  // One request at a time. Whoever waited here checks for changes only afterwards, since the save
  // before may have sent them all.
  co_await Until([this] { return !is_saving_; });
  if (!model_.IsChanged()) co_return;
  is_saving_ = true;
  const auto places = model_.GetUpdateDeckInfo();
  co_await ClerkApi::SetCafeDeck(model_.SelectedDeckIndex(), model_.Name(), places.user_card_ids,
                                 places.card_ids);
  is_saving_ = false;
  // Selecting the same index again makes the model read the team anew, as the server has it now.
  model_.Select(model_.SelectedDeckIndex());
  UpdateDeckData(false);
}

void CafeClerkSelectCtrl::OnSetMainTeamClick() {
  // Presses are ignored while an earlier one is still being handled.
  if (!main_deck_.IsRunning()) main_deck_ = Start(SetMainDeck());
}

Routine CafeClerkSelectCtrl::SetMainDeck() {
  const auto deck = GameDataInfo::Inst().Deck->GetCafeDeckByIndex(model_.SelectedDeckIndex());
  // The request needs the record's `_id`, so without a record nothing happens.
  if (!deck) co_return;
  co_await ClerkApi::SetMainDeck(deck->_id);
  co_await Save();
  // Save redraws only if it had something to send, but the main team's mark must change in either
  // case.
  UpdateDeckData(false);
  if (model_.IsMainDeck()) UIDialog_Yes::Open(model_.Name() + "を\nメインスタッフに設定しました。");
}

void CafeClerkSelectCtrl::OnStrengthInfoClick() {
  CafeClerkTeamDialog::Create(model_.GetDeckEfficacy());
}

}  // namespace game
