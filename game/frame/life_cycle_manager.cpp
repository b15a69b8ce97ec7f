/*
 * Keeps the phone's notifications in step with the player's absence. Pausing and quitting cancel
 * the old set before stacking a new one, so none from an earlier absence stays beside them. Coming
 * back runs as a routine: it waits for the server where a request is allowed, then tells
 * did_come_back and cancels what is still scheduled. Before login nothing is scheduled or
 * requested.
 */
#include "game/frame/life_cycle_manager.h"

#include "engine/object/clock.h"
#include "engine/object/global_data.h"
#include "engine/phone/notifications.h"
#include "game/api/cafe_api.h"
#include "game/api/user_api.h"
#include "game/frame/app_manager.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/local_data.h"
#include "state/player/option_local_data_manager.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

using state::OptionDefine::OptionsNotice;

// Schedules a notification in `seconds`, unless that is 0 or during quiet hours. Returns whether it did.
bool Notify(int id, int64_t seconds, const char* text) {
  // Quiet hours are judged by the moment the notification would appear, not by now: one set at
  // 21:30 for 7200 seconds later is tested for 23:30.
  const base::DateTime time = TheClock().WallClock() + base::Span::WholeSeconds(seconds);
  if (seconds <= 0 || state::OptionLocalDataManager::IsQuiet(time)) return false;
  ScheduleNotification({id, time, "ブラメルデン", text});
  return true;
}

// The id moves on only when a notification was scheduled, so the ids have no gaps: from 1000, the
// times 0, 600 and 1200 give 1000 to the second and 1001 to the third, outside quiet hours.
void NotifyCustomers(int first_id, const std::vector<int64_t>& times, const char* text) {
  int id = first_id;
  for (const int64_t seconds : times) {
    if (Notify(id, seconds, text)) ++id;
  }
}

// Only adds; the callers cancel the old ones first. Each kind has its own switch in the options.
void StackNotifications() {
  using state::OptionLocalDataManager::IsNoticeOn;
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  const state::CafeInfo& cafe = *player.cafe_info;
  if (IsNoticeOn(OptionsNotice::PuzzleStamina)) {
    Notify(LifeCycleManager::PuzzleStamina, player.user->puzzle_stamina.NextSecond(),
           "ハートが全回復した！食材を取りに行こう！");
  }
  if (IsNoticeOn(OptionsNotice::Cooking)) {
    Notify(LifeCycleManager::Cooking, cafe.GetCookingMaxTime(),
           "料理がすべて完成したぞ！新しく料理をつくる指示をくれ！");
  }
  if (IsNoticeOn(OptionsNotice::TrayService)) {
    Notify(LifeCycleManager::TrayService, cafe.tray_service->GetTrayServiceMaxTime(),
           "料理がすべて売れたぞ！新しく料理をセットしよう。");
  }
  if (IsNoticeOn(OptionsNotice::Customer)) {
    NotifyCustomers(LifeCycleManager::SpecialCustomer, cafe.order->special.SecondsToNotices(),
                    "カフェに来ているオーダー客がそろそろ帰っちゃうぞ！");
    NotifyCustomers(LifeCycleManager::VipCustomer, cafe.order->vip.SecondsToNotices(),
                    "カフェに来ている貴賓客がそろそろ帰っちゃうぞ！");
  }
}

}  // namespace

LifeCycleManager& LifeCycleManager::Inst() {
  return GlobalData<LifeCycleManager>();
}

void LifeCycleManager::OnFrame(float) {
  if (TheClock().Frame() % 60 == 0) ShowDueNotifications();
}

// An errand hides both the pause and the return, so `errands` has to stay above 0 until the return
// has been reported.
void LifeCycleManager::OnPause(bool paused) {
  if (!state::GameDataInfo::Inst().user->is_login || errands > 0) return;
  if (!paused) return void(Start(ComeBack()));
  CancelAllNotifications();
  StackNotifications();
  did_leave();
}

void LifeCycleManager::OnQuit() {
  // Before the login check, so that local data is saved even if the player quits without having
  // logged in.
  state::LocalData::Save();
  if (!state::GameDataInfo::Inst().user->is_login) return;
  CancelAllNotifications();
  StackNotifications();
}

Routine LifeCycleManager::ComeBack() {
  // During the first tutorial, the server has no café to load yet.
  if (state::TutorialManager::IsRunning() || state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft())
    co_return;
  const state::Scene scene = AppManager::CurrentScene();
  // Each flag counts only in its own scene, so one that is still set elsewhere doesn't hold back
  // the request.
  const bool is_undisturbed = (scene == state::Scene::Puzzle && is_playing_puzzle) ||
                              (scene == state::Scene::Gacha && is_playing_gacha_effect) ||
                              scene == state::Scene::Title || scene == state::Scene::LoginBonus;
  // The café scene also shows other players' cafés, so the scene alone doesn't tell.
  const bool is_at_home = scene == state::Scene::Cafe && state::GameDataInfo::Inst().visiting_cafe->IsHome();
  if (!is_undisturbed) co_await (is_at_home ? CafeApi::Sync(Cup::Shown) : UserApi::Sync());
  did_come_back();
  CancelAllNotifications();
}

}  // namespace game
