/*
 * Fills one row of the item list and hands a press of its button to the callback given to Show,
 * which therefore has to run before the button is used.
 */
#include "game/menu/item_list_element.h"

#include "engine/object/description.h"
#include "game/frame/app_manager.h"

namespace game {

void ItemListElement::Describe(Description& d) {
  d.Fields<&ItemListElement::LabelName_, &ItemListElement::LabelDetail_, &ItemListElement::LabelCount_,
           &ItemListElement::ButtonUse_, &ItemListElement::Sprite_>();
  d.Handlers<&ItemListElement::OnClickUse>();
}
COMPONENT(ItemListElement)

void ItemListElement::Show(const state::ListedItem& item, std::function<void()> did_use) {
  Sprite_->SetSpriteItem(item.kind, item.asset_id);
  LabelName_->SetText(item.name);
  LabelDetail_->SetText(item.detail);
  LabelCount_->SetText(item.count > 0 ? "×" + std::to_string(item.count) : "");
  ButtonUse_->object().SetActive(item.usable.has_value());
  // Outside the café a usable item keeps its button, but the button is disabled, as it is when
  // none are left.
  ButtonUse_->SetEnabled(item.count > 0 && AppManager::CurrentScene() == state::Scene::Cafe);
  did_use_ = std::move(did_use);
}

}  // namespace game
