#include "game/frame/life_cycle.h"

#include "engine/app/app.h"
#include "engine/object/clock.h"
#include "engine/object/global_data.h"
#include "engine/phone/notifications.h"
#include "game/api/cafe_api.h"
#include "game/api/user_api.h"
#include "game/frame/the_game.h"
#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/local_data.h"
#include "state/player/options.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

using state::NoticeKind;

// Schedules a notification in `seconds`. Returns false if that is 0, or if it would appear in quiet hours.
bool Notify(int id, int64_t seconds, const char* text) {
  const base::Span wait = base::Span::WholeSeconds(seconds);
  if (seconds <= 0 || state::Options::IsQuiet(TheClock().WallClock() + wait)) return false;
  ScheduleNotification({id, TheClock().Utc() + wait, "ブラメルデン", text});
  return true;
}

void NotifyCustomers(int first_id, const std::vector<int64_t>& times, const char* text) {
  int id = first_id;
  for (const int64_t seconds : times) {
    if (Notify(id, seconds, text)) ++id;
  }
}

// Replaces all notifications by those for the café as it is now.
void RescheduleNotifications() {
  CancelAllNotifications();
  using state::Options::IsNoticeOn;
  const state::Player& player = state::ThePlayer();
  const state::Cafe& cafe = *player.cafe;
  if (IsNoticeOn(NoticeKind::PuzzleStamina)) {
    Notify(LifeCycle::PuzzleStamina, player.user->puzzle_stamina.SecondsUntilFull(),
           "ハートが全回復した！食材を取りに行こう！");
  }
  if (IsNoticeOn(NoticeKind::Cooking)) {
    Notify(LifeCycle::Cooking, cafe.SecondsUntilAllCooked(),
           "料理がすべて完成したぞ！新しく料理をつくる指示をくれ！");
  }
  if (IsNoticeOn(NoticeKind::TrayService)) {
    Notify(LifeCycle::TrayService, cafe.trays->SecondsUntilAllSold(),
           "料理がすべて売れたぞ！新しく料理をセットしよう。");
  }
  if (IsNoticeOn(NoticeKind::Customer)) {
    NotifyCustomers(LifeCycle::SpecialCustomer, cafe.orders->special.SecondsToNotices(),
                    "カフェに来ているオーダー客がそろそろ帰っちゃうぞ！");
    NotifyCustomers(LifeCycle::VipCustomer, cafe.orders->vip.SecondsToNotices(),
                    "カフェに来ている貴賓客がそろそろ帰っちゃうぞ！");
  }
}

}  // namespace

LifeCycle& TheLifeCycle() {
  return GlobalData<LifeCycle>();
}

void LifeCycle::OnFrame(float) {
  SetFocus(!TheApp() || TheApp()->HasFocus());
  if (TheClock().Frame() % 60 == 0) ShowDueNotifications();
}

void LifeCycle::SetFocus(bool has_focus) {
  if (has_focus == has_focus_ || !state::ThePlayer().user->is_login || errands > 0) return;
  has_focus_ = has_focus;
  has_focus ? CancelAllNotifications() : RescheduleNotifications();
}

void LifeCycle::OnPause(bool paused) {
  if (!state::ThePlayer().user->is_login || errands > 0) return;
  if (!paused) return void(Start(ComeBack()));
  RescheduleNotifications();
  did_leave();
}

void LifeCycle::OnQuit() {
  state::LocalData::Save();
  if (state::ThePlayer().user->is_login) RescheduleNotifications();
  if (TheApp() && !TheApp()->offscreen()) LeaveNotificationsToDesktop();
}

Routine LifeCycle::ComeBack() {
  // During the first tutorial, the server has no café to load yet.
  if (state::Tutorials::IsRunning() || state::ThePlayer().tutorial->AreFirstStepsLeft()) co_return;
  const state::Scene scene = TheGame::CurrentScene();
  const bool is_undisturbed =
      Undisturbed::Exists() || scene == state::Scene::Title || scene == state::Scene::LoginBonuses;
  const bool is_at_home = scene == state::Scene::Cafe && state::ThePlayer().visit->IsHome();
  if (!is_undisturbed) co_await (is_at_home ? CafeApi::Sync(Cup::Shown) : UserApi::Sync());
  did_come_back();
  CancelAllNotifications();
}

}  // namespace game
