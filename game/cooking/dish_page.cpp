// The page about one dish before it is cooked.

#include <fmt/format.h>

#include <algorithm>
#include <memory>

#include "engine/draw/sprite.h"
#include "engine/ui/grid.h"
#include "engine/ui/slider.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/dish_facts.h"
#include "game/cooking/needed_food.h"
#include "game/cooking/screens.h"
#include "game/cooking/start_cooking.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/motion.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/dish.h"
#include "state/cooking/food_stock.h"
#include "state/player/player.h"

namespace game {

// What it earns, the foods that it needs, and how the clerks help.
class DishPage : public PageFor<ShowDish> {
 public:
  Routine Show(ShowDish what) override;

  // Cooks the dish, or leads to the puzzle for its foods.
  HANDLER(OnDish) { HasFoods() ? void(Start(Cook())) : window_->Show(ShowFoodPlaces{dish_}); }
  // While the player presses the crown, a note shows the progress to the next grade.
  HANDLER(OnSkillLevelPress);
  HANDLER(OnSkillLevelRelease) { ObjectSkillNote_->SetActive(false); }

 private:
  void ShowClerks();
  void ShowFoods();
  // Asks the stock anew on each call, so a tap in OnDish is judged by what the player has at that
  // moment, not by what ShowFoods drew earlier.
  bool HasFoods() const { return state::ThePlayer().foods->HasFoods(dish_->recipe.required_foods); }
  Routine Cook();

  FIELDS(Ref<DishFacts>, Facts_);
  FIELDS(Ref<BundleSprite>, SpriteDish_);
  FIELDS(Ref<Grid>, GridNeedFood_, GridSkill_);
  FIELDS(Ref<Object>, ObjectNotFoodWarning_, ButtonCook_, SpriteCookStart_, SpriteFoodGet_, LabelStoveZero_,
         Staff_);

  FIELDS(Ref<Sprite>, SpriteSkillCrown_, SpritePopSkillCrown_);
  FIELDS(Ref<Object>, ObjectSkillNote_);
  FIELDS(Ref<Label>, LabelPopNextLevelMessage_, LabelPopNextLevelExp_, LabelPopNextLevelPercent_);
  FIELDS(Ref<Progress>, SliderNextLevelProgress_);

  // Set first in Show; the other methods use it without a check.
  std::shared_ptr<state::Dish> dish_;
  // Null if the page was opened without a stove. Then the clerks count for nothing and the cook
  // button is hidden.
  std::shared_ptr<state::Stove> stove_;
};
COMPONENT(DishPage)

Routine DishPage::Show(ShowDish what) {
  // Both members come before the calls below, because ShowClerks and ShowFoods take no arguments
  // and read them.
  dish_ = what.dish;
  stove_ = what.stove;

  SpriteDish_->SetSpriteDish(dish_->DishId());
  SpriteSkillCrown_->SetPicture(dish_->grade.SpriteName());
  SpritePopSkillCrown_->SetPicture(dish_->grade.SpriteName());
  ShowClerks();
  ShowFoods();
  co_return;
}

void DishPage::ShowClerks() {
  // Stays at its defaults without a stove, so the facts below show the recipe's numbers with
  // whatever those defaults add.
  state::SpecialEfficacy clerks;
  if (stove_) clerks = state::SpecialEfficacy::OfClerks(dish_->recipe.RequiredFoodIds());
  for (const auto& [title, text] : clerks.GetSkillCommentDetail()) {
    Object& row = Instantiate("cooking/ClerkBonus", &GridSkill_->object());
    PartOf<Label>(row, "Label_Title").SetText(title);
    PartOf<Label>(row, "Label_Text").SetText(text);
  }
  // Comes after the loop so that the new rows are placed too.
  GridSkill_->Reposition();
  Staff_->SetActive(stove_ != nullptr);  // without a stove, their help isn't counted
  Facts_->Show(*dish_, clerks);
}

void DishPage::ShowFoods() {
  for (const auto& food : dish_->recipe.required_foods) {
    NeededFood::Create(GridNeedFood_->object(), food);
  }
  // At full size, there is room for a little more than three.
  const float size = std::min(3.2f / static_cast<float>(dish_->recipe.required_foods.size()), 1.f);
  // Up to three foods keep size 1, since 3.2 / 3 is above it; four give 0.8 and five 0.64. With no
  // foods the float division gives infinity, and the minimum is again 1.
  GridNeedFood_->object().SetScale({size, size, 1});
  GridNeedFood_->Reposition();

  const bool is_enough = HasFoods();
  ObjectNotFoodWarning_->SetActive(!is_enough);
  SpriteCookStart_->SetActive(is_enough);
  SpriteFoodGet_->SetActive(!is_enough);
  // Depends on the stove alone. With too few foods the button stays, but shows the other caption
  // and leads to the places where foods are found.
  ButtonCook_->SetActive(stove_ != nullptr);
  LabelStoveZero_->SetActive(stove_ == nullptr);
}

Routine DishPage::Cook() {
  TheCueSounds().PlaySe(SeCafe::FoodCatering);
  // The window closes only after this routine has ended, so the page and its members are still in
  // use while it runs.
  co_await StartCooking(stove_, dish_->recipe);
  window_->Close();
}

void DishPage::OnSkillLevelPress() {
  const state::DishGrade& grade = dish_->grade;
  // A full bar is the value for the highest grade; the other branch replaces it with the real
  // progress.
  float share = 1;
  if (grade.IsMaxLevel()) {
    LabelPopNextLevelMessage_->SetText("最大レベルです");
    LabelPopNextLevelExp_->SetText("");
    LabelPopNextLevelPercent_->SetText("100.0 %");
  } else {
    LabelPopNextLevelExp_->SetText(fmt::to_string(grade.RequireExp()));
    LabelPopNextLevelPercent_->SetText(fmt::format("{} %", grade.PercentInt()));
    share = grade.Progress();
  }
  ObjectSkillNote_->SetActive(true);
  // The bar grows with the motion instead of jumping: at a share of 0.6, it stands at 0.3 when
  // `way` is 0.5. `share` is captured by value because this method returns before the motion is
  // over.
  Start(Motion(0.2f, [this, share](float way) { SliderNextLevelProgress_->SetValue(way * share); }));
}

}  // namespace game
