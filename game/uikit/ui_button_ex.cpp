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

// Else it only took to scrolling.
bool HasLeft(const engine::TouchState& touch) {
  const engine::Touch* now = engine::TheInput().Find(touch.finger);
  return now && now->phase == engine::Touch::Phase::Ended;
}

}  // namespace

REPLACE_ELEMENT("button", UIButtonEx)
COMPONENT(UIButtonEx)

void UIButtonEx::Describe(Description& d) {
  Button::Describe(d);
  d.Field("hold", &UIButtonEx::OnLongPress);
  d.Fields<&UIButtonEx::sound_>();
  d.Field("wait", &UIButtonEx::tapBlockTime_);
  d.Field("back", &UIButtonEx::LinkAndroidBackKey_);
  d.Field("always", &UIButtonEx::notInvalidByManager_);
  d.Field("tutorial", &UIButtonEx::enableInTutorial_);
}

void UIButtonEx::OnLayout() {
  Button::OnLayout();
  if (const size_t slash = sound_.find('/'); slash != std::string::npos) {
    tap_ = AudioManager::Inst().Load(sound_.substr(0, slash), sound_.substr(slash + 1));
  }
}

void UIButtonEx::PlaySe() const {
  if (!MuteOn && tap_) AudioManager::Inst().Play(tap_);
}

void UIButtonEx::OnStart() {
  if (!LinkAndroidBackKey_) return;
  std::erase(back_key_buttons, nullptr);
  back_key_buttons.emplace_back(this);
}

bool UIButtonEx::IsHeldBack() const {
  using Tutorial = TutorialManager::Util;
  const bool tutorial = Tutorial::IsExecuting() || !GameDataInfo::Inst().Tutorial->IsFirstTutorialFinished;
  if (tutorial && !Tutorial::IsButtonExEnable() && !enableInTutorial_) return true;
  if (!enabled() || blocked_ > 0) return true;
  const InputManager& input = InputManager::Inst();
  return !notInvalidByManager_ && (input.ButtonExInvalid() || input.ButtonExInvalidByDialogAction() ||
                                   input.ButtonExInvalidByWebViewWait());
}

void UIButtonEx::OnClick() {
  if (IsHeldBack()) return;
  blocked_ = tapBlockTime_;
  PlaySe();
  Button::OnClick();  // last: it may end this button
}

void UIButtonEx::OnPress(bool isPressed) {
  Button::OnPress(isPressed);
  const bool held = isPushOn_ && pressTime_ > kLongPress;
  isPushOn_ = isPressed;
  pressTime_ = 0;
  if (!isPressed && held && HasLeft(TheTouch()) && Touches::AreaAt(TheTouch().position) == &area()) OnClick();
}

void UIButtonEx::OnFrame(float delta) {
  Button::OnFrame(delta);
  blocked_ = std::max(blocked_ - delta, 0.f);
  if (!isPushOn_) return;
  pressTime_ += delta;
  if (pressTime_ <= kLongPress || OnLongPress.empty()) return;
  isPushOn_ = false;
  OnLongPress();
}

}  // namespace game
