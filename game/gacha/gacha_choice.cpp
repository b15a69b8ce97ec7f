/*
 * Lists the gachas of one tab as banners and passes their clicks on to the callbacks of
 * GachaChoice. Show prepares the tabs, and ShowTab then rebuilds the list; OnTab and Refresh lead
 * there too. While a tutorial is running, the banners come from the tutorial table instead and the
 * tabs can't be touched.
 */
#include "game/gacha/gacha_choice.h"

#include <utility>

#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/gacha/gacha_banner.h"
#include "state/story/tutorials.h"
#include "state/tables/master.h"
#include "wire/structures/master_gacha.h"

namespace game {
namespace {

constexpr float kTutorialBannerHeight = 748;

}  // namespace

COMPONENT(GachaChoice)

void GachaChoice::Show() {
  if (state::Tutorials::IsRunning()) {
    for (const auto& tab : Tabs_) PartOf<TouchArea>(tab->object()).SetEnabled(false);
  } else {
    for (const state::GachaTab tab : {state::GachaTab::LimitedTime, state::GachaTab::Ticket}) {
      if (!state::GachasOf(tab).empty()) continue;
      Tabs_[static_cast<size_t>(tab)]->object().SetActive(false);
      tab_ = state::GachaTab::Rare;
    }
    // Closes the gaps that hidden tabs leave.
    TabGrid_->Reposition();
  }
  ShowTab(tab_);
}

void GachaChoice::OnTab(state::GachaTab tab) {
  // A tap on the open tab keeps the list and its scroll position. Refresh calls ShowTab directly,
  // because it has to rebuild that same tab.
  if (tab != tab_) ShowTab(tab);
}

// The loop that empties the grid takes the last child until none is left, so it needs DestroyNow:
// a child that stayed for a while would keep it running.
void GachaChoice::ShowTab(state::GachaTab tab) {
  tab_ = tab;
  TabButton::Open(Tabs_, tab);
  for (size_t i = 0; i < TabTitles_.size(); ++i) TabTitles_[i]->SetActive(i == static_cast<size_t>(tab));
  while (!Grid_->object().children().empty()) Grid_->object().children().back()->DestroyNow();
  const bool is_tutorial = state::Tutorials::IsRunning();
  const int count = is_tutorial ? MakeTutorialBanners() : MakeBanners();
  UnderOne_->SetActive(count == 1 && !is_tutorial);
  Grid_->Reposition();
  Scroll_->Reset();
}

int GachaChoice::MakeBanners() {
  auto gachas = state::GachasOf(tab_);
  for (auto& draws : gachas) {
    auto& banner = *InstantiateAs<GachaBanner>("gacha/GachaBanner", &Grid_->object());
    // The callbacks are copied into each banner, so they must be set before Show.
    banner.did_click_detail = did_click_detail;
    banner.did_click_buy = did_click_buy;
    banner.Show(std::move(draws));
  }
  // Moving the draws out emptied the inner lists; the number of gachas is unchanged.
  return static_cast<int>(gachas.size());
}

int GachaChoice::MakeTutorialBanners() {
  const auto gachas = state::master::Table<wire::TutorialGacha>();
  for (const wire::TutorialGacha& gacha : gachas) {
    auto& banner = *InstantiateAs<TutorialGachaBanner>("gacha/TutorialGachaBanner", &Grid_->object());
    // Captures copies of the callback and the id, so the banner depends neither on the loop
    // variable nor on this object.
    banner.did_click_buy = [choose = did_click_tutorial, id = gacha._id] { choose(id); };
    banner.Show(gacha._id);
  }
  // Changes the height of the cells and keeps their width. ShowTab calls Reposition afterwards,
  // which places the banners by it.
  Grid_->SetCell({Grid_->cell().x, kTutorialBannerHeight});
  return static_cast<int>(gachas.size());
}

}  // namespace game
