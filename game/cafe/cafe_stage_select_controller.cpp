// The stages where a dish's foods are found.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/screens.h"
#include "game/cooking/ui_dish_need_food_item_parts.h"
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

// Given to the lookup for one food. The level check comes afterwards and does not fetch
// replacements, so fewer stages may be listed.
constexpr size_t kStagesOfAFood = 3;

}  // namespace

// A food, above its stages.
class UICafeStageSelectTitleItem : public Component {
 public:
  void Show(uint64_t food_id) {
    // An id missing from the food table leaves the label as it was; the sprite is set from the id
    // either way.
    if (const auto* food = state::master::Get<wire::Food>(food_id)) LabelFoodName_->SetText(food->_name);
    SpriteFood_->SetSpriteCafeFood(food_id);
  }

 private:
  FIELDS(Ref<Label>, LabelFoodName_);
  FIELDS(Ref<UISpriteAssetBundle>, SpriteFood_);
};
COMPONENT(UICafeStageSelectTitleItem)

// A stage. A tap opens the puzzle there.
class UICafeStageSelectStageItem : public Component {
 public:
  void Show(const state::PuzzleStageMasterData& stage) {
    stage_ = stage;
    LabelStageName_->SetText(stage.stage_name);
  }

  // stage_ is filled by Show, so Show must have run before the item can be tapped.
  HANDLER(OnStageSelect) { LeaveFor(ShowPuzzleMap{stage_}); }

 private:
  FIELDS(Ref<Label>, LabelStageName_);
  // A copy of the stage, so the item does not depend on how long the caller's data lives.
  std::optional<state::PuzzleStageMasterData> stage_;
};
COMPONENT(UICafeStageSelectStageItem)

class CafeStageSelectController : public PageFor<ShowFoodPlaces> {
 public:
  Routine Show(ShowFoodPlaces what) override;

 private:
  FIELDS(Ref<Grid>, GridStageList_, GridNeedFood_);
};
COMPONENT(CafeStageSelectController)

Routine CafeStageSelectController::Show(ShowFoodPlaces what) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  // Both grids are filled in one pass, so a food's stages are added right after its own title and
  // before the next one. That order is what tells the player which stage belongs to which food.
  for (const auto& food : what.dish->data.required_food_list) {
    UIDishNeedFoodItemParts::Create(GridNeedFood_->object(), food);
    InstantiateAs<UICafeStageSelectTitleItem>("cafe/CafeStageSelectTitleItem", &GridStageList_->object())
        ->Show(food.id);
    const auto* piece = state::master::First(&wire::Vege::_food_id, food.id);
    // The entry and the title exist by now, so such a food is still shown, with no stages under
    // its title.
    if (!piece) continue;  // no stage has it
    for (const auto* stage : player.stage_info->GetStagesWithFood(piece->_id, kStagesOfAFood)) {
      // Stages above the player's café level are left out; at level 5 a stage of level 5 stays and
      // one of level 6 goes.
      if (stage->cafe_level > player.user->user_status.cafe_level) continue;
      InstantiateAs<UICafeStageSelectStageItem>("cafe/CafeStageSelectStageItem", &GridStageList_->object())
          ->Show(*stage);
    }
  }
  // Laid out once, after the loop has added the items to both grids.
  GridNeedFood_->Reposition();
  GridStageList_->Reposition();
  co_return;
}

}  // namespace game
