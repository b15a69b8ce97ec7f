/*
 * A window that follows a download with a bar and a line of text. Open builds it hidden and empty,
 * PlayWindow shows it, and each UpdateProgress overwrites both bar and text.
 */
#include "game/startup/ui_dialog_progress.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"

namespace game {

COMPONENT(UIDialogProgress)

void UIDialogProgress::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIDialogProgress::DownloadSlider_, &UIDialogProgress::DownloadLabel_>();
}

UIDialogProgress& UIDialogProgress::Open() {
  UIDialogProgress& dialog = *InstantiateAs<UIDialogProgress>("startup/DialogProgress");
  dialog.Init();
  dialog.SetOverlay();
  return dialog;
}

void UIDialogProgress::Init() {
  DownloadSlider_->SetValue(0);
  DownloadLabel_->SetText("");
  object().SetActive(false);
}

void UIDialogProgress::PlayWindow(std::function<void()> did_end) {
  // Undoes the hiding in Init, before the opening animation is played.
  object().SetActive(true);
  View_->PlayWindow(true, std::move(did_end));
}

void UIDialogProgress::UpdateProgress(const DownloadingProgressData& data) {
  DownloadSlider_->SetValue(data.ProgressValue());
  // The share runs from 0 to 1 and is padded to six places: 0.05 gives "005.00" and 1 gives
  // "100.00", so the width stays the same.
  DownloadLabel_->SetText(fmt::format("{}/{} ({:06.2f}) [残りファイル数:{}]", data.DownloadEndCount(),
                                      data.DownloadNeedCount(), data.ProgressValue() * 100,
                                      data.LeftFileNum()));
}

}  // namespace game
