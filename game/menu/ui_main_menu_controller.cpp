#include "game/menu/ui_main_menu_controller.h"

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/api/cafe_api.h"
#include "game/frame/cafe_event_controller.h"
#include "game/gacha/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/screens.h"
#include "game/puzzle/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

using StateLevelUp = state::UserInfo::Status::StateLevelUp;

COMPONENT(UIMainMenuController)

void UIMainMenuController::Init(MenuButton current) {
  current_ = current;
  StaminaView_->Init();
  HeaderView_->Init(current);
  SetBackCallback([] { GoHome(); });
  FooterView_->Init(current);
  FooterView_->did_select.Add(Bind(this, &UIMainMenuController::OnSelectButton));
  SetBackgroundWide(false);
  SetHighPriority();

  state::UserInfo::Status& status = state::GameDataInfo::Inst().user->user_status;
  hears_exp_ = status.event_update_exp.Hear(Bind(this, &UIMainMenuController::OnExpUpdate));
  // The last scene may have gone before it could celebrate.
  status.state_level_up = status.IsLevelUp() ? StateLevelUp::WaitingAddQueue : StateLevelUp::NotYet;
  OnExpUpdate();
}

void UIMainMenuController::PlayInitialAnimation() {
  HeaderView_->PlayInitialAnimation();
  FooterView_->PlayInitialAnimation();
}

void UIMainMenuController::Active(bool on) {
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

void UIMainMenuController::SetBackgroundWide(bool is_wide) {
  Background_->SetActive(!is_wide);
  BackgroundWide_->SetActive(is_wide);
}

void UIMainMenuController::SetHighPriority() {
  UIPanelExtension::SetHighPriority(*Panel_);
}

void UIMainMenuController::OnSelectButton(MenuButton button) {
  FooterLight light = FooterView_->Light(button);
  switch (button) {
    case MenuButton::Cafe:
      return GoHome(std::move(light));
    case MenuButton::Food:
      return LeaveFor(ShowPuzzleMap{}, std::move(light));
    case MenuButton::Clerk:
      Open(ShowClerkMenu{light, FooterView_->clerk_screen, FooterView_->did_select_clerk_screen});
      return;
    case MenuButton::Shop:
      if (current_ != MenuButton::Shop) return LeaveFor(ShowGachas{}, std::move(light));
      Open(ShowShopMenu{light});
      return;
    case MenuButton::Friend:
      Open(ShowFriendMenu{light});
      return;
    case MenuButton::Info:
      Open(ShowInfoMenu{light, current_ == MenuButton::Cafe});
      return;
  }
}

// --- new levels ---

void UIMainMenuController::OnExpUpdate() {
  StateLevelUp& state = state::GameDataInfo::Inst().user->user_status.state_level_up;
  if (state != StateLevelUp::WaitingAddQueue) return;
  state = StateLevelUp::WaitingLevelUp;
  Start(CelebrateLevels());
}

Routine UIMainMenuController::CelebrateLevels() {
  const auto turn = co_await CafeEventController::Inst().Turn();
  co_await CafeApi::Sync(Cup::Shown);  // only the server knows for sure
  const auto user = state::GameDataInfo::Inst().user;
  state::UserInfo::Status& status = user->user_status;
  while (status.IsLevelUp()) {
    ++status.reviews_level_prev;
    status.event_update_exp(false);
    co_await Closed(Open(ShowNewLevel{status.reviews_level_prev}));
    user->SeeLevel();
  }
  status.state_level_up = StateLevelUp::NotYet;
}

}  // namespace game
