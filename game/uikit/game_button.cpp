/*
 * Decides whether a tap counts before the base button hears of the click. Tap(), the base's clicks
 * and a long hold that nobody listens for all pass through OnClick(), which asks IsHeldBack() and
 * starts the block time. OnFrame() measures the press, and OnPress() uses that measure when the
 * finger lifts.
 */
#include "game/uikit/game_button.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/touches.h"
#include "game/uikit/all_buttons.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"

namespace game {

namespace {

constexpr float kLongPress = 1;  // seconds

// Whether the finger was lifted. Otherwise the touch has turned into scrolling.
bool HasLeft(const engine::TouchState& touch) {
  const engine::Touch* now = engine::TheInput().Find(touch.finger);
  return now && now->phase == engine::Touch::Phase::Ended;
}

}  // namespace

REPLACE_ELEMENT("button", GameButton)
COMPONENT(GameButton)

void GameButton::Describe(Description& d) {
  Button::Describe(d);
  d.Field("hold", &GameButton::on_long_press);
  d.Fields<&GameButton::Sound_>();
  d.Field("wait", &GameButton::tap_block_time_);
  d.Field("back", &GameButton::is_for_back_key_);
  d.Field("always", &GameButton::works_always_);
  d.Field("tutorial", &GameButton::works_in_tutorial_);
}

void GameButton::OnLayout() {
  Button::OnLayout();
  // Cut at the first slash: "Puzzle/pause.wav" gives "Puzzle" and "pause.wav". A name without one,
  // such as "none", loads nothing and the button stays silent.
  if (const size_t slash = Sound_.find('/'); slash != std::string::npos) {
    tap_ = TheShortSounds().Load(Sound_.substr(0, slash), Sound_.substr(slash + 1));
  }
}

void GameButton::OnStart() {
  if (!is_for_back_key_) return;
  // Buttons that have gone leave null entries, which are swept out whenever a new one joins.
  std::erase(back_key_buttons, nullptr);
  back_key_buttons.emplace_back(this);
}

bool GameButton::IsHeldBack() const {
  using Tutorial = state::Tutorials;
  const bool tutorial = Tutorial::IsRunning() || !state::ThePlayer().tutorial->is_first_tutorial_finished;
  // Stands before the test of works_always_, which therefore doesn't help against a tutorial; it
  // only overrides the stillness below.
  if (tutorial && !Tutorial::AreButtonsFree() && !works_in_tutorial_) return true;
  if (!enabled() || blocked_ > 0) return true;
  return !works_always_ && TheButtons().AreButtonsStill();
}

void GameButton::OnClick() {
  if (IsHeldBack()) return;
  blocked_ = tap_block_time_;
  if (tap_) TheShortSounds().Play(tap_);
  Button::OnClick();  // last: it may destroy this button
}

void GameButton::OnPress(bool is_pressed) {
  Button::OnPress(is_pressed);
  // Taken before the two resets, which would wipe out the press that is just ending.
  const bool held = is_pressed_ && press_time_ > kLongPress;
  is_pressed_ = is_pressed;
  press_time_ = 0;
  // A long hold clicks only if the finger was lifted, not turned to scrolling, and is still over
  // this button.
  if (!is_pressed && held && HasLeft(TheTouch()) && Touches::AreaAt(TheTouch().position) == &area())
    OnClick();
}

void GameButton::OnFrame(float delta) {
  Button::OnFrame(delta);
  blocked_ = std::max(blocked_ - delta, 0.f);
  if (!is_pressed_) return;
  press_time_ += delta;
  if (press_time_ <= kLongPress || on_long_press.empty()) return;
  // Cleared before the listeners run, so they hear of a press once and its release doesn't click
  // as well.
  is_pressed_ = false;
  on_long_press();
}

}  // namespace game
