#pragma once
// The café's window with pages: recipes, dishes in stock, orders.

#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

// The layout of a page in it.
struct CafePage {
  std::string_view path;
};

// While it is open, the café's camera keeps still.
class CafeDialogManager : public DialogViewManagerBase {};

// Opens it with the page for a record:  Open(ShowRecipes{.stove = stove});
template <typename What>
  requires std::same_as<std::remove_const_t<decltype(What::kLayout)>, CafePage>
CafeDialogManager& Open(What what) {
  auto& window = *InstantiateAs<CafeDialogManager>("uikit/CafeDialog");
  window.Init();
  window.Show(std::move(what));
  return window;
}

}  // namespace game
