#pragma once
// The page about one dish before it is cooked.

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/cooking/cuisine_facts.h"
#include "game/cooking/screens.h"

namespace game {

class StoveData;
class UISpriteAssetBundle;

// What it brings, which foods it takes and how the clerks help.
class CookDetail : public PageFor<ShowDish> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowDish what) override;

  // Cooks the dish, or leads to the puzzle for its foods.
  void OnCuisine();
  // While a finger rests on the crown, a note says how far it is to the next grade.
  void OnSkillLevelPress();
  void OnSkillLevelRelease() { ObjSkillInfo_->SetActive(false); }

 private:
  void ShowClerks();
  void ShowFoods();

  CuisineFacts facts_;
  Ref<UISpriteAssetBundle> SpCuisine_;
  Ref<Grid> GldNeedFood_, GldSkill_;
  Ref<Object> ObjNotFoodWarning_;

  Ref<Object> BtnCook_, SpCookStart_, SpFoodGet_, LblStoveZero_;

  Ref<Sprite> SpSkillCrown_, SpPopSkillCrown_;
  Ref<Object> ObjSkillInfo_;
  Ref<Label> LblPopNextLevelMessage_, LblPopNextLevelExp_, LblPopNextLevelParcent_;
  Ref<Progress> SldNextLevelProgress_;

  std::shared_ptr<CuisineData> cuisine_;
  std::shared_ptr<StoveData> stove_;
};

}  // namespace game
