#pragma once
// The options.

#include "engine/ui/slider.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/lists/tab_button.h"

namespace game {

// Sounds, notices with their quiet hours, and news from those who run the game, each on a tab. Every change
// is kept at once.
class OptionController : public UIDialogBase<UIDialogViewBase> {
 public:
  enum class Tab { Sound, Notification, OfficialNotification };

  static void Describe(Description& d);
  static void Create();

  void OnTab(Tab tab);
  void OnBgmVolumeChanged(float value);
  void OnSeVolumeChanged(float value);
  void OnVoiceVolumeChanged(float value);
  void OnHelp();
  void OnClickClose() { Close({}); }

 private:
  std::vector<Ref<Object>> Pages_;    // by Tab
  std::vector<Ref<TabButton>> Tabs_;  // the same
  Ref<Slider> SliderBgm_, SliderSe_, SliderVoice_;
};

}  // namespace game
