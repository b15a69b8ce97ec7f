#pragma once
// The screen on which the player chooses who comes along into the puzzle.

#include "game/cards/clerk_view_manager.h"

namespace game {

class CardData;
class ClerkSelectView;
class SwipeView;
class PuzzleClerkStatusView;

// Above the chosen partner, which a flick changes for the next one; below all cards. The choice is saved when
// the player leaves, whichever way.
class PuzzleClerkSelectController : public ClerkViewManagedBase {
 public:
  static void Describe(Description& d);

  Routine Show(wire::Id<wire::Card>) override;
  Routine Finish() override;

  void OnClickOpenClerkList() { Manager().Show(ClerkScreen::List); }

 private:
  void OnSelect(const CardData& card);
  Routine ShowNext();
  void UpdateCard();
  // Where the partner's card stands among the others.
  int Index() const;

  Ref<ClerkSelectView> Cards_;
  Ref<SwipeView> Partners_;
  Ref<PuzzleClerkStatusView> StatusView_;
  std::shared_ptr<CardData> selected_;  // null only if the player owns no card
};

}  // namespace game
