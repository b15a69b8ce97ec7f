// Asks how many dishes to put on a tray.

#include <fmt/format.h>

#include "engine/ui/slider.h"
#include "game/cooking/screens.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/story/tutorial_steps.h"

namespace game {

// Lets the player pick a number with a slider or two step buttons. The slider holds the only copy
// of the number: Count reads it for the label, the steps and the answer, so these can't disagree.
class UIDialogTraySelectCount : public WindowFor<AskHowMany, UIDialogView> {
 public:
  void Show(AskHowMany what) override {
    View_->Init(what.text);
    // With a single dish there is nothing to choose.
    const bool is_fixed = state::TutorialManager::Running<state::CreateDishStep>() || what.max_count == 1;
    // With a fixed choice the range starts at 0, since 1 to 1 would have no length. The value
    // below is then the maximum, which puts the handle at the full end.
    Slider_->SetRange(is_fixed ? 0 : 1, static_cast<float>(what.max_count));
    Slider_->SetValue(static_cast<float>(what.max_count));
    Slider_->SetEnabled(!is_fixed);
    if (is_fixed) {
      for (const auto& image : Images_) image->SetColour(Colour::FromRgba(0xC8C8C8FF));
    }
    // Writes the first label directly, whether or not setting the value above has raised a change.
    OnChangeValue();
  }

  HANDLER(OnChangeValue) {
    LabelSliderCount_->SetText(fmt::format("{}[8A5A4A]/{}[-]", Count(), static_cast<int>(Slider_->max())));
  }
  HANDLER(OnUpClick) { Step(1); }
  HANDLER(OnDownClick) { Step(-1); }
  HANDLER(OnClickOk) { Answer(Count()); }
  // Zero stands for a refusal; a free choice starts at 1, so it can't be mistaken for a number
  // picked.
  HANDLER(OnClickCancel) { Answer(0); }

 private:
  // The cast drops the fraction, so a slider at 2.7 counts as 2.
  int Count() const { return static_cast<int>(Slider_->value()); }
  void Step(int by) {
    // The buttons stay clickable when the choice is fixed, so the slider's state is checked here.
    // No limit is applied in this method.
    if (Slider_->enabled()) Slider_->SetValue(static_cast<float>(Count() + by));
  }

  FIELDS(Ref<Slider>, Slider_);
  FIELDS(Ref<Label>, LabelSliderCount_);
  FIELDS(std::vector<Ref<Sprite>>, Images_);  // of the controls that change the number
};
COMPONENT(UIDialogTraySelectCount)

}  // namespace game
