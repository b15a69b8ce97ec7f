#pragma once
// The window with the player's missions.

#include <array>
#include <map>

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

// Four pages, of which a carousel of three buttons shows one: the beginner's notebook or, once it is full,
// the day's missions; those of a festival while one runs; and the titles. It only shows: the server counts,
// and what is earned lies in the present box.
class UIMissionController : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class MissionType { Beginner = 0, Event = 1, Daily = 2, Fame = 3 };

  static void Describe(Description& d);
  // `go` leads to where a mission is done, once the window has gone.
  using GoTo = std::function<void(MissionGoTo::Place)>;
  static void Open(std::map<Mission, MissionData> missions, GoTo go);

  void ChangeView(MissionType type);
  void OnClose() { Close({}); }

 private:
  enum ButtonPos { Left = 0, Center = 1, Right = 2 };

  void ShowPage(MissionType type);
  // The button comes to the middle, and the others follow it round.
  Routine Turn(ButtonPos from);

  std::vector<Ref<Object>> ObjectButton_;  // by MissionType
  Ref<Object> ObjectMissionPanel_, ObjectArrow_;
  std::array<Ref<Object>, 3> at_;  // the buttons on the carousel, by ButtonPos
  std::map<Mission, MissionData> missions_;
  GoTo go_;
  RoutineHandle turning_;
};

}  // namespace game
