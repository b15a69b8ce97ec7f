#include "game/gacha/gacha_select_controller.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/api/clerk_api.h"
#include "game/api/gacha_api.h"
#include "game/api/tutorial_api.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/life_cycle_manager.h"
#include "game/gacha/gacha_detail_controller.h"
#include "game/gacha/gacha_result_controller.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/purchase_base.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/gacha.h"

namespace game {
namespace {

void ReportSpend(const GachaInfo& draw) {
  using enum AnalyticsController::SpendCategory;
  const bool is_limited = draw.Type == GachaTypeFlag::LimitedTime;
  const auto send = [&](auto category, std::string_view usual, std::string_view limited) {
    AnalyticsController::SendSpend(category, fmt::format("{}{}連", is_limited ? limited : usual, draw.Count));
  };
  switch (draw.CurrencyType) {
    case Consumable::Gems:
      return send(Jewel, "レアガチャ", "期間限定ガチャ");
    case Consumable::Coins:
      return send(Lil, "ノーマルガチャ", "期間限定ノーマルガチャ");
    case Consumable::ItemGachaTickets:
      return send(GachaTicket, "ガチャ用チケット", "期間限定ガチャ用チケット");
  }
}

}  // namespace

void GachaSelectController::Describe(Description& d) {
  d.Fields<&GachaSelectController::View_, &GachaSelectController::EffectView_>();
}
COMPONENT(GachaSelectController)

void GachaSelectController::Init() {
  View_->DidClickDetail = Guard(this, [this](const auto& draws) { Begin(ShowDetail(draws)); });
  View_->DidClickBuy = Guard(this, [this](const GachaInfo& draw) { Begin(Buy(draw)); });
  View_->DidClickTutorial = Guard(this, [this](auto gacha) { Begin(TutorialPlay(gacha)); });
  View_->Init();
}

void GachaSelectController::Begin(Routine play) {
  if (std::exchange(is_busy_, true)) return;
  Start(Finish(std::move(play)));
}

Routine GachaSelectController::Finish(Routine play) {
  View_->ScrollableSigns().Disable();
  co_await std::move(play);
  View_->ScrollableSigns().Enable();
  is_busy_ = false;
}

Routine GachaSelectController::ShowDetail(std::vector<GachaInfo> draws) {
  co_await Ask<GachaDetailController>(std::move(draws));
}

Routine GachaSelectController::Buy(GachaInfo draw) {
  if (!co_await Answer(UIDialog_YesNo::Open(draw.Question(), false).SetCheckBox(false, false))) co_return;
  if (draw.Owned() < draw.Currency) {
    if (draw.CurrencyType == Consumable::Gems) {
      auto& question = UIDialog_YesNo::Open("ジュエルが足りません。\nショップ画面に移行しますか？", false);
      if (co_await Answer(question.SetCheckBox(false, false))) PurchaseBase::CreateAsync(true);
      co_return;
    }
    co_await Closed(UIDialog_Yes::Open(draw.CurrencyType == Consumable::Coins ? "リルが足りません。"
                                                                              : "チケットが足りません。"));
    co_return;
  }
  const auto prizes = co_await Called(GachaApi::Draw, draw.Id);
  if (!prizes.empty()) {
    ReportSpend(draw);
    co_await ShowPrizes(prizes);
  }
  View_->Refresh();
}

Routine GachaSelectController::TutorialPlay(wire::Id<wire::TutorialGacha> gacha) {
  auto& question = UIDialog_YesNo::Open("このガチャを回しますか?", false);
  if (!co_await Answer(question.SetCheckBox(false, false))) co_return;
  const auto prizes = MarkPrizes(TutorialPrizes(gacha));
  const auto rewards = co_await Called(TutorialApi::FirstGacha, gacha);
  if (!rewards) co_return;
  co_await ClerkApi::GetCafeDeck();
  co_await ClerkApi::GetList();
  if (auto* step = TutorialManager::Util::Running<Gacha>()) step->IsNotPlayGacha = false;
  co_await ShowPrizes(prizes);
  if (auto* step = TutorialManager::Util::Running<Gacha>())
    step->IsNotWatchFirst = step->IsNotCloseResult = false;
}

Routine GachaSelectController::ShowPrizes(std::vector<GachaPrize> prizes) {
  View_->MainPanel().SetActive(false);
  CueSoundManager::Instance().Pause();
  LifeCycleManager::Inst().IsPlayingGachaEffect = true;
  AndroidInputManager::Inst().actionEntry([] {});  // nobody leaves in the middle of it

  co_await EffectView_->Show(prizes);

  AndroidInputManager::Inst().actionEntry(nullptr);
  LifeCycleManager::Inst().IsPlayingGachaEffect = false;
  CueSoundManager::Instance().Resume();
  View_->MainPanel().SetActive(true);
  if (prizes.size() > 1) co_await Ask<GachaResultController>(prizes);
}

}  // namespace game
