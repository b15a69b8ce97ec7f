/*
 * Keeps the row of hearts in step with the player's stamina and offers a refill for gems. The
 * class compares shown_, what is on the screen, with Owned, what the player has. If more are
 * owned, OnFrame fades the new ones in; if fewer are, it waits until UseHeart burns the
 * difference. Refresh skips both animations and simply makes the two equal.
 */
#include "game/menu/main_menu_hearts.h"

#include <fmt/format.h>

#include <algorithm>
#include <string>
#include <utility>

#include "engine/object/description.h"
#include "game/api/puzzle_api.h"
#include "game/frame/life_cycle.h"
#include "game/menu/screens.h"
#include "game/purchase/screens.h"
#include "game/uikit/motion.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/touch_blocker.h"
#include "state/player/notice_queue.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "wire/values.h"

namespace game {
namespace {

constexpr int kHearts = state::User::Stamina::kMax;
constexpr int kGemsForAll = wire::values::Puzzle::RecoverStaminaCostGem;

state::User::Stamina& Stamina() {
  return state::ThePlayer().user->puzzle_stamina;
}

// The extra hearts in value_plus count too, so this can exceed kHearts, the number of hearts in
// the row.
int Owned() {
  return Stamina().value + Stamina().value_plus;
}

}  // namespace

// --- a heart ---

class MenuHeart : public Component {
 public:
  // Shows or hides it at once, and ends its animations.
  void Show(bool on);
  // Fades it in after `delay` seconds.
  void ComeBack(float delay);
  // It grows and fades out.
  void Burn();

 private:
  FIELDS(Ref<Sprite>, HeartSprite_);
  FIELDS(Ref<Object>, UseEffectParentObject_, EffectObject_);
};
COMPONENT(MenuHeart)

void MenuHeart::Show(bool on) {
  // A fade or burn still running would go on changing the heart after this reset, and a burn would
  // hide it at its end.
  StopRoutines();
  HeartSprite_->object().SetActive(true);
  UseEffectParentObject_->SetActive(false);
  object().SetAlpha(1);
  object().SetActive(on);
}

void MenuHeart::ComeBack(float delay) {
  Show(true);
  object().SetAlpha(0);
  Start([this, delay]() -> Routine {
    co_await Seconds(delay);
    co_await Motion(0.5f, FadeTo(object(), 1));
  });
}

void MenuHeart::Burn() {
  Show(true);
  HeartSprite_->object().SetActive(false);
  UseEffectParentObject_->SetActive(true);
  // Takes 0.6 + 0.2 + 1 = 1.8 seconds, then hides the heart.
  Start([this, &flame = *EffectObject_]() -> Routine {
    flame.SetAlpha(1);
    flame.SetScale({1, 1, 1});
    co_await Motion(0.6f, ScaleTo(flame, {2, 2, 1}, ease::SineInOut));
    co_await Seconds(0.2f);
    co_await Motion(1, ScaleTo(flame, {3, 3, 1}, ease::CubicOut), FadeTo(flame, 0));
    Show(false);
  });
}

// --- all of them ---

COMPONENT(MainMenuHearts)

void MainMenuHearts::Init() {
  hears_ = TheLifeCycle().did_come_back.Hear(Bind(this, &MainMenuHearts::Refresh));
  Refresh();
}

void MainMenuHearts::Refresh() {
  shown_ = Owned();
  for (int i = 0; i < kHearts; ++i) HeartObjects_[i]->Show(i < shown_);
  ShowCounts();
}

void MainMenuHearts::ShowCounts() {
  Button_->SetEnabled(shown_ < kHearts);
  TimeLabelObject_->SetActive(shown_ < kHearts);
  OverNumLabel_->object().SetActive(shown_ > kHearts);
  // Also set when there are no extra hearts; the label is hidden then.
  OverNumLabel_->SetText(std::to_string(shown_ - kHearts));
}

void MainMenuHearts::OnFrame(float) {
  if (Stamina().Update() && Stamina().IsMax()) state::AddNotice("【食材採取】スタミナが回復しました");
  if (Owned() > shown_) ComeBack();
  // The time label pauses as well while used hearts wait for UseHeart.
  if (Owned() < shown_) return;  // until they are burnt
  const int64_t seconds = Stamina().SecondsUntilFull();
  // Sets the text just when the second changes. The initial -1 lets the first value through. 125
  // seconds give "02:05".
  if (std::exchange(seconds_, seconds) == seconds) return;
  TimeLabelObject_->GetBelow<Label>()->SetText(fmt::format("{:02}:{:02}", seconds / 60, seconds % 60));
}

void MainMenuHearts::ComeBack() {
  const int first = std::min(shown_, kHearts);
  shown_ = Owned();
  const int end = std::min(shown_, kHearts);
  // If there are several, they appear one after the other.
  const float delay = end - first > 1 ? 0.5f : 0;
  // With 1 heart shown and 4 owned, in a row of at least 4, the indices 1, 2 and 3 start after
  // about 0.5, 0.83 and 1.17 seconds. If the row was already full, first equals end and nothing
  // fades in.
  for (int i = first; i < end; ++i) HeartObjects_[i]->ComeBack(delay + static_cast<float>(i - first) / 3);
  ShowCounts();
}

Routine MainMenuHearts::UseHeart() {
  // Taken before shown_ drops, as the hearts from the new shown_ up to this old end are the ones
  // to burn.
  const int end = std::min(shown_, kHearts);
  // The minimum never raises shown_: hearts that came back are left to OnFrame, which fades them
  // in.
  shown_ = std::min(shown_, Owned());
  ShowCounts();
  // If just extra hearts were used, the row is still full and there is nothing to burn or wait
  // for.
  if (shown_ >= end) co_return;
  for (int i = shown_; i < end; ++i) HeartObjects_[i]->Burn();
  const TouchBlocker until_they_are_burnt;
  // A little longer than the 1.8 seconds of MenuHeart::Burn, so the flames are gone before touches
  // work again.
  co_await Seconds(1.95f);
}

// --- the refill ---

void MainMenuHearts::TellOfLack() {
  StartAlone(ExplainLack());
}

void MainMenuHearts::OnHearts() {
  StartAlone(OfferRefill());
}

Routine MainMenuHearts::ExplainLack() {
  co_await WindowWait();
  YesNoWindow& question =
      YesNoWindow::Open("ハートは時間で回復します。\n今すぐ回復するにはジュエルとの\n交換が必要です。");
  question.SetYesSprite("Text_Exchange");
  question.SetNoSprite("Text_GiveUp");
  if (co_await SaysYes(question)) co_await OfferRefill();
}

Routine MainMenuHearts::OfferRefill() {
  // Hearts can come back while ExplainLack still waits for its answer, so this is checked here for
  // both callers.
  if (Stamina().IsMax()) co_return;
  co_await WindowWait();
  const int64_t gems = state::ThePlayer().user->status.Gem();
  if (!co_await Ask(AskForHearts{gems, kGemsForAll})) co_return;
  if (Stamina().IsMax()) co_return;  // the last one has come back meanwhile
  if (gems >= kGemsForAll) {
    co_await PuzzleApi::RecoverPuzzleStamina();
  } else {
    co_await WindowWait();
    // Reached with fewer gems than the price, so the difference is positive: it is what the player
    // still lacks.
    Open(ShowLackOfGems{kGemsForAll - gems});
  }
}

}  // namespace game
