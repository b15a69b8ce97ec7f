/*
 * Fills the strip at the top for one scene and keeps the friend points and the number of helps up
 * to date through two events of the player's status. Init also chooses between the two corner
 * buttons and limits what can be touched during the tutorials.
 */
#include "game/menu/main_menu_header.h"

#include <string>

#include "base/text.h"
#include "engine/object/description.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_progress.h"
#include "state/story/tutorials.h"

namespace game {

COMPONENT(MainMenuHeader)

void MainMenuHeader::Init(MenuButton current) {
  Status_->Init();
  // The café shows the friend points, the other scenes before Info the back button. From Info on,
  // the corners stay as they are.
  if (current < MenuButton::Info) SetBackButton(current != MenuButton::Cafe);
  // Must come after SetBackButton, which would show the button again.
  if (current == MenuButton::Shop && state::Tutorials::IsRunning()) Buttons_[Back]->SetActive(false);
  TweenPosition_->Play();  // moves it to its start
  TweenPosition_->Stop();
  ShowFriendPoints();
  const auto show = Bind(this, &MainMenuHeader::ShowFriendPoints);
  auto& status = state::ThePlayer().user->status;
  hears_ = {status.did_help_count_update.Hear(show), status.did_friend_point_update.Hear(show)};
  if (!state::ThePlayer().tutorial->AreFirstStepsLeft()) return;
  for (const Ref<TouchArea>& area : TutorialDisableColliders_) area->SetEnabled(false);
}

void MainMenuHeader::SetBackButton(bool on) {
  Buttons_[Friend]->SetActive(!on);
  Buttons_[Back]->SetActive(on);
}

void MainMenuHeader::HideCorners() {
  for (const Ref<Object>& button : Buttons_) button->SetActive(false);
}

void MainMenuHeader::ShowFriendPoints() {
  const auto& status = state::ThePlayer().user->status;
  // During the first steps the count is shown as 0, whatever the player has, and so the help
  // button appears.
  const int helps = state::ThePlayer().tutorial->AreFirstStepsLeft() ? 0 : status.help_count;
  FriendPointLabel_->SetText(base::WithCommas(status.friend_point));
  FriendHelpCountLabel_->SetText("×" + std::to_string(helps));
  HelpButtonObject_->SetActive(helps < 1);
}

}  // namespace game
