/*
 * Fills two grids for one dish: a required food gets an entry in the food grid and a title in the
 * stage grid, with the stages where it is found added after the title. A tap on a stage leaves for
 * the puzzle scene with that stage as its argument.
 */
#include "game/cafe/cafe_stage_select.h"

#include "engine/object/description.h"
#include "game/cooking/ui_cuisine_need_food_item_parts.h"
#include "game/menu/leaving.h"
#include "game/menu/stage_select_items.h"
#include "state/cooking/cuisine_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

// Handed to the stage lookup before levels are compared, so a food can show fewer stages than
// this, or none.
constexpr size_t kStagesOfAFood = 3;

}  // namespace

void CafeStageSelect::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&CafeStageSelect::GldStageList_, &CafeStageSelect::GldNeedFood_>();
}
COMPONENT(CafeStageSelect)

Routine CafeStageSelect::Show(ShowFoodPlaces what) {
  const GameDataInfo& player = GameDataInfo::Inst();
  for (const auto& food : what.dish->data.requiredFoodList) {
    UICuisineNeedFoodItemParts::Create(GldNeedFood_->object(), food);
    UICafeStageSelectTitleItem::Create(GldStageList_->object(), food.id);
    const auto* piece = master::First(&wire::Vege::_food_id, food.id);
    if (!piece) continue;  // nowhere to be gathered
    for (const auto* stage : player.StageInfo->GetUseFoodStage(piece->_id, kStagesOfAFood)) {
      // An equal level is enough: at level 10 a stage of level 10 is listed and one of level 11 is
      // not.
      if (stage->ReviewsLevel > player.User->UserStatus.ReviewsLevel) continue;
      UICafeStageSelectStageItem::Create(GldStageList_->object(), *stage,
                                         [stage] { LeaveFor(Scene::Puzzle, SceneArguments{*stage}); });
    }
  }
  GldNeedFood_->Reposition();
  GldStageList_->Reposition();
  co_return;
}

}  // namespace game
