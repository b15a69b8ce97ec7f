/*
 * Lets a tap on the player's avatar lead to the dressing room. ListenToTouch turns touch on and
 * starts AskForClothes, which halts the avatar, moves the camera to it and asks.
 */
#include "game/characters/cafe_avatar.h"

#include "engine/object/description.h"
#include "game/avatar/screens.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/menu/leaving.h"
#include "game/uikit/windows/answers.h"
#include "state/story/tutorials.h"

namespace game {

COMPONENT(CafeAvatar)

void CafeAvatar::ListenToTouch() {
  body().EnableTouch(true);
  body().did_tap.Add(Guard(this, [this] {
    // During a tutorial the player could not return to its step.
    if (!body().IsPaused() && !state::Tutorials::IsRunning()) Start(AskForClothes());
  }));
}

Routine CafeAvatar::AskForClothes() {
  // Both locals last until the routine returns, so they stay in force while the question is open.
  const CafeCharacter::Pause stands(body());
  const CameraHeld still;
  body().Looks().SetAngle(CharacterActions::CharacterAngle::Down);
  body().Looks().PlayAction(CharacterActions::ActionName::Stand);
  if (auto* camera = object().GetAbove<CafeCamera>()) {
    // An avatar at (40, 20) is focused at (40, 120). Without a camera above it, the question comes
    // at once.
    co_await camera->FocusMove(object().position().xy() + Vec2{0, 100});
  }
  YesNoWindow& question = YesNoWindow::Create("characters/ClothesYesNoWindow", "");
  if (co_await SaysYes(question)) LeaveFor(ShowDressingRoom{});
}

}  // namespace game
