#pragma once
// The buttons over the café.

#include <memory>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/event.h"
#include "engine/ui/tween.h"
#include "game/names.h"

namespace game {

class UICafeVisitMenu;

// Four groups that slide in from the sides, and how long the café's high spirits last. A button whose screen
// doesn't exist yet is hidden: its method stands in content/layouts/later.txt instead of here.
class UICafeMenuController : public Component {
 public:
  // Sets it up for the café on show. It stays out of sight until PlayInitialAnimation.
  void Init();
  void PlayInitialAnimation();
  // Hides everything, the news at the edge included, while another screen needs the whole café.
  void Active(bool is_shown);

  // What stands over a visited café.
  UICafeVisitMenu& VisitMenu() const { return *Visit_; }

  // The player wants to rearrange his café.
  Event<> did_edit;
  // The player wants to show it to friends elsewhere.
  Event<> did_share;

  // --- buttons ---
  HANDLER(OnClickCafeName);
  HANDLER(OnClickEdit) { did_edit(); }
  HANDLER(OnClickShare) { did_share(); }
  HANDLER(OnOrderClick);
  HANDLER(OnClickPresent);
  HANDLER(OnMissionClick);
  // The groups stand in their places.
  HANDLER(OnEndStartTween);

 private:
  void ShowCafeName();
  void ShowPresentCount();
  void ShowCalls();
  void ShowNotebook();
  void UpdateBuffButton();
  Routine OpenPresents();
  Routine OpenMissions();
  Routine CelebrateFullNotebook();

  FIELDS(std::vector<Ref<Tween>>, Groups_);
  FIELDS(std::vector<Ref<Object>>, OnlyAtHome_);
  FIELDS(Ref<Label>, LabelNameCafe_, PresentLetter_);
  FIELDS(Ref<Object>, PresentBadge_, OrderBadge_, BeginnerIcon_, ButtonBuff_);
  FIELDS(Ref<UICafeVisitMenu>, Visit_);
  RoutineHandle opening_, party_;
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
