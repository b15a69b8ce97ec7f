/*
 * Links a piece's model and view to the map, in both directions: records become looks, touches
 * become events or help. Place handles position and edit look, OnDishEvent handles pots and
 * dishes, and either can be called again at any time after Init. Two routines run beside them, one
 * waiting for the stove and one timing a held finger; their handles allow them to be stopped when
 * a new event or a release overtakes them. Help passes from the tap through Help to SendHelp,
 * which waits for the answer.
 */
#include "game/cafe_map/cafe_piece_controller.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cooking_api.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/cafe_furniture_touch.h"
#include "game/cafe_map/cafe_piece_view.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/input_manager.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cooking/stove_data.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_manager.h"
#include "wire/structures/others.h"

namespace game {
namespace {

// Released after 0.1 seconds it is a tap, after 0.7 neither tap nor hold, and after 1.2 the hold
// has already been reported.
constexpr float kTapSeconds = 0.2f, kHoldSeconds = 1;

// Whether a window is open, or the buttons are disabled, for example during a change of scenes.
bool IsCovered() {
  return UIDialogViewBase::OpenCount() > 0 || InputManager::Inst().AreButtonsHeld();
}

}  // namespace

COMPONENT(CafePieceController)

void CafePieceController::Init(UICafeMapController& map, std::shared_ptr<state::FurniturePiece> item) {
  // Place and OnDishEvent read both the map and the model, so these are set first.
  map_ = map;
  model_ = std::make_unique<CafePieceModel>(std::move(item));
  Place();
  OnDishEvent();
  View_->SetHelpIcon(model_->CanHelp());
}

void CafePieceController::Place() {
  View_->Place(LayoutData(), map_->MapInfo());
  const auto look = map_->EditLookOf(LayoutData());
  View_->SetEditLook(look);
  auto& touch = PartOf<CafeFurnitureTouch>(object());
  touch.SetShape(LayoutData());
  // Faint pieces take no touches, so that those behind or below them can be reached.
  touch.SetEnabled(look != CafePieceView::EditLook::Faint);
  touch.SetKeepsDrags(look != CafePieceView::EditLook::Off);  // the finger moves it, not the map
}

// --- dishes ---

void CafePieceController::OnDishEvent() {
  cooking_.Stop();
  // The stopped routine can't reset this any more, and OnClickSelect would go on refusing taps.
  is_finishing_ = false;
  const SensorState state = model_->State();
  View_->SetPot(state == SensorState::Cooking);
  View_->SetDish(model_->GetDishId());
  if (state == SensorState::Cooking) cooking_ = Start(WatchStove());
  SetState(state);
}

void CafePieceController::SetState(SensorState state) {
  // Listeners that ask State() already get the new value; an unchanged state fires no event.
  if (std::exchange(state_, state) != state) on_change_state();
}

Routine CafePieceController::WatchStove() {
  // The end of cooking is found by asking the model repeatedly, not by an event.
  co_await Until([this] { return model_->State() == SensorState::CookDone; });
  is_finishing_ = true;
  View_->SetHelpIcon(false);
  co_await View_->ShowFinishCookEffect(model_->GetDishId());
  is_finishing_ = false;
  // Held back until the effect is over, so that listeners don't react while the pot is still on
  // show.
  SetState(SensorState::CookDone);
}

// --- touches ---

void CafePieceController::OnClickSelect() {
  // The exchange stands first so that the flag is cleared even when the tap is ignored for the
  // finishing dish.
  if (std::exchange(was_held_, false) || is_finishing_) return;
  if (map_->IsHome()) {
    map_->did_tap_piece(LayoutData().piece_id);
  } else if (LayoutData().category == state::CafeDefine::FurnitureCategory::Stove) {
    Help();
  }
}

void CafePieceController::OnPress() {
  // A hold may have ended without a click, and its flag must not swallow the next tap.
  was_held_ = false;
  // Without a listener no timer starts, so even a long touch stays a tap.
  if (!map_->IsHome() || map_->MapInfo().is_edit_mode || map_->did_long_press.empty() ||
      state::TutorialManager::IsRunning()) {
    return;
  }
  holding_ = Start(CheckLongPress());
}

void CafePieceController::OnRelease() {
  holding_.Stop();
  View_->SetLongPressEffect(false);
}

void CafePieceController::OnDrag() {
  if (map_->MapInfo().is_edit_mode) map_->did_drag(LayoutData().piece_id);
}

Routine CafePieceController::CheckLongPress() {
  for (float seconds = 0; seconds < kTapSeconds + kHoldSeconds; seconds += TheClock().Delta()) {
    co_await NextFrame();
    const bool is_scrolling = map_->CameraController().MoveValue() != Vec2{};
    // A moving camera or a window that opens under the finger ends the hold. was_held_ keeps its
    // value, so after 0.2 seconds the release is still no tap.
    if (is_scrolling || IsCovered()) co_return OnRelease();
    // The exchange is true only once for each press, so the effect starts a single time.
    if (seconds >= kTapSeconds && !std::exchange(was_held_, true)) View_->SetLongPressEffect(true);
  }
  View_->SetLongPressEffect(false);
  map_->did_long_press(LayoutData().piece_id);
}

// --- helping others ---

void CafePieceController::Help() {
  // Points are checked before the stove, so without any the player gets the notice even on a stove
  // that takes no help.
  if (!state::GameDataInfo::Inst().user->user_status.IsHelpable()) return map_->did_lack_help_points();
  // Marks the help as given before the request starts; a further tap returns here.
  if (!model_->CanHelp() || std::exchange(was_helped_, true)) return;
  View_->SetHelpIcon(false);
  Start(SendHelp());
}

Routine CafePieceController::SendHelp() {
  const state::VisitingCafeInfo& visit = *state::GameDataInfo::Inst().visiting_cafe;
  // Noted before the wait, so the answer is handled by the kind of café the request was for.
  const bool is_neighbour = visit.cafe_type == state::CafeDefine::CafeType::NpcFriend;
  const bool is_ok =
      co_await (is_neighbour ? CookingApi::TouchNpcCooking()
                             : CookingApi::CookingHelp(visit.owner->_id, LayoutData().saved_id));
  if (is_ok) {
    co_await ClosedForGood(state::CafeDefine::DialogSkipView::CookingHelp, "お手伝いしました",
                           UIDialogWithBox::Tick::On);
  } else if (!is_neighbour) {
    // The stove is looked up only after the answer, as its record may be gone by then.
    if (const auto stove = model_->GetStoveData()) stove->CurrentCooking()->ForceCookEnd();
    UIDialogYes::Open("この料理のお手伝いは出来ません");
  }
}

void CafePieceController::WhenUpdateHelpCount() {
  // After a help the icon stays off, however many points the player gets.
  if (map_->IsHome() || was_helped_) return;
  View_->SetHelpIcon(state::GameDataInfo::Inst().user->user_status.IsHelpable() && model_->CanHelp());
}

}  // namespace game
