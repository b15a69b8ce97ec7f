/*
 * Lights, moves and badges the footer's buttons and reports taps as a MenuButton.
 * MainMenuFooter::Init gives each button its state at rest and forwards its taps to did_select;
 * Light overrides that state for as long as the returned FooterLight lasts. The rise from below
 * the screen happens once per run of the program, since have_risen_ is static and shared by the
 * footers of all scenes.
 */
#include "game/menu/main_menu_footer.h"

#include <utility>

#include "engine/object/description.h"
#include "game/uikit/game_button.h"
#include "game/uikit/motion.h"
#include "state/friends/friends.h"
#include "state/player/player.h"

namespace game {

// --- a button ---

class FooterButton : public Component {
 public:
  // Its look at rest: the scene's own button is lit, and usually can't be tapped.
  enum class Rest { Normal, Lit, LitButListening };

  void Init(Rest rest);
  // Puts it below the screen until Rise.
  void Sink();
  // Comes up with a little overshoot.
  void Rise();

  FooterLight Light();
  void SetBadge(bool on) { IconNotice_->object().SetActive(on); }
  GameButton& GetButton() const { return *Button_; }

  Event<> did_tap;
  HANDLER(OnTap) { did_tap(); }

  void OnDisable() override;

 private:
  void Show(bool is_lit, bool listens);
  void GoToRest();

  FIELDS(Ref<TouchArea>, Collider_);
  FIELDS(Ref<Sprite>, Background_, IconNotice_);
  FIELDS(Ref<GameButton>, Button_);
  Rest rest_ = Rest::Normal;
  Vec3 place_;  // at rest
  // Until Rise, OnDisable must leave the button where it is, or a sunken one would jump to its
  // place too early.
  bool has_risen_ = false;
};
COMPONENT(FooterButton)

void FooterButton::Init(Rest rest) {
  rest_ = rest;
  // Taken from the current position, so Init must run before Sink moves the button away.
  place_ = object().position();
  SetBadge(false);
  GoToRest();
}

void FooterButton::Sink() {
  constexpr float kBelowTheScreen = -185;
  object().SetPosition({place_.x, kBelowTheScreen, place_.z});
}

void FooterButton::Rise() {
  constexpr float kOvershoot = 34, kSeconds = 0.1f;
  has_risen_ = true;
  const Vec3 top{place_.x, place_.y + kOvershoot, place_.z};
  // Goes to 34 above its place in 0.1 seconds and settles back in another 0.1.
  Start([this, top]() -> Routine {
    co_await Motion(kSeconds, MoveTo(object(), top, ease::QuadIn));
    co_await Motion(kSeconds, MoveTo(object(), place_, ease::QuadIn));
  });
}

void FooterButton::OnDisable() {
  if (has_risen_) object().SetPosition(place_);  // the motion ends here
}

// The light holds no object, just the call to GoToRest that ends it. Meanwhile the button ignores
// taps, even if it listens at rest.
FooterLight FooterButton::Light() {
  Show(true, false);
  return FooterLight(nullptr, Bind(this, &FooterButton::GoToRest));
}

void FooterButton::GoToRest() {
  // Normal is unlit and listens, Lit is lit and deaf, LitButListening is lit and listens.
  Show(rest_ != Rest::Normal, rest_ != Rest::Lit);
}

void FooterButton::Show(bool is_lit, bool listens) {
  Background_->SetLit(is_lit);
  Collider_->SetEnabled(listens);
}

// --- all six ---

COMPONENT(MainMenuFooter)

void MainMenuFooter::Init(MenuButton current) {
  using enum FooterButton::Rest;
  // These open a menu even in their own scene.
  const bool has_menu =
      current == MenuButton::Clerk || current == MenuButton::Shop || current == MenuButton::Friend;
  hears_.clear();
  for (size_t i = 0; i < Buttons_.size(); ++i) {
    const auto button = static_cast<MenuButton>(i);
    Buttons_[i]->Init(button != current ? Normal : has_menu ? LitButListening : Lit);
    // The index is the MenuButton's value, so the order of Buttons_ in the layout decides what a
    // tap means.
    hears_.push_back(Buttons_[i]->did_tap.Hear(Guard(this, [this, button] { did_select(button); })));
    if (!have_risen_) Buttons_[i]->Sink();
  }
  const state::Friends& friends = *state::ThePlayer().friends;
  // Must follow the loop, because FooterButton::Init switches the badge off.
  SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());
}

FooterLight MainMenuFooter::Light(MenuButton button) {
  return Of(button).Light();
}

void MainMenuFooter::SetFriendButtonNoticeIcon(bool on) {
  Of(MenuButton::Friend).SetBadge(on);
}

GameButton& MainMenuFooter::GetCafeButton() const {
  return Of(MenuButton::Cafe).GetButton();
}

void MainMenuFooter::PlayInitialAnimation() {
  // The exchange sets the flag and returns its old value, so later calls and later scenes start
  // nothing.
  if (!std::exchange(have_risen_, true)) Start(RiseOneByOne());
}

Routine MainMenuFooter::RiseOneByOne() {
  for (const Ref<FooterButton>& button : Buttons_) {
    button->Rise();
    // Shorter than the 0.2 seconds of one rise, so the movements of neighbours overlap.
    co_await Seconds(0.05f);
  }
}

}  // namespace game
