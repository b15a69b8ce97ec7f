/*
 * Tells the player what a new grade of a dish brings, comparing it with the grade below. Open
 * creates the dialog, stores what to call on closing and has Show fill it in.
 */
#include "game/cooking/dialog_cuisine_level_up.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/cuisine_master_data.h"
#include "state/cooking/level_data.h"
#include "wire/rules/dishes.h"

namespace game {

void DialogCuisineLevelUp::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&DialogCuisineLevelUp::SpCuisine_, &DialogCuisineLevelUp::SpCoin_, &DialogCuisineLevelUp::SpCrown_,
           &DialogCuisineLevelUp::LblCuisineName_, &DialogCuisineLevelUp::LblGetCoin_,
           &DialogCuisineLevelUp::LblGetExp_>();
  d.Handlers<&DialogCuisineLevelUp::OnCloseClick>();
}
COMPONENT(DialogCuisineLevelUp)

DialogCuisineLevelUp& DialogCuisineLevelUp::Open(uint64_t cuisineId, int grade,
                                                 std::function<void()> didClose) {
  auto& dialog = *InstantiateAs<DialogCuisineLevelUp>("Cafe/DialogCuisineLevelUp");
  dialog.did_close_ = std::move(didClose);
  dialog.Show(cuisineId, grade);
  return dialog;
}

void DialogCuisineLevelUp::Show(uint64_t cuisineId, int grade) {
  // `grade` is the one just reached: for 3, the data of 2 and 3 are compared. The grade below is
  // looked up as well, so it has to exist.
  const CuisineMasterData before(cuisineId, grade - 1), now(cuisineId, grade);
  SpCuisine_->SetSpriteCuisine(cuisineId, true);
  SpCoin_->SetSpriteCommon(AssetBundleDefine::CommonIconType::Coin);
  // This object is made only to get the crown's sprite name for the grade.
  SpCrown_->SetPicture(CookSkillLevelData(cuisineId, grade, 0, false).SpriteName());
  LblCuisineName_->SetText(now.cuisineName);
  // An arrow appears only if the price differs: 100 and 120 give "100→120", while 100 twice gives
  // "100".
  LblGetCoin_->SetText(before.price == now.price ? std::to_string(now.price)
                                                 : fmt::format("{}→{}", before.price, now.price));
  LblGetExp_->SetText(fmt::format("{}%Up→{}%Up", wire::rules::ExpPercentAtGrade(grade - 1),
                                  wire::rules::ExpPercentAtGrade(grade)));
  Init();
  SetOverlay();
}

}  // namespace game
