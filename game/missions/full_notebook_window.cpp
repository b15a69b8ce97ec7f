// The party for a full notebook.

#include "game/api/mission_api.h"
#include "game/missions/screens.h"
#include "game/uikit/animation_controller.h"

namespace game {

class FullNotebookWindow : public Component, public ShowsInWindow<CelebrateNotebook> {
 public:
  void Appear(CelebrateNotebook) override {}  // it starts by itself

  HANDLER(OnTap) { AnimationController_->SetParameter("ToFinish", true); }
  HANDLER(OnEnd) {
    Start([this]() -> Routine {
      co_await MissionApi::EndBeginnerMissions();
      object().Destroy();
    });
  }

 private:
  FIELDS(Ref<AnimationController>, AnimationController_);
};
COMPONENT(FullNotebookWindow)

}  // namespace game
