#pragma once
// The title's window with the progress of a download.

#include "engine/draw/label.h"
#include "engine/ui/slider.h"
#include "game/startup/downloading_progress_data.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class UIDialogProgress : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // Hidden until PlayWindow.
  static UIDialogProgress& Open();

  void Init() override;
  void PlayWindow(std::function<void()> did_end);
  // "3/8 (043.75) [残りファイル数:5]"
  void UpdateProgress(const DownloadingProgressData& data);
  void Dispose(std::function<void()> did_end) { Close(std::move(did_end)); }

 private:
  Ref<Progress> DownloadSlider_;
  Ref<Label> DownloadLabel_;
};

}  // namespace game
