#include "game/puzzle/ui_puzzle_pause_view.h"

#include "engine/object/description.h"
#include "game/frame/touch_effect_control.h"
#include "game/sound/audio_manager.h"
#include "game/sound/volumes.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(UIPuzzlePauseView)

void UIPuzzlePauseView::Init(std::function<void(bool)> answer) {
  answer_ = std::move(answer);
  const AudioManager& audio = AudioManager::Inst();
  SliderBgm_->SetValue(static_cast<float>(audio.BgmVolume()));
  SliderSe_->SetValue(static_cast<float>(audio.SeVolume()));
  SliderVoice_->SetValue(static_cast<float>(audio.VoiceVolume()));
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  Slide(true, [this] { opened_ = true; });
}

void UIPuzzlePauseView::Slide(bool in, std::function<void()> did_end) {
  static constexpr float kTime = 0.3f;
  static constexpr Vec3 kBelow{0, -780}, kHere;
  static constexpr float kDark = 0.7f;
  TextureBackBlack_->SetAlpha(in ? 0 : kDark);
  ObjectPauseMainView_->SetPosition(in ? kBelow : kHere);
  Start([this, in, did_end = std::move(did_end)]() -> Routine {
    co_await Motion(kTime, FadeTo(*TextureBackBlack_, in ? kDark : 0),
                    MoveTo(*ObjectPauseMainView_, in ? kHere : kBelow, in ? ease::BackOut : ease::BackIn));
    did_end();
  });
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

void UIPuzzlePauseView::OnRestart() {
  if (opened_) Close(false);
}

void UIPuzzlePauseView::OnEnd() {
  Close(true);
}

void UIPuzzlePauseView::Close(bool is_given_up) {
  is_given_up_ = is_given_up;
  if (std::exchange(closing_, true)) return;
  Slide(false, [this] {
    // Play has no sparkle at the finger; what follows a game given up has.
    if (auto* sparkle = TouchEffectControl::Inst(); sparkle && !is_given_up_) sparkle->DisableEffect();
    object().Destroy();
    answer_(is_given_up_);
  });
}

}  // namespace game
