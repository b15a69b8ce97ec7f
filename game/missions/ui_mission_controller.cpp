#include "game/missions/ui_mission_controller.h"

#include <algorithm>

#include "game/missions/ui_mission_beginner_view.h"
#include "game/missions/ui_mission_views.h"

namespace game {
namespace {

struct Place {
  Vec3 at, scale;
};
constexpr Vec3 kSmall{0.6f, 0.6f, 1};
constexpr Place kPlaces[] = {{{-204, 364, 0}, kSmall}, {{0, 370, 0}, {1, 1, 1}}, {{204, 364, 0}, kSmall}};

}  // namespace

void UIMissionController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMissionController::ObjectButton_, &UIMissionController::ObjectMissionPanel_,
           &UIMissionController::ObjectArrow_>();
  d.Handlers<&UIMissionController::ChangeView, &UIMissionController::OnClose>();
}
COMPONENT(UIMissionController)

void UIMissionController::Open(std::map<Mission, MissionData> missions, GoTo go) {
  auto& window = *InstantiateAs<UIMissionController>("missions/Mission");
  const auto button = [&](MissionType type) -> Object& {
    return *window.ObjectButton_[static_cast<size_t>(type)];
  };
  const bool has_notebook = missions.contains(Mission::BeginnerMissions);
  const MissionType first = has_notebook ? MissionType::Beginner : MissionType::Daily;
  button(has_notebook ? MissionType::Daily : MissionType::Beginner).SetActive(false);
  button(MissionType::Event).SetActive(missions.contains(Mission::EventMissions));
  window.at_ = {&button(MissionType::Event), &button(first), &button(MissionType::Fame)};
  window.missions_ = std::move(missions);
  window.go_ = std::move(go);
  window.ShowPage(first);
  window.Init();
  window.SetOverlay();
}

void UIMissionController::ChangeView(MissionType type) {
  const auto place = std::ranges::find(at_, ObjectButton_[static_cast<size_t>(type)]);
  const auto from = static_cast<ButtonPos>(place - at_.begin());
  if (from == Center || turning_.IsRunning()) return;
  ShowPage(type);
  turning_ = Start(Turn(from));
}

void UIMissionController::ShowPage(MissionType type) {
  Object& panel = *ObjectMissionPanel_;
  while (!panel.children().empty()) panel.children().back()->DestroyNow();
  switch (type) {
    case MissionType::Beginner:
      return InstantiateAs<UIMissionBeginnerView>("missions/MissionBeginner", &panel)
          ->Show(missions_[Mission::BeginnerMissions],
                 Guard(this, [this](MissionGoTo::Place place) { Close([go = go_, place] { go(place); }); }));
    case MissionType::Event:
      return InstantiateAs<UIMissionEventView>("missions/MissionEvent", &panel)
          ->Show(missions_[Mission::EventMissions]);
    case MissionType::Daily:
      return InstantiateAs<UIMissionDailyView>("missions/MissionDaily", &panel)
          ->Show(missions_[Mission::DailyMissions]);
    case MissionType::Fame:
      return InstantiateAs<UIMissionFameView>("missions/MissionFame", &panel)
          ->Show(missions_[Mission::FameMissions]);
  }
}

Routine UIMissionController::Turn(ButtonPos from) {
  constexpr float kSeconds = 0.5f;
  View_->ChangeButtonList(object());
  View_->SetEnabled(false);
  ObjectArrow_->SetActive(false);
  const auto turn = Actions::Spawn::Create();
  const int step = from == Left ? 1 : 2;
  std::array<Ref<Object>, 3> turned;
  for (int i = Left; i <= Right; ++i) {
    Object* button = at_[static_cast<size_t>(i)].get();
    const auto to = static_cast<size_t>((i + step) % 3);
    turned[to] = at_[static_cast<size_t>(i)];
    turn->Add(Actions::ScaleTo::Create(button, kSeconds, kPlaces[to].scale));
    turn->Add(Actions::MoveLocalTo::Create(button, kSeconds, kPlaces[to].at));
    button->Get<Sprite>()->SetDepth(i == from ? 1 : 0);
    if (i == from || i == Center) continue;
    // The third passes behind them.
    turn->Add(Actions::Sequence::Create({Actions::WidgetAlpha::Create(button, kSeconds / 2, 1, 0.2f),
                                         Actions::WidgetAlpha::Create(button, kSeconds / 2, 0.2f, 1)}));
  }
  co_await Called([&](auto done) {
    Actions::Util::RunAsCoroutine(this, Actions::Sequence::Create({turn, Actions::Func::Create(done)}));
  });
  at_ = turned;
  ObjectArrow_->SetActive(true);
  View_->SetEnabled(true);
}

}  // namespace game
