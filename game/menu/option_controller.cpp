/*
 * Fills the three volume sliders from the stored options and passes each later movement straight
 * on to the sound volumes, so there is no step for confirming or undoing. The options hold whole
 * percents while the sliders work with fractions, so values are divided by 100 on the way in and
 * go through PercentOf on the way out. Buttons and pages are parallel lists, both addressed by the
 * Tab value.
 */
#include "game/menu/option_controller.h"

#include "game/frame/help_page.h"
#include "game/sound/volumes.h"
#include "state/player/option_local_data_manager.h"

namespace game {
namespace {

namespace Options = state::OptionLocalDataManager;

// Rounded down, but 0.59 is 59 although no float is exactly that.
int PercentOf(float value) {
  // 0.59f * 100 comes out just below 59, and the cast alone would cut it to 58. The addend lifts
  // it over the edge and is too small to turn 58.5 into 59.
  return static_cast<int>(value * 100 + 0.001f);
}

}  // namespace

void OptionController::Describe(Description& d) {
  using Window = OptionController;
  UIDialogBase::Describe(d);
  d.Fields<&Window::Pages_, &Window::Tabs_, &Window::SliderBgm_, &Window::SliderSe_, &Window::SliderVoice_>();
  d.Handlers<&Window::OnTab, &Window::OnBgmVolumeChanged, &Window::OnSeVolumeChanged,
             &Window::OnVoiceVolumeChanged, &Window::OnHelp, &Window::OnClickClose>();
}
COMPONENT(OptionController)

void OptionController::Create() {
  auto& window = *InstantiateAs<OptionController>("menu/Option");
  window.SliderBgm_->SetValue(static_cast<float>(Options::GetBgmVolume()) / 100);
  window.SliderSe_->SetValue(static_cast<float>(Options::GetSeVolume()) / 100);
  window.SliderVoice_->SetValue(static_cast<float>(Options::GetVoiceVolume()) / 100);
  // Notification has the value 1, so the second page is shown and the others are switched off,
  // whichever of them the layout had active.
  window.OnTab(Tab::Notification);
  window.Init();
  window.SetOverlay();
}

void OptionController::OnTab(Tab tab) {
  TabButton::Open(Tabs_, tab);
  for (size_t i = 0; i < Pages_.size(); ++i) Pages_[i]->SetActive(i == static_cast<size_t>(tab));
}

void OptionController::OnBgmVolumeChanged(float value) {
  Volumes::SetBgm(PercentOf(value));
}

void OptionController::OnSeVolumeChanged(float value) {
  Volumes::SetSe(PercentOf(value));
}

void OptionController::OnVoiceVolumeChanged(float value) {
  Volumes::SetVoice(PercentOf(value));
}

void OptionController::OnHelp() {
  OpenHelp(wire::SymbolDefine::HelpCategory::IsSetting);
}

}  // namespace game
