#include "game/frame/life_cycle.h"

#include <cstdint>
#include <vector>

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
#include "state/orders/step_order.h"
#include "state/player/local_data.h"
#include "state/player/options.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

using state::NoticeKind;

using Notices = std::vector<Notification>;

// Adds a notice in `seconds`. Returns false if that is 0, or if it would appear in quiet hours.
bool Add(Notices& notices, int id, int64_t seconds, const char* text) {
  constexpr int64_t kRoundedOff = 2;  // seconds, by estimates and clocks: a notice never comes early
  const base::Duration wait = base::Duration::WholeSeconds(seconds + kRoundedOff);
  if (seconds <= 0 || state::Options::IsQuiet(TheClock().WallClock() + wait)) return false;
  notices.push_back({id, TheClock().Utc() + wait, "ブラメルデン", text});
  return true;
}

void AddCustomers(Notices& notices, int first_id, const std::vector<int64_t>& times, const char* text) {
  int id = first_id;
  for (const int64_t seconds : times) {
    if (!Add(notices, id, seconds, text)) continue;
    ++id;
    notices.back().end = notices.back().time + state::StepOrder::kNoticeBefore;  // then they have left
  }
}

// What there will be to tell about the café as it is now.
Notices NoticesOfCafe() {
  using state::Options::IsNoticeOn;
  const state::Player& player = state::ThePlayer();
  const state::Cafe& cafe = *player.cafe;
  Notices notices;
  if (IsNoticeOn(NoticeKind::PuzzleStamina)) {
    Add(notices, LifeCycle::PuzzleStamina, player.user->puzzle_stamina.SecondsUntilFull(),
        "ハートが全回復した！食材を取りに行こう！");
  }
  if (IsNoticeOn(NoticeKind::Cooking)) {
    Add(notices, LifeCycle::Cooking, cafe.SecondsUntilAllCooked(),
        "料理がすべて完成したぞ！新しく料理をつくる指示をくれ！");
  }
  if (IsNoticeOn(NoticeKind::TrayService)) {
    Add(notices, LifeCycle::TrayService, cafe.trays->SecondsUntilAllSold(),
        "料理がすべて売れたぞ！新しく料理をセットしよう。");
  }
  if (IsNoticeOn(NoticeKind::Customer)) {
    AddCustomers(notices, LifeCycle::SpecialCustomer, cafe.orders->special.SecondsToNotices(),
                 "カフェに来ているオーダー客がそろそろ帰っちゃうぞ！");
    AddCustomers(notices, LifeCycle::VipCustomer, cafe.orders->vip.SecondsToNotices(),
                 "カフェに来ている貴賓客がそろそろ帰っちゃうぞ！");
  }
  return notices;
}

}  // namespace

LifeCycle& TheLifeCycle() {
  return GlobalData<LifeCycle>();
}

void LifeCycle::OnFrame(float) {
  SetFocus(!TheApp() || TheApp()->HasFocus());
  if (!has_focus_ || TheClock().RealTime() < next_notices_) return;
  next_notices_ = TheClock().RealTime() + 10;
  PrepareNotices();  // in case the game is killed
}

void LifeCycle::SetFocus(bool has_focus) {
  if (has_focus == has_focus_ || Errand::Exists()) return;
  has_focus_ = has_focus;
  PrepareNotices();
}

void LifeCycle::OnPause(bool paused) {
  if (!state::ThePlayer().user->is_login || Errand::Exists()) return;
  has_focus_ = !paused;
  PrepareNotices();
  if (!paused) return void(Start(ComeBack()));
  did_leave();
}

void LifeCycle::OnQuit() {
  state::LocalData::Save();
  PrepareNotices();
}

void LifeCycle::PrepareNotices() {
  // Until the player leaves the title, their café isn't known: the notices of the last time stay.
  const bool is_loaded = state::ThePlayer().user->is_login && TheGame::CurrentScene() != state::Scene::Title;
  if (is_loaded) ScheduleNotifications(NoticesOfCafe());
  HoldNotifications(has_focus_);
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
}

}  // namespace game
