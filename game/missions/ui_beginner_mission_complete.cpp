// The party for a full notebook.

#include "game/api/mission_api.h"
#include "game/missions/screens.h"
#include "game/uikit/animation_controller.h"

namespace game {

// A tap only tells the animation to finish; it doesn't close the window. OnDisplayEnd does that.
class UIBeginnerMissionComplete : public Component, public ShowsInWindow<CelebrateNotebook> {
 public:
  void Appear(CelebrateNotebook) override {}  // it starts by itself

  HANDLER(OnDisplayTouch) { AnimationController_->SetParameter("ToFinish", true); }
  HANDLER(OnDisplayEnd) {
    Start([this]() -> Routine {
      // The object goes only after this call has come back, as the routine still uses it until
      // then.
      co_await MissionApi::EndBeginnerMissions();
      object().Destroy();
    });
  }

 private:
  FIELDS(Ref<AnimationController>, AnimationController_);
};
COMPONENT(UIBeginnerMissionComplete)

}  // namespace game
