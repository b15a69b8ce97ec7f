/*
 * Connects a piece of furniture with the player's touches and with the records. Init has to come
 * first, as it sets map_ and contents_, on which the rest relies. ShowDishes takes the kitchen
 * state from contents_ and hands it to View_; while something cooks, it also starts WatchStove,
 * which plays the finish and then announces the new state. At home, taps, long presses and drags
 * are passed on to the map's handlers; in a visited café, a tap on a stove sends help.
 */
#include "game/cafe_map/cafe_furniture.h"

#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cooking_api.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_furniture_look.h"
#include "game/cafe_map/cafe_furniture_touch.h"
#include "game/cafe_map/cafe_map.h"
#include "game/uikit/windows/answers.h"
#include "game/uikit/windows/ok_window.h"
#include "state/cafe/floor_plan.h"
#include "state/cooking/stove.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorials.h"
#include "wire/structures/others.h"

namespace game {
namespace {

constexpr float kTapSeconds = 0.2f, kHoldSeconds = 1;

}  // namespace

COMPONENT(CafeFurniture)

void CafeFurniture::Init(CafeMap& map, std::shared_ptr<state::FurniturePiece> item) {
  map_ = map;
  contents_ = std::make_unique<CafeFurnitureContents>(std::move(item));
  Place();
  ShowDishes();
  View_->SetHelpIcon(contents_->CanHelp());
}

void CafeFurniture::Place() {
  View_->Place(Record(), map_->Plan());
  const auto look = map_->EditLookOf(Record());
  View_->SetEditLook(look);
  auto& touch = PartOf<CafeFurnitureTouch>(object());
  touch.SetShape(Record());
  touch.SetEnabled(look != CafeFurnitureLook::EditLook::Faint);
  touch.SetKeepsDrags(look != CafeFurnitureLook::EditLook::Off);  // the finger moves it, not the map
}

// --- dishes ---

void CafeFurniture::ShowDishes() {
  // Without this, the watch over an earlier cooking would go on and could set Finished although
  // the records have changed.
  cooking_.Stop();
  // A WatchStove that is stopped during the effect can't reset this itself, and taps would stay
  // blocked.
  is_finishing_ = false;
  const KitchenState state = contents_->State();
  View_->SetPot(state == KitchenState::Cooking);
  View_->SetDish(contents_->FindDishId());
  if (state == KitchenState::Cooking) cooking_ = Start(WatchStove());
  SetState(state);
}

void CafeFurniture::SetState(KitchenState state) {
  // The event fires only on a real change, and state_ is already the new one when its handlers ask
  // for State().
  if (std::exchange(state_, state) != state) on_change_state();
}

Routine CafeFurniture::WatchStove() {
  // contents_ says Finished as soon as the records do, but state_ follows only after the effect.
  // At a neighbour's café this wait doesn't end, because the stoves there count as Cooking even
  // with a finished dish.
  co_await Until([this] { return contents_->State() == KitchenState::Finished; });
  is_finishing_ = true;
  View_->SetHelpIcon(false);
  co_await View_->ShowFinishCookEffect(contents_->FindDishId());
  is_finishing_ = false;
  SetState(KitchenState::Finished);
}

// --- touches ---

void CafeFurniture::OnTap() {
  // The flag is read and cleared first, whatever else blocks the tap: the tap that ends a hold is
  // swallowed, and the next one counts.
  if (std::exchange(was_held_, false) || is_finishing_ || CafeMap::IsCovered()) return;
  if (map_->IsHome()) {
    map_->did_tap_piece(Record().piece_id);
  } else if (Record().category == state::FurnitureCategory::Stove) {
    Help();
  }
}

void CafeFurniture::OnPress() {
  was_held_ = false;
  if (!map_->IsHome() || map_->Plan().is_edit_mode || map_->did_long_press.empty() ||
      state::Tutorials::IsRunning()) {
    return;
  }
  holding_ = Start(CheckLongPress());
}

void CafeFurniture::OnRelease() {
  holding_.Stop();
  View_->SetLongPressEffect(false);
}

void CafeFurniture::OnDrag() {
  if (map_->Plan().is_edit_mode) map_->did_drag(Record().piece_id);
}

Routine CafeFurniture::CheckLongPress() {
  // Up to 0.2 seconds, a press can still become a tap. Then the effect appears, and after 1.2
  // seconds in all the long press is reported. A finger lifted after 0.5 seconds causes neither of
  // the two, because was_held_ is already set.
  for (float seconds = 0; seconds < kTapSeconds + kHoldSeconds; seconds += TheClock().Delta()) {
    co_await NextFrame();
    const bool is_scrolling = map_->Camera().MoveValue() != Vec2{};
    if (is_scrolling || CafeMap::IsCovered()) co_return OnRelease();
    if (seconds >= kTapSeconds && !std::exchange(was_held_, true)) View_->SetLongPressEffect(true);
  }
  View_->SetLongPressEffect(false);
  map_->did_long_press(Record().piece_id);
}

// --- helping others ---

void CafeFurniture::Help() {
  if (!state::ThePlayer().user->status.IsHelpable()) return map_->did_lack_help_points();
  // was_helped_ is set only if help is possible, and before the request goes out, so that a second
  // tap during the wait doesn't send another one.
  if (!contents_->CanHelp() || std::exchange(was_helped_, true)) return;
  View_->SetHelpIcon(false);
  Start(SendHelp());
}

Routine CafeFurniture::SendHelp() {
  const state::VisitedCafe& visit = *state::ThePlayer().visit;
  const bool is_neighbour = visit.cafe_type == state::CafeType::NpcFriend;
  const bool is_ok = co_await (is_neighbour ? CookingApi::TouchNpcCooking()
                                            : CookingApi::CookingHelp(visit.owner->_id, Record().saved_id));
  if (is_ok) {
    // The lines after the request run only once the answer is there. A failure at a neighbour's
    // café passes without a message, and was_helped_ stays set in either case, so the icon doesn't
    // return.
    co_await TellUnlessTurnedOff(state::SkippableQuestion::CookingHelp, "お手伝いしました",
                                 WindowWithBox::Tick::On);
  } else if (!is_neighbour) {
    if (const auto stove = contents_->FindStove()) stove->CurrentCooking()->ForceCookEnd();
    OkWindow::Open("この料理のお手伝いは出来ません");
  }
}

void CafeFurniture::ShowHelpIcon() {
  if (map_->IsHome() || was_helped_) return;
  View_->SetHelpIcon(state::ThePlayer().user->status.IsHelpable() && contents_->CanHelp());
}

}  // namespace game
