#pragma once
// The window with the player's missions.

#include <map>

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/mission_data.h"

namespace game {

class TabCarousel;

// Four pages, of which a carousel of three buttons shows one: the beginner's notebook or, once it is full,
// the day's missions; those of a festival while one runs; and the titles. It only shows: the server counts,
// and what is earned lies in the present box.
class UIMissionController : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class MissionType { Beginner = 0, Event = 1, Daily = 2, Fame = 3 };

  static void Describe(Description& d);
  // `go` leads to where a mission is done, once the window has gone.
  using GoTo = std::function<void(state::MissionGoTo::Place)>;
  static void Open(std::map<state::Mission, state::MissionData> missions, GoTo go);

  void ChangeView(MissionType type);
  void OnClose() { Close({}); }

 private:
  void ShowPage(MissionType type);

  std::vector<Ref<Object>> ObjectButton_;  // by MissionType
  Ref<TabCarousel> Tabs_;
  Ref<Object> ObjectMissionPanel_;
  MissionType type_ = MissionType::Beginner;
  std::map<state::Mission, state::MissionData> missions_;
  GoTo go_;
};

}  // namespace game
