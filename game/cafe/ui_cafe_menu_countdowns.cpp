/*
 * Shows what runs out over the café: the running event, looked at once a second, and the high
 * spirits, looked at twice a second. Both routines start in OnEnable and take their end times from
 * GameDataInfo on each pass, so a changed end shows at the next one. The first ends when no event
 * is in session, the second has no end of its own.
 */
#include "game/cafe/ui_cafe_menu_countdowns.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/frame/dialog_web_view.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/pages.h"
#include "wire/rules/periods.h"

namespace game {

// --- the event ---

COMPONENT(UICafeMenuEventButton)
void UICafeMenuEventButton::Describe(Description& d) {
  d.Fields<&UICafeMenuEventButton::Time_, &UICafeMenuEventButton::LabelTime_>();
  d.Handlers<&UICafeMenuEventButton::OnEventClick>();
}

Routine UICafeMenuEventButton::CountDown() {
  while (const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData()) {
    const base::DateTime now = DateTimeNow();
    // Both values are rounded down: with 89 minutes left, hours is 1 and minutes is 29.
    const int64_t hours = (event->EndTime - now).ticks / base::Span::kPerSecond / 3600;
    const int64_t minutes = (event->EndTime - now).ticks / base::Span::kPerSecond / 60 % 60;
    Time_->SetActive(wire::rules::IsEndTold(event->EndTime, now));
    // Days are rounded down too, so 50 hours show as 2.
    LabelTime_->SetText(hours < 24 ? fmt::format("残り {:02}：{:02}", hours, minutes)
                                   : fmt::format("残り {}日", hours / 24));
    co_await Seconds(1);
  }
  // Also reached on the first pass if no event is in session, which hides the button at once.
  object().SetActive(false);
}

void UICafeMenuEventButton::OnEventClick() {
  // The event may have ended while its button was still in view; the tap then does nothing.
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (event) Dialog_WebView::OpenWebView(wire::RequestWebViewEventPointIndex{event->EventPointId});
}

// --- high spirits ---

COMPONENT(UICafeMenuTensionUpView)
void UICafeMenuTensionUpView::Describe(Description& d) {
  d.Fields<&UICafeMenuTensionUpView::Time_, &UICafeMenuTensionUpView::LblLastTime_>();
}

Routine UICafeMenuTensionUpView::CountDown() {
  while (true) {
    const UpTensionData& spirits = *GameDataInfo::Inst().CafeInfo->UpTensionData;
    const bool is_up = spirits.IsUpTensionMode();
    // was_up_ holds the last pass's answer, so the sound comes once for each start and not twice a
    // second.
    if (is_up && !was_up_) CueSoundManager::Instance().PlaySE(E_SE_Cafe::UpTensionMode);
    was_up_ = is_up;
    // Only the display depends on being at home; the sound above doesn't.
    Time_->SetActive(is_up && GameDataInfo::Inst().VisittingCafe->IsHome());
    if (is_up) {
      const int64_t seconds = (spirits.UpTensionLastTime - DateTimeNow()).ticks / base::Span::kPerSecond;
      LblLastTime_->SetText(Countdown(seconds));
    }
    co_await Seconds(0.5f);
  }
}

}  // namespace game
