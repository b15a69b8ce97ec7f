/*
 * Hands a press of the back key to the first that can take it: an open drop-down list, a linked or
 * reserved button, the screen's action, and at last the question whether to quit. OnFrame tries
 * them in this order and stops at the first, so one press has one effect.
 */
#include "game/frame/android_input_manager.h"

#include "engine/app/app.h"
#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/global_data.h"
#include "engine/object/world.h"
#include "engine/ui/touches.h"
#include "game/frame/scene_fade_manager.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

// Whether nothing covers it.
bool IsVisible(const UIButtonEx& button) {
  if (!button.enabled() || !button.object().IsActive()) return false;
  const Vec2 pixel = Camera::ViewOf(button.object()).ToPixel(button.object().WorldPosition().xy());
  return Touches::AreaAt(pixel) == &button.area();
}

bool Press(const Ref<UIButtonEx>& button) {
  if (!button || !IsVisible(*button)) return false;
  button->Tap();
  return true;
}

}  // namespace

AndroidInputManager& AndroidInputManager::Inst() {
  return GlobalData<AndroidInputManager>();
}

void AndroidInputManager::ClearButtonList() {
  UIButtonEx::back_key_buttons.clear();
  button_reserved_ = nullptr;
  action_ = nullptr;
}

void AndroidInputManager::OnFrame(float) {
  if (!TheInput().IsPressed(Key::Back)) return;
  if (auto* list = World::Inst().Find("Drop-down List")) return list->Destroy();
  // A tutorial bars the buttons, except while the quit question is open, so that it can be
  // answered.
  const bool is_tutorial = state::TutorialManager::IsRunning() && !IsQuitDialog();
  if (!is_tutorial && PressButton()) return;
  if (action_) {
    // The copy keeps the running function alive if it replaces action_.
    const auto action = action_;  // it may set another one
    action();
  } else if (!IsQuitDialog() && !SceneFadeManager::IsCovering() && !InputManager::Inst().AreButtonsStill() &&
             !World::Inst().FindComponent<UIDialogWebView>() && !World::Inst().Find("LargeLoading(Clone)")) {
    Start(AskToQuit());
  }
}

bool AndroidInputManager::PressButton() {
  const std::vector<Ref<UIButtonEx>> buttons = UIButtonEx::back_key_buttons;  // a press may link others
  // Goes from the newest to the oldest; any_of stops at the first button that takes the press.
  return std::any_of(buttons.rbegin(), buttons.rend(), Press) || Press(Ref(button_reserved_));
}

Routine AndroidInputManager::AskToQuit() {
  UIDialogYesNo& question = UIDialogYesNo::OpenAboveTutorial("ゲームを終了しますか？");
  // Set before waiting, so that IsQuitDialog holds while the question is open and another press
  // doesn't ask again.
  quit_question_ = question;
  if (co_await SaysYes(question)) App::Inst()->Quit();
}

}  // namespace game
