/*
 * Connects the main menu with the manager of the staff screens. OnStart settles the first screen,
 * creates the manager and then joins both sides by callbacks: the footer and the back button drive
 * the manager, and the manager reports each new screen so that the footer can follow.
 */
#include "game/cards/clerk_select_scene_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

using View = ClerkViewManager::Screen;
using DisableButton = UISubMenuClerkController::DisableButton;

void ClerkSelectSceneController::Describe(Description& d) {
  d.Fields<&ClerkSelectSceneController::View_, &ClerkSelectSceneController::Menu_>();
}
COMPONENT(ClerkSelectSceneController)

void ClerkSelectSceneController::OnStart() {
  // The menu's buttons stand in the order of the screens.
  if (const auto arg = SceneArgumentManager::Inst().Receive<ClerkSelectArg>()) View_ = View(arg->view);
  Menu_->Init(UIMainMenuModel::Button::Clerk);
  view_manager_ = ClerkViewManager::Create(View_, PartOf<Panel>(Menu_->object()));
  view_manager_->on_finish = [] { GoHome(); };
  view_manager_->did_show = Bind(this, &ClerkSelectSceneController::ChangeButton);
  view_manager_->did_show_menu = Bind(Menu_.get(), &UIMainMenuController::Active);
  // The callback was set after the manager had been created, so the footer is brought into line
  // once by hand.
  ChangeButton();

  Menu_->may_leave = [this] { return FinishView(); };
  Menu_->SetBackCallback(Bind(view_manager_.get(), &ClerkViewManager::OnBackView));
  Menu_->FooterView().did_clerk_select_sub_button =
      Guard(this, [this](DisableButton screen) { view_manager_->CreateNewView(View(screen)); });
}

void ClerkSelectSceneController::FadeEndComplete() {
  Menu_->PlayInitialAnimation();
}

RoutineOf<bool> ClerkSelectSceneController::FinishView() {
  co_await view_manager_->FinishView();
  // Leaving is not refused, just delayed until the view has finished.
  co_return true;
}

void ClerkSelectSceneController::ChangeButton() {
  const View view = view_manager_->View();
  // Details have no button of their own. The other screens are converted by number, so both enums
  // must keep the same order.
  Menu_->FooterView().disable_button_clerk = view == View::Detail ? DisableButton::None : DisableButton(view);
}

}  // namespace game
