#pragma once
// The screen on which the player puts the café's teams together.

#include "game/cards/clerk_view_manager.h"
#include "state/cards/cafe_clerk_select_model.h"

namespace game {

class CafeClerkSelectTeamView;
class CharacterData;
class ClerkSelectView;
class SwipeView;

// Above a team, which a flick changes for the next one; below all cards. A tap brings a card into the team or
// out of it. A team is saved when the player leaves it, whichever way.
class CafeClerkSelectCtrl : public ClerkViewManagedBase {
 public:
  static void Describe(Description& d);

  Routine Init(uint64_t cardId) override;
  Routine OnBackView() override { return Save(); }

  void OnStrengthInfoClick();
  void OnSetMainTeamClick();
  void OnClickOpenClerkList() { Manager().CreateNewView(ClerkViewManager::EView::ClerkList); }

 private:
  void OnSelect(const CharacterData& card, bool isAction);
  void OnChangeDeckName(std::string name);
  Routine ShowNextDeck();
  Routine SetMainDeck();
  // Sends what has changed, if anything has. Then the team is as the server has it.
  Routine Save();
  void UpdateDeckData(bool isAction);

  Ref<ClerkSelectView> Cards_;
  Ref<SwipeView> Teams_;
  Ref<CafeClerkSelectTeamView> TeamView_;
  CafeClerkSelectModel model_;
  bool is_saving_ = false;
  RoutineHandle main_deck_;
};

}  // namespace game
