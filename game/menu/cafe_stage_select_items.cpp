/*
 * Makes the rows of a list that leads from a food to its puzzle stages: a title with the food's
 * name and picture, and a row for one stage. Each Create puts a layout under the given parent,
 * fills it and returns the new row.
 */
#include "game/menu/cafe_stage_select_items.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/puzzle/puzzle_stage_master_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UICafeStageSelectTitleItem::Describe(Description& d) {
  d.Fields<&UICafeStageSelectTitleItem::LabelFoodName_, &UICafeStageSelectTitleItem::SpriteFood_>();
}
COMPONENT(UICafeStageSelectTitleItem)

UICafeStageSelectTitleItem& UICafeStageSelectTitleItem::Create(Object& parent, uint64_t food_id) {
  auto& row = *InstantiateAs<UICafeStageSelectTitleItem>("menu/CafeStageSelectTitleItem", &parent);
  // A food that the master data doesn't have leaves the label as the layout made it.
  if (const auto* food = state::master::Get<wire::Food>(food_id)) row.LabelFoodName_->SetText(food->_name);
  row.SpriteFood_->SetSpriteCafeFood(food_id);
  return row;
}

void UICafeStageSelectStageItem::Describe(Description& d) {
  d.Fields<&UICafeStageSelectStageItem::LabelStageName_>();
  d.Handlers<&UICafeStageSelectStageItem::OnStageSelect>();
}
COMPONENT(UICafeStageSelectStageItem)

UICafeStageSelectStageItem& UICafeStageSelectStageItem::Create(Object& parent,
                                                               const state::PuzzleStageMasterData& stage,
                                                               std::function<void()> did_select) {
  auto& row = *InstantiateAs<UICafeStageSelectStageItem>("menu/CafeStageSelectStageItem", &parent);
  row.LabelStageName_->SetText(stage.stage_name);
  // Has to hold a function: OnStageSelect calls it without a test, and an empty std::function
  // throws.
  row.did_select_ = std::move(did_select);
  return row;
}

}  // namespace game
