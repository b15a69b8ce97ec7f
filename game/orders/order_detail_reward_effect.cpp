/*
 * Shows the reward of a delivery and adds it to the player's coins and experience step by step.
 * Show starts CountUp and waits until it has ended or been stopped, then books whatever is left.
 * stage_ is the shared mark of how far the booking has come, and BookUpTo is the one place that
 * moves it forward. Event points are only shown here, not booked.
 */
#include "game/orders/order_detail_reward_effect.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "engine/routine/called.h"
#include "engine/ui/tween.h"
#include "game/cafe_map/up_tension_effect.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

// Seconds: before the first amount, and for each.
constexpr float kBefore = 0.2f, kAmount = 1.7f;
// So long the sum of event points stays.
constexpr float kPointsStay = 4.9f;

}  // namespace

COMPONENT(OrderDetailRewardEffect)

Routine OrderDetailRewardEffect::Show(OrderRewardData reward) {
  reward_ = reward;
  // Opens the booking. From now on BookUpTo finds amounts to add, whoever calls it.
  stage_ = Coin;
  const RoutineHandle counting = Start(CountUp());
  // Watches the handle, since a counting that was stopped also no longer runs.
  co_await Until([counting] { return !counting.IsRunning(); });
  BookUpTo(Done);
  ObjExpEffect_->SetActive(false);
  ObjCoinEffect_->SetActive(false);
  if (reward.IsUpTention) co_await Called(PlayUpTensionEffect);
}

void OrderDetailRewardEffect::Skip() {
  if (stage_ == Done) return;
  StopRoutines();
  // Stopping the routines also stops the one that would hide the event points later, so they are
  // hidden here.
  ObjEventPointEffect_->SetActive(false);
}

Routine OrderDetailRewardEffect::CountUp() {
  co_await NextFrame();
  ObjExpEffect_->SetActive(reward_.AddExp() > 0);
  ObjCoinEffect_->SetActive(reward_.AddCoin() > 0);
  ShowEventPoints();
  co_await Seconds(kBefore);
  // Books the coins after 0.2 seconds. The bonus follows at 1.9, and the experience when the
  // counting ends at 3.6.
  BookUpTo(Bonus);
  co_await Seconds(kAmount);
  BookUpTo(Exp);
  co_await Seconds(kAmount);
}

void OrderDetailRewardEffect::ShowEventPoints() {
  const auto festival = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (!festival || reward_.BaseEventPoint < 1) return;
  LabelAddEventPoint_->SetText(fmt::format("{}pt", reward_.AddEventPoint()));
  LabelEventPoint_->SetText(fmt::format("{}pt", festival->EventPoint));
  ObjEventPointEffect_->SetActive(true);
  for (Tween* tween : ObjEventPointEffect_->GetAllBelow<Tween>()) tween->Play();
  // A routine of its own, because the points stay for 4.9 seconds, longer than the counting.
  Start([this]() -> Routine {
    co_await Seconds(kPointsStay);
    ObjEventPointEffect_->SetActive(false);
  });
}

void OrderDetailRewardEffect::BookUpTo(Stage stage) {
  auto& purse = GameDataInfo::Inst().User->UserStatus;
  // Walks from the first unbooked stage up to the given one, so nothing is added twice. If the
  // player skips while stage_ is Bonus, BookUpTo(Done) adds the bonus and the experience but not
  // the coins again. At Done it does nothing.
  for (; stage_ < stage; stage_ = static_cast<Stage>(stage_ + 1)) {
    if (stage_ == Coin && reward_.BaseCoin > 0) purse.AddCoin(reward_.BaseCoin);
    if (stage_ == Bonus && reward_.BonusCoin > 0) purse.AddCoin(reward_.BonusCoin);
    // In a for loop, continue still moves stage_ on, so leaving early here doesn't stall the walk.
    if (stage_ != Exp) continue;
    if (reward_.AddExp() > 0) purse.AddExp(reward_.AddExp());
    if (!reward_.IsUpTention) continue;
    UpTensionData& spirits = *GameDataInfo::Inst().CafeInfo->UpTensionData;
    spirits.UpTensionLastTime = reward_.UpTentionTime;
    spirits.IsUpTensionActEnd = true;
  }
}

}  // namespace game
