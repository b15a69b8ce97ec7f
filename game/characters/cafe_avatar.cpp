#include "game/characters/cafe_avatar.h"

#include "engine/object/description.h"
#include "game/avatar/screens.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/menu/leaving.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/tutorial_manager.h"

namespace game {

COMPONENT(CafeAvatar)

void CafeAvatar::ListenToTouch() {
  body().EnableTouch(true);
  body().did_tap.Add(Guard(this, [this] {
    // During a tutorial the player could not return to its step.
    if (!body().IsHeld() && !state::TutorialManager::IsRunning()) Start(AskForClothes());
  }));
}

Routine CafeAvatar::AskForClothes() {
  const CafeCharacterBase::Hold stands(body());
  const CameraHeld still;
  body().Looks().SetAngle(PartAnimationDefine::CharacterAngle::Down);
  body().Looks().PlayAction(PartAnimationDefine::ActionName::Stand);
  if (auto* camera = object().GetAbove<CafeCameraController>()) {
    co_await camera->FocusMove(object().position().xy() + Vec2{0, 100});
  }
  UIDialogYesNo& question = UIDialogYesNo::Create("characters/AvatarModifyConfirm", "");
  if (co_await SaysYes(question)) LeaveFor(ShowDressingRoom{});
}

}  // namespace game
