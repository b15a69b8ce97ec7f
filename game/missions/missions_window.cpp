// The window with the player's missions.

#include <optional>
#include <string_view>
#include <utility>
#include <vector>

#include "game/missions/mission_page.h"
#include "game/missions/screens.h"
#include "game/uikit/lists/tab_carousel.h"

namespace game {

// Shows one of four pages, chosen in a carousel of three buttons: the notebook for beginners or, once it is
// full, the daily missions; the missions of a running event; and the titles. Rewards go to the present box.
class MissionsWindow : public WindowFor<ChooseMission> {
 public:
  enum class Tab { Beginner, Event, Daily, Fame };

  void Show(ChooseMission what) override;

  HANDLER(OnTab, Tab tab);
  void OnClose() override { Answer(std::optional<state::MissionPlace>()); }

 private:
  void ShowPage();

  FIELDS(std::vector<Ref<Object>>, ObjectButton_);  // by Tab
  FIELDS(Ref<TabCarousel>, Tabs_);
  FIELDS(Ref<Object>, ObjectMissionPanel_);
  state::Missions missions_;
  Tab tab_ = Tab::Beginner;
};
COMPONENT(MissionsWindow)

void MissionsWindow::Show(ChooseMission what) {
  missions_ = std::move(what.missions);
  const auto button = [&](Tab tab) -> Object& { return *ObjectButton_[static_cast<size_t>(tab)]; };
  const bool has_notebook = missions_.contains(state::MissionKind::BeginnerMissions);
  button(has_notebook ? Tab::Daily : Tab::Beginner).SetActive(false);
  button(Tab::Event).SetActive(missions_.contains(state::MissionKind::EventMissions));
  tab_ = has_notebook ? Tab::Beginner : Tab::Daily;
  Tabs_->Show(static_cast<size_t>(tab_));
  ShowPage();
}

void MissionsWindow::OnTab(Tab tab) {
  if (std::exchange(tab_, tab) == tab) return;
  ShowPage();
  Tabs_->TurnTo(static_cast<size_t>(tab));
}

void MissionsWindow::ShowPage() {
  static constexpr struct {
    std::string_view layout;
    state::MissionKind kind;
  } kPages[] = {{"missions/NotebookPage", state::MissionKind::BeginnerMissions},
                {"missions/EventMissionsPage", state::MissionKind::EventMissions},
                {"missions/DailyMissionsPage", state::MissionKind::DailyMissions},
                {"missions/TitleMissionsPage", state::MissionKind::FameMissions}};
  Object& panel = *ObjectMissionPanel_;
  while (!panel.children().empty()) panel.children().back()->DestroyNow();
  const auto& [layout, kind] = kPages[static_cast<size_t>(tab_)];
  auto* page = Instantiate(layout, &panel).Get<MissionPage>();
  page->did_choose.Add(Guard(this, [this](state::MissionPlace place) { Answer(std::optional(place)); }));
  page->Show(missions_[kind]);
}

}  // namespace game
