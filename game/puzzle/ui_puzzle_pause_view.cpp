#include "game/puzzle/ui_puzzle_pause_view.h"

#include "engine/object/description.h"
#include "game/frame/touch_effect_control.h"
#include "game/sound/audio_manager.h"
#include "game/sound/volumes.h"
#include "game/uikit/motions/caction.h"

namespace game {

COMPONENT(UIPuzzlePauseView)
void UIPuzzlePauseView::Describe(Description& d) {
  using View = UIPuzzlePauseView;
  d.Fields<&View::SldBgm_, &View::SldSe_, &View::SldVo_, &View::TexBackBlack_, &View::ObjPauseMainView_>();
  d.Handlers<&View::OnBgmVolumeChanged, &View::OnSeVolumeChanged, &View::OnVoiceVolumeChanged,
             &View::OnReStart, &View::OnEnd>();
}

void UIPuzzlePauseView::Init(std::function<void(bool)> didEnd) {
  didEnd_ = std::move(didEnd);
  const AudioManager& audio = AudioManager::Inst();
  SldBgm_->SetValue(static_cast<float>(audio.BgmVolume()));
  SldSe_->SetValue(static_cast<float>(audio.SeVolume()));
  SldVo_->SetValue(static_cast<float>(audio.VoiceVolume()));
  if (auto* sparkle = TouchEffectControl::Inst()) sparkle->ActiveEffect();
  Slide(true, [this] { Opened_ = true; });
}

void UIPuzzlePauseView::Slide(bool in, std::function<void()> didEnd) {
  constexpr float kTime = 0.3f;
  constexpr Vec3 kBelow{0, -780}, kHere;
  constexpr float kDark = 0.7f;
  using namespace CAction;
  Util::RunAsCoroutine(
      this,
      Sequence::Create(
          {Spawn::Create({WidgetAlpha::Create(TexBackBlack_.get(), kTime, in ? 0 : kDark, in ? kDark : 0),
                          MoveLocal::Create(ObjPauseMainView_.get(), kTime, in ? kBelow : kHere,
                                            in ? kHere : kBelow, in ? Easing::BackOut : Easing::BackIn)}),
           Func::Create(std::move(didEnd))}));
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

void UIPuzzlePauseView::OnReStart() {
  if (Opened_) Close(false);
}

void UIPuzzlePauseView::OnEnd() {
  Close(true);
}

void UIPuzzlePauseView::Close(bool isGivenUp) {
  isGivenUp_ = isGivenUp;
  if (std::exchange(closing_, true)) return;
  Slide(false, [this] {
    // Play has no sparkle at the finger; what follows a game given up has.
    if (auto* sparkle = TouchEffectControl::Inst(); sparkle && !isGivenUp_) sparkle->DisableEffect();
    object().Destroy();
    didEnd_(isGivenUp_);
  });
}

}  // namespace game
