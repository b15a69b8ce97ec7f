/*
 * Shows one entry of the furniture list and turns touches on it into the list's events. SetData
 * fills it and keeps the furniture's id, where 0 stands for an empty place that sends no events.
 * SetChangeItemMode reads that id, so it has to follow SetData.
 */
#include "game/layout_edit/ui_cafe_edit_footer_item.h"

#include <cmath>

#include "engine/object/description.h"
#include "game/layout_edit/ui_cafe_edit_footer_view.h"

namespace game {

COMPONENT(UICafeEditFooterItem)
void UICafeEditFooterItem::Describe(Description& d) {
  d.Fields<&UICafeEditFooterItem::Content_, &UICafeEditFooterItem::FurnitureIcon_,
           &UICafeEditFooterItem::IconCoin_, &UICafeEditFooterItem::IconGem_, &UICafeEditFooterItem::IconNew_,
           &UICafeEditFooterItem::NotExchange_, &UICafeEditFooterItem::LabelPrice_,
           &UICafeEditFooterItem::LabelNumber_>();
  d.Handlers<&UICafeEditFooterItem::OnPress, &UICafeEditFooterItem::OnDrag, &UICafeEditFooterItem::OnClick,
             &UICafeEditFooterItem::OnLongPress>();
}

void UICafeEditFooterItem::SetData(const FurnitureShopData* data, bool is_new) {
  furniture_id_ = data ? data->owned.furniture_id : 0;
  Content_->SetActive(data != nullptr);
  if (!data) return;
  const int in_stock = data->FreeCount();
  // A coin price wins over a gem price: with 0 coins and 30 gems it shows 30 and the gem icon.
  // Price and icons appear only when no piece is free.
  const int price = data->price_coin > 0 ? data->price_coin : data->price_gem;
  FurnitureIcon_->SetSpriteItem(wire::SymbolDefine::Wealth::Furnitures, furniture_id_);
  LabelNumber_->SetText(in_stock > 0 ? "×" + std::to_string(in_stock) : "");
  LabelPrice_->SetText(in_stock > 0 ? "" : std::to_string(price));
  IconCoin_->SetActive(in_stock < 1 && data->price_coin > 0);
  IconGem_->SetActive(in_stock < 1 && data->price_coin <= 0);
  IconNew_->SetActive(is_new);
}

void UICafeEditFooterItem::SetChangeItemMode(bool is_exchange) {
  NotExchange_->SetActive(is_exchange && furniture_id_ != 0 &&
                          FurnitureBaseData(furniture_id_).IsNoExchange());
}

void UICafeEditFooterItem::OnDrag(Vec2 way) {
  // Only the first movement after a press decides, as the flag is set whatever the outcome. (3,
  // 10) takes a piece; (10, 3) or (5, 5) doesn't, and the rest of that touch is ignored.
  if (std::exchange(is_begun_, true) || furniture_id_ == 0 || way.y <= std::abs(way.x)) return;
  List().did_take(furniture_id_, object().WorldPosition().xy());
}

void UICafeEditFooterItem::OnClick() {
  if (furniture_id_ != 0 && !NotExchange_->IsActiveItself()) List().did_exchange(furniture_id_);
}

void UICafeEditFooterItem::OnLongPress() {
  // Setting the flag keeps a drag that follows the long press from taking a piece.
  if (furniture_id_ != 0 && !std::exchange(is_begun_, true)) List().did_long_press(furniture_id_);
}

}  // namespace game
