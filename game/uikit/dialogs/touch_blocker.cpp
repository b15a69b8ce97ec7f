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

COMPONENT(WaitTouch)

void WaitTouch::Describe(Description& d) {
  d.Fields<&WaitTouch::Panel_>();
  d.Handlers<&WaitTouch::OnTouched>();
}

WaitTouch& WaitTouch::Create() {
  auto& layer = *InstantiateAs<WaitTouch>("uikit/WaitTouch");
  layer.Init();
  return layer;
}

void WaitTouch::Init() {
  UIPanelExtension::SetHighPriority(*Panel_);
}

void WaitTouch::OnTouched() {
  object().Destroy();
  if (event_touch) std::exchange(event_touch, nullptr)();
}

}  // namespace game
