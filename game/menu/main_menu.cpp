/*
 * Ties the hearts, the header and the footer to one scene, and turns a tap on a footer button into
 * a change of scenes or a small menu. Init comes first: it stores the scene's button, which later
 * decides what the shop's and the info button do. Celebrations of new levels follow a state kept
 * in the player's status, not in this object: Due becomes Queued when the routine starts, and None
 * when it has shown the last level.
 */
#include "game/menu/main_menu.h"

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/api/cafe_api.h"
#include "game/frame/cafe_events.h"
#include "game/gacha/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/screens.h"
#include "game/puzzle/screens.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/panel_priority.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {

using Celebration = state::User::Status::Celebration;

COMPONENT(MainMenu)

void MainMenu::Init(MenuButton current) {
  current_ = current;
  Hearts_->Init();
  Header_->Init(current);
  SetBackCallback([] { GoHome(); });
  Footer_->Init(current);
  SetHighPriority();

  state::User::Status& status = state::ThePlayer().user->status;
  hears_ = {Footer_->did_select.Hear(Bind(this, &MainMenu::OnSelectButton)),
            status.did_exp_update.Hear(Bind(this, &MainMenu::OnExpUpdate))};
  // The last scene may have ended before it could celebrate.
  status.celebration = status.IsLevelUp() ? Celebration::Due : Celebration::None;
  // Called by hand, because a level that is already due may bring no further update in this scene.
  OnExpUpdate();
}

void MainMenu::PlayInitialAnimation() {
  Header_->PlayInitialAnimation();
  Footer_->PlayInitialAnimation();
}

void MainMenu::Active(bool on) {
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

void MainMenu::SetHighPriority() {
  PanelPriority::SetHighPriority(*Panel_);
}

void MainMenu::OnSelectButton(MenuButton button) {
  FooterLight light = Footer_->Light(button);
  switch (button) {
    case MenuButton::Cafe:
      return GoHome(std::move(light));
    case MenuButton::Food:
      return LeaveFor(ShowPuzzleMap{}, std::move(light));
    case MenuButton::Clerk:
      Open(ShowClerkMenu{light, Footer_->clerk_screen, Footer_->did_select_clerk_screen});
      return;
    case MenuButton::Shop:
      // From another scene the button leads to the gachas; in the shop's own scene it opens the
      // menu.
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

void MainMenu::OnExpUpdate() {
  Celebration& state = state::ThePlayer().user->status.celebration;
  // CelebrateLevels fires did_exp_update itself, which leads back here. The state is Queued by
  // then, so no second celebration starts.
  if (state != Celebration::Due) return;
  state = Celebration::Queued;
  Start(CelebrateLevels());
}

Routine MainMenu::CelebrateLevels() {
  const auto turn = co_await TheCafeEvents().Turn();
  co_await CafeApi::Sync(Cup::Shown);  // the server has the correct level
  const auto user = state::ThePlayer().user;
  state::User::Status& status = user->status;
  // One window for each level: if shown_cafe_level is 4 and two levels are new, the windows show 5
  // and then 6.
  while (status.IsLevelUp()) {
    ++status.shown_cafe_level;
    status.did_exp_update(false);
    co_await Closed(Open(ShowNewLevel{status.shown_cafe_level}));
    user->SeeLevel();
  }
  status.celebration = Celebration::None;
}

}  // namespace game
