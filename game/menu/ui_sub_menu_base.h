#pragma once
// What the menus of the footer's buttons share.

#include "game/menu/ui_main_menu_model.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// A small menu that grows out of a button of the footer and keeps it lit. A tap beside it, the cross or the
// back key close it.
class UISubMenuBase : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // Opens one of which only the layout is known.
  static void Open(std::string_view layout, FooterLight light) {
    Make<UISubMenuBase>(layout, std::move(light));
  }

  void Init() override;

  void OnClickTouchBlocker();

 protected:
  template <typename Menu>
  static Menu& Make(std::string_view layout, FooterLight light) {
    Menu& menu = *InstantiateAs<Menu>(layout);
    menu.light_ = std::move(light);
    menu.Init();
    menu.SetOverlay();
    return menu;
  }
  // Closes it and goes on once it has gone. Only the first call counts.
  void CloseThen(std::function<void()> next);

  FooterLight light_;

 private:
  bool is_closing_ = false;
};

}  // namespace game
