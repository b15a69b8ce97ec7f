/*
 * Puts conditions between a touch and the button's click. OnPress() and OnFrame() time the press
 * and tell a long one from a late click, while OnClick() is the gate that taps, late clicks and
 * the back key share. It drops a click while the button is held back, and otherwise starts the
 * blocking time, plays the sound and hands on to Button.
 */
#include "game/uikit/ui_button_ex.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/touches.h"
#include "game/uikit/input_manager.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {

namespace {

constexpr float kLongPress = 1;  // seconds

// Whether the finger was lifted. Otherwise the touch has turned into scrolling.
bool HasLeft(const engine::TouchState& touch) {
  // A touch that is no longer found counts as not lifted.
  const engine::Touch* now = engine::TheInput().Find(touch.finger);
  return now && now->phase == engine::Touch::Phase::Ended;
}

}  // namespace

REPLACE_ELEMENT("button", UIButtonEx)
COMPONENT(UIButtonEx)

void UIButtonEx::Describe(Description& d) {
  Button::Describe(d);
  d.Field("hold", &UIButtonEx::on_long_press);
  d.Fields<&UIButtonEx::Sound_>();
  d.Field("wait", &UIButtonEx::tap_block_time_);
  d.Field("back", &UIButtonEx::is_for_back_key_);
  d.Field("always", &UIButtonEx::works_always_);
  d.Field("tutorial", &UIButtonEx::works_in_tutorial_);
}

void UIButtonEx::OnLayout() {
  Button::OnLayout();
  // A name without a slash, such as "none", loads nothing, and OnClick() then stays silent.
  if (const size_t slash = Sound_.find('/'); slash != std::string::npos) {
    tap_ = AudioManager::Inst().Load(Sound_.substr(0, slash), Sound_.substr(slash + 1));
  }
}

void UIButtonEx::OnStart() {
  if (!is_for_back_key_) return;
  // Clears out references to buttons that are gone before the new one joins the end.
  std::erase(back_key_buttons, nullptr);
  back_key_buttons.emplace_back(this);
}

bool UIButtonEx::IsHeldBack() const {
  using Tutorial = state::TutorialManager;
  const bool tutorial =
      Tutorial::IsRunning() || !state::GameDataInfo::Inst().tutorial->is_first_tutorial_finished;
  // The tutorial is asked first, so works_always_ doesn't get a button past it, nor past being
  // disabled or blocked. That flag only overrides InputManager.
  if (tutorial && !Tutorial::AreButtonsFree() && !works_in_tutorial_) return true;
  if (!enabled() || blocked_ > 0) return true;
  return !works_always_ && InputManager::Inst().AreButtonsStill();
}

void UIButtonEx::OnClick() {
  if (IsHeldBack()) return;
  blocked_ = tap_block_time_;
  if (tap_) AudioManager::Inst().Play(tap_);
  Button::OnClick();  // last: it may destroy this button
}

void UIButtonEx::OnPress(bool is_pressed) {
  Button::OnPress(is_pressed);
  // Worked out before the fields are reset, while they still describe the press that is ending. If
  // a long press has already been reported, OnFrame() has cleared is_pressed_, so letting go
  // doesn't click as well.
  const bool held = is_pressed_ && press_time_ > kLongPress;
  is_pressed_ = is_pressed;
  press_time_ = 0;
  if (!is_pressed && held && HasLeft(TheTouch()) && Touches::AreaAt(TheTouch().position) == &area())
    OnClick();
}

void UIButtonEx::OnFrame(float delta) {
  Button::OnFrame(delta);
  blocked_ = std::max(blocked_ - delta, 0.f);
  if (!is_pressed_) return;
  press_time_ += delta;
  if (press_time_ <= kLongPress || on_long_press.empty()) return;
  // Cleared before the call, so one press reports only once.
  is_pressed_ = false;
  on_long_press();
}

}  // namespace game
