/*
 * Sets up the header, footer and hearts of a main scene, turns taps on the footer into a change of
 * scene or an opened menu, and celebrates new levels. Init must come first, since it connects the
 * footer's event and the experience event to this object. A level-up goes from Due to Queued to
 * None in the player's status, not in this component, so the next scene can pick up what the last
 * one left.
 */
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

using Celebration = state::UserInfo::Status::Celebration;

COMPONENT(UIMainMenuController)

void UIMainMenuController::Init(MenuButton current) {
  current_ = current;
  StaminaView_->Init();
  HeaderView_->Init(current);
  SetBackCallback([] { GoHome(); });
  FooterView_->Init(current);
  FooterView_->did_select.Add(Bind(this, &UIMainMenuController::OnSelectButton));
  SetHighPriority();

  state::UserInfo::Status& status = state::GameDataInfo::Inst().user->user_status;
  hears_exp_ = status.did_exp_update.Hear(Bind(this, &UIMainMenuController::OnExpUpdate));
  // The last scene may have ended before it could celebrate.
  status.celebration = status.IsLevelUp() ? Celebration::Due : Celebration::None;
  // The experience may have changed before this scene listened, so a celebration that is already
  // due starts here.
  OnExpUpdate();
}

void UIMainMenuController::PlayInitialAnimation() {
  HeaderView_->PlayInitialAnimation();
  FooterView_->PlayInitialAnimation();
}

void UIMainMenuController::Active(bool on) {
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

void UIMainMenuController::SetHighPriority() {
  UIPanelExtension::SetHighPriority(*Panel_);
}

void UIMainMenuController::OnSelectButton(MenuButton button) {
  // This copy dies on return. The button stays lit only as long as the menu or the change of scene
  // keeps its own.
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
  Celebration& state = state::GameDataInfo::Inst().user->user_status.celebration;
  if (state != Celebration::Due) return;
  // Set before the routine starts: CelebrateLevels fires did_exp_update itself, and that call must
  // find Queued here and not start a second celebration.
  state = Celebration::Queued;
  Start(CelebrateLevels());
}

Routine UIMainMenuController::CelebrateLevels() {
  // Kept until the routine ends, so one turn covers all the levels gained.
  const auto turn = co_await CafeEventController::Inst().Turn();
  co_await CafeApi::Sync(Cup::Shown);  // the server has the correct level
  const auto user = state::GameDataInfo::Inst().user;
  state::UserInfo::Status& status = user->user_status;
  // Each pass raises the shown level by one and waits until its window has closed: from 5, the
  // windows are for 6, then 7, as long as IsLevelUp holds.
  while (status.IsLevelUp()) {
    ++status.shown_cafe_level;
    status.did_exp_update(false);
    co_await Closed(Open(ShowNewLevel{status.shown_cafe_level}));
    user->SeeLevel();
  }
  status.celebration = Celebration::None;
}

}  // namespace game
