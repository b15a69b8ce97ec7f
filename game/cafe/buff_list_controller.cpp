/*
 * Fills a dialog with one element per running bonus. Create takes a single snapshot of the
 * bonuses, builds the elements below the grid, lays them out and only then initialises the dialog.
 * From there each element runs on its own: it counts its bonus down, shrinks, destroys itself and
 * has the grid close the gap. Bonuses that begin later don't appear in an open dialog.
 */
#include "game/cafe/buff_list_controller.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"
#include "state/common/countdown.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"
#include "wire/structures/master_items.h"

namespace game {

// --- one bonus ---

COMPONENT(BuffListElementController)
void BuffListElementController::Describe(Description& d) {
  d.Fields<&BuffListElementController::Icon_, &BuffListElementController::LabelName_,
           &BuffListElementController::LabelDetail_, &BuffListElementController::LabelDuration_>();
}

void BuffListElementController::Init(const state::RunningBonus& bonus) {
  const auto type = static_cast<int32_t>(bonus.type);
  if (const auto* words = state::master::First(&wire::CafeEffectableDetail::_cafe_effectable_type, type)) {
    LabelName_->SetText(words->_name);
    LabelDetail_->SetText(words->_detail);
  }
  // It looks like the item that does the same.
  if (const auto* item = state::master::First(&wire::ItemCafe::_cafe_effectable_type, type))
    Icon_->SetSpriteCafeItem(item->_item_asset_id);
  Start(CountDown(bonus));
}

// The bonus is taken by value because the routine goes on long after the vector in Create is gone.
Routine BuffListElementController::CountDown(state::RunningBonus bonus) {
  while (true) {
    // Whole seconds, rounded down: with 0.4 seconds left the label already shows 0, but the loop
    // goes on until the rest is exactly zero.
    const int64_t seconds = bonus.RestTime().ticks / base::Span::kPerSecond;
    LabelDuration_->SetText("残り時間 " + state::Countdown(seconds));
    if (bonus.RestTime() == base::Span{}) break;
    co_await Seconds(0.5f);
  }
  co_await Motion(0.5f, ScaleTo(object(), {}, ease::SineIn));
  // The grid must be found before the element is destroyed, as the search starts from the element.
  Grid* list = object().GetAbove<Grid>();
  object().DestroyNow();
  list->Reposition();
}

// --- the list ---

COMPONENT(BuffListController)
void BuffListController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&BuffListController::Grid_>();
  d.Handlers<&BuffListController::OnClickClose>();
}

void BuffListController::Create() {
  const std::vector<state::RunningBonus> bonuses = state::GetRunningBonuses();
  // One bonus, or none at all, gets the smaller "BuffListOne" layout.
  auto& dialog =
      *InstantiateAs<BuffListController>(bonuses.size() > 1 ? "cafe/BuffList" : "cafe/BuffListOne");
  for (const state::RunningBonus& bonus : bonuses) {
    InstantiateAs<BuffListElementController>("cafe/BuffListElement", &dialog.Grid_->object())->Init(bonus);
  }
  dialog.Grid_->Reposition();
  dialog.Init();
  dialog.SetOverlay();
}

}  // namespace game
