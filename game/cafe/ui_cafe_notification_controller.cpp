#include "game/cafe/ui_cafe_notification_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_event_controller.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/player/notice_queue.h"

namespace game {
namespace {

constexpr float kRead = 4, kPause = 0.4f;  // seconds

}  // namespace

COMPONENT(UICafeNotificationController)
void UICafeNotificationController::Describe(Description& d) {
  d.Fields<&UICafeNotificationController::Banner_, &UICafeNotificationController::LabelNotification_>();
}

Routine UICafeNotificationController::ShowNotice() {
  LabelNotification_->SetMarkup(false);  // players choose their names
  while (true) {
    Banner_->object().SetActive(false);
    std::optional<std::string> text;
    co_await Until([&text] {
      // The news of the day, a new level or a guest's entrance would cover it.
      return !CafeEventController::Inst().HasEvents() && (text = TakeNotice()).has_value();
    });
    LabelNotification_->SetText(*text);
    Banner_->object().SetActive(true);
    UIPanelExtension::SetHighPriority(PartOf<Panel>(object()));
    Banner_->Play();
    co_await Seconds(kRead);
    Banner_->PlayBack();
    co_await Seconds(kPause);
  }
}

}  // namespace game
