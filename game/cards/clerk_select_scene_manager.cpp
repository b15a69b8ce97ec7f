/*
 * Starts the staff scene and keeps menu and screens in step. An argument passed to the scene
 * replaces the preset first view before the manager is created with it. After that, control runs
 * through callbacks: the menu asks for views, for going back and for leave to close, while the
 * manager tells when the view has changed.
 */
#include "game/cards/clerk_select_scene_manager.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

using EView = ClerkViewManager::EView;
using DisableButton = UISubMenuClerkController::DisableButton;

void ClerkSelectSceneManager::Describe(Description& d) {
  d.Fields<&ClerkSelectSceneManager::View_, &ClerkSelectSceneManager::Menu_>();
}
COMPONENT(ClerkSelectSceneManager)

void ClerkSelectSceneManager::OnStart() {
  // The menu's buttons stand in the order of the screens.
  if (const auto arg = SceneArgumentManager::Instance().Receive<ClerkSelectArg>()) View_ = EView(arg->View);
  Menu_->Init(UIMainMenuModel::Button::Clerk);
  view_manager_ = ClerkViewManager::Create(View_, PartOf<Panel>(Menu_->object()));
  view_manager_->OnFinish = [] { GoHome(); };
  view_manager_->DidShow = Bind(this, &ClerkSelectSceneManager::ChangeButton);
  view_manager_->DidShowMenu = Bind(Menu_.get(), &UIMainMenuController::Active);
  // Sets the footer for the first view without relying on DidShow, which was attached after
  // Create.
  ChangeButton();

  Menu_->MayLeave = [this] { return FinishView(); };
  Menu_->EntryBackCallbacks(Bind(view_manager_.get(), &ClerkViewManager::OnBackView));
  Menu_->FooterView().DidClerkSelectSubButton =
      Guard(this, [this](DisableButton screen) { view_manager_->CreateNewView(EView(screen)); });
}

void ClerkSelectSceneManager::FadeEndComplete() {
  Menu_->PlayInitialAnimation();
}

// The menu waits for this before it leaves; the answer is true in each case.
RoutineOf<bool> ClerkSelectSceneManager::FinishView() {
  co_await view_manager_->FinishView();
  co_return true;
}

void ClerkSelectSceneManager::ChangeButton() {
  const EView view = view_manager_->View();
  // Disables the button of the view that is open. The cast relies on equal numbering in the two
  // enums, and Detail, which has no button, is taken out first.
  Menu_->FooterView().DisableButtonClerk = view == EView::Detail ? DisableButton::None : DisableButton(view);
}

}  // namespace game
