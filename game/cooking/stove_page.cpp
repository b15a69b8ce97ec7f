// The page of one stove: the active cooking, and those that wait.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/button.h"
#include "engine/ui/grid.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "game/cooking/start_cooking.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/cooking/stove.h"
#include "state/story/tutorial_steps.h"
#include "state/tables/master_lookups.h"
#include "wire/structures/master_dishes.h"

namespace game {

// One place of the stove: a dish with the time that it still takes, or a free place.
class StovePlace : public Component {
 public:
  static void Describe(Description& d) {  // only on places that can be reserved
    d.Optionals<&StovePlace::LabelFoodText_, &StovePlace::LabelNum_>();
  }

  // `number` is the index of the place; 0 is the active one. Without a cooking, the place is free.
  void Init(int number, std::shared_ptr<state::Cooking> cooking, std::function<void()> did_tap) {
    cooking_ = std::move(cooking);
    ObjectBackgroundOn_->SetActive(cooking_ != nullptr);
    ObjectBackgroundOff_->SetActive(cooking_ == nullptr);
    ButtonReservation_->click.Set(std::move(did_tap));
    if (LabelNum_) LabelNum_->SetText(fmt::to_string(number));
    if (!cooking_) return;
    SpriteFood_->SetSpriteDish(cooking_->dish_id);
    LabelFoodName_->SetText(
        fmt::format("{} × {}", state::master::NameOf<wire::Dish>(cooking_->dish_id), cooking_->count));
    OnFrame(0);
  }

  void OnFrame(float) override {
    if (!cooking_) return;
    // Rounded up, so that it reaches 0 when the dish is done.
    constexpr int64_t kSecond = base::Duration::kPerSecond;
    const int64_t ticks = (cooking_->end_cook_time - state::DateTimeNow()).ticks;
    int64_t left = std::max<int64_t>((ticks + kSecond - 1) / kSecond, 0);
    if (state::Tutorials::Running<state::CreateDishStep>()) left = 5;
    if (std::exchange(shown_, left) == left) return;
    LabelFoodCompleteTime_->SetText(left > 0 ? state::Countdown(left) : "完成");
    if (left == 0 && LabelFoodText_) LabelFoodText_->SetText("");
  }

 private:
  FIELDS(Ref<Object>, ObjectBackgroundOn_, ObjectBackgroundOff_);  // with a dish, free
  FIELDS(Ref<BundleSprite>, SpriteFood_);
  FIELDS(Ref<Label>, LabelFoodName_, LabelFoodCompleteTime_);
  FIELDS(Ref<Button>, ButtonReservation_);
  Ref<Label> LabelFoodText_, LabelNum_;

  std::shared_ptr<state::Cooking> cooking_;
  int64_t shown_ = -1;  // seconds
};
COMPONENT(StovePlace)

class StovePage : public PageFor<ShowStove> {
 public:
  Routine Show(ShowStove what) override;

  void OnClose() override { window_->Close(); }

 private:
  // Offers to finish the active cooking; a free place leads to the recipes.
  void OnPlace(int place);

  FIELDS(Ref<StovePlace>, FirstItem_);                 // the active one
  FIELDS(Ref<Grid>, ObjectGrid_);                      // those that can be reserved
  FIELDS(std::vector<Ref<Object>>, ObjectNextArrow_);  // before each of them

  std::shared_ptr<state::Stove> stove_;
  std::shared_ptr<state::Dish> dish_;
};
COMPONENT(StovePage)

Routine StovePage::Show(ShowStove what) {
  stove_ = what.stove;
  dish_ = what.dish;

  const auto& cookings = stove_->Cookings();
  const size_t places =
      std::min(static_cast<size_t>(stove_->max_cook_reservations), ObjectNextArrow_.size()) + 1;
  for (size_t i = 0; i < places; ++i) {
    auto* item = FirstItem_.get();
    if (i > 0) {
      item = InstantiateAs<StovePlace>("cooking/StovePlace", &ObjectGrid_->object());
      ObjectNextArrow_[i - 1]->SetActive(true);
    }
    const int place = static_cast<int>(i);
    item->Init(place, i < cookings.size() ? cookings[i] : nullptr, Bind(this, &StovePage::OnPlace, place));
  }
  ObjectGrid_->Reposition();
  co_return;
}

void StovePage::OnPlace(int place) {
  if (place >= stove_->CookingCount()) {
    if (dish_) return window_->Show(ShowDish{dish_, stove_});
    return window_->Show(ShowRecipes{stove_});
  }
  if (place > 0 || stove_->CurrentCooking()->IsDone()) return;
  Start([this]() -> Routine {
    co_await window_->Close();
    FinishAtOnce(stove_);
  });
}

}  // namespace game
