#include "game/cooking/ui_dialog_dish_level_up.h"

#include <fmt/format.h>

#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/dish_master_data.h"
#include "state/cooking/level_data.h"
#include "wire/rules/dishes.h"

namespace game {

void UIDialogDishLevelUp::Describe(Description& d) {
  UIDialog::Describe(d);
  d.Fields<&UIDialogDishLevelUp::SpriteDish_, &UIDialogDishLevelUp::SpriteCoin_,
           &UIDialogDishLevelUp::SpriteCrown_, &UIDialogDishLevelUp::LabelDishName_,
           &UIDialogDishLevelUp::LabelGetCoin_, &UIDialogDishLevelUp::LabelGetExp_>();
  d.Handlers<&UIDialogDishLevelUp::OnCloseClick>();
}
COMPONENT(UIDialogDishLevelUp)

UIDialogDishLevelUp& UIDialogDishLevelUp::Open(uint64_t dish_id, int grade, std::function<void()> did_close) {
  auto& dialog = *InstantiateAs<UIDialogDishLevelUp>("cooking/DialogDishLevelUp");
  dialog.did_close_ = std::move(did_close);
  dialog.Show(dish_id, grade);
  return dialog;
}

void UIDialogDishLevelUp::Show(uint64_t dish_id, int grade) {
  const DishMasterData before(dish_id, grade - 1), now(dish_id, grade);
  SpriteDish_->SetSpriteDish(dish_id, true);
  SpriteCoin_->SetSpriteCommon(AssetBundleDefine::CommonIconType::Coin);
  SpriteCrown_->SetPicture(CookSkillLevelData(dish_id, grade, 0, false).SpriteName());
  LabelDishName_->SetText(now.dish_name);
  LabelGetCoin_->SetText(before.price == now.price ? std::to_string(now.price)
                                                   : fmt::format("{}→{}", before.price, now.price));
  LabelGetExp_->SetText(fmt::format("{}%Up→{}%Up", wire::rules::ExpPercentAtGrade(grade - 1),
                                    wire::rules::ExpPercentAtGrade(grade)));
  Init();
  SetOverlay();
}

}  // namespace game
