#pragma once
// The page about one dish before it is cooked.

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/cooking/dish_facts.h"
#include "game/cooking/screens.h"

namespace game {

class StoveData;
class UISpriteAssetBundle;

// What it brings, which foods it takes and how the clerks help.
class CookDetailController : public PageFor<ShowDish> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowDish what) override;

  // Cooks the dish, or leads to the puzzle for its foods.
  void OnDish();
  // While a finger rests on the crown, a note says how far it is to the next grade.
  void OnSkillLevelPress();
  void OnSkillLevelRelease() { ObjectSkillInfo_->SetActive(false); }

 private:
  void ShowClerks();
  void ShowFoods();

  DishFacts facts_;
  Ref<UISpriteAssetBundle> SpriteDish_;
  Ref<Grid> GridNeedFood_, GridSkill_;
  Ref<Object> ObjectNotFoodWarning_;

  Ref<Object> ButtonCook_, SpriteCookStart_, SpriteFoodGet_, LabelStoveZero_;

  Ref<Sprite> SpriteSkillCrown_, SpritePopSkillCrown_;
  Ref<Object> ObjectSkillInfo_;
  Ref<Label> LabelPopNextLevelMessage_, LabelPopNextLevelExp_, LabelPopNextLevelPercent_;
  Ref<Progress> SliderNextLevelProgress_;

  std::shared_ptr<DishData> dish_;
  std::shared_ptr<StoveData> stove_;
};

}  // namespace game
