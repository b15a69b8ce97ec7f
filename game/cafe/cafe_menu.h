#pragma once
// The buttons over the café.

#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

class CafeVisitMenu;

// Four groups that slide in from the sides, and the remaining time of uptension.
class CafeMenu : public Component {
 public:
  // Prepares it for the café on show. It is invisible until PlayInitialAnimation.
  void Init();
  void PlayInitialAnimation();
  // Hides everything, including the news at the edge, while another screen needs the whole café.
  void Active(bool is_shown);

  // The buttons over a visited café.
  CafeVisitMenu& VisitMenu() const { return *Visit_; }

  // The player wants to edit the layout.
  Event<> did_edit;
  // The player wants to share the café.
  Event<> did_share;

  // --- buttons ---
  HANDLER(OnCafeName);
  HANDLER(OnEdit) { did_edit(); }
  HANDLER(OnShare) { did_share(); }
  HANDLER(OnOrders);
  HANDLER(OnPresents);
  HANDLER(OnMissions);
  // The groups have slid into their places.
  HANDLER(OnEndStartTween);

 private:
  void ShowCafeName();
  void ShowPresentCount();
  void ShowCalls();
  void ShowNotebook();
  void UpdateBonusesButton();
  Routine OpenPresents();
  Routine OpenMissions();
  Routine CelebrateFullNotebook();

  FIELDS(std::vector<Ref<Tween>>, Groups_);
  FIELDS(std::vector<Ref<Object>>, OnlyAtHome_);
  FIELDS(Ref<Label>, LabelNameCafe_, PresentLetter_);
  FIELDS(Ref<Object>, PresentBadge_, OrderBadge_, BeginnerIcon_, BonusesButton_);
  FIELDS(Ref<CafeVisitMenu>, Visit_);
  RoutineHandle party_;
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
