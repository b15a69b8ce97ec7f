// The scene of the gachas.

#include <fmt/format.h>

#include <string_view>
#include <utility>
#include <vector>

#include "game/api/clerk_api.h"
#include "game/api/gacha_api.h"
#include "game/api/tutorial_api.h"
#include "game/frame/back_key.h"
#include "game/frame/life_cycle.h"
#include "game/gacha/gacha_ceremony.h"
#include "game/gacha/gacha_choice.h"
#include "game/gacha/screens.h"
#include "game/menu/main_menu.h"
#include "game/net/analytics.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

// Reports a draw under its currency, with a name made of the kind of gacha and the count. Ten
// draws for gems give レアガチャ10連, or 期間限定ガチャ10連 in the limited tab. A currency without a case here
// sends nothing.
void ReportSpend(const state::GachaOffer& draw) {
  using enum Analytics::SpendCategory;
  const bool is_limited = draw.tab == state::GachaTab::LimitedTime;
  const auto send = [&](auto category, std::string_view usual, std::string_view limited) {
    Analytics::SendSpend(category, fmt::format("{}{}連", is_limited ? limited : usual, draw.count));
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
class GachasScene : public SceneFor<ShowGachas> {
 public:
  void Show(ShowGachas) override;
  void FadeEndComplete() override { MainMenu_->PlayInitialAnimation(); }

 private:
  // These coroutines take their arguments by value, because they go on after the listener that
  // started them has returned, when a reference could dangle.
  Routine ShowOdds(std::vector<state::GachaOffer> draws);
  Routine Buy(state::GachaOffer draw);
  Routine BuyFirst(wire::Id<wire::TutorialGacha> gacha);
  Routine ShowPrizes(std::vector<state::GachaPrize> prizes);

  FIELDS(Ref<MainMenu>, MainMenu_);
  FIELDS(Ref<GachaChoice>, View_);
  FIELDS(Ref<GachaCeremony>, Ceremony_);
};
COMPONENT(GachasScene)

void GachasScene::Show(ShowGachas) {
  MainMenu_->Init(MenuButton::Shop);
  // The three listeners are set before View_->Show, so that no banner can be tapped without one.
  View_->did_click_detail = Guard(this, [this](const auto& draws) { StartAlone(ShowOdds(draws)); });
  View_->did_click_buy = Guard(this, [this](const state::GachaOffer& draw) { StartAlone(Buy(draw)); });
  View_->did_click_tutorial = Guard(this, [this](auto gacha) { StartAlone(BuyFirst(gacha)); });
  View_->Show();
  state::Tutorials::EndWait();
}

Routine GachasScene::ShowOdds(std::vector<state::GachaOffer> draws) {
  co_await Closed(Open(ShowGachaOdds{std::move(draws)}));
}

Routine GachasScene::Buy(state::GachaOffer draw) {
  // Checked before the question. Owning exactly the price is enough: at a price of 50, 49 is
  // refused and 50 goes on.
  if (draw.Owned() < draw.price) {
    // Only a lack of gems leads to an offer to open the shop. Coins and tickets just get a
    // message.
    if (draw.currency == state::Consumable::Gems) {
      auto& question = YesNoWindow::Open("ジュエルが足りません。\nショップ画面に移行しますか？");
      if (co_await SaysYes(question)) Open(ShowGemShop{.gems_rain = true});
      co_return;
    }
    co_await Closed(OkWindow::Open(draw.currency == state::Consumable::Coins ? "リルが足りません。"
                                                                             : "チケットが足りません。"));
    co_return;
  }
  if (!co_await SaysYes(YesNoWindow::Open(draw.Question()))) co_return;
  const auto prizes = co_await GachaApi::Draw(draw.id);
  // No prizes means that nothing is reported or shown, but the banners are still refreshed below.
  if (!prizes.empty()) {
    // Reported before the effect, so it doesn't depend on the player watching to the end.
    ReportSpend(draw);
    co_await ShowPrizes(prizes);
  }
  View_->Refresh();
}

Routine GachasScene::BuyFirst(wire::Id<wire::TutorialGacha> gacha) {
  auto& question = YesNoWindow::Open("このガチャを回しますか?");
  if (!co_await SaysYes(question)) co_return;
  // The prizes follow from the gacha's id, not from the reply. They are marked here, before the
  // deck and the list of clerks are fetched anew.
  const auto prizes = state::MarkPrizes(state::TutorialPrizes(gacha));
  // On failure the tutorial step stays as it was, with has_drawn not set here.
  if (!co_await TutorialApi::FirstGacha(gacha)) co_return;
  co_await ClerkApi::GetCafeDeck();
  co_await ClerkApi::GetList();
  if (auto* step = state::Tutorials::Running<state::GachaStep>()) step->has_drawn = true;
  co_await ShowPrizes(prizes);
  // The step is looked up again, since it may have changed while the prizes were shown.
  if (auto* step = state::Tutorials::Running<state::GachaStep>()) step->has_closed_result = true;
}

Routine GachasScene::ShowPrizes(std::vector<state::GachaPrize> prizes) {
  View_->MainPanel().SetActive(false);
  TheCueSounds().Pause();
  {
    // Both guards last until the end of this block, so they are gone before the sounds and the
    // panel return. The empty action makes the back key do nothing meanwhile.
    const Undisturbed effect;
    const BackKeyAction nobody_leaves([] {});
    co_await Ceremony_->Show(prizes);
  }
  TheCueSounds().Resume();
  View_->MainPanel().SetActive(true);
  // A single prize has already been seen alone and needs no list.
  if (prizes.size() > 1) co_await Closed(Open(ShowGachaPrizes{prizes}));
}

}  // namespace game
