/*
 * Presents a dish with its foods and clerks, and lets the player cook it or look for what is
 * lacking. Show stores the dish and stove, and ShowClerks and ShowFoods build the page from them.
 * OnDish then relies on the sprites that ShowFoods has switched, while the skill note is filled
 * anew at each press. A null stove is allowed: the page can be read, but the cook button gives way
 * to a label.
 */
#include "game/cooking/cook_detail_controller.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/start_cooking.h"
#include "game/cooking/ui_dish_need_food_item_parts.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/motions/caction.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/food_info.h"
#include "state/player/game_data_info.h"

namespace game {

// The base class describes its own part first. The refs listed here are used below without being
// set in this code, so a new one has to be added to the list as well.
void CookDetailController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.FieldsOf(&CookDetailController::facts_);
  d.Fields<&CookDetailController::SpriteDish_, &CookDetailController::GridNeedFood_,
           &CookDetailController::GridSkill_, &CookDetailController::ObjectNotFoodWarning_,
           &CookDetailController::ButtonCook_, &CookDetailController::SpriteCookStart_,
           &CookDetailController::SpriteFoodGet_, &CookDetailController::LabelStoveZero_,
           &CookDetailController::SpriteSkillCrown_, &CookDetailController::SpritePopSkillCrown_,
           &CookDetailController::ObjectSkillInfo_, &CookDetailController::LabelPopNextLevelMessage_,
           &CookDetailController::LabelPopNextLevelExp_, &CookDetailController::LabelPopNextLevelPercent_,
           &CookDetailController::SliderNextLevelProgress_>();
  d.Handlers<&CookDetailController::OnDish, &CookDetailController::OnSkillLevelPress,
             &CookDetailController::OnSkillLevelRelease>();
}
COMPONENT(CookDetailController)

Routine CookDetailController::Show(ShowDish what) {
  // Both helpers below work from these fields, so they must be stored before the calls.
  dish_ = what.dish;
  stove_ = what.stove;

  SpriteDish_->SetSpriteDish(dish_->DishId(), true);
  SpriteSkillCrown_->SetPicture(dish_->cook_skill.SpriteName());
  SpritePopSkillCrown_->SetPicture(dish_->cook_skill.SpriteName());
  ShowClerks();
  ShowFoods();
  co_return;
}

void CookDetailController::ShowClerks() {
  SpecialEfficacy clerks;
  // Clerks are asked only if there is a stove to cook on, and only about the foods this dish
  // requires.
  if (stove_) clerks = SpecialEfficacy::OfClerks(dish_->data.RequiredFoodIds());
  for (const auto& [title, text] : clerks.GetSkillCommentDetail()) {
    Object& row = Instantiate("cooking/CookDetailSkillList", &GridSkill_->object());
    // The labels are found by name, so the names in the prefab and here have to change together.
    PartOf<Label>(row, "Label_Title").SetText(title);
    PartOf<Label>(row, "Label_Text").SetText(text);
  }
  GridSkill_->Reposition();
  // The same result feeds the rows and the figures, so the two can't disagree.
  facts_.Show(*dish_, clerks);
}

void CookDetailController::ShowFoods() {
  for (const auto& food : dish_->data.required_food_list) {
    UIDishNeedFoodItemParts::Create(GridNeedFood_->object(), food);
  }
  // At full size there is room for three and a bit.
  const float size = std::min(3.2f / static_cast<float>(dish_->data.required_food_list.size()), 1.f);
  // One scale for both directions keeps the shape. Five foods get 3.2 / 5 = 0.64; up to three get
  // 1, and so does an empty list, since the float division gives infinity.
  GridNeedFood_->object().SetScale({size, size, 1});
  GridNeedFood_->Reposition();

  const bool is_enough = GameDataInfo::Inst().food_info->HasFoods(dish_->data.required_food_list);
  ObjectNotFoodWarning_->SetActive(!is_enough);
  SpriteCookStart_->SetActive(is_enough);
  SpriteFoodGet_->SetActive(!is_enough);
  // Depends on the stove alone: with a stove but too few foods the button stays, and leads to the
  // places to find them.
  ButtonCook_->SetActive(stove_ != nullptr);
  LabelStoveZero_->SetActive(stove_ == nullptr);
}

void CookDetailController::OnDish() {
  // Reads the choice ShowFoods made from the sprite itself. If that sprite is ever hidden for
  // another reason, a tap would try to cook.
  if (SpriteFoodGet_->IsActiveItself()) {
    return manager_->Show(ShowFoodPlaces{dish_});
  }
  // The window is captured rather than `this`, and is closed only if it still exists when the
  // callback runs.
  const bool is_started = StartCooking(stove_, *dish_, [window = manager_] {
    if (window) window->Close(nullptr);
  });
  if (is_started) {
    CueSoundManager::Inst().PlaySe(SeCafe::FoodCatering);
  } else {
    // The page closes before the message opens, so the failure isn't shown on top of a page that
    // is out of use.
    manager_->Close(nullptr);
    UIDialogYes::Open("失敗しました");
  }
}

void CookDetailController::OnSkillLevelPress() {
  const CookSkillLevelData& grade = dish_->cook_skill;
  // Stays 1 at the top grade, so the bar fills up to match the fixed "100.0 %".
  float share = 1;
  if (grade.IsMaxLevel()) {
    LabelPopNextLevelMessage_->SetText("いちばん上のグレードです");
    LabelPopNextLevelExp_->SetText("");
    LabelPopNextLevelPercent_->SetText("100.0 %");
  } else {
    LabelPopNextLevelExp_->SetText(fmt::to_string(grade.RequireExp()));
    LabelPopNextLevelPercent_->SetText(fmt::format("{} %", grade.PercentInt()));
    share = grade.Progress();
  }
  ObjectSkillInfo_->SetActive(true);
  // The bar grows to `share` within 0.2 seconds; halfway, a share of 0.8 shows as 0.4. `share` is
  // captured by value because this method has returned by then.
  Actions::Util::RunAsCoroutine(
      this, Actions::CustomInterpolate::Create(0.2f, Guard(this, [this, share](float way) {
                                                 SliderNextLevelProgress_->SetValue(way * share);
                                               })));
}

}  // namespace game
