#include <optional>
#include <string>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/tween.h"
#include "game/frame/cafe_events.h"
#include "game/uikit/windows/panel_priority.h"
#include "state/player/notice_queue.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

constexpr float kRead = 4, kPause = 0.4f;  // seconds

}  // namespace

// Shows the notices of state/player/notice_queue.h, one after the other and in front of any window, while it
// is active. It exists only in the player's own café. Elsewhere notices wait, as they do during a story or
// a tutorial, and while a café event is waiting or running.
class CafeNotices : public Component {
 public:
  void OnEnable() override { Start(ShowNotice()); }

 private:
  Routine ShowNotice();

  FIELDS(Ref<Tween>, Banner_);  // turns it into view
  FIELDS(Ref<Label>, LabelNotification_);
};
COMPONENT(CafeNotices)

Routine CafeNotices::ShowNotice() {
  LabelNotification_->SetMarkup(false);  // it may contain a player's name
  while (true) {
    Banner_->object().SetActive(false);
    std::optional<std::string> text;
    co_await Until([&text] {
      // The news, a new level or the arrival of a customer would cover it.
      const bool must_wait =
          TheCafeEvents().HasEvents() || CafeEventsHeld::Exists() || state::Tutorials::IsRunning();
      return !must_wait && (text = state::TakeNotice()).has_value();
    });
    LabelNotification_->SetText(*text);
    Banner_->object().SetActive(true);
    PanelPriority::SetHighPriority(PartOf<Panel>(object()));
    Banner_->Play();
    co_await Seconds(kRead);
    Banner_->PlayBack();
    co_await Seconds(kPause);
  }
}

}  // namespace game
