/*
 * Shows one place of a stove and counts down the dish in it. Init stores the cooking and sets what
 * stays constant, then OnFrame keeps the time current from the cooking's end time. Nothing is
 * counted locally, so missed frames cause no drift.
 */
#include "game/cooking/ui_stove_reserv_list_item.h"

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

void UIStoveReservListItem::Describe(Description& d) {
  d.Fields<&UIStoveReservListItem::ObjBackGroundOn_, &UIStoveReservListItem::ObjBackGroundOff_,
           &UIStoveReservListItem::SpFood_, &UIStoveReservListItem::LblFoodName_,
           &UIStoveReservListItem::LblFoodCompleteTime_>();
  // These may be absent from a layout, so each use tests them first.
  d.Optionals<&UIStoveReservListItem::LblFoodText_, &UIStoveReservListItem::LblNum_>();
  d.Fields<&UIStoveReservListItem::BtnReserv_>();
}
COMPONENT(UIStoveReservListItem)

void UIStoveReservListItem::Init(int number, std::shared_ptr<CookData> cooking,
                                 std::function<void()> didTap) {
  cooking_ = std::move(cooking);
  ObjBackGroundOn_->SetActive(cooking_ != nullptr);
  ObjBackGroundOff_->SetActive(cooking_ == nullptr);
  // Set before the early return below, so a free place can be tapped too.
  BtnReserv_->click.Set(std::move(didTap));
  if (LblNum_) LblNum_->SetText(fmt::to_string(number));
  if (!cooking_) return;

  SpFood_->SetSpriteCuisine(cooking_->CookId, true);
  // A dish missing from the master table gives an empty name, and the count is still shown.
  const auto* dish = master::Get<wire::Dish>(cooking_->CookId);
  LblFoodName_->SetText(fmt::format("{} × {}", dish ? dish->_name : "", cooking_->Count));
  // Fills in the time at once instead of leaving the layout's text until the next frame.
  OnFrame(0);
}

void UIStoveReservListItem::OnFrame(float) {
  if (!cooking_) return;
  // Seconds that have begun: the last one is over when the dish is done.
  constexpr int64_t kSecond = base::Span::kPerSecond;
  const int64_t ticks = (cooking_->EndCookTime - DateTimeNow()).ticks;
  // Rounds up: 2.5 seconds left shows 3 and 0.2 shows 1, so "完成" doesn't appear early. An end time
  // in the past is held at 0.
  int64_t left = std::max<int64_t>((ticks + kSecond - 1) / kSecond, 0);
  // Holds the display at 5 for the whole tutorial step, whatever the real time left.
  if (TutorialManager::Util::Running<CreateDish>()) left = 5;
  // Stores the new number and stops if it was already shown, so the text is rebuilt when the
  // second changes and not every frame. The initial -1 can't equal a real value, which is at least
  // 0, so the first call gets through.
  if (std::exchange(shown_, left) == left) return;

  if (left > 0) {
    LblFoodCompleteTime_->SetText(Countdown(left));
  } else {
    LblFoodCompleteTime_->SetText("完成");
    if (LblFoodText_) LblFoodText_->SetText("");
  }
}

}  // namespace game
