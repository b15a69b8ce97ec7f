#include "game/cooking/ui_dialog_tray_select_count.h"

#include "engine/ui/layouts.h"
#include "game/cafe/cafe_input_manager.h"
#include "game/story/create_dish.h"

namespace game {

void UIDialog_TraySelectCount::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Field("slider", &UIDialog_TraySelectCount::slider_);
  d.Field("LblSliderCount", &UIDialog_TraySelectCount::LblSliderCount_);
  d.Field("Images", &UIDialog_TraySelectCount::Images_);
  d.Handler("OnChangeValue", &UIDialog_TraySelectCount::OnChangeValue);
  d.Handler("OnUpClick", &UIDialog_TraySelectCount::OnUpClick);
  d.Handler("OnDownClick", &UIDialog_TraySelectCount::OnDownClick);
  d.Handler("OnClickOk", &UIDialog_TraySelectCount::OnClickOk);
  d.Handler("OnClickCancel", &UIDialog_TraySelectCount::OnClickCancel);
}
COMPONENT(UIDialog_TraySelectCount)

void UIDialog_TraySelectCount::Open(std::string_view text, int maxCount, std::function<void(int)> didChoose) {
  auto& dialog = *InstantiateAs<UIDialog_TraySelectCount>("Common/Dialog_TrayServiceSelectCount");
  dialog.Init(text);
  dialog.SetOverlay();
  // With a single dish there is nothing to choose: the bar stays full.
  const bool is_all = TutorialManager::Util::Running<CreateDish>() || maxCount == 1;
  dialog.slider_->SetRange(is_all ? 0 : 1, static_cast<float>(maxCount));
  dialog.slider_->SetValue(is_all ? static_cast<float>(maxCount) : 1);
  dialog.slider_->SetEnabled(!is_all);
  if (is_all) {
    for (const auto& image : dialog.Images_) image->SetColour(Colour::FromRgba(0xC8C8C8FF));
  }
  dialog.OnChangeValue();
  dialog.did_choose_ = std::move(didChoose);
  CafeInputManager::TryLockCamera();
}

void UIDialog_TraySelectCount::OnChangeValue() {
  LblSliderCount_->SetText(std::to_string(Count()));
}

void UIDialog_TraySelectCount::Step(int by) {
  if (slider_->enabled()) slider_->SetValue(static_cast<float>(Count() + by));
}

void UIDialog_TraySelectCount::Choose(int count) {
  Close([did_choose = did_choose_, count] { did_choose(count); });
}

void UIDialog_TraySelectCount::OnDestroy() {
  CafeInputManager::TryUnlockCamera();
}

}  // namespace game
