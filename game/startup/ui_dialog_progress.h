#pragma once
// The title's window with the progress of a download.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/startup/downloading_progess_data.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class UIDialogProgress : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // Hidden until PlayWindow.
  static UIDialogProgress& Open();

  void Init() override;
  void PlayWindow(std::function<void()> didEnd);
  // "3/8 (043.75) [残りファイル数:5]"
  void UpdateProgress(const DownloadingProgessData& data);
  void Dispose(std::function<void()> didEnd) { Close(std::move(didEnd)); }

 private:
  Ref<Progress> downLoadSlider_;
  Ref<Label> downLoadLabel_;
};

}  // namespace game
