/*
 * Two ways to lay a sheet over the screen that takes the touches. One sheet lives as long as its
 * C++ owner, whose destructor removes it; the other removes itself at the first touch and so lets
 * the awaiting routine go on.
 */
#include "game/uikit/dialogs/touch_blocker.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "game/uikit/input_manager.h"

namespace game {

TouchBlocker::TouchBlocker(std::function<void()> did_tap) : sheet_(Instantiate("uikit/TouchBlocker")) {
  if (did_tap) sheet_->GetBelow<TouchArea>()->click.Add(std::move(did_tap));
}

TouchBlocker::~TouchBlocker() {
  if (sheet_) sheet_->Destroy();
}

// The sheet, above all that is on the screen.
class WaitTouch : public Component {
 public:
  Outcome Touched() {
    UIPanelExtension::SetHighPriority(*Panel_);
    return Called<bool>([this](auto tell) { tell_ = tell; });
  }
  HANDLER(OnTouched) {
    object().Destroy();
    // Emptied before it is called, so a further touch finds nobody left to tell.
    if (tell_) std::exchange(tell_, nullptr)(true);
  }

 private:
  FIELDS(Ref<Panel>, Panel_);
  std::function<void(bool)> tell_;
};
COMPONENT(WaitTouch)

Outcome TappedAnywhere() {
  return InstantiateAs<WaitTouch>("uikit/WaitTouch")->Touched();
}

}  // namespace game
