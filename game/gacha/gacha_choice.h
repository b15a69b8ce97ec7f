#pragma once
// The list of gachas.

#include <functional>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/names.h"
#include "game/uikit/lists/tab_button.h"
#include "state/gacha/gacha.h"

namespace game {

// Four tabs, and the gachas of the selected one. In the first tutorial it shows those for new players.
class GachaChoice : public Component {
 public:
  // Opens the first tab that isn't empty. Set the three callbacks before.
  void Show();
  // Updates the open tab, after an event has ended or tickets were used.
  void Refresh() { ShowTab(tab_); }

  // As in GachaBanner; the third for new players.
  std::function<void(const std::vector<state::GachaOffer>& draws)> did_click_detail;
  std::function<void(const state::GachaOffer& draw)> did_click_buy;
  std::function<void(wire::Id<wire::TutorialGacha>)> did_click_tutorial;

  // Everything but the wallpaper, to hide it during a draw.
  Object& MainPanel() const { return *MainPanel_; }

  HANDLER(OnTab, state::GachaTab tab);

 private:
  void ShowTab(state::GachaTab tab);
  // Both return the number of banners.
  int MakeBanners();
  int MakeTutorialBanners();

  FIELDS(Ref<Object>, MainPanel_, UnderOne_);    // what fills the list under a single banner
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);    // by GachaTab
  FIELDS(std::vector<Ref<Object>>, TabTitles_);  // the same
  FIELDS(Ref<Grid>, TabGrid_, Grid_);
  FIELDS(Ref<Scroll>, Scroll_);
  state::GachaTab tab_ = state::GachaTab::LimitedTime;
};

}  // namespace game
