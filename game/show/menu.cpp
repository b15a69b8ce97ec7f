// A window with pages: from the menu to a dish and back.

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

class ShowMenu : public DialogViewManagerBase {
 public:
  enum class View { Menu, Dish };

  void OnLayout() override {
    Init();
    ChangeView(View::Menu, {});
  }

 protected:
  std::string GetViewPrefabName(int view) override {
    return view == static_cast<int>(View::Menu) ? "Show/Menu" : "Show/Dish";
  }
};
COMPONENT(ShowMenu)

// Either page: shows the picture of a dish. On the menu that is the one looked at last.
class ShowMenuPage : public DialogViewControllerBase {
 public:
  static void Describe(Description& d) {
    DialogViewControllerBase::Describe(d);
    d.Fields<&ShowMenuPage::Picture_>();
    d.Handlers<&ShowMenuPage::OnDish, &ShowMenuPage::OnClose>();
  }

  void Init(const PageParam& param, std::function<void()> didInitEnd) override {
    DialogViewControllerBase::Init(param, didInitEnd);
    if (const auto* picture = Argument<std::string>(param, 0)) Picture_->SetPicture(*picture);
    InitEnd();
  }

  void OnDish(std::string picture) {
    manager_->ChangeLastParam({picture});
    manager_->ChangeView(ShowMenu::View::Dish, {picture});
  }
  void OnClose() { Destroy(true); }

 private:
  Ref<Sprite> Picture_;
};
COMPONENT(ShowMenuPage)

}  // namespace game
