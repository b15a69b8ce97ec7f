/*
 * Runs the pause menu as one routine that returns whether the game is given up. Ask slides the
 * menu in, waits for the flag set by Answer, slides it out and removes it. The volume handlers
 * pass each change straight on and have no part in the answer.
 */
#include "game/puzzle/ui_puzzle_pause_view.h"

#include "engine/object/description.h"
#include "game/frame/touch_effect_control.h"
#include "game/sound/audio_manager.h"
#include "game/sound/volumes.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(UIPuzzlePauseView)

RoutineOf<bool> UIPuzzlePauseView::Ask() {
  const AudioManager& audio = AudioManager::Inst();
  SliderBgm_->SetValue(static_cast<float>(audio.BgmVolume()));
  SliderSe_->SetValue(static_cast<float>(audio.SeVolume()));
  SliderVoice_->SetValue(static_cast<float>(audio.VoiceVolume()));
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  co_await Slide(true);
  // Set only after the slide, since Answer turns down a plain resume until then.
  is_open_ = true;
  co_await Until([this] { return is_answered_; });
  co_await Slide(false);
  // There is no sparkle at the finger during a game, but there is one after it was given up.
  if (auto* sparkle = TouchEffectControl::Inst(); sparkle && !is_given_up_) sparkle->DisableEffect();
  object().Destroy();
  co_return is_given_up_;
}

Routine UIPuzzlePauseView::Slide(bool is_in) {
  constexpr float kTime = 0.3f, kDark = 0.7f;
  constexpr Vec3 kBelow{0, -780}, kHere;
  // Both ends are set outright, so a slide doesn't depend on where the last one stopped. Coming
  // in, the menu rises from 780 below and the backdrop goes from 0 to 0.7.
  TextureBackBlack_->SetAlpha(is_in ? 0 : kDark);
  ObjectPauseMainView_->SetPosition(is_in ? kBelow : kHere);
  co_await Motion(
      kTime, FadeTo(*TextureBackBlack_, is_in ? kDark : 0),
      MoveTo(*ObjectPauseMainView_, is_in ? kHere : kBelow, is_in ? ease::BackOut : ease::BackIn));
}

void UIPuzzlePauseView::OnBgmVolumeChanged(float percent) {
  Volumes::SetBgm(percent);
}
void UIPuzzlePauseView::OnSeVolumeChanged(float percent) {
  Volumes::SetSe(percent);
}
void UIPuzzlePauseView::OnVoiceVolumeChanged(float percent) {
  Volumes::SetVoice(percent);
}

void UIPuzzlePauseView::Answer(bool is_given_up) {
  // Giving up counts even while the menu slides in; Ask then finds the answer waiting and closes
  // at once. A later press during the slide out still replaces the choice, as it is read at the
  // very end.
  if (!is_open_ && !is_given_up) return;
  is_given_up_ = is_given_up;
  is_answered_ = true;
}

}  // namespace game
