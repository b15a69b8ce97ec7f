/*
 * Holds the footer's buttons and the class of a single one. Init gives each button its state at
 * rest and passes its taps on through did_select; Light then keeps a button lit for as long as the
 * caller holds the returned pointer. The buttons wait below the screen until the first
 * PlayInitialAnimation. As have_risen_ is static, footers set up after that leave theirs in place.
 */
#include "game/menu/ui_main_menu_footer_view.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"
#include "game/uikit/ui_button_ex.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"

namespace game {

// --- a button ---

class UIMainMenuFooterButton : public Component {
 public:
  // Its look at rest: the scene's own button is lit, and usually can't be tapped.
  enum class Rest { Normal, Lit, LitButListening };

  // Must run before the other motions and Light: it records the place they return to and the state
  // that GoToRest restores.
  void Init(Rest rest);
  // Puts it below the screen until Rise.
  void Sink();
  // Comes up with a little overshoot.
  void Rise();

  FooterLight Light();
  void SetBadge(bool on) { IconNotice_->object().SetActive(on); }
  UIButtonEx& GetButton() const { return *Button_; }

  Event<> did_tap;
  HANDLER(OnTap) { did_tap(); }

  void OnDisable() override;

 private:
  void Show(bool is_lit, bool listens);
  void GoToRest();

  FIELDS(Ref<TouchArea>, Collider_);
  FIELDS(Ref<Sprite>, Background_, IconNotice_);
  FIELDS(Ref<UIButtonEx>, Button_);
  Rest rest_ = Rest::Normal;
  Vec3 place_;  // at rest
  // Set by Rise. It tells OnDisable whether the button belongs at its place or must stay where
  // Sink has put it.
  bool has_risen_ = false;
};
COMPONENT(UIMainMenuFooterButton)

void UIMainMenuFooterButton::Init(Rest rest) {
  rest_ = rest;
  place_ = object().position();
  SetBadge(false);
  GoToRest();
}

void UIMainMenuFooterButton::Sink() {
  constexpr float kBelowTheScreen = -185;
  object().SetPosition({place_.x, kBelowTheScreen, place_.z});
}

void UIMainMenuFooterButton::Rise() {
  constexpr float kOvershoot = 34, kSeconds = 0.1f;
  has_risen_ = true;
  // With place_.y at 40, the button rises to 74 and then settles at 40, in 0.1 seconds each.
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
  // A shared_ptr runs its deleter even when it holds null, so GoToRest is called once the last
  // copy is gone.
  return FooterLight(nullptr, Bind(this, &UIMainMenuFooterButton::GoToRest));
}

void UIMainMenuFooterButton::GoToRest() {
  // Only Normal is unlit, and only Lit is deaf; LitButListening shows the light and still hears
  // taps.
  Show(rest_ != Rest::Normal, rest_ != Rest::Lit);
}

void UIMainMenuFooterButton::Show(bool is_lit, bool listens) {
  Background_->SetLit(is_lit);
  Collider_->SetEnabled(listens);
}

// --- all six ---

COMPONENT(UIMainMenuFooterView)

void UIMainMenuFooterView::Init(MenuButton current) {
  using enum UIMainMenuFooterButton::Rest;
  // These open a menu even in their own scene.
  const bool has_menu =
      current == MenuButton::Clerk || current == MenuButton::Shop || current == MenuButton::Friend;
  // The index is cast to a MenuButton, so the list in the layout must keep the order of that enum.
  for (size_t i = 0; i < Buttons_.size(); ++i) {
    const auto button = static_cast<MenuButton>(i);
    // In the shop's scene, Shop is LitButListening and the others are Normal; in the café's scene,
    // Cafe is Lit and hears no taps.
    Buttons_[i]->Init(button != current ? Normal : has_menu ? LitButListening : Lit);
    Buttons_[i]->did_tap.Add(Guard(this, [this, button] { did_select(button); }));
    // Comes after the button's Init, which must read the position at rest before the button is
    // moved away.
    if (!have_risen_) Buttons_[i]->Sink();
  }
  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());
}

FooterLight UIMainMenuFooterView::Light(MenuButton button) {
  return Of(button).Light();
}

void UIMainMenuFooterView::SetFriendButtonNoticeIcon(bool on) {
  Of(MenuButton::Friend).SetBadge(on);
}

UIButtonEx& UIMainMenuFooterView::GetCafeButton() const {
  return Of(MenuButton::Cafe).GetButton();
}

void UIMainMenuFooterView::PlayInitialAnimation() {
  // The flag is set before the motion starts, so a second call does nothing, even from the footer
  // of a later scene.
  if (!std::exchange(have_risen_, true)) Start(RiseOneByOne());
}

Routine UIMainMenuFooterView::RiseOneByOne() {
  for (const Ref<UIMainMenuFooterButton>& button : Buttons_) {
    button->Rise();
    // A hop takes 0.2 seconds, so the hops overlap: the sixth button starts about 0.25 seconds
    // after the first.
    co_await Seconds(0.05f);
  }
}

}  // namespace game
