/*
 * Keeps the timed display in CountUp apart from the booking in BookUpTo, which CountUp calls as it
 * moves from one amount to the next. Show starts the count, waits until it has ended by itself or
 * by a tap, then books whatever remains. The two share stage_, which only moves forward during a
 * count, so a call that finds it past an amount doesn't add that again.
 */
#include "game/orders/reward_tally.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "engine/routine/called.h"
#include "engine/ui/tween.h"
#include "game/cafe_map/uptension_effect.h"
#include "game/uikit/motion.h"
#include "state/cafe/cafe.h"
#include "state/cafe/uptension.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {
namespace {

// Seconds: before the first amount, and for each.
constexpr float kBefore = 0.2f, kAmount = 1.7f;
// Seconds for which the sum of event points stays.
constexpr float kPointsStay = 4.9f;

}  // namespace

COMPONENT(RewardTally)

Routine RewardTally::Show(state::Earnings reward) {
  reward_ = reward;
  stage_ = Coin;
  counting_ = Start(CountUp());
  Skip_->SetActive(true);
  co_await Until([this] { return !counting_.IsRunning(); });
  Skip_->SetActive(false);
  // After a full count stage_ is Exp, and only the exp and the uptension are left to book; after
  // an early tap the coins may be too.
  BookUpTo(Done);
  if (const auto festival = state::ThePlayer().events->Running()) ShowEventSum(festival->event_point);
  ObjectExpEffect_->SetActive(false);
  ObjectCoinEffect_->SetActive(false);
  if (reward.is_uptension) co_await PlayUptensionEffect();
}

// Stops the timer of the event points along with CountUp, so the points must be hidden here. Show
// sees that counting_ has stopped and goes on.
void RewardTally::OnSkip() {
  StopRoutines();
  ObjectEventPointEffect_->SetActive(false);
}

Routine RewardTally::CountUp() {
  co_await NextFrame();
  LabelCoin_->SetText(fmt::format("+{}", reward_.base_coin));
  LabelBonus_->SetText(fmt::format("+{}", reward_.bonus_coin));
  LabelExp_->SetText(fmt::format("+{}", reward_.AddExp()));
  ObjectBonus_->SetActive(false);
  ObjectExpEffect_->SetActive(reward_.AddExp() > 0);
  ObjectCoinEffect_->SetActive(reward_.AddCoin() > 0);
  ShowEventPoints();
  co_await Seconds(kBefore);
  BookUpTo(Bonus);
  co_await Seconds(kAmount);
  BookUpTo(Exp);
  ObjectBonus_->SetActive(reward_.bonus_coin > 0);
  co_await Seconds(kAmount);
}

void RewardTally::ShowEventPoints() {
  const auto festival = state::ThePlayer().events->Running();
  if (!festival || reward_.base_event_point < 1) return;
  LabelAddEventPoint_->SetText(fmt::format("{}pt", reward_.AddEventPoint()));
  ShowEventSum(festival->previous_points);
  ObjectEventPointEffect_->SetActive(true);
  for (Tween* tween : ObjectEventPointEffect_->GetAllBelow<Tween>()) tween->Play();
  points_.Stop();  // of the delivery before
  // Runs beside the count: the amounts end after 0.2 + 1.7 + 1.7 = 3.6 seconds, but the points
  // fade only after 4.9, and Show doesn't wait for them.
  points_ = Start([this]() -> Routine {
    co_await Seconds(kPointsStay);
    co_await Motion(0.2f, FadeTo(*ObjectEventPointEffect_, 0));
    ObjectEventPointEffect_->SetActive(false);
  });
}

void RewardTally::ShowEventSum(int points) {
  LabelEventPoint_->SetText(fmt::format("{}pt", points));
}

// Each turn books the stage it stands on, then moves on: from Coin, BookUpTo(Bonus) adds base_coin
// and stops at Bonus. At Done the loop doesn't run.
void RewardTally::BookUpTo(Stage stage) {
  auto& purse = state::ThePlayer().user->status;
  const bool is_known = purse.replies != reward_.replies;  // a later reply has brought the new sums
  for (; stage_ < stage; stage_ = static_cast<Stage>(stage_ + 1)) {
    if (stage_ == Coin && reward_.base_coin > 0 && !is_known) purse.AddCoin(reward_.base_coin);
    if (stage_ == Bonus && reward_.bonus_coin > 0 && !is_known) purse.AddCoin(reward_.bonus_coin);
    if (stage_ != Exp) continue;
    if (reward_.AddExp() > 0 && !is_known) purse.AddExp(reward_.AddExp());
    if (!reward_.is_uptension) continue;
    state::Uptension& spirits = *state::ThePlayer().cafe->uptension;
    spirits.end_time = reward_.uptension_time;
  }
}

}  // namespace game
