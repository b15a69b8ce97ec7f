/*
 * Runs what follows a tap on a gacha banner: the odds, a purchase or the tutorial's draw. The
 * view's callbacks hand a routine to Begin, which lets one run at a time, and Finish frees the way
 * again when it ends. Both kinds of draw meet in ShowPrizes, which plays the effect and then lists
 * the prizes.
 */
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
#include "game/purchase/purchase_shop_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/story/gacha.h"

namespace game {
namespace {

// Builds the label from usual or limited wording plus the count: 10 draws for Coins give
// "ノーマルガチャ10連". Currencies without a case send nothing.
void ReportSpend(const GachaInfo& draw) {
  using enum AnalyticsController::SpendCategory;
  const bool is_limited = draw.type == GachaTypeFlag::LimitedTime;
  const auto send = [&](auto category, std::string_view usual, std::string_view limited) {
    AnalyticsController::SendSpend(category, fmt::format("{}{}連", is_limited ? limited : usual, draw.count));
  };
  switch (draw.currency_type) {
    case Consumable::Gems:
      return send(Gem, "レアガチャ", "期間限定ガチャ");
    case Consumable::Coins:
      return send(Coin, "ノーマルガチャ", "期間限定ノーマルガチャ");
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
  View_->did_click_detail = Guard(this, [this](const auto& draws) { Begin(ShowDetail(draws)); });
  View_->did_click_buy = Guard(this, [this](const GachaInfo& draw) { Begin(Buy(draw)); });
  View_->did_click_tutorial = Guard(this, [this](auto gacha) { Begin(TutorialPlay(gacha)); });
  View_->Init();
}

void GachaSelectController::Begin(Routine play) {
  // exchange sets the flag and returns its old value, so a second tap finds true and its routine
  // is dropped.
  if (std::exchange(is_busy_, true)) return;
  Start(Finish(std::move(play)));
}

Routine GachaSelectController::Finish(Routine play) {
  View_->ScrollableSigns().Disable();
  // Awaiting the routine here means its early exits, such as a declined question, also reach the
  // lines that enable the signs and clear is_busy_.
  co_await std::move(play);
  View_->ScrollableSigns().Enable();
  is_busy_ = false;
}

Routine GachaSelectController::ShowDetail(std::vector<GachaInfo> draws) {
  co_await Ask<GachaDetailController>(std::move(draws));
}

Routine GachaSelectController::Buy(GachaInfo draw) {
  if (draw.Owned() < draw.currency) {
    // For Gems the dialog can lead on to the shop; the other currencies end with a notice.
    if (draw.currency_type == Consumable::Gems) {
      auto& question = UIDialogYesNo::Open("ジュエルが足りません。\nショップ画面に移行しますか？", false);
      if (co_await Answer(question.SetCheckBox(false, false))) PurchaseShopController::CreateAsync(true);
      co_return;
    }
    co_await Closed(UIDialogYes::Open(draw.currency_type == Consumable::Coins ? "リルが足りません。"
                                                                              : "チケットが足りません。"));
    co_return;
  }
  if (!co_await Answer(UIDialogYesNo::Open(draw.Question(), false).SetCheckBox(false, false))) co_return;
  const auto prizes = co_await GachaApi::Draw(draw.id);
  // An empty result is neither reported nor shown, but the view is refreshed all the same.
  if (!prizes.empty()) {
    ReportSpend(draw);
    co_await ShowPrizes(prizes);
  }
  View_->Refresh();
}

Routine GachaSelectController::TutorialPlay(wire::Id<wire::TutorialGacha> gacha) {
  auto& question = UIDialogYesNo::Open("このガチャを回しますか?", false);
  if (!co_await Answer(question.SetCheckBox(false, false))) co_return;
  // What is shown is settled before the request and does not depend on `rewards`, which is just
  // tested for success.
  const auto prizes = MarkPrizes(TutorialPrizes(gacha));
  const auto rewards = co_await Called(TutorialApi::FirstGacha, gacha);
  if (!rewards) co_return;
  co_await ClerkApi::GetCafeDeck();
  co_await ClerkApi::GetList();
  // The flags are negative: false means that the step is done. This one is cleared once the draw
  // has succeeded, the other two after the show.
  if (auto* step = TutorialManager::Util::Running<Gacha>()) step->is_not_play_gacha = false;
  co_await ShowPrizes(prizes);
  if (auto* step = TutorialManager::Util::Running<Gacha>())
    step->is_not_watch_first = step->is_not_close_result = false;
}

Routine GachaSelectController::ShowPrizes(std::vector<GachaPrize> prizes) {
  View_->MainPanel().SetActive(false);
  CueSoundManager::Inst().Pause();
  LifeCycleManager::Inst().is_playing_gacha_effect = true;
  AndroidInputManager::Inst().SetAction([] {});  // nobody leaves in the middle of it

  co_await EffectView_->Show(prizes);

  // Takes back the empty action from above, which must not outlast the effect.
  AndroidInputManager::Inst().SetAction(nullptr);
  LifeCycleManager::Inst().is_playing_gacha_effect = false;
  CueSoundManager::Inst().Resume();
  View_->MainPanel().SetActive(true);
  // With one prize the effect has shown everything, so the list is left out.
  if (prizes.size() > 1) co_await Ask<GachaResultController>(prizes);
}

}  // namespace game
