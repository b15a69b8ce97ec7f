// The stages where a dish's foods are found.

#include <optional>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/needed_food.h"
#include "game/cooking/screens.h"
#include "game/menu/leaving.h"
#include "game/puzzle/screens.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

// The café level is checked after the lookup with this number, so a stage dropped there isn't
// replaced by a further one.
constexpr size_t kStagesOfAFood = 3;

}  // namespace

// A food, above its stages.
class FoodHeading : public Component {
 public:
  // A food that the master table lacks leaves the label's text as it was, but its picture is still
  // asked for.
  void Show(wire::Id<wire::Food> food_id) {
    if (const auto* food = state::master::Find(food_id)) LabelFoodName_->SetText(food->_name);
    SpriteFood_->SetSpriteCafeFood(food_id);
  }

 private:
  FIELDS(Ref<Label>, LabelFoodName_);
  FIELDS(Ref<BundleSprite>, SpriteFood_);
};
COMPONENT(FoodHeading)

// A stage. A tap opens the puzzle there.
class FoodPlace : public Component {
 public:
  void Show(const state::PuzzleStage& stage) {
    // A copy, so that a later tap doesn't depend on the caller's stage still being there.
    stage_ = stage;
    LabelStageName_->SetText(stage.stage_name);
  }

  HANDLER(OnStageSelect) { LeaveFor(ShowPuzzleMap{stage_}); }

 private:
  FIELDS(Ref<Label>, LabelStageName_);
  std::optional<state::PuzzleStage> stage_;
};
COMPONENT(FoodPlace)

class FoodPlacesPage : public PageFor<ShowFoodPlaces> {
 public:
  Routine Show(ShowFoodPlaces what) override;

 private:
  FIELDS(Ref<Grid>, GridStageList_, GridNeedFood_);
};
COMPONENT(FoodPlacesPage)

Routine FoodPlacesPage::Show(ShowFoodPlaces what) {
  const state::Player& player = state::ThePlayer();
  for (const auto& food : what.dish->recipe.required_foods) {
    NeededFood::Create(GridNeedFood_->object(), food);
    // Comes before the search for stages, so a food that no stage has still gets its heading.
    InstantiateAs<FoodHeading>("cafe/FoodHeading", &GridStageList_->object())->Show(food.id);
    // Stages are searched by the id of a Vege, not of the food, so the one with this _food_id is
    // needed first.
    const auto* piece = state::master::Find(&wire::Vege::_food_id, food.id);
    if (!piece) continue;  // no stage has it
    for (const auto* stage : player.stages->GetStagesWithFood(piece->_id, kStagesOfAFood)) {
      // At café level 4, stages of level 2 and 4 are listed and one of level 7 is left out.
      if (stage->cafe_level > player.user->status.cafe_level) continue;
      InstantiateAs<FoodPlace>("cafe/FoodPlace", &GridStageList_->object())->Show(*stage);
    }
  }
  // Laid out once, after the loops have added the last entry.
  GridNeedFood_->Reposition();
  GridStageList_->Reposition();
  co_return;
}

}  // namespace game
