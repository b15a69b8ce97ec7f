/*
 * When the back key is pressed, OnFrame goes through the candidates in a fixed order and stops at
 * the first that takes the press: an open drop-down list, a button, the screen's action, the
 * question whether to quit. The buttons come from a list that GameButton shares, and
 * ClearButtonList empties it together with the reserved button and the action.
 */
#include "game/frame/back_key.h"

#include <algorithm>
#include <vector>

#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/global_data.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"
#include "game/frame/scene_change.h"
#include "game/frame/web_window.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/answers.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

// Whether nothing covers it.
bool IsVisible(const GameButton& button) {
  if (!button.enabled() || !button.object().IsActive()) return false;
  // Only the button's own position is tested: if another touch area lies on top there, the button
  // counts as covered, even if its edges can still be seen.
  const Vec2 pixel = Camera::ViewOf(button.object()).ToPixel(button.object().WorldPosition().xy());
  return Touches::AreaAt(pixel) == &button.area();
}

bool Press(const Ref<GameButton>& button) {
  if (!button || !IsVisible(*button)) return false;
  button->Tap();
  return true;
}

}  // namespace

BackKey& TheBackKey() {
  return GlobalData<BackKey>();
}

void BackKey::ClearButtonList() {
  GameButton::back_key_buttons.clear();
  button_reserved_ = nullptr;
  action_ = nullptr;
}

void BackKey::OnFrame(float) {
  if (!TheInput().IsPressed(Key::Back)) return;
  if (auto* list = TheWorld().Find("Drop-down List")) return list->Destroy();
  // A tutorial keeps the key away from the buttons, but not while the quit question is open, since
  // its buttons must still answer. The steps below apply in a tutorial too.
  const bool is_tutorial = state::Tutorials::IsRunning() && !IsAskingToQuit();
  if (!is_tutorial && PressButton()) return;
  if (action_) {
    const auto action = action_;  // it may set another one
    action();
  } else if (!IsAskingToQuit() && !Curtain::IsCovering() && !TheButtons().AreButtonsStill() &&
             !TheWorld().FindComponent<WebWindow>() && !TheWorld().Find("TipsLoadingScreen(Clone)")) {
    Start(AskToQuit());
  }
}

bool BackKey::PressButton() {
  const std::vector<Ref<GameButton>> buttons = GameButton::back_key_buttons;  // a press may add others
  // Goes from the last entry to the first. Press returns false for a covered or disabled button,
  // so the search goes on to older ones and ends with the reserved button.
  return std::any_of(buttons.rbegin(), buttons.rend(), Press) || Press(Ref(button_reserved_));
}

Routine BackKey::AskToQuit() {
  YesNoWindow& question = YesNoWindow::OpenAboveTutorial("ゲームを終了しますか？");
  // IsAskingToQuit reads this reference, so it is set before the wait for the answer begins.
  quit_question_ = question;
  if (co_await SaysYes(question)) TheApp()->Quit();
}

}  // namespace game
