/*
 * Presents a place of a stove as free or taken, with a running countdown if taken. Init chooses
 * the background, the button's action and the dish's name; OnFrame then derives the time left from
 * the end time and the server clock on each call. The last number shown is remembered to avoid
 * needless changes of the label.
 */
#include "game/cooking/ui_stove_reservation_list_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/cooking/stove_data.h"
#include "state/story/create_dish.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

void UIStoveReservationListItem::Describe(Description& d) {
  d.Fields<&UIStoveReservationListItem::ObjectBackgroundOn_,
           &UIStoveReservationListItem::ObjectBackgroundOff_, &UIStoveReservationListItem::SpriteFood_,
           &UIStoveReservationListItem::LabelFoodName_,
           &UIStoveReservationListItem::LabelFoodCompleteTime_>();
  // Kept apart from the required fields because some places lack them; the code checks both before
  // use.
  d.Optionals<&UIStoveReservationListItem::LabelFoodText_, &UIStoveReservationListItem::LabelNum_>();
  d.Fields<&UIStoveReservationListItem::ButtonReservation_>();
}
COMPONENT(UIStoveReservationListItem)

void UIStoveReservationListItem::Init(int number, std::shared_ptr<CookingData> cooking,
                                      std::function<void()> did_tap) {
  cooking_ = std::move(cooking);
  // The two backgrounds get opposite conditions, so exactly one is active, also when Init is
  // called again with another cooking.
  ObjectBackgroundOn_->SetActive(cooking_ != nullptr);
  ObjectBackgroundOff_->SetActive(cooking_ == nullptr);
  ButtonReservation_->click.Set(std::move(did_tap));
  if (LabelNum_) LabelNum_->SetText(fmt::to_string(number));
  // A free place is complete here: the name and time labels aren't touched, and OnFrame returns
  // early as well.
  if (!cooking_) return;

  SpriteFood_->SetSpriteDish(cooking_->dish_id, true);
  // May be null for an unknown id, in which case the name is left blank rather than dereferenced.
  const auto* dish = master::Get<wire::Dish>(cooking_->dish_id);
  LabelFoodName_->SetText(fmt::format("{} × {}", dish ? dish->_name : "", cooking_->count));
  OnFrame(0);
}

void UIStoveReservationListItem::OnFrame(float) {
  if (!cooking_) return;
  // Seconds that have begun: the last one is over when the dish is done.
  constexpr int64_t kSecond = base::Span::kPerSecond;
  const int64_t ticks = (cooking_->end_cook_time - DateTimeNow()).ticks;
  // Adding one tick less than a second before dividing rounds up: exactly 2 seconds stays 2, and
  // one tick more gives 3. The maximum keeps a finished dish at 0 instead of below it.
  int64_t left = std::max<int64_t>((ticks + kSecond - 1) / kSecond, 0);
  // Replaces the computed time, so during this tutorial step the dish doesn't show as done even if
  // its time is over.
  if (TutorialManager::Util::Running<CreateDish>()) left = 5;
  // The exchange updates `shown_` and compares in one step. It has to come after the tutorial's
  // override, so that the number remembered is the one displayed.
  if (std::exchange(shown_, left) == left) return;

  if (left > 0) {
    LabelFoodCompleteTime_->SetText(Countdown(left));
  } else {
    LabelFoodCompleteTime_->SetText("完成");
    // The accompanying text is emptied once the dish is done, so that "完成" stands alone.
    if (LabelFoodText_) LabelFoodText_->SetText("");
  }
}

}  // namespace game
