// The scene of the clerks.

#include "engine/ui/layouts.h"
#include "game/cards/clerk_screens.h"
#include "game/menu/leaving.h"
#include "game/menu/main_menu.h"

namespace game {

// Shows the clerks' screens below the menu, and connects the two.
class ClerksScene : public SceneFor<ShowClerks> {
 public:
  // Connects both ways: the screens report to the menu which one is shown, and the menu's back
  // button and footer drive the screens.
  void Show(ShowClerks what) override {
    Menu_->Init(MenuButton::Clerk);
    screens_ = ClerkScreens::Create(what.screen, PartOf<Panel>(Menu_->object()));
    screens_->on_finish = [] { GoHome(); };
    screens_->did_show = Bind(this, &ClerksScene::TellMenu);
    screens_->show_menu = Bind(Menu_.get(), &MainMenu::Active);
    // The first screen was created before did_show was set, so the menu is told about it here.
    TellMenu();

    // Leaving waits until the present screen has finished, and is never refused.
    Menu_->may_leave = [this] { return Finish(); };
    Menu_->SetBackCallback(Bind(screens_.get(), &ClerkScreens::GoBack));
    Menu_->Footer().did_select_clerk_screen =
        Guard(this, [this](ClerkScreen screen) { screens_->Show(screen); });
  }
  void FadeEndComplete() override { Menu_->PlayInitialAnimation(); }

 private:
  void TellMenu() { Menu_->Footer().clerk_screen = screens_->Current(); }
  RoutineOf<bool> Finish() {
    co_await screens_->Finish();
    co_return true;
  }

  FIELDS(Ref<MainMenu>, Menu_);
  Ref<ClerkScreens> screens_;
};
COMPONENT(ClerksScene)

}  // namespace game
