#pragma once
// The café's window with pages: recipes, dishes in stock, orders.

#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cafe/cafe_define.h"

namespace game {

// A page is the layout "Prefabs/MainMenu/NAME" of its CafeDefine::DialogView. While the window is open, the
// café's camera keeps still.
//
//   CafeDialogManager::Open(DialogView::RecipeList, {stove});
class CafeDialogManager : public DialogViewManagerBase {
 public:
  using DialogView = CafeDefine::DialogView;

  static void Describe(Description& d);

  // Opens the window with a page, which is built from `param`.
  static CafeDialogManager& Open(DialogView view, PageParam param = {});
  // The same over another page, to which the player comes back. DialogView::Menu is none: its parameter is a
  // std::function<void()> that opens the menu again.
  static CafeDialogManager& Open(DialogView view, PageParam param, DialogView oldView, PageParam oldParam);

 protected:
  std::string GetViewPrefabName(int view) override;
  // The way back to the menu, which is no page: it opens again, and the window closes.
  void ChangePrefab(const std::string& prefabName, const PageParam& param) override;
};

}  // namespace game
