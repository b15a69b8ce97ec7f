#include "game/missions/ui_beginner_mission_complete.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/mission_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/uikit/motions/animation_controller.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

void UIBeginnerMissionComplete::Describe(Description& d) {
  d.Fields<&UIBeginnerMissionComplete::animCtrl_>();
  d.Handlers<&UIBeginnerMissionComplete::OnDisplayTouch, &UIBeginnerMissionComplete::OnDisplayEnd>();
}
COMPONENT(UIBeginnerMissionComplete)

void UIBeginnerMissionComplete::SetReserv() {
  if (!std::exchange(GameDataInfo::Inst().User->IsBeginnerMissionJustFinished, false)) return;
  CafeEventController::Inst().SetEvent(
      [](std::function<void()> didEnd) {
        InstantiateAs<UIBeginnerMissionComplete>("Mission/BeginnerMissionProduction")->did_end_ =
            std::move(didEnd);
      },
      false);
}

void UIBeginnerMissionComplete::OnDisplayTouch() {
  animCtrl_->SetParameter("ToFinish", true);
}

void UIBeginnerMissionComplete::OnDisplayEnd() {
  MissionApi::DisplayBeginnerMissionEnd(Guard(this, [this] {
    GameDataInfo::Inst().User->UpdateBeginnerMission(true);
    object().Destroy();
    did_end_();
  }));
}

}  // namespace game
