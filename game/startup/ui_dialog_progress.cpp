#include "game/startup/ui_dialog_progress.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"

namespace game {

COMPONENT(UIDialogProgress)

void UIDialogProgress::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIDialogProgress::downLoadSlider_, &UIDialogProgress::downLoadLabel_>();
}

UIDialogProgress& UIDialogProgress::Open() {
  UIDialogProgress& dialog = *InstantiateAs<UIDialogProgress>("Title/UI_DataProgress");
  dialog.Init();
  dialog.SetOverlay();
  return dialog;
}

void UIDialogProgress::Init() {
  downLoadSlider_->SetValue(0);
  downLoadLabel_->SetText("");
  object().SetActive(false);
}

void UIDialogProgress::PlayWindow(std::function<void()> didEnd) {
  object().SetActive(true);
  View_->PlayWindow(true, std::move(didEnd));
}

void UIDialogProgress::UpdateProgress(const DownloadingProgessData& data) {
  downLoadSlider_->SetValue(data.ProgressValue());
  downLoadLabel_->SetText(fmt::format("{}/{} ({:06.2f}) [残りファイル数:{}]", data.DownloadEndCount(),
                                      data.DownloadNeedCount(), data.ProgressValue() * 100,
                                      data.LeftFileNum()));
}

}  // namespace game
