// The window with the player's missions.

#include "game/missions/mission_page.h"
#include "game/missions/screens.h"
#include "game/uikit/lists/tab_carousel.h"

namespace game {

// Shows one of four pages, chosen in a carousel of three buttons: the notebook for beginners or, once it is
// full, the daily missions; the missions of a running event; and the titles. Rewards go to the present box.
class UIMissionController : public WindowFor<ChooseMission> {
 public:
  enum class Tab { Beginner, Event, Daily, Fame };

  void Show(ChooseMission what) override;

  HANDLER(ChangeView, Tab tab);
  HANDLER(OnClose) { Answer(std::optional<state::MissionPlace>()); }

 private:
  void ShowPage();

  FIELDS(std::vector<Ref<Object>>, ObjectButton_);  // by Tab
  FIELDS(Ref<TabCarousel>, Tabs_);
  FIELDS(Ref<Object>, ObjectMissionPanel_);
  state::Missions missions_;
  Tab tab_ = Tab::Beginner;
};
COMPONENT(UIMissionController)

void UIMissionController::Show(ChooseMission what) {
  missions_ = std::move(what.missions);
  const auto button = [&](Tab tab) -> Object& { return *ObjectButton_[static_cast<size_t>(tab)]; };
  const bool has_notebook = missions_.contains(state::Mission::BeginnerMissions);
  button(has_notebook ? Tab::Daily : Tab::Beginner).SetActive(false);
  button(Tab::Event).SetActive(missions_.contains(state::Mission::EventMissions));
  tab_ = has_notebook ? Tab::Beginner : Tab::Daily;
  Tabs_->Show(static_cast<size_t>(tab_));
  ShowPage();
}

void UIMissionController::ChangeView(Tab tab) {
  if (std::exchange(tab_, tab) == tab) return;
  ShowPage();
  Tabs_->TurnTo(static_cast<size_t>(tab));
}

void UIMissionController::ShowPage() {
  static constexpr struct {
    std::string_view layout;
    state::Mission kind;
  } kPages[] = {{"missions/MissionBeginner", state::Mission::BeginnerMissions},
                {"missions/MissionEvent", state::Mission::EventMissions},
                {"missions/MissionDaily", state::Mission::DailyMissions},
                {"missions/MissionFame", state::Mission::FameMissions}};
  Object& panel = *ObjectMissionPanel_;
  while (!panel.children().empty()) panel.children().back()->DestroyNow();
  const auto& [layout, kind] = kPages[static_cast<size_t>(tab_)];
  auto* page = Instantiate(layout, &panel).Get<MissionPage>();
  page->did_choose.Add(Guard(this, [this](state::MissionPlace place) { Answer(std::optional(place)); }));
  page->Show(missions_[kind]);
}

}  // namespace game
