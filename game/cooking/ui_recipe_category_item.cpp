#include "game/cooking/ui_recipe_category_item.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

void UIRecipeCategoryItem::Describe(Description& d) {
  d.Fields<&UIRecipeCategoryItem::nameSprite_>();
  d.Handlers<&UIRecipeCategoryItem::OnCategoryClick>();
}
COMPONENT(UIRecipeCategoryItem)

UIRecipeCategoryItem& UIRecipeCategoryItem::Create(Object& parent) {
  return *InstantiateAs<UIRecipeCategoryItem>("Prefabs/MainMenu/RecipeCategoryItem", &parent);
}

void UIRecipeCategoryItem::Init(Category category, std::function<void(Category)> didTap) {
  category_ = category;
  didTap_ = std::move(didTap);
  nameSprite_->SetPicture(CafeDefine::CuisineCategorySpriteName[static_cast<size_t>(category)]);
  nameSprite_->UseNaturalSize();
}

}  // namespace game
