/*
 * A button that remembers its category and hands it to the callback when tapped, so one callback
 * can serve several buttons.
 */
#pragma once
// Button of a category of dishes.

#include <functional>

#include "engine/draw/sprite.h"
#include "state/cafe/cafe_define.h"
#include "state/names.h"

namespace game {

class UIRecipeCategoryItem : public Component {
 public:
  using Category = CafeDefine::DishCategory;

  static void Describe(Description& d);
  static UIRecipeCategoryItem& Create(Object& parent);

  void Init(Category category, std::function<void(Category)> did_tap);
  // Needs Init first: until then the callback is empty, and calling an empty std::function throws.
  void OnCategoryClick() { did_tap_(category_); }

 private:
  Ref<Sprite> NameSprite_;
  Category category_ = Category::All;
  std::function<void(Category)> did_tap_;
};

}  // namespace game
