/*
 * Builds a cell for one kind of dish and keeps its number in step with the stock. The cell holds
 * the dish's data and listens to its stock event, and each change writes the count anew.
 */
#include "game/cooking/dish_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/dish_data.h"

namespace game {

void DishView::Describe(Description& d) {
  d.Fields<&DishView::Sprite_, &DishView::LabelNumber_, &DishView::SpriteBaseOn_, &DishView::Button_>();
}
COMPONENT(DishView)

DishView& DishView::CreatePart(Object& parent, std::shared_ptr<DishData> dish,
                               std::function<void()> did_tap) {
  auto& cell = *InstantiateAs<DishView>("cooking/StockItem", &parent);
  cell.model_ = std::move(dish);
  cell.Button_->click.Add(std::move(did_tap));
  // Goes through the cell's model, since `dish` was moved into it above and is now null.
  cell.Sprite_->SetSpriteDish(cell.model_->DishId(), true);
  cell.hears_stock_ = cell.model_->event_stock_change.Hear(Bind(&cell, &DishView::ChangeCount));
  // The event only reports later changes, so the first count is written by hand.
  cell.ChangeCount();
  return cell;
}

void DishView::ChangeCount() {
  LabelNumber_->SetText(fmt::to_string(model_->StockCount()));
}

void DishView::GrayOut() {
  constexpr Colour kGray = Colour::FromRgba(0xA0A0A0FF);
  Button_->SetDisabledColour({});
  Button_->SetEnabled(false);
  SpriteBaseOn_->SetColour(kGray);
  Sprite_->SetColour(kGray);
}

}  // namespace game
