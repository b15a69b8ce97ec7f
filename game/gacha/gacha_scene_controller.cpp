// The scene of the gachas.

#include <fmt/format.h>

#include "game/api/clerk_api.h"
#include "game/api/gacha_api.h"
#include "game/api/tutorial_api.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/life_cycle_manager.h"
#include "game/gacha/gacha_effect_view.h"
#include "game/gacha/gacha_select_view.h"
#include "game/gacha/screens.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

// Reports what was spent on a draw, under a label made from the currency, the tab and the count.
// Ten draws for Gems give "レアガチャ10連", or "期間限定ガチャ10連" on the LimitedTime tab. For a currency
// without a case here nothing is sent.
void ReportSpend(const state::GachaInfo& draw) {
  using enum AnalyticsController::SpendCategory;
  const bool is_limited = draw.tab == state::GachaTab::LimitedTime;
  const auto send = [&](auto category, std::string_view usual, std::string_view limited) {
    AnalyticsController::SendSpend(category, fmt::format("{}{}連", is_limited ? limited : usual, draw.count));
  };
  switch (draw.currency) {
    case state::Consumable::Gems:
      return send(Gem, "レアガチャ", "期間限定ガチャ");
    case state::Consumable::Coins:
      return send(Coin, "ノーマルガチャ", "期間限定ノーマルガチャ");
    case state::Consumable::ItemGachaTickets:
      return send(GachaTicket, "ガチャ用チケット", "期間限定ガチャ用チケット");
  }
}

}  // namespace

// After a tap on a banner's button it asks, draws, and shows the prizes. Only one of these runs at a time:
// the banners' buttons do nothing meanwhile.
class GachaSceneController : public SceneFor<ShowGachas> {
 public:
  void Show(ShowGachas) override;
  void FadeEndComplete() override { MainMenu_->PlayInitialAnimation(); }

 private:
  void Begin(Routine deed);
  Routine Finish(Routine deed);

  Routine ShowOdds(std::vector<state::GachaInfo> draws);
  Routine Buy(state::GachaInfo draw);
  Routine BuyFirst(wire::Id<wire::TutorialGacha> gacha);
  Routine ShowPrizes(std::vector<state::GachaPrize> prizes);

  FIELDS(Ref<UIMainMenuController>, MainMenu_);
  FIELDS(Ref<GachaSelectView>, View_);
  FIELDS(Ref<GachaEffectView>, EffectView_);
  RoutineHandle deed_;
};
COMPONENT(GachaSceneController)

void GachaSceneController::Show(ShowGachas) {
  MainMenu_->Init(MenuButton::Shop);
  // The callbacks are in place before View_->Show() runs. All three go through Begin and so share
  // one lock.
  View_->did_click_detail = Guard(this, [this](const auto& draws) { Begin(ShowOdds(draws)); });
  View_->did_click_buy = Guard(this, [this](const state::GachaInfo& draw) { Begin(Buy(draw)); });
  View_->did_click_tutorial = Guard(this, [this](auto gacha) { Begin(BuyFirst(gacha)); });
  View_->Show();
  state::TutorialManager::EndWait();
}

void GachaSceneController::Begin(Routine deed) {
  // A deed that comes while another runs is dropped, not queued. The lock also covers dialogs and
  // the effect, as these are awaited within the deed.
  if (!deed_.IsRunning()) deed_ = Start(Finish(std::move(deed)));
}

Routine GachaSceneController::Finish(Routine deed) {
  co_await std::move(deed);
}

Routine GachaSceneController::ShowOdds(std::vector<state::GachaInfo> draws) {
  co_await Closed(Open(ShowGachaOdds{std::move(draws)}));
}

// Takes the draw by value: the routine lives on across dialogs and the request, while the
// reference in the callback may not.
Routine GachaSceneController::Buy(state::GachaInfo draw) {
  if (draw.Owned() < draw.price) {
    // Short of Gems, the player is offered the shop; for other currencies there is just a notice.
    // Either way the deed ends without a draw.
    if (draw.currency == state::Consumable::Gems) {
      auto& question = UIDialogYesNo::Open("ジュエルが足りません。\nショップ画面に移行しますか？");
      if (co_await SaysYes(question)) Open(ShowGemShop{.gems_rain = true});
      co_return;
    }
    co_await Closed(UIDialogYes::Open(draw.currency == state::Consumable::Coins ? "リルが足りません。"
                                                                                : "チケットが足りません。"));
    co_return;
  }
  if (!co_await SaysYes(UIDialogYesNo::Open(draw.Question()))) co_return;
  const auto prizes = co_await GachaApi::Draw(draw.id);
  // Without prizes no spend is reported and no effect runs, but the view is still refreshed.
  if (!prizes.empty()) {
    ReportSpend(draw);
    co_await ShowPrizes(prizes);
  }
  View_->Refresh();
}

Routine GachaSceneController::BuyFirst(wire::Id<wire::TutorialGacha> gacha) {
  auto& question = UIDialogYesNo::Open("このガチャを回しますか?");
  if (!co_await SaysYes(question)) co_return;
  // The prizes come from TutorialPrizes, not from the reply to FirstGacha, and are fixed before
  // the request. They are shown only if it succeeds.
  const auto prizes = state::MarkPrizes(state::TutorialPrizes(gacha));
  if (!co_await TutorialApi::FirstGacha(gacha)) co_return;
  co_await ClerkApi::GetCafeDeck();
  co_await ClerkApi::GetList();
  // The step is looked up here and again after the show, not kept across a co_await, since it may
  // have ended by then. Null means there is no step to mark.
  if (auto* step = state::TutorialManager::Running<state::GachaStep>()) step->has_drawn = true;
  co_await ShowPrizes(prizes);
  if (auto* step = state::TutorialManager::Running<state::GachaStep>()) step->has_closed_result = true;
}

Routine GachaSceneController::ShowPrizes(std::vector<state::GachaPrize> prizes) {
  // Panel, sound and flag are changed for the effect and put back after it, so a change added here
  // needs its counterpart below.
  View_->MainPanel().SetActive(false);
  CueSoundManager::Inst().Pause();
  LifeCycleManager::Inst().is_playing_gacha_effect = true;
  {
    // Gives the back key an empty action. The braces limit it to the effect, so it is gone before
    // the result window opens.
    const BackKeyAction nobody_leaves([] {});
    co_await EffectView_->Show(prizes);
  }
  LifeCycleManager::Inst().is_playing_gacha_effect = false;
  CueSoundManager::Inst().Resume();
  View_->MainPanel().SetActive(true);
  // A single prize was already shown by the effect; the list follows from two on. It needs
  // `prizes` again, so the effect gets a copy.
  if (prizes.size() > 1) co_await Closed(Open(ShowGachaPrizes{prizes}));
}

}  // namespace game
