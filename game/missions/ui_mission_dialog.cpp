/*
 * Runs the mission window. Open builds it from a map of missions, picks the first page and fills
 * at_, the record of which button stands left, centre and right. A tap reaches ChangeView, which
 * swaps the page through ShowPage and starts Turn to bring the tapped button to the centre. After
 * Open, at_ changes only when that movement has ended, so ChangeView turns taps away while
 * turning_ runs.
 */
#include "game/missions/ui_mission_dialog.h"

#include <algorithm>

#include "game/missions/ui_mission_dialog_beginner.h"
#include "game/missions/ui_mission_dialog_pages.h"

namespace game {
namespace {

struct Place {
  Vec3 at, scale;
};
constexpr Vec3 kSmall{0.6f, 0.6f, 1};
// In the order left, centre, right, the same as at_, because Turn uses one kind of index for both.
constexpr Place kPlaces[] = {{{-204, 364, 0}, kSmall}, {{0, 370, 0}, {1, 1, 1}}, {{204, 364, 0}, kSmall}};

}  // namespace

void UIMissionDialog::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMissionDialog::ObjButton_, &UIMissionDialog::ObjMissionPanel_, &UIMissionDialog::ObjArrow_>();
  d.Handlers<&UIMissionDialog::ChangeView, &UIMissionDialog::OnClose>();
}
COMPONENT(UIMissionDialog)

void UIMissionDialog::Open(std::map<Mission, MissionData> missions, GoTo go) {
  auto& window = *InstantiateAs<UIMissionDialog>("Mission/DialogMission");
  const auto button = [&](MissionType type) -> Object& {
    return *window.ObjButton_[static_cast<size_t>(type)];
  };
  // The map is asked before it is moved into the window below. One of the Beginner and Daily
  // buttons is hidden, and the other takes the centre.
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

void UIMissionDialog::ChangeView(MissionType type) {
  const auto place = std::ranges::find(at_, ObjButton_[static_cast<size_t>(type)]);
  const auto from = static_cast<ButtonPos>(place - at_.begin());
  if (from == Center || turning_.IsRunning()) return;
  ShowPage(type);
  turning_ = Start(Turn(from));
}

void UIMissionDialog::ShowPage(MissionType type) {
  // The old page has to go at once: the loop ends only because DestroyNow shrinks children().
  Object& panel = *ObjMissionPanel_;
  while (!panel.children().empty()) panel.children().back()->DestroyNow();
  switch (type) {
    case MissionType::Beginner:
      // go_ is copied into the closure given to Close, so that the jump needs nothing from the
      // window when it runs.
      return InstantiateAs<UIMissionDialog_Beginner>("Mission/UIDialog_MissionBeginner", &panel)
          ->Show(missions_[Mission::BeginnerMissions],
                 Guard(this, [this](MissionGoto::Place place) { Close([go = go_, place] { go(place); }); }));
    case MissionType::Event:
      return InstantiateAs<UIMissionDialog_Event>("Mission/UIDialog_MissionEvent", &panel)
          ->Show(missions_[Mission::EventMissions]);
    case MissionType::Daily:
      return InstantiateAs<UIMissionDialog_Daily>("Mission/UIDialog_MissionDaily", &panel)
          ->Show(missions_[Mission::DailyMissions]);
    case MissionType::Fame:
      return InstantiateAs<UIMissionDialog_Fame>("Mission/UIDialog_MissionFame", &panel)
          ->Show(missions_[Mission::FameMissions]);
  }
}

Routine UIMissionDialog::Turn(ButtonPos from) {
  constexpr float kSeconds = 0.5f;
  View_->ChangeButtonList(object());
  View_->SetEnabled(false);
  ObjArrow_->SetActive(false);
  const auto turn = CAction::Spawn::Create();
  // Each button moves this many places round the ring of three, and the tapped one must land on 1.
  // From the left, 0 + 1 = 1; from the right, (2 + 2) % 3 = 1, which also sends the centre to 0
  // and the left to 2.
  const int step = from == Left ? 1 : 2;
  std::array<Ref<Object>, 3> turned;
  for (int i = Left; i <= Right; ++i) {
    Object* button = at_[static_cast<size_t>(i)].get();
    const auto to = static_cast<size_t>((i + step) % 3);
    turned[to] = at_[static_cast<size_t>(i)];
    turn->Add(CAction::ScaleTo::Create(button, kSeconds, kPlaces[to].scale));
    turn->Add(CAction::MoveLocalTo::Create(button, kSeconds, kPlaces[to].at));
    button->Get<Sprite>()->SetDepth(i == from ? 1 : 0);
    if (i == from || i == Center) continue;
    // The third passes behind them.
    turn->Add(CAction::Sequence::Create({CAction::WidgetAlpha::Create(button, kSeconds / 2, 1, 0.2f),
                                         CAction::WidgetAlpha::Create(button, kSeconds / 2, 0.2f, 1)}));
  }
  // The sequence calls done after the whole Spawn, so at_ takes the new order only when the
  // buttons have arrived.
  co_await Called([&](auto done) {
    CAction::Util::RunAsCoroutine(this, CAction::Sequence::Create({turn, CAction::Func::Create(done)}));
  });
  at_ = turned;
  ObjArrow_->SetActive(true);
  View_->SetEnabled(true);
}

}  // namespace game
