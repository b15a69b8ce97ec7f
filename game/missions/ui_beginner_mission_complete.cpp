#include "game/missions/ui_beginner_mission_complete.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/mission_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/uikit/animation_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

void UIBeginnerMissionComplete::Describe(Description& d) {
  d.Fields<&UIBeginnerMissionComplete::AnimationController_>();
  d.Handlers<&UIBeginnerMissionComplete::OnDisplayTouch, &UIBeginnerMissionComplete::OnDisplayEnd>();
}
COMPONENT(UIBeginnerMissionComplete)

void UIBeginnerMissionComplete::QueueIfDone() {
  if (!std::exchange(state::GameDataInfo::Inst().user->is_beginner_mission_just_finished, false)) return;
  CafeEventController::Inst().Queue([]() -> Routine {
    co_await Closed(InstantiateAs<UIBeginnerMissionComplete>("missions/BeginnerMissionComplete"));
  });
}

void UIBeginnerMissionComplete::OnDisplayTouch() {
  AnimationController_->SetParameter("ToFinish", true);
}

void UIBeginnerMissionComplete::OnDisplayEnd() {
  MissionApi::DisplayBeginnerMissionEnd(Guard(this, [this] {
    state::GameDataInfo::Inst().user->UpdateBeginnerMission(true);
    object().Destroy();
  }));
}

}  // namespace game
