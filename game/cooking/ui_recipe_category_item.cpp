/*
 * Makes a category button in two steps: Create places it under a parent, then Init gives it a
 * category, a picture and a callback.
 */
#include "game/cooking/ui_recipe_category_item.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

void UIRecipeCategoryItem::Describe(Description& d) {
  d.Fields<&UIRecipeCategoryItem::NameSprite_>();
  d.Handlers<&UIRecipeCategoryItem::OnCategoryClick>();
}
COMPONENT(UIRecipeCategoryItem)

UIRecipeCategoryItem& UIRecipeCategoryItem::Create(Object& parent) {
  return *InstantiateAs<UIRecipeCategoryItem>("cooking/RecipeCategoryItem", &parent);
}

void UIRecipeCategoryItem::Init(Category category, std::function<void(Category)> did_tap) {
  category_ = category;
  did_tap_ = std::move(did_tap);
  // The category's value is the index, so the table must keep the order of the enum and have an
  // entry for each category used.
  NameSprite_->SetPicture(CafeDefine::kDishCategorySpriteName[static_cast<size_t>(category)]);
  // Follows SetPicture so that the size is taken from the new picture.
  NameSprite_->UseNaturalSize();
}

}  // namespace game
