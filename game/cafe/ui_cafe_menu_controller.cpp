/*
 * Runs the buttons, badges and labels over the café. Init sorts out what a visit hides, fills the
 * view from GameDataInfo and then hears of changes, while running bonuses are polled;
 * PlayInitialAnimation comes after it. Presents and missions first fetch their list in a routine
 * held in opening_, and show a window if that succeeds. A chosen mission goes on to GoTo.
 */
#include "game/cafe/ui_cafe_menu_controller.h"

#include "engine/object/description.h"
#include "game/api/mission_api.h"
#include "game/api/reward_api.h"
#include "game/cafe/mission_go_to.h"
#include "game/cafe/ui_cafe_visit_menu.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/menu/screens.h"
#include "game/missions/screens.h"
#include "game/orders/screens.h"
#include "game/presents/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/running_bonuses.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/present_box_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

constexpr float kLookAtBonuses = 2;           // seconds
constexpr Vec3 kBesideFullScreen{112, 0, 0};  // on visits, another button takes its place

}  // namespace

COMPONENT(UICafeMenuController)

void UICafeMenuController::Init() {
  for (const Ref<Tween>& group : Groups_) {
    group->Play();  // moves it to its start
    group->Stop();
  }
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  if (!player.visiting_cafe->IsHome()) {
    for (const Ref<Object>& object : OnlyAtHome_) object->SetActive(false);
    Visit_->Init();
    // Counts from where the button stands now, so a second Init on a visit would move it by 224 in
    // all.
    ButtonBuff_->SetPosition(ButtonBuff_->position() - kBesideFullScreen);
  }
  // The first view is filled here, since the handlers below are for later changes.
  ShowCafeName();
  ShowCalls();
  ShowPresentCount();
  ShowNotebook();
  hears_ = {
      player.user->user_status.did_cafe_name_update.Hear(Bind(this, &UICafeMenuController::ShowCafeName)),
      player.present_box->did_change.Hear(Bind(this, &UICafeMenuController::ShowPresentCount)),
      player.cafe_info->order->did_calls_change.Hear(Bind(this, &UICafeMenuController::ShowCalls)),
      player.user->did_notebook_update.Hear(Bind(this, &UICafeMenuController::ShowNotebook))};
  // The wait is the loop's step, so the first check comes before it and not two seconds later.
  Start([this]() -> Routine {
    for (;; co_await Seconds(kLookAtBonuses)) UpdateBuffButton();
  });
}

void UICafeMenuController::PlayInitialAnimation() {
  for (const Ref<Tween>& group : Groups_) group->Play();
}

void UICafeMenuController::OnEndStartTween() {
  WebViewBannerController::OpenBannerStatic();
}

void UICafeMenuController::Active(bool is_shown) {
  for (const Ref<Tween>& group : Groups_) group->object().SetActive(is_shown);
  // The news may not exist, so its instance is tested first.
  if (WebViewBannerController* news = WebViewBannerController::Inst()) news->object().SetActive(is_shown);
  if (is_shown) WebViewBannerController::OpenBannerStatic();  // windows may have hidden it meanwhile
}

// --- updates from the player's state ---

void UICafeMenuController::ShowCafeName() {
  const std::string& name = state::GameDataInfo::Inst().user->user_status.cafe_name;
  LabelNameCafe_->SetText(name.empty() ? "お店の名前は？" : name);  // a tap opens the profile, to name it
}

void UICafeMenuController::OnClickCafeName() {
  OpenProfile();
}

void UICafeMenuController::ShowPresentCount() {
  const size_t count = state::GameDataInfo::Inst().present_box->Presents().size();
  PresentBadge_->SetActive(count > 0);
  // 99 presents are written out, 100 become 99+.
  PresentLetter_->SetText(count > 99 ? "99+" : std::to_string(count));
}

// Shows whether a friend's call for help isn't answered yet.
void UICafeMenuController::ShowCalls() {
  const state::CafeOrderInfo& orders = *state::GameDataInfo::Inst().cafe_info->order;
  OrderBadge_->SetActive(orders.special.HasOpenCall() || orders.vip.HasOpenCall());
}

void UICafeMenuController::OnClickPresent() {
  // opening_ is shared with the missions: while either routine runs, taps on both buttons are
  // ignored, so a double tap fetches the list once.
  if (!opening_.IsRunning()) opening_ = Start(OpenPresents());
}

Routine UICafeMenuController::OpenPresents() {
  if (co_await RewardApi::GetList(Cup::Shown)) Open(ShowPresents{});
}

void UICafeMenuController::OnMissionClick() {
  if (!opening_.IsRunning()) opening_ = Start(OpenMissions());
}

Routine UICafeMenuController::OpenMissions() {
  const auto reply = co_await MissionApi::GetMissionList(Cup::Shown);
  if (!reply) co_return;
  // GoTo needs the café's windows closed, so it waits for the answer; an empty one leads nowhere.
  // opening_ counts as running all that time.
  if (const auto place = co_await Ask(ChooseMission{state::MissionsOf(*reply)})) GoTo(*place);
}

void UICafeMenuController::ShowNotebook() {
  using enum state::UserInfo::Notebook;
  const state::UserInfo& user = *state::GameDataInfo::Inst().user;
  BeginnerIcon_->SetActive(user.notebook != Over);
  // The notebook may update again while the celebration waits or shows; party_ keeps it from
  // starting twice.
  if (user.notebook == Full && !party_.IsRunning()) party_ = Start(CelebrateFullNotebook());
}

Routine UICafeMenuController::CelebrateFullNotebook() {
  // Lives until the routine ends, and thus until the window has closed.
  const auto turn = co_await CafeEventController::Inst().Turn();
  co_await Closed(Open(CelebrateNotebook{}));
}

// --- running bonuses ---

// For a bonus from an item, the button appears only after the player has closed the item list.
void UICafeMenuController::UpdateBuffButton() {
  using Told = state::UserInfo::Buff::State;
  // A reference, because the exchange below writes to the player's state.
  Told& told = state::GameDataInfo::Inst().user->user_status.buff.state;
  Object& button = *ButtonBuff_;
  if (state::GetRunningBonuses().empty()) return button.SetActive(false);
  // Leaves both the button and the state as they are, so that a later pass can act on them.
  if (told == Told::WaitPopupClose) return;
  // A state other than Normal is used up here and makes the button appear anew once: the next pass
  // finds Normal and an active button, and returns. A hidden button is shown even with Normal.
  if (std::exchange(told, Told::Normal) == Told::Normal && button.IsActiveItself()) return;
  button.SetActive(false);  // so that it appears again
  button.SetActive(true);
}

void UICafeMenuController::OnOrderClick() {
  Open(ShowOrders{});
}

}  // namespace game
