/*
 * Shows a deck as a set of places in a grid. MakePlaces creates them empty and hands each the tap
 * callbacks; Show then goes through the places and the deck's members side by side. Each DeckPlace
 * compares the new card with its old one, and keeps its figure, stars and foods if the clerk is
 * the same.
 */
#include "game/cards/deck_editor.h"

#include <memory>
#include <utility>

#include "engine/ui/layouts.h"
#include "game/cards/clerk_card_base.h"
#include "game/figures/placed_figure.h"
#include "game/uikit/game_button.h"
#include "state/cards/card.h"
#include "state/cards/deck_draft.h"

namespace game {

using Arrival = DeckEditor::Arrival;

// A place in the deck: empty, or with the figure, stars and foods of a clerk.
class DeckPlace : public ClerkCardBase {
 public:
  void MakeFree() { Button_->SetEnabled(false); }
  // Null empties it. If the clerk stays the same, the figure does, too.
  void Show(std::shared_ptr<state::Card> card, Arrival arrival);

  std::function<void(const state::Card& card)> did_tap, did_long_tap;

  // The button is enabled only while card_ is set, so there is a card to pass on.
  HANDLER(OnTap) { did_tap(*card_); }
  HANDLER(OnLongPress) { did_long_tap(*card_); }

 private:
  FIELDS(Ref<GameButton>, Button_);
  FIELDS(Ref<Object>, CharacterObject_);
  std::shared_ptr<state::Card> card_;
};
COMPONENT(DeckPlace)

void DeckPlace::Show(std::shared_ptr<state::Card> card, Arrival arrival) {
  const bool was_empty = !card_;
  const bool stays = card && card_ && card->user_card_id == card_->user_card_id;
  // Stored even if the clerk stays, so that taps hand out the newer record.
  card_ = std::move(card);
  if (stays) return;

  while (!CharacterObject_->children().empty()) CharacterObject_->children().front()->DestroyNow();
  ClearRarity();
  ClearSpecialtyFood();
  Button_->SetEnabled(card_ != nullptr);
  CharacterObject_->SetActive(card_ != nullptr);
  if (!card_) return;

  SetRarity(card_->rarity);
  SetSpecialtyFood(card_->rarity, card_->specialty_foods_id);
  auto& figure = *InstantiateAs<CharacterFigure>("cards/DeckFigure", CharacterObject_.get());
  figure.object().SetScale({0.64f, 0.64f, 1});
  // Only a place that was empty cheers: if clerks 7 and 8 become 8 alone, the first place swaps 7
  // for 8 quietly.
  const bool cheers = was_empty && arrival == Arrival::Cheering;
  WaitFor there = figure.Init(CharacterLook::Clerk(card_->character_asset_id));
  if (!cheers) return;
  figure.Start([&figure, there]() mutable -> Routine {
    co_await there;
    Cheer(figure);
  });
}

COMPONENT(DeckEditor)

void DeckEditor::MakePlaces(int count) {
  for (int i = 0; i < count; ++i) {
    auto& place = *InstantiateAs<DeckPlace>("cards/DeckPlace", &Places_->object());
    place.MakeFree();
    place.did_tap = did_tap;
    place.did_long_tap = did_long_tap;
  }
  Places_->Reposition();
}

void DeckEditor::Show(const state::DeckDraft& deck, Arrival arrival) {
  MainDeckIcon_->SetEnabled(deck.IsMainDeck());
  Name_->SetValue(deck.Name());
  const auto members = deck.Members();
  // With 5 places and 3 members, the last two places get null and are emptied.
  auto member = members.begin();
  for (const auto& place : Places_->object().children())
    place->Get<DeckPlace>()->Show(member == members.end() ? nullptr : *member++, arrival);
}

}  // namespace game
