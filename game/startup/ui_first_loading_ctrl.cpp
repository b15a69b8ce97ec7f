/*
 * Shows one person at a time from Characters_ and moves on by a timer or an arrow. One routine,
 * held in turning_, does all the changing: Turn stops it and starts another that makes the wanted
 * change and then takes up the timer again. Change moves the old parts out, swaps the contents
 * while they are away and moves the new ones in. Characters_ must not be empty, because the first
 * person is set as soon as the screen is created.
 */
#include "game/startup/ui_first_loading_ctrl.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/sound/chara_voice_manager.h"

namespace game {
namespace {

struct Timing {
  float seconds, delay = 0;
};

// Sets both ends every time, since the same tween serves for the way out and the way in.
template <typename TweenOfValue, typename Value>
void Play(TweenOfValue& tween, Value from, Value to, Timing timing) {
  tween.SetFrom(from);
  tween.SetTo(to);
  tween.SetTime(timing.seconds);
  tween.SetDelay(timing.delay);
  tween.Play();
}

// Where each part of the person stands.
constexpr Vec2 kName{0, 390}, kChara{125, -650}, kSerif{0, 0}, kProfile{0, -120};
constexpr Timing kQuick{0.3f};

}  // namespace

COMPONENT(UIFirstLoadingCtrl)

void UIFirstLoadingCtrl::Describe(Description& d) {
  using Self = UIFirstLoadingCtrl;
  UILoadingCtrl::Describe(d);
  d.Fields<&Self::Characters_, &Self::LabelName_, &Self::LabelProfile_, &Self::SpriteChara_,
           &Self::SpriteSerif_, &Self::TpNameAnim_, &Self::TpCharaAnim_, &Self::TpSerifAnim_,
           &Self::TpProfileAnim_, &Self::TaSerifAnim_, &Self::TaAnim_, &Self::ArrowColliders_>();
  d.Handlers<&Self::OnClickLeft, &Self::OnClickRight, &Self::OnClickVoice>();
}

void UIFirstLoadingCtrl::Character::Describe(Description& d) {
  d.Fields<&Character::Group, &Character::Name, &Character::Picture, &Character::Words, &Character::Detail>();
}

UIFirstLoadingCtrl& UIFirstLoadingCtrl::Create(LoginManager* login, std::function<void()> didInitEnd) {
  auto& screen = *InstantiateAs<UIFirstLoadingCtrl>("BRM/UI/Loading/UI_FirstLoading");
  screen.Init(login);
  screen.SetCharacter();
  // The handle is kept so that Turn can stop the timer.
  screen.turning_ = screen.Start(screen.ChangeByItself());
  // Runs apart from turning_, so a tap on an arrow in the first half second does not cancel the
  // callback.
  screen.Start([didInitEnd]() -> Routine {
    co_await Seconds(0.5f);
    didInitEnd();
  });
  return screen;
}

void UIFirstLoadingCtrl::SetCharacter() {
  const Character& person = Characters_[static_cast<size_t>(charaIndex_)];
  LabelName_->SetText(person.Name);
  LabelProfile_->SetText(person.Detail);
  SpriteChara_->SetPicture(person.Picture);
  SpriteSerif_->SetPicture(person.Words);
}

void UIFirstLoadingCtrl::OnClickVoice() {
  CharaVoiceManager::PlayLoadingVoice(Characters_[static_cast<size_t>(charaIndex_)].Group);
}

// Stopping the old routine also drops its running wait, so the person called by a tap gets the
// full ten seconds.
void UIFirstLoadingCtrl::Turn(int steps) {
  turning_.Stop();
  turning_ = Start([this, steps]() -> Routine {
    co_await Change(steps);
    co_await ChangeByItself();
  });
}

Routine UIFirstLoadingCtrl::ChangeByItself() {
  for (;;) {
    co_await Seconds(10);
    co_await Change(1);
  }
}

Routine UIFirstLoadingCtrl::Change(int steps) {
  // No arrow may start another turn while the parts are on their way.
  SetButtons(false);
  MoveOut();
  // As long as the slowest part of MoveOut: the words need 0.3 s of delay and 0.2 s of movement. A
  // shorter wait would swap the pictures in plain sight.
  co_await Seconds(0.5f);
  const int count = static_cast<int>(Characters_.size());
  // Adding count keeps the sum from going below zero on a step back: with five people, index 0 and
  // step -1 give (0 - 1 + 5) % 5 = 4. This holds for steps down to -count.
  charaIndex_ = (charaIndex_ + steps + count) % count;
  SetCharacter();
  MoveIn();
  // Covers the 0.3 s of the quick tweens but not the words, which arrive only after 0.9 s. The
  // arrows therefore work again before the words are there.
  co_await Seconds(0.4f);
  SetButtons(true);
}

// The way out and the way in do not depend on the steps, so both arrows move the people in the
// same direction.
void UIFirstLoadingCtrl::MoveOut() {
  for (const auto& fade : TaAnim_) Play(*fade, 1.f, 0.f, kQuick);
  Play(*TpNameAnim_, kName, Vec2{0, 800}, kQuick);
  Play(*TpCharaAnim_, kChara, Vec2{-250, -650}, kQuick);
  Play(*TpSerifAnim_, kSerif, Vec2{-300, 0}, {.seconds = 0.2f, .delay = 0.3f});
  // Starting from the present alpha avoids a flash: a fixed 1 would make words that are still
  // invisible appear for a moment.
  const float seen = TaSerifAnim_->object().alpha();  // none yet, if the next person is called at once
  Play(*TaSerifAnim_, seen, 0.f, {.seconds = 0.3f, .delay = 0.2f});
  Play(*TpProfileAnim_, kProfile, Vec2{-150, -120}, kQuick);
}

void UIFirstLoadingCtrl::MoveIn() {
  for (const auto& fade : TaAnim_) Play(*fade, 0.f, 1.f, kQuick);
  Play(*TpNameAnim_, Vec2{0, 800}, kName, kQuick);
  Play(*TpCharaAnim_, Vec2{500, -650}, kChara, kQuick);
  // The words wait until the person has been standing for 0.4 s, as the other parts arrive after
  // 0.3 s.
  Play(*TpSerifAnim_, Vec2{300, 0}, kSerif, {.seconds = 0.2f, .delay = 0.7f});
  Play(*TaSerifAnim_, 0.f, 1.f, {.seconds = 0.2f, .delay = 0.7f});
  Play(*TpProfileAnim_, Vec2{150, -120}, kProfile, kQuick);
}

void UIFirstLoadingCtrl::SetButtons(bool on) {
  for (const auto& arrow : ArrowColliders_) arrow->SetEnabled(on);
}

}  // namespace game
