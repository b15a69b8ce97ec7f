#include "game/cooking/ui_dialog_tray_select_count.h"

#include <fmt/format.h>

#include "state/story/create_dish.h"

namespace game {

void UIDialog_TraySelectCount::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialog_TraySelectCount::slider_, &UIDialog_TraySelectCount::LblSliderCount_,
           &UIDialog_TraySelectCount::Images_>();
  d.Handlers<&UIDialog_TraySelectCount::OnChangeValue, &UIDialog_TraySelectCount::OnUpClick,
             &UIDialog_TraySelectCount::OnDownClick, &UIDialog_TraySelectCount::OnClickOk,
             &UIDialog_TraySelectCount::OnClickCancel>();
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
  LblSliderCount_->SetText(fmt::format("{}[8A5A4A]/{}[-]", Count(), static_cast<int>(slider_->max())));
}

void UIDialog_TraySelectCount::Step(int by) {
  if (slider_->enabled()) slider_->SetValue(static_cast<float>(Count() + by));
}

}  // namespace game
