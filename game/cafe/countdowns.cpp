/*
 * Keeps two displays over the café up to date by polling: the running event's button and the
 * remaining uptension. Switching either component on starts its CountDown routine, which reads the
 * player's state anew on each pass and then waits. The event's routine ends together with the
 * event and hides its object, while the one for uptension loops on to notice the next start.
 */
#include <fmt/format.h>

#include <cstdint>

#include "engine/draw/label.h"
#include "engine/object/description.h"
#include "game/frame/web_window.h"
#include "game/sound/cue_sounds.h"
#include "state/cafe/cafe.h"
#include "state/cafe/uptension.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/friends/visited_cafe.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "wire/api/pages.h"
#include "wire/rules/periods.h"

namespace game {

// --- the event ---

// The button of the running event, with the remaining time if the end is near. Hidden if no event is running.
class EventButton : public Component {
 public:
  void OnEnable() override { Start(CountDown()); }

  // Shows the page of the event's points.
  HANDLER(OnTap);

 private:
  Routine CountDown();

  FIELDS(Ref<Object>, Time_);
  FIELDS(Ref<Label>, LabelTime_);
};
COMPONENT(EventButton)

Routine EventButton::CountDown() {
  while (const auto event = state::ThePlayer().events->Running()) {
    // Taken once a pass, so that hours, minutes and IsEndTold agree.
    const base::DateTime now = state::DateTimeNow();
    const int64_t hours = (event->end_time - now).ticks / base::Duration::kPerSecond / 3600;
    const int64_t minutes = (event->end_time - now).ticks / base::Duration::kPerSecond / 60 % 60;
    Time_->SetActive(wire::rules::IsEndTold(event->end_time, now));
    // With 5 hours and 7 minutes left it reads 残り 05：07. From 24 hours on only whole days are
    // told: 47 hours give 1.
    LabelTime_->SetText(hours < 24 ? fmt::format("残り {:02}：{:02}", hours, minutes)
                                   : fmt::format("残り {}日", hours / 24));
    co_await Seconds(1);
  }
  object().SetActive(false);
}

void EventButton::OnTap() {
  // Asked again, because the event may have ended since the last pass.
  const auto event = state::ThePlayer().events->Running();
  if (event) WebWindow::OpenPage(wire::RequestWebViewEventPointIndex{event->event_point_id});
}

// --- uptension ---

// The remaining time of uptension in the player's own café.
class UptensionCountdown : public Component {
 public:
  void OnEnable() override { Start(CountDown()); }

 private:
  Routine CountDown();

  FIELDS(Ref<Object>, Time_);
  FIELDS(Ref<Label>, LabelLastTime_);
  bool was_up_ = false;
};
COMPONENT(UptensionCountdown)

Routine UptensionCountdown::CountDown() {
  while (true) {
    const state::Uptension& spirits = *state::ThePlayer().cafe->uptension;
    const bool is_up = spirits.IsOn();
    // Sounds on the change from off to on, also during a visit. was_up_ starts as false, so
    // uptension that already runs at the first pass sounds too.
    if (is_up && !was_up_) TheCueSounds().PlaySe(SeCafe::UptensionMode);
    was_up_ = is_up;
    Time_->SetActive(is_up && state::ThePlayer().visit->IsHome());
    if (is_up) {
      const int64_t seconds = (spirits.end_time - state::DateTimeNow()).ticks / base::Duration::kPerSecond;
      LabelLastTime_->SetText(state::Countdown(seconds));
    }
    co_await Seconds(0.5f);
  }
}

}  // namespace game
