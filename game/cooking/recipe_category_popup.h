#pragma once
// The choice of a category over the recipe list.

#include <functional>

#include "engine/ui/grid.h"
#include "game/cooking/ui_recipe_category_item.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace game {

class RecipeCategoryPopup : public Component {
 public:
  using Category = CafeDefine::DishCategory;

  static void Describe(Description& d);

  // `did_choose` hears nothing if the player closes it.
  void Open(std::function<void(Category)> did_choose);
  void OnCategoryPopupClose();

 private:
  void WhenTapped(Category category);

  Ref<UIDialogViewBase> View_;
  Ref<Grid> CategoryGrid_;
  Ref<UIRecipeCategoryItem> Normal_, Event_, All_;
  std::function<void(Category)> did_choose_;
};

}  // namespace game
