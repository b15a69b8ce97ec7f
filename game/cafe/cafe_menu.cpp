#include "game/cafe/cafe_menu.h"

#include <string>
#include <utility>

#include "engine/object/description.h"
#include "game/api/mission_api.h"
#include "game/api/reward_api.h"
#include "game/cafe/cafe_visit_menu.h"
#include "game/cafe/mission_ways.h"
#include "game/frame/cafe_events.h"
#include "game/frame/news_tab.h"
#include "game/menu/screens.h"
#include "game/missions/screens.h"
#include "game/orders/screens.h"
#include "game/presents/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/running_bonuses.h"
#include "state/friends/visited_cafe.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/player/present_box.h"
#include "state/player/user.h"

namespace game {
namespace {

constexpr float kLookAtBonuses = 2;           // seconds
constexpr Vec3 kBesideFullScreen{112, 0, 0};  // on visits, another button takes its place

}  // namespace

COMPONENT(CafeMenu)

void CafeMenu::Init() {
  for (const Ref<Tween>& group : Groups_) {
    group->Play();  // moves it to its start
    group->Stop();
  }
  const state::Player& player = state::ThePlayer();
  if (!player.visit->IsHome()) {
    for (const Ref<Object>& object : OnlyAtHome_) object->SetActive(false);
    Visit_->Init();
    BonusesButton_->SetPosition(BonusesButton_->position() - kBesideFullScreen);
  }
  LabelNameCafe_->SetMarkup(false);
  ShowCafeName();
  ShowCalls();
  ShowPresentCount();
  ShowNotebook();
  hears_ = {player.user->status.did_cafe_name_update.Hear(Bind(this, &CafeMenu::ShowCafeName)),
            player.present_box->did_change.Hear(Bind(this, &CafeMenu::ShowPresentCount)),
            player.cafe->orders->did_calls_change.Hear(Bind(this, &CafeMenu::ShowCalls)),
            player.user->did_notebook_update.Hear(Bind(this, &CafeMenu::ShowNotebook))};
  // The player may have left the café before a new bonus was announced.
  player.user->status.buff.state = state::User::Buff::State::Normal;
  Start([this]() -> Routine {
    for (;; co_await Seconds(kLookAtBonuses)) UpdateBonusesButton();
  });
}

void CafeMenu::PlayInitialAnimation() {
  for (const Ref<Tween>& group : Groups_) group->Play();
}

void CafeMenu::OnEndStartTween() {
  NewsTab::BringBack();
}

void CafeMenu::Active(bool is_shown) {
  for (const Ref<Tween>& group : Groups_) group->object().SetActive(is_shown);
  if (NewsTab* news = NewsTab::Current()) news->object().SetActive(is_shown);
  if (is_shown) NewsTab::BringBack();  // windows may have hidden it meanwhile
}

// --- updates from the player's state ---

void CafeMenu::ShowCafeName() {
  const std::string& name = state::ThePlayer().user->status.cafe_name;
  LabelNameCafe_->SetText(name.empty() ? "お店の名前は？" : name);  // a tap opens the profile, to name it
}

void CafeMenu::OnCafeName() {
  OpenProfile();
}

void CafeMenu::ShowPresentCount() {
  const size_t count = state::ThePlayer().present_box->Presents().size();
  PresentBadge_->SetActive(count > 0);
  PresentLetter_->SetText(count > 99 ? "99+" : std::to_string(count));
}

// Shows whether a friend has called for help since the player last looked for friends' orders.
void CafeMenu::ShowCalls() {
  const state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  OrderBadge_->SetActive(orders.special.HasNewCall() || orders.vip.HasNewCall());
}

void CafeMenu::OnPresents() {
  StartAlone(OpenPresents());
}

Routine CafeMenu::OpenPresents() {
  if (co_await RewardApi::GetList(Cup::Shown)) Open(ShowPresents{});
}

void CafeMenu::OnMissions() {
  StartAlone(OpenMissions());
}

Routine CafeMenu::OpenMissions() {
  const auto reply = co_await MissionApi::GetMissionList(Cup::Shown);
  if (!reply) co_return;
  if (const auto place = co_await Ask(ChooseMission{state::MissionsOf(*reply)})) GoTo(*place);
}

void CafeMenu::ShowNotebook() {
  using enum state::User::Notebook;
  const state::User& user = *state::ThePlayer().user;
  BeginnerIcon_->SetActive(user.notebook != Over);
  if (user.notebook == Full && !party_.IsRunning()) party_ = Start(CelebrateFullNotebook());
}

Routine CafeMenu::CelebrateFullNotebook() {
  const auto turn = co_await TheCafeEvents().Turn();
  co_await Closed(Open(CelebrateNotebook{}));
}

// --- running bonuses ---

// For a bonus from an item, the button appears only after the player has closed the item list.
void CafeMenu::UpdateBonusesButton() {
  using Told = state::User::Buff::State;
  Told& told = state::ThePlayer().user->status.buff.state;
  Object& button = *BonusesButton_;
  if (state::GetRunningBonuses().empty()) return button.SetActive(false);
  if (told == Told::WaitPopupClose) return;
  if (std::exchange(told, Told::Normal) == Told::Normal && button.IsActiveItself()) return;
  button.SetActive(false);  // off and on, so that its entrance plays again
  button.SetActive(true);
}

void CafeMenu::OnOrders() {
  OrderBadge_->SetActive(false);  // comes back if the player doesn't look for friends' orders
  Open(ShowOrders{});
}

}  // namespace game
