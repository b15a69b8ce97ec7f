// A dish has reached a new grade.

#include <fmt/format.h>

#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/screens.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/cooking/dish_master_data.h"
#include "state/cooking/level_data.h"
#include "wire/rules/dishes.h"

namespace game {

// Compares a dish at its new grade with the grade just below, and shows what has changed.
// Everything is worked out in Show from the dish and the grade, so nothing needs to be kept
// between calls.
class UIDialogDishLevelUp : public WindowFor<ShowNewGrade, UIDialogView> {
 public:
  void Show(ShowNewGrade what) override {
    // The lower grade is derived and not passed in, so `grade` has to be at least 1: a grade of 2
    // is compared with 1.
    const state::DishMasterData before(what.dish, what.grade - 1), now(what.dish, what.grade);
    SpriteDish_->SetSpriteDish(what.dish);
    SpriteCoin_->SetSpriteCommon(AssetBundleDefine::CommonIconType::Coin);
    SpriteCrown_->SetPicture(state::DishGrade(what.dish, what.grade, 0).SpriteName());
    LabelDishName_->SetText(now.dish_name);
    // An arrow appears when the price has moved: 100 and 120 give "100→120", while 100 at both
    // grades gives plain "100".
    LabelGetCoin_->SetText(before.price == now.price ? std::to_string(now.price)
                                                     : fmt::format("{}→{}", before.price, now.price));
    // Unlike the price, both percentages are shown even if they are equal.
    LabelGetExp_->SetText(fmt::format("{}%Up→{}%Up", wire::rules::ExpPercentAtGrade(what.grade - 1),
                                      wire::rules::ExpPercentAtGrade(what.grade)));
  }

  HANDLER(OnCloseClick) { Close(); }

 private:
  FIELDS(Ref<UISpriteAssetBundle>, SpriteDish_, SpriteCoin_);
  FIELDS(Ref<Sprite>, SpriteCrown_);
  FIELDS(Ref<Label>, LabelDishName_, LabelGetCoin_, LabelGetExp_);
};
COMPONENT(UIDialogDishLevelUp)

}  // namespace game
