/*
 * Covers the screen with a sheet: TouchBlocker for as long as it exists, TapSheet until the first
 * tap.
 */
#include "game/uikit/windows/touch_blocker.h"

#include <utility>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/panel_priority.h"

namespace game {

// held_ is declared before sheet_, so the buttons are held before the sheet is created, and are
// released only after the destructor has destroyed it.
TouchBlocker::TouchBlocker(std::function<void()> did_tap) : sheet_(Instantiate("uikit/TouchBlocker")) {
  if (did_tap) sheet_->GetBelow<TouchArea>()->click.Add(std::move(did_tap));
}

TouchBlocker::~TouchBlocker() {
  // The sheet may be gone before its owner, for example with the scene.
  if (sheet_) sheet_->Destroy();
}

// The sheet, above all that is on the screen.
class TapSheet : public Component {
 public:
  Outcome Touched() {
    // Compares with the panels that are active now; one that opens later can still lie above.
    PanelPriority::SetHighPriority(*Panel_);
    return Called<bool>([this](auto tell) { tell_ = tell; });
  }
  HANDLER(OnTouched) {
    object().Destroy();
    // Emptied before the call, so that a second tap can't answer again.
    if (tell_) std::exchange(tell_, nullptr)(true);
  }

 private:
  FIELDS(Ref<Panel>, Panel_);
  std::function<void(bool)> tell_;
};
COMPONENT(TapSheet)

Outcome TappedAnywhere() {
  return InstantiateAs<TapSheet>("uikit/TapSheet")->Touched();
}

}  // namespace game
