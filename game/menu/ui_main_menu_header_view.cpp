/*
 * Sets up the strip at the top for a scene, with the way back or the friend points in its corner.
 * ShowFriendPoints runs once in Init and again whenever the help count or the friend points
 * change. While the tutorial's first steps are left, some touch areas are disabled and the helps
 * count as 0.
 */
#include "game/menu/ui_main_menu_header_view.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

state::UserInfo::Status& PlayerStatus() {
  return state::GameDataInfo::Inst().user->user_status;
}

}  // namespace

COMPONENT(UIMainMenuHeaderView)

void UIMainMenuHeaderView::Init(MenuButton current) {
  UserInfo_->Init();
  // Cafe gets the friend points, the buttons between it and Info the way back. Info leaves the
  // corners as they are.
  if (current < MenuButton::Info) SetBackButton(current != MenuButton::Cafe);
  // Must follow SetBackButton, which would switch the button on again.
  if (current == MenuButton::Shop && state::TutorialManager::IsRunning()) Buttons_[Back]->SetActive(false);
  TweenPosition_->Play();  // moves it to its start
  TweenPosition_->Stop();
  ShowFriendPoints();
  const auto show = Bind(this, &UIMainMenuHeaderView::ShowFriendPoints);
  hears_ = {PlayerStatus().did_help_count_update.Hear(show),
            PlayerStatus().did_friend_point_update.Hear(show)};
  if (!state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft()) return;
  for (const Ref<TouchArea>& area : TutorialDisableColliders_) area->SetEnabled(false);
}

void UIMainMenuHeaderView::SetBackButton(bool on) {
  Buttons_[Friend]->SetActive(!on);
  Buttons_[Back]->SetActive(on);
}

void UIMainMenuHeaderView::HideCorners() {
  for (const Ref<Object>& button : Buttons_) button->SetActive(false);
}

void UIMainMenuHeaderView::ShowFriendPoints() {
  const int helps = state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft() ? 0 : PlayerStatus().help_count;
  FriendPointLabel_->SetText(base::WithCommas(PlayerStatus().friend_point));
  FriendHelpCountLabel_->SetText("×" + std::to_string(helps));
  HelpButtonObject_->SetActive(helps < 1);
}

}  // namespace game
