// A dish has reached a new grade.

#include <fmt/format.h>

#include <string>

#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "state/cooking/dish_grade.h"
#include "state/cooking/recipe.h"
#include "wire/rules/dishes.h"

namespace game {

class NewGradeWindow : public WindowFor<ShowNewGrade> {
 public:
  void Show(ShowNewGrade what) override {
    // The same dish is built at two grades so that their prices can be compared. The grade must be
    // at least 1, as the one before it is needed too.
    const state::Recipe before(what.dish, what.grade - 1), now(what.dish, what.grade);
    SpriteDish_->SetSpriteDish(what.dish);
    SpriteCoin_->SetSpriteCommon(ArtKinds::CommonIconType::Coin);
    // The zero is only a filler for the experience; the object is made just for its crown's
    // picture name.
    SpriteCrown_->SetPicture(state::DishGrade(what.dish, what.grade, 0).SpriteName());
    LabelDishName_->SetText(now.dish_name);
    // An unchanged price appears once, as "100"; a raised one as "100→120".
    LabelGetCoin_->SetText(before.price == now.price ? std::to_string(now.price)
                                                     : fmt::format("{}→{}", before.price, now.price));
    // Unlike the price, both percentages appear even if they are equal.
    LabelGetExp_->SetText(fmt::format("{}%Up→{}%Up", wire::rules::ExpPercentAtGrade(what.grade - 1),
                                      wire::rules::ExpPercentAtGrade(what.grade)));
  }

 private:
  FIELDS(Ref<BundleSprite>, SpriteDish_, SpriteCoin_);
  FIELDS(Ref<Sprite>, SpriteCrown_);
  FIELDS(Ref<Label>, LabelDishName_, LabelGetCoin_, LabelGetExp_);
};
COMPONENT(NewGradeWindow)

}  // namespace game
