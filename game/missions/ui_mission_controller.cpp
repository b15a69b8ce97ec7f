#include "game/missions/ui_mission_controller.h"

#include "game/missions/ui_mission_beginner_view.h"
#include "game/missions/ui_mission_views.h"
#include "game/uikit/lists/tab_carousel.h"

namespace game {
void UIMissionController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMissionController::ObjectButton_, &UIMissionController::ObjectMissionPanel_,
           &UIMissionController::Tabs_>();
  d.Handlers<&UIMissionController::ChangeView, &UIMissionController::OnClose>();
}
COMPONENT(UIMissionController)

void UIMissionController::Open(std::map<state::Mission, state::MissionData> missions, GoTo go) {
  auto& window = *InstantiateAs<UIMissionController>("missions/Mission");
  const auto button = [&](MissionType type) -> Object& {
    return *window.ObjectButton_[static_cast<size_t>(type)];
  };
  const bool has_notebook = missions.contains(state::Mission::BeginnerMissions);
  const MissionType first = has_notebook ? MissionType::Beginner : MissionType::Daily;
  button(has_notebook ? MissionType::Daily : MissionType::Beginner).SetActive(false);
  button(MissionType::Event).SetActive(missions.contains(state::Mission::EventMissions));
  window.type_ = first;
  window.missions_ = std::move(missions);
  window.go_ = std::move(go);
  window.Tabs_->Show(static_cast<size_t>(first));
  window.ShowPage(first);
  window.Init();
  window.SetOverlay();
}

void UIMissionController::ChangeView(MissionType type) {
  if (std::exchange(type_, type) == type) return;
  ShowPage(type);
  Tabs_->TurnTo(static_cast<size_t>(type));
}

void UIMissionController::ShowPage(MissionType type) {
  Object& panel = *ObjectMissionPanel_;
  while (!panel.children().empty()) panel.children().back()->DestroyNow();
  switch (type) {
    case MissionType::Beginner:
      return InstantiateAs<UIMissionBeginnerView>("missions/MissionBeginner", &panel)
          ->Show(missions_[state::Mission::BeginnerMissions],
                 Guard(this,
                       [this](state::MissionGoTo::Place place) { Close([go = go_, place] { go(place); }); }));
    case MissionType::Event:
      return InstantiateAs<UIMissionEventView>("missions/MissionEvent", &panel)
          ->Show(missions_[state::Mission::EventMissions]);
    case MissionType::Daily:
      return InstantiateAs<UIMissionDailyView>("missions/MissionDaily", &panel)
          ->Show(missions_[state::Mission::DailyMissions]);
    case MissionType::Fame:
      return InstantiateAs<UIMissionFameView>("missions/MissionFame", &panel)
          ->Show(missions_[state::Mission::FameMissions]);
  }
}

}  // namespace game
