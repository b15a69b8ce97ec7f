#pragma once
// The gachas to choose from.

#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/names.h"
#include "game/uikit/lists/tab_button.h"
#include "state/gacha/gacha_info.h"

namespace game {

// Four tabs, below them the gachas of the chosen one. In the first steps it offers those for new players.
class GachaSelectView : public Component {
 public:
  // Opens the first tab that has any. The three listeners are to be set before.
  void Show();
  // Festivals end and tickets are spent: shows the open tab as it is now.
  void Refresh() { ShowTab(tab_); }

  // As in GachaBannerView; the third for new players.
  std::function<void(const std::vector<state::GachaInfo>& draws)> did_click_detail;
  std::function<void(const state::GachaInfo& draw)> did_click_buy;
  std::function<void(wire::Id<wire::TutorialGacha>)> did_click_tutorial;

  // All of it but the wallpaper, to be switched off during a draw.
  Object& MainPanel() const { return *MainPanel_; }

  HANDLER(SelectTab, state::GachaTab tab);

 private:
  void ShowTab(state::GachaTab tab);
  // Each gives their number.
  int MakeBanners();
  int MakeTutorialBanners();

  FIELDS(Ref<Object>, MainPanel_, UnderOne_);    // what fills the list under a single banner
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);    // by GachaTab
  FIELDS(std::vector<Ref<Object>>, TabTitles_);  // the same
  FIELDS(Ref<Grid>, TabGrid_, Grid_);
  FIELDS(Ref<Scroll>, ScrollView_);
  state::GachaTab tab_ = state::GachaTab::LimitedTime;
};

}  // namespace game
