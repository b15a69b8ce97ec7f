/*
 * Builds the rows of a stage list: a title with a food's name and picture, and a stage that can be
 * tapped. Each Create makes its row under the given parent, fills it and returns it. A tap reaches
 * the caller through the function stored in the row.
 */
#include "game/menu/stage_select_items.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "state/puzzle/puzzle_stage_master_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UICafeStageSelectTitleItem::Describe(Description& d) {
  d.Fields<&UICafeStageSelectTitleItem::LblFoodName_, &UICafeStageSelectTitleItem::SpFood_>();
}
COMPONENT(UICafeStageSelectTitleItem)

UICafeStageSelectTitleItem& UICafeStageSelectTitleItem::Create(Object& parent, uint64_t foodId) {
  auto& row = *InstantiateAs<UICafeStageSelectTitleItem>("Prefabs/MainMenu/StageSelectTitleItem", &parent);
  // A food that isn't in the table leaves the label's text as the prefab has it. The picture is
  // requested by id either way.
  if (const auto* food = master::Get<wire::Food>(foodId)) row.LblFoodName_->SetText(food->_name);
  row.SpFood_->SetSpriteCafeFood(foodId);
  return row;
}

void UICafeStageSelectStageItem::Describe(Description& d) {
  d.Fields<&UICafeStageSelectStageItem::LblStageName_>();
  d.Handlers<&UICafeStageSelectStageItem::OnStageSelect>();
}
COMPONENT(UICafeStageSelectStageItem)

UICafeStageSelectStageItem& UICafeStageSelectStageItem::Create(Object& parent,
                                                               const PuzzleStageMasterData& stage,
                                                               std::function<void()> didSelect) {
  auto& row = *InstantiateAs<UICafeStageSelectStageItem>("Prefabs/MainMenu/StageSelectStageItem", &parent);
  row.LblStageName_->SetText(stage.StageName);
  // The row keeps its own copy of the function. It must not be empty, since OnStageSelect calls it
  // unchecked and an empty std::function throws.
  row.didSelect_ = std::move(didSelect);
  return row;
}

}  // namespace game
