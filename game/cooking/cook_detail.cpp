/*
 * Fills the page about one dish and starts its cooking. Show keeps the dish and the stove, then
 * ShowClerks lists the clerks' help and ShowFoods sets up the foods and the button. What ShowFoods
 * switches on also decides what OnCuisine does, so Show has to come before any tap. Without a
 * stove the page still tells about the dish, but offers neither clerks' help nor cooking.
 */
#include "game/cooking/cook_detail.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/start_cooking.h"
#include "game/cooking/ui_cuisine_need_food_item_parts.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/motions/caction.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_food_info.h"
#include "state/player/game_data_info.h"

namespace game {

void CookDetail::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.FieldsOf(&CookDetail::facts_);
  d.Fields<&CookDetail::SpCuisine_, &CookDetail::GldNeedFood_, &CookDetail::GldSkill_,
           &CookDetail::ObjNotFoodWarning_, &CookDetail::BtnCook_, &CookDetail::SpCookStart_,
           &CookDetail::SpFoodGet_, &CookDetail::LblStoveZero_, &CookDetail::SpSkillCrown_,
           &CookDetail::SpPopSkillCrown_, &CookDetail::ObjSkillInfo_, &CookDetail::LblPopNextLevelMessage_,
           &CookDetail::LblPopNextLevelExp_, &CookDetail::LblPopNextLevelParcent_,
           &CookDetail::SldNextLevelProgress_>();
  d.Handlers<&CookDetail::OnCuisine, &CookDetail::OnSkillLevelPress, &CookDetail::OnSkillLevelRelease>();
}
COMPONENT(CookDetail)

Routine CookDetail::Show(ShowDish what) {
  // Set first, because ShowClerks and ShowFoods read both fields. The stove may be null.
  cuisine_ = what.dish;
  stove_ = what.stove;

  SpCuisine_->SetSpriteCuisine(cuisine_->CuisineId(), true);
  SpSkillCrown_->SetPicture(cuisine_->CookSkill.SpriteName());
  SpPopSkillCrown_->SetPicture(cuisine_->CookSkill.SpriteName());
  ShowClerks();
  ShowFoods();
  co_return;
}

void CookDetail::ShowClerks() {
  SpecialEfficacy clerks;
  // Without a stove `clerks` stays as constructed, and the facts below are shown with that.
  if (stove_) clerks = SpecialEfficacy::GetEfficaryClerkResult(cuisine_->data.RequiredFoodIds());
  for (const auto& [title, text] : clerks.GetSkillCommentDetail()) {
    Object& row = Instantiate("Prefabs/MainMenu/CookDetailSkillList", &GldSkill_->object());
    PartOf<Label>(row, "Label_Title").SetText(title);
    PartOf<Label>(row, "Label_Text").SetText(text);
  }
  // Comes after the loop, so that the new rows are laid out too.
  GldSkill_->Reposition();
  facts_.Show(*cuisine_, clerks);
}

void CookDetail::ShowFoods() {
  for (const auto& food : cuisine_->data.requiredFoodList) {
    UICuisineNeedFoodItemParts::Create(GldNeedFood_->object(), food);
  }
  // At full size there is room for three and a bit.
  const float size = std::min(3.2f / static_cast<float>(cuisine_->data.requiredFoodList.size()), 1.f);
  // Three foods stay at full size, as 3.2 / 3 is cut to 1; four shrink to 3.2 / 4 = 0.8. An empty
  // list divides to infinity, which also ends up as 1.
  GldNeedFood_->object().SetScale({size, size, 1});
  GldNeedFood_->Reposition();

  // Two separate questions: the foods decide between the "start" and "get food" sprites, the stove
  // between the button and the label that replaces it.
  const bool is_enough = GameDataInfo::Inst().FoodInfo->IsNeedFoodFill(cuisine_->data.requiredFoodList);
  ObjNotFoodWarning_->SetActive(!is_enough);
  SpCookStart_->SetActive(is_enough);
  SpFoodGet_->SetActive(!is_enough);
  BtnCook_->SetActive(stove_ != nullptr);
  LblStoveZero_->SetActive(stove_ == nullptr);
}

void CookDetail::OnCuisine() {
  // The sprite's state stands for the check made in ShowFoods; the foods aren't counted again
  // here.
  if (SpFoodGet_->IsActiveItself()) {
    return manager_->Show(ShowFoodPlaces{cuisine_});
  }
  // The callback holds its own reference to the window instead of this page, and tests it because
  // the window may be gone by then.
  const bool is_started = StartCooking(stove_, *cuisine_, [window = manager_] {
    if (window) window->Close(nullptr);
  });
  if (is_started) {
    CueSoundManager::Instance().PlaySE(E_SE_Cafe::FoodCatering);
  } else {
    manager_->Close(nullptr);
    UIDialog_Yes::Open("失敗しました");
  }
}

void CookDetail::OnSkillLevelPress() {
  const CookSkillLevelData& grade = cuisine_->CookSkill;
  // A full bar, kept for the top grade, where there is no next grade to measure against.
  float share = 1;
  if (grade.IsMaxLv()) {
    LblPopNextLevelMessage_->SetText("最大レベルです");
    LblPopNextLevelExp_->SetText("");
    LblPopNextLevelParcent_->SetText("100.0 %");
  } else {
    LblPopNextLevelExp_->SetText(fmt::to_string(grade.RequireExp()));
    LblPopNextLevelParcent_->SetText(fmt::format("{} %", grade.PercentInt()));
    share = grade.Progress();
  }
  ObjSkillInfo_->SetActive(true);
  // Fills the bar from the left in 0.2 seconds: with a share of 0.6 it stands at 0.3 when `way` is
  // 0.5. The motion outlasts this call, so `share` is copied and the page goes through Guard.
  CAction::Util::RunAsCoroutine(
      this, CAction::CustomInterpolate::Create(0.2f, Guard(this, [this, share](float way) {
                                                 SldNextLevelProgress_->SetValue(way * share);
                                               })));
}

}  // namespace game
