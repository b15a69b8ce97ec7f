#pragma once
// The base of the menus of the footer's buttons.

#include <functional>
#include <utility>

#include "game/menu/screens.h"

namespace game {

// A small menu that grows out of a button of the footer and keeps it lit. A tap beside it, the cross or the
// back key close it.
class MenuBase : public WindowBase<WindowPanel> {
 public:
  static void Describe(Description& d);
  void Init() override;
  void OnTapBeside();

 protected:
  // Closes the menu, then calls `next`. Only the first call counts.
  void CloseThen(std::function<void()> next);
  // Closes the menu, then opens a window.
  template <typename What>
  void LeadTo(What what) {
    CloseThen([what = std::move(what)] { Open(what); });
  }

  FooterLight light_;

 private:
  bool is_closing_ = false;
};

// The menu for a record:
//
//   class ShopMenu : public MenuFor<ShowShopMenu> {
//     HANDLER(OnGemShop) { LeadTo(ShowGemShop{}); }
template <typename What>
class MenuFor : public MenuBase, public ShowsInWindow<What> {
 public:
  void Appear(What what) final {
    light_ = what.light;
    Show(std::move(what));
    Init();
    SetOverlay();
  }

 protected:
  // Fills the menu before it pops in.
  virtual void Show(What) {}
};

}  // namespace game
