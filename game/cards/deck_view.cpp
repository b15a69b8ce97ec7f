/*
 * Draws a deck's name, main mark and members. The places are made once by MakePlaces and reused by
 * each Show, which gives the first member to the first place and so on. A DeckPlaceView decides
 * for itself what to do with its card: keep what it shows, empty itself, or build a new figure
 * that may cheer.
 */
#include "game/cards/deck_view.h"

#include "engine/ui/layouts.h"
#include "game/cards/clerk_card_base.h"
#include "game/figures/ui_avatar.h"
#include "game/uikit/ui_button_ex.h"
#include "state/cards/card_data.h"
#include "state/cards/deck_model.h"

namespace game {

using Arrival = DeckView::Arrival;

// A place in the deck: empty, or with the figure, stars and foods of a clerk.
class DeckPlaceView : public ClerkCardBase {
 public:
  void MakeFree() { Button_->SetEnabled(false); }
  // Null empties it. If the clerk stays the same, the figure does, too.
  void Show(std::shared_ptr<state::CardData> card, Arrival arrival);

  std::function<void(const state::CardData& card)> did_tap, did_long_tap;

  HANDLER(OnTap) { did_tap(*card_); }
  HANDLER(OnLongPress) { did_long_tap(*card_); }

 private:
  FIELDS(Ref<UIButtonEx>, Button_);
  FIELDS(Ref<Object>, CharacterObject_);
  std::shared_ptr<state::CardData> card_;
};
COMPONENT(DeckPlaceView)

void DeckPlaceView::Show(std::shared_ptr<state::CardData> card, Arrival arrival) {
  // Both answers depend on the old card, so they come before card_ is replaced.
  const bool was_empty = !card_;
  // A newer record of the same card counts as staying. Two nulls don't, and merely clear an empty
  // place again.
  const bool stays = card && card_ && card->user_card_id == card_->user_card_id;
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
  auto& figure = *InstantiateAs<PartAnimationManager>("cards/CafeClerkSelectFigure", CharacterObject_.get());
  figure.object().SetScale({0.64f, 0.64f, 1});
  const bool cheers = was_empty && arrival == Arrival::Cheering;
  WaitFor there = figure.Init(CharacterLook::Clerk(card_->character_asset_id));
  if (!cheers) return;
  // The figure may not be ready when this method returns, so the wait goes on in a routine started
  // on the figure.
  figure.Start([&figure, there]() mutable -> Routine {
    co_await there;
    Cheer(figure);
  });
}

COMPONENT(DeckView)

void DeckView::MakePlaces(int count) {
  for (int i = 0; i < count; ++i) {
    auto& place = *InstantiateAs<DeckPlaceView>("cards/CafeClerkSelectItem", &Places_->object());
    place.MakeFree();
    // Copied now: a callback set on the deck later would not reach the places.
    place.did_tap = did_tap;
    place.did_long_tap = did_long_tap;
  }
  Places_->Reposition();
}

void DeckView::Show(const state::DeckModel& deck, Arrival arrival) {
  MainDeckIcon_->SetEnabled(deck.IsMainDeck());
  Name_->SetValue(deck.Name());
  const auto members = deck.Members();
  // Members beyond the number of places are not shown; places beyond the number of members get
  // null.
  auto member = members.begin();
  for (const auto& place : Places_->object().children())
    place->Get<DeckPlaceView>()->Show(member == members.end() ? nullptr : *member++, arrival);
}

}  // namespace game
