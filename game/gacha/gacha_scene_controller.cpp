#include "game/gacha/gacha_scene_controller.h"

#include "engine/object/description.h"
#include "state/story/tutorial_manager.h"

namespace game {

void GachaSceneController::Describe(Description& d) {
  d.Fields<&GachaSceneController::GachaSelect_, &GachaSceneController::MainMenu_>();
}
COMPONENT(GachaSceneController)

void GachaSceneController::OnStart() {
  MainMenu_->Init(UIMainMenuModel::Button::Shop);
  GachaSelect_->Init();
  TutorialManager::Util::SetStopper(false);
}

}  // namespace game
