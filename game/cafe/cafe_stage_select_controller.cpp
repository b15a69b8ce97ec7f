#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "game/cooking/screens.h"
#include "game/cooking/ui_dish_need_food_item_parts.h"
#include "game/menu/cafe_stage_select_items.h"
#include "game/menu/leaving.h"
#include "game/puzzle/screens.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

constexpr size_t kStagesOfAFood = 3;

}  // namespace

// A tap on a place begins the puzzle there.
class CafeStageSelectController : public PageFor<ShowFoodPlaces> {
 public:
  Routine Show(ShowFoodPlaces what) override;

 private:
  FIELDS(Ref<Grid>, GridStageList_, GridNeedFood_);
};
COMPONENT(CafeStageSelectController)

Routine CafeStageSelectController::Show(ShowFoodPlaces what) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  for (const auto& food : what.dish->data.required_food_list) {
    UIDishNeedFoodItemParts::Create(GridNeedFood_->object(), food);
    UICafeStageSelectTitleItem::Create(GridStageList_->object(), food.id);
    const auto* piece = state::master::First(&wire::Vege::_food_id, food.id);
    if (!piece) continue;  // nowhere to be gathered
    for (const auto* stage : player.stage_info->GetStagesWithFood(piece->_id, kStagesOfAFood)) {
      if (stage->reviews_level > player.user->user_status.reviews_level) continue;
      UICafeStageSelectStageItem::Create(GridStageList_->object(), *stage,
                                         [stage] { LeaveFor(ShowPuzzleMap{*stage}); });
    }
  }
  GridNeedFood_->Reposition();
  GridStageList_->Reposition();
  co_return;
}

}  // namespace game
