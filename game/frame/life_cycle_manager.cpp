#include "game/frame/life_cycle_manager.h"

#include "engine/object/clock.h"
#include "engine/object/global_data.h"
#include "engine/phone/notifications.h"
#include "game/api/cafe_api.h"
#include "game/api/user_api.h"
#include "game/frame/app_mng.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/local_data.h"
#include "state/player/option_local_data_manager.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

using OptionDefine::OptionsNotice;

// Tells the player in so many seconds, if there is anything to tell and it isn't a quiet hour then.
bool Notify(int id, int64_t seconds, const char* text) {
  const base::DateTime time = TheClock().WallClock() + base::Span::WholeSeconds(seconds);
  if (seconds <= 0 || OptionLocalDataManager::IsQuiet(time)) return false;
  ScheduleNotification({id, time, "ブラメルデン", text});
  return true;
}

void NotifyGuests(int first_id, const std::vector<int64_t>& times, const char* text) {
  int id = first_id;
  for (const int64_t seconds : times) {
    if (Notify(id, seconds, text)) ++id;
  }
}

void StackNotifications() {
  using OptionLocalDataManager::GetOptionNotice;
  const GameDataInfo& player = GameDataInfo::Inst();
  const GameDataCafeInfo& cafe = *player.CafeInfo;
  if (GetOptionNotice(OptionsNotice::PuzzleStamina)) {
    Notify(LifeCycleManager::PuzzleStamina, player.User->PuzzleStamina.NextSecond(),
           "ハートが全回復した！食材を取りに行こう！");
  }
  if (GetOptionNotice(OptionsNotice::Cooking)) {
    Notify(LifeCycleManager::Cooking, cafe.GetCookingMaxTime(),
           "料理がすべて完成したぞ！新しく料理をつくる指示をくれ！");
  }
  if (GetOptionNotice(OptionsNotice::TrayService)) {
    Notify(LifeCycleManager::TrayService, cafe.TrayService->GetTrayServiceMaxTime(),
           "料理がすべて売れたぞ！新しく料理をセットしよう。");
  }
  if (GetOptionNotice(OptionsNotice::Customer)) {
    NotifyGuests(LifeCycleManager::SpecialCustomer, cafe.Order->Special.GetReturnRestTime(),
                 "カフェに来ているオーダー客がそろそろ帰っちゃうぞ！");
    NotifyGuests(LifeCycleManager::VipCustomer, cafe.Order->Vip.GetReturnRestTime(),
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

void LifeCycleManager::OnPause(bool paused) {
  if (!GameDataInfo::Inst().User->IsLogin || Errands > 0) return;
  if (!paused) return ComeBack();
  CancelAllNotifications();
  StackNotifications();
  DidLeave();
}

void LifeCycleManager::OnQuit() {
  LocalData::Save();
  if (!GameDataInfo::Inst().User->IsLogin) return;
  CancelAllNotifications();
  StackNotifications();
}

void LifeCycleManager::ComeBack() {
  // Between two of the first steps the café still is a made-up one.
  if (TutorialManager::Util::IsExecuting() || GameDataInfo::Inst().Tutorial->IsStepFirstExist()) return;
  const std::function<void()> resume = Guard(this, [this] {
    DidComeBack();
    CancelAllNotifications();
  });
  const Scene scene = AppMng::CurrentScene();
  const bool is_undisturbed = (scene == Scene::Puzzle && IsPlayingPuzzle) ||
                              (scene == Scene::Gacha && IsPlayingGachaEffect) || scene == Scene::Title ||
                              scene == Scene::LoginBonus;
  if (is_undisturbed) {
    resume();
  } else if (scene == Scene::Cafe && GameDataInfo::Inst().VisittingCafe->IsHome()) {
    CafeApi::Sync(true, resume);
  } else {
    UserApi::Sync(resume);
  }
}

}  // namespace game
