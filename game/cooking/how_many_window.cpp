// Asks how many dishes to put on a tray.

#include <fmt/format.h>

#include <vector>

#include "engine/ui/slider.h"
#include "game/cooking/screens.h"
#include "game/uikit/windows/window_with_message.h"
#include "state/story/tutorial_steps.h"

namespace game {

class HowManyWindow : public WindowFor<AskHowMany, MessagePanel> {
 public:
  void Show(AskHowMany what) override {
    View_->Init(what.text);
    // With a single dish there is nothing to choose.
    const bool is_fixed = state::Tutorials::Running<state::CreateDishStep>() || what.max_count == 1;
    // A fixed slider starts at 0, since a range from 1 to 1 would have no length; the bar then
    // shows as full. Otherwise 1 is the least that can be chosen.
    Slider_->SetRange(is_fixed ? 0 : 1, static_cast<float>(what.max_count));
    Slider_->SetValue(static_cast<float>(what.max_count));
    Slider_->SetEnabled(!is_fixed);
    if (is_fixed) {
      for (const auto& image : Images_) image->SetColour(Colour::FromRgba(0xC8C8C8FF));
    }
    // Writes the first text without relying on the slider to report the value set above.
    OnChangeValue();
  }

  HANDLER(OnChangeValue) {
    LabelSliderCount_->SetText(fmt::format("{}[8A5A4A]/{}[-]", Count(), static_cast<int>(Slider_->max())));
  }
  HANDLER(OnMore) { Step(1); }
  HANDLER(OnLess) { Step(-1); }
  HANDLER(OnOk) { Answer(Count()); }
  // Zero stands for cancelling. It can't be mixed up with a choice, as the free slider starts at 1
  // and the fixed one stays at its maximum.
  HANDLER(OnCancel) { Answer(0); }

 private:
  // The cast drops the fraction, so 2.7 counts as 2.
  int Count() const { return static_cast<int>(Slider_->value()); }
  void Step(int by) {
    // In the fixed case the slider is disabled, and this check makes the two step buttons do
    // nothing as well.
    if (Slider_->enabled()) Slider_->SetValue(static_cast<float>(Count() + by));
  }

  FIELDS(Ref<Slider>, Slider_);
  FIELDS(Ref<Label>, LabelSliderCount_);
  FIELDS(std::vector<Ref<Sprite>>, Images_);  // of the controls that change the number
};
COMPONENT(HowManyWindow)

}  // namespace game
