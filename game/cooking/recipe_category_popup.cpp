/*
 * Opens a choice of categories, reports the tapped one and closes again. The buttons are made at
 * the first opening and used again later, while the callback is replaced each time.
 */
#include "game/cooking/recipe_category_popup.h"

#include "engine/object/description.h"

namespace game {

void RecipeCategoryPopup::Describe(Description& d) {
  d.Fields<&RecipeCategoryPopup::View_, &RecipeCategoryPopup::CategoryGrid_, &RecipeCategoryPopup::Normal_,
           &RecipeCategoryPopup::Event_, &RecipeCategoryPopup::All_>();
  d.Handlers<&RecipeCategoryPopup::OnCategoryPopupClose>();
}
COMPONENT(RecipeCategoryPopup)

void RecipeCategoryPopup::Open(std::function<void(Category)> did_choose) {
  did_choose_ = std::move(did_choose);
  object().SetActive(true);
  // An empty grid marks the first opening. The buttons call WhenTapped, which reads the stored
  // callback, so they needn't be set up again for a new one.
  if (CategoryGrid_->object().children().empty()) {
    const auto when_tapped = Bind(this, &RecipeCategoryPopup::WhenTapped);
    for (int kind = static_cast<int>(Category::Rice); kind <= static_cast<int>(Category::Other); ++kind)
      UIRecipeCategoryItem::Create(CategoryGrid_->object()).Init(Category{kind}, when_tapped);
    CategoryGrid_->Reposition();
    Normal_->Init(Category::NotEvent, when_tapped);
    Event_->Init(Category::Event, when_tapped);
    All_->Init(Category::All, when_tapped);
    // Comes after all buttons exist, so that the view can take in the new ones.
    View_->ChangeButtonList(object());
  }
  // No input until the opening motion has ended.
  View_->SetEnabled(false);
  View_->PlayWindow(true, Guard(this, [this] { View_->SetEnabled(true); }));
}

void RecipeCategoryPopup::WhenTapped(Category category) {
  // Closing starts before the callback runs, but the object stays active until the motion ends.
  OnCategoryPopupClose();
  did_choose_(category);
}

void RecipeCategoryPopup::OnCategoryPopupClose() {
  View_->SetEnabled(false);
  View_->PlayWindow(false, Guard(this, [this] { object().SetActive(false); }));
}

}  // namespace game
