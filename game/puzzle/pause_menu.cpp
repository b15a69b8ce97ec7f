/*
 * Runs the pause menu as one routine from sliding in to its own destruction. The buttons merely
 * set flags, which Ask waits for and reads, while the sliders hand their values straight on to the
 * volumes.
 */
#include "game/puzzle/pause_menu.h"

#include "engine/object/description.h"
#include "game/sound/short_sounds.h"
#include "game/sound/volumes.h"
#include "game/uikit/motion.h"

namespace game {

COMPONENT(PauseMenu)

RoutineOf<bool> PauseMenu::Ask() {
  const ShortSounds& audio = TheShortSounds();
  SliderBgm_->SetValue(static_cast<float>(audio.BgmVolume()));
  SliderSe_->SetValue(static_cast<float>(audio.SeVolume()));
  SliderVoice_->SetValue(static_cast<float>(audio.VoiceVolume()));
  co_await Slide(true);
  is_open_ = true;
  co_await Until([this] { return is_answered_; });
  co_await Slide(false);
  // The result is read after this, so the object has to outlast the call until the routine
  // returns.
  object().Destroy();
  co_return is_given_up_;
}

Routine PauseMenu::Slide(bool is_in) {
  constexpr float kTime = 0.3f, kDark = 0.7f;
  constexpr Vec3 kBelow{0, -780}, kHere;
  // Both start values are set before the motion, so that it begins from the right place in either
  // direction.
  TextureBackBlack_->SetAlpha(is_in ? 0 : kDark);
  ObjectPauseMainView_->SetPosition(is_in ? kBelow : kHere);
  co_await Motion(
      kTime, FadeTo(*TextureBackBlack_, is_in ? kDark : 0),
      MoveTo(*ObjectPauseMainView_, is_in ? kHere : kBelow, is_in ? ease::BackOut : ease::BackIn));
}

void PauseMenu::OnBgmVolumeChanged(float percent) {
  Volumes::SetBgm(percent);
}
void PauseMenu::OnSeVolumeChanged(float percent) {
  Volumes::SetSe(percent);
}
void PauseMenu::OnVoiceVolumeChanged(float percent) {
  Volumes::SetVoice(percent);
}

void PauseMenu::Answer(bool is_given_up) {
  // While the menu slides in, going on is ignored but giving up counts. The flag then ends the
  // wait as soon as the menu is in. A press while it slides out can still change the result.
  if (!is_open_ && !is_given_up) return;
  is_given_up_ = is_given_up;
  is_answered_ = true;
}

}  // namespace game
