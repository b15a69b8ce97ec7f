#include "game/menu/item_list_element.h"

#include "engine/object/description.h"
#include "game/frame/app_mng.h"

namespace game {

void ItemListElement::Describe(Description& d) {
  d.Fields<&ItemListElement::LabelName_, &ItemListElement::LabelDetail_, &ItemListElement::LabelCount_,
           &ItemListElement::ButtonUse_, &ItemListElement::ABSprite_>();
  d.Handlers<&ItemListElement::OnClickUse>();
}
COMPONENT(ItemListElement)

void ItemListElement::Show(const ListedItem& item, std::function<void()> didUse) {
  ABSprite_->SetSpriteItem(item.Kind, item.IdAsset);
  LabelName_->SetText(item.Name);
  LabelDetail_->SetText(item.Detail);
  LabelCount_->SetText(item.Count > 0 ? "×" + std::to_string(item.Count) : "");
  ButtonUse_->object().SetActive(item.Usable.has_value());
  ButtonUse_->SetEnabled(item.Count > 0 && AppMng::CurrentScene() == Scene::Cafe);
  didUse_ = std::move(didUse);
}

}  // namespace game
