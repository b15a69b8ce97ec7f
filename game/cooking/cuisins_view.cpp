/*
 * Shows one kind of dish with its number in stock. CreatePart builds the cell, ties it to the
 * dish's stock event and returns it; from then on ChangeCount keeps the number current.
 */
#include "game/cooking/cuisins_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/cuisine_data.h"

namespace game {

void CuisinsView::Describe(Description& d) {
  d.Fields<&CuisinsView::Sprite_, &CuisinsView::LabelNumber_, &CuisinsView::SprBaseOn_,
           &CuisinsView::Button_>();
}
COMPONENT(CuisinsView)

CuisinsView& CuisinsView::CreatePart(Object& parent, std::shared_ptr<CuisineData> dish,
                                     std::function<void()> didTap) {
  auto& cell = *InstantiateAs<CuisinsView>("Prefabs/MainMenu/Cuisins", &parent);
  cell.model_ = std::move(dish);
  cell.Button_->click.Add(std::move(didTap));
  cell.Sprite_->SetSpriteCuisine(cell.model_->CuisineId(), true);
  cell.hears_stock_ = cell.model_->EventStockChange.Hear(Bind(&cell, &CuisinsView::ChangeCount));
  // The event tells only of later changes, so the first number has to be written here.
  cell.ChangeCount();
  return cell;
}

void CuisinsView::ChangeCount() {
  LabelNumber_->SetText(fmt::to_string(model_->StockCount()));
}

// Disabling the button stops the taps, and both sprites are tinted by hand. The stock event stays
// connected, so the number still changes.
void CuisinsView::GrayOut() {
  constexpr Colour kGray = Colour::FromRgba(0xA0A0A0FF);
  Button_->SetDisabledColour({});
  Button_->SetEnabled(false);
  SprBaseOn_->SetColour(kGray);
  Sprite_->SetColour(kGray);
}

}  // namespace game
