#include "game/cooking/ui_dialog_tray_select_count.h"

#include <fmt/format.h>

#include "state/story/create_dish.h"

namespace game {

void UIDialogTraySelectCount::Describe(Description& d) {
  Question::Describe(d);
  d.Fields<&UIDialogTraySelectCount::Slider_, &UIDialogTraySelectCount::LabelSliderCount_,
           &UIDialogTraySelectCount::Images_>();
  d.Handlers<&UIDialogTraySelectCount::OnChangeValue, &UIDialogTraySelectCount::OnUpClick,
             &UIDialogTraySelectCount::OnDownClick, &UIDialogTraySelectCount::OnClickOk,
             &UIDialogTraySelectCount::OnClickCancel>();
}
COMPONENT(UIDialogTraySelectCount)

void UIDialogTraySelectCount::Show(std::string text, int max_count) {
  View_->Init(text);
  // With a single dish there is nothing to choose: the bar stays full.
  const bool is_all = TutorialManager::Util::Running<CreateDish>() || max_count == 1;
  Slider_->SetRange(is_all ? 0 : 1, static_cast<float>(max_count));
  Slider_->SetValue(is_all ? static_cast<float>(max_count) : 1);
  Slider_->SetEnabled(!is_all);
  if (is_all) {
    for (const auto& image : Images_) image->SetColour(Colour::FromRgba(0xC8C8C8FF));
  }
  OnChangeValue();
}

void UIDialogTraySelectCount::OnChangeValue() {
  LabelSliderCount_->SetText(fmt::format("{}[8A5A4A]/{}[-]", Count(), static_cast<int>(Slider_->max())));
}

void UIDialogTraySelectCount::Step(int by) {
  if (Slider_->enabled()) Slider_->SetValue(static_cast<float>(Count() + by));
}

}  // namespace game
