#include "game/layout_edit/ui_cafe_edit_footer_item.h"

#include <cmath>

#include "engine/object/description.h"
#include "game/layout_edit/ui_cafe_edit_footer_view.h"

namespace game {

COMPONENT(UICafeEditFooterItem)
void UICafeEditFooterItem::Describe(Description& d) {
  d.Fields<&UICafeEditFooterItem::Content_, &UICafeEditFooterItem::FurnitureIcon_,
           &UICafeEditFooterItem::IconCoin_, &UICafeEditFooterItem::IconJem_, &UICafeEditFooterItem::IconNEW_,
           &UICafeEditFooterItem::NotExchange_, &UICafeEditFooterItem::LabelPrice_,
           &UICafeEditFooterItem::LabelNumber_>();
  d.Handlers<&UICafeEditFooterItem::OnPress, &UICafeEditFooterItem::OnDrag, &UICafeEditFooterItem::OnClick,
             &UICafeEditFooterItem::OnLongPress>();
}

void UICafeEditFooterItem::SetData(const FurnitureShopData* data, bool isNew) {
  furniture_id_ = data ? data->Owned.FurnitureId : 0;
  Content_->SetActive(data != nullptr);
  if (!data) return;
  const int in_stock = data->LeastCount();
  const int price = data->PriceCoin > 0 ? data->PriceCoin : data->PriceGem;
  FurnitureIcon_->SetSpriteItem(wire::SymbolDefine::Wealth::Furnitures, furniture_id_);
  LabelNumber_->SetText(in_stock > 0 ? "×" + std::to_string(in_stock) : "");
  LabelPrice_->SetText(in_stock > 0 ? "" : std::to_string(price));
  IconCoin_->SetActive(in_stock < 1 && data->PriceCoin > 0);
  IconJem_->SetActive(in_stock < 1 && data->PriceCoin <= 0);
  IconNEW_->SetActive(isNew);
}

void UICafeEditFooterItem::SetChangeItemMode(bool isExchange) {
  NotExchange_->SetActive(isExchange && furniture_id_ != 0 &&
                          FurnitureBaseData(furniture_id_).IsNoExchange());
}

void UICafeEditFooterItem::OnDrag(Vec2 way) {
  if (std::exchange(is_begun_, true) || furniture_id_ == 0 || way.y <= std::abs(way.x)) return;
  List().DidTake(furniture_id_, object().WorldPosition().xy());
}

void UICafeEditFooterItem::OnClick() {
  if (furniture_id_ != 0 && !NotExchange_->IsActiveItself()) List().DidExchange(furniture_id_);
}

void UICafeEditFooterItem::OnLongPress() {
  if (furniture_id_ != 0 && !std::exchange(is_begun_, true)) List().DidLongPress(furniture_id_);
}

}  // namespace game
