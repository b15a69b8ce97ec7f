#include "game/cooking/ui_dialog_tray_select_count.h"

#include "state/story/create_dish.h"

namespace game {

void UIDialog_TraySelectCount::Describe(Description& d) {
  Question::Describe(d);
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

void UIDialog_TraySelectCount::Show(std::string text, int maxCount) {
  View_->Init(text);
  // With a single dish there is nothing to choose: the bar stays full.
  const bool is_all = TutorialManager::Util::Running<CreateDish>() || maxCount == 1;
  slider_->SetRange(is_all ? 0 : 1, static_cast<float>(maxCount));
  slider_->SetValue(is_all ? static_cast<float>(maxCount) : 1);
  slider_->SetEnabled(!is_all);
  if (is_all) {
    for (const auto& image : Images_) image->SetColour(Colour::FromRgba(0xC8C8C8FF));
  }
  OnChangeValue();
}

void UIDialog_TraySelectCount::OnChangeValue() {
  LblSliderCount_->SetText(std::to_string(Count()));
}

void UIDialog_TraySelectCount::Step(int by) {
  if (slider_->enabled()) slider_->SetValue(static_cast<float>(Count() + by));
}

}  // namespace game
