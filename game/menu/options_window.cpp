// The options.

#include <vector>

#include "engine/ui/slider.h"
#include "game/frame/help_page.h"
#include "game/menu/screens.h"
#include "game/sound/volumes.h"
#include "game/uikit/lists/tab_button.h"
#include "state/player/options.h"

namespace game {
namespace {

namespace Options = state::Options;

// Rounded down, with a tolerance: 0.59 must give 59, although no float is exactly 0.59.
int PercentOf(float value) {
  return static_cast<int>(value * 100 + 0.001f);
}

}  // namespace

// Tabs for sounds, for notices with their quiet hours, and for the publisher's news. Saves every change at
// once.
class OptionsWindow : public WindowFor<ShowOptions> {
 public:
  enum class Tab { Sound, Notification, OfficialNotification };

  void Show(ShowOptions) override;

  HANDLER(OnTab, Tab tab);
  HANDLER(OnBgmVolumeChanged, float value) { Volumes::SetBgm(PercentOf(value)); }
  HANDLER(OnSeVolumeChanged, float value) { Volumes::SetSe(PercentOf(value)); }
  HANDLER(OnVoiceVolumeChanged, float value) { Volumes::SetVoice(PercentOf(value)); }
  HANDLER(OnHelp) { OpenHelp(wire::HelpCategory::IsSetting); }

 private:
  FIELDS(std::vector<Ref<Object>>, Pages_);    // by Tab
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // the same
  FIELDS(Ref<Slider>, SliderBgm_, SliderSe_, SliderVoice_);
};
COMPONENT(OptionsWindow)

void OptionsWindow::Show(ShowOptions) {
  SliderBgm_->SetValue(static_cast<float>(Options::GetBgmVolume()) / 100);
  SliderSe_->SetValue(static_cast<float>(Options::GetSeVolume()) / 100);
  SliderVoice_->SetValue(static_cast<float>(Options::GetVoiceVolume()) / 100);
  OnTab(Tab::Notification);
}

void OptionsWindow::OnTab(Tab tab) {
  TabButton::Open(Tabs_, tab);
  for (size_t i = 0; i < Pages_.size(); ++i) Pages_[i]->SetActive(i == static_cast<size_t>(tab));
}

}  // namespace game
