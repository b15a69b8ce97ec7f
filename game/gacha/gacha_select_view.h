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
  void Show();

  std::function<void(const std::vector<state::GachaInfo>&)> did_click_detail;
  std::function<void(const state::GachaInfo&)> did_click_buy;
  std::function<void(wire::Id<wire::TutorialGacha>)> did_click_tutorial;

  HANDLER(SelectTab, state::GachaTypeFlag tab);
  // Festivals end and tickets are spent: shows the tab as it is now.
  void Refresh() { ShowTab(tab_); }

  Object& MainPanel() const { return *MainPanel_; }

 private:
  void ShowTab(state::GachaTypeFlag tab);
  int MakeBanners();
  int MakeTutorialBanners();

  FIELDS(Ref<Object>, MainPanel_, UnderOne_);    // what fills the list under a single banner
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);    // by GachaTypeFlag
  FIELDS(std::vector<Ref<Object>>, TabTitles_);  // the same
  FIELDS(Ref<Grid>, TabGrid_, Grid_);
  FIELDS(Ref<Scroll>, ScrollView_);
  state::GachaTypeFlag tab_ = state::GachaTypeFlag::LimitedTime;
};

}  // namespace game
