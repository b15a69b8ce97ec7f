#pragma once
// The screen on which the player puts the café's decks together.

#include "game/cards/clerk_view_manager.h"
#include "state/cards/cafe_clerk_select_model.h"

namespace game {

class CafeClerkSelectDeckView;
class CardData;
class ClerkSelectView;
class SwipeView;

// Above a deck, which a flick changes for the next one; below all cards. A tap brings a card into the deck or
// out of it. A deck is saved when the player leaves it, whichever way.
class CafeClerkSelectController : public ClerkViewManagedBase {
 public:
  static void Describe(Description& d);

  Routine Init(uint64_t card_id) override;
  Routine OnBackView() override { return Save(); }

  void OnStrengthInfoClick();
  void OnSetMainDeckClick();
  void OnClickOpenClerkList() { Manager().CreateNewView(ClerkViewManager::Screen::ClerkList); }

 private:
  void OnSelect(const CardData& card, bool is_action);
  void OnChangeDeckName(std::string name);
  Routine ShowNextDeck();
  Routine SetMainDeck();
  // Sends what has changed, if anything has. Then the deck is as the server has it.
  Routine Save();
  void UpdateDeckData(bool is_action);

  Ref<ClerkSelectView> Cards_;
  Ref<SwipeView> Decks_;
  Ref<CafeClerkSelectDeckView> DeckView_;
  CafeClerkSelectModel model_;
  bool is_saving_ = false;
  RoutineHandle main_deck_;
};

}  // namespace game
