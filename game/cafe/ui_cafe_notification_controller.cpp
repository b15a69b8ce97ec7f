#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/frame/cafe_event_controller.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/player/notice_queue.h"

namespace game {
namespace {

constexpr float kRead = 4, kPause = 0.4f;  // seconds

}  // namespace

// Shows the notices of state/player/notice_queue.h, one after the other, as long as it is switched on. There
// is one in the player's own café; elsewhere they wait, as they do while a CafeEvent is due or runs.
class UICafeNotificationController : public Component {
 public:
  void OnEnable() override { Start(ShowNotice()); }

 private:
  Routine ShowNotice();

  FIELDS(Ref<Tween>, Banner_);  // turns it into view
  FIELDS(Ref<Label>, LabelNotification_);
};
COMPONENT(UICafeNotificationController)

Routine UICafeNotificationController::ShowNotice() {
  LabelNotification_->SetMarkup(false);  // players choose their names
  while (true) {
    Banner_->object().SetActive(false);
    std::optional<std::string> text;
    co_await Until([&text] {
      // The news of the day, a new level or a guest's entrance would cover it.
      return !CafeEventController::Inst().HasEvents() && (text = state::TakeNotice()).has_value();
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
