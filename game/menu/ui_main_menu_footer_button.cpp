/*
 * Runs one footer button: its light, whether it hears taps, its badge and its hop from below the
 * screen. Init must come first, as it records the place that Sink, Rise and OnDisable work from.
 */
#include "game/menu/ui_main_menu_footer_button.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"

namespace game {

void UIMainMenuFooterButton::Describe(Description& d) {
  d.Fields<&UIMainMenuFooterButton::Collider_, &UIMainMenuFooterButton::Background_,
           &UIMainMenuFooterButton::IconNotice_, &UIMainMenuFooterButton::Button_>();
  d.Handlers<&UIMainMenuFooterButton::OnTap>();
}
COMPONENT(UIMainMenuFooterButton)

void UIMainMenuFooterButton::Init(Rest rest, std::function<void()> did_tap) {
  rest_ = rest;
  did_tap_ = std::move(did_tap);
  place_ = object().position();
  SetNoticeBadge(false);
  GoToRest();
}

void UIMainMenuFooterButton::Sink() {
  constexpr float kBelowTheScreen = -185;
  object().SetPosition({place_.x, kBelowTheScreen, place_.z});
}

void UIMainMenuFooterButton::Rise() {
  constexpr float kOvershoot = 34, kSeconds = 0.1f;
  has_risen_ = true;
  // With place_.y at 50, the button rises to 84 and then settles at 50, in 0.1 seconds each.
  const Vec3 top{place_.x, place_.y + kOvershoot, place_.z};
  Start([this, top]() -> Routine {
    co_await Motion(kSeconds, MoveTo(object(), top, ease::QuadIn));
    co_await Motion(kSeconds, MoveTo(object(), place_, ease::QuadIn));
  });
}

void UIMainMenuFooterButton::OnDisable() {
  if (has_risen_) object().SetPosition(place_);  // the motion ends here
}

FooterLight UIMainMenuFooterButton::Light() {
  Show(true, false);
  // The pointer holds no object. Its deleter runs when the last copy is gone and brings the button
  // back to rest.
  return FooterLight(nullptr, Bind(this, &UIMainMenuFooterButton::GoToRest));
}

void UIMainMenuFooterButton::GoToRest() {
  // Normal is unlit and listens, Lit is lit and deaf, LitButListening is lit and listens.
  Show(rest_ != Rest::Normal, rest_ != Rest::Lit);
}

void UIMainMenuFooterButton::Show(bool is_lit, bool listens) {
  Background_->SetLit(is_lit);
  Collider_->SetEnabled(listens);
}

void UIMainMenuFooterButton::OnTap() {
  if (did_tap_) did_tap_();
}

}  // namespace game
