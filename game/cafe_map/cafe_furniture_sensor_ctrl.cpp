/*
 * Runs one piece of furniture: asks its model what cooks or lies there, has the view show it, and
 * reports touches to the map. Init comes first, as it sets the map and the model that the other
 * methods use. Each dish event restarts the stove's watch, which later moves the state from
 * Cooking to CookDone by itself. A touch becomes a tap, a hold or neither, and was_held_ carries
 * that decision from the timer to the click.
 */
#include "game/cafe_map/cafe_furniture_sensor_ctrl.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cooking_api.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/cafe_furniture_sensor_view.h"
#include "game/cafe_map/cafe_furniture_touch.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cooking/stove_data.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_manager.h"
#include "wire/structures/others.h"

namespace game {
namespace {

// A hold is complete after 1.2 seconds: 0.2 in which it still counts as a tap, then 1 with the
// effect on show.
constexpr float kTapSeconds = 0.2f, kHoldSeconds = 1;

}  // namespace

COMPONENT(CafeFurnitureSensorCtrl)

void CafeFurnitureSensorCtrl::Describe(Description& d) {
  d.Fields<&CafeFurnitureSensorCtrl::View_>();
  d.Handlers<&CafeFurnitureSensorCtrl::OnClickSelect, &CafeFurnitureSensorCtrl::OnPress,
             &CafeFurnitureSensorCtrl::OnRelease, &CafeFurnitureSensorCtrl::OnDrag>();
}

void CafeFurnitureSensorCtrl::Init(UICafeMapController& map, std::shared_ptr<FurnitureLayoutData> item) {
  map_ = map;
  model_ = std::make_unique<CafeFurnitureSensorModel>(std::move(item));
  Place();
  OnCuisineEvent();
  View_->SetHelpIcon(model_->GetHelpAble());
}

void CafeFurnitureSensorCtrl::Place() {
  View_->Place(LayoutData(), map_->MapInfo());
  const auto look = map_->EditLookOf(LayoutData());
  View_->SetEditLook(look);
  auto& touch = PartOf<CafeFurnitureTouch>(object());
  touch.SetShape(LayoutData());
  touch.SetEnabled(look != CafeFurnitureSensorView::EditLook::Faint);
  touch.SetKeepsDrags(look != CafeFurnitureSensorView::EditLook::Off);  // the finger moves it, not the map
}

// --- dishes ---

void CafeFurnitureSensorCtrl::OnCuisineEvent() {
  // The old watch has to end first, or it could play its effect over the new state.
  cooking_.Stop();
  // A watch stopped during its effect never gets to clear this itself, and taps would stay
  // ignored.
  is_finishing_ = false;
  const EState state = model_->State();
  View_->SetPot(state == EState::Cooking);
  View_->SetDish(model_->GetCuisineId());
  if (state == EState::Cooking) cooking_ = Start(WatchStove());
  SetState(state);
}

void CafeFurnitureSensorCtrl::SetState(EState state) {
  // state_ already holds the new value when listeners are called, and setting the same state again
  // calls nobody.
  if (std::exchange(state_, state) != state) OnChangeState();
}

// While the effect plays, the model already says CookDone but state_ is still Cooking.
Routine CafeFurnitureSensorCtrl::WatchStove() {
  co_await Until([this] { return model_->State() == EState::CookDone; });
  is_finishing_ = true;
  View_->SetHelpIcon(false);
  co_await View_->ShowFinishCookEffect(model_->GetCuisineId());
  is_finishing_ = false;
  SetState(EState::CookDone);
}

// --- touches ---

void CafeFurnitureSensorCtrl::OnClickSelect() {
  // The flag is used up by the click that ends a hold, so the next tap counts again.
  if (std::exchange(was_held_, false) || is_finishing_) return;
  if (map_->IsHome()) {
    map_->DidSelectOther(LayoutData().ClientUniqueId);
  } else if (LayoutData().Category == CafeDefine::FurnitureCategory::Stove) {
    Help();
  }
}

void CafeFurnitureSensorCtrl::OnPress() {
  was_held_ = false;
  if (!map_->IsHome() || map_->MapInfo().IsEditMode || map_->DidLongPress.empty() ||
      TutorialManager::Util::IsExecuting()) {
    return;
  }
  holding_ = Start(CheckLongPress());
}

void CafeFurnitureSensorCtrl::OnRelease() {
  holding_.Stop();
  View_->SetLongPressEffect(false);
}

void CafeFurnitureSensorCtrl::OnDrag() {
  if (map_->MapInfo().IsEditMode) map_->DidDrag(LayoutData().ClientUniqueId);
}

Routine CafeFurnitureSensorCtrl::CheckLongPress() {
  // With frames of 0.25 seconds the effect starts in the pass at 0.25, and the loop ends at 1.25.
  for (float seconds = 0; seconds < kTapSeconds + kHoldSeconds; seconds += TheClock().Delta()) {
    co_await NextFrame();
    if (map_->CameraCtrl().MoveValue() != Vec2{}) co_return OnRelease();  // the finger scrolls
    // From here on a release is no tap, even if it comes too early for a hold.
    if (seconds >= kTapSeconds && !std::exchange(was_held_, true)) View_->SetLongPressEffect(true);
  }
  View_->SetLongPressEffect(false);
  map_->DidLongPress(LayoutData().ClientUniqueId);
}

// --- helping others ---

void CafeFurnitureSensorCtrl::Help() {
  if (!GameDataInfo::Inst().User->UserStatus.IsHelpable()) return map_->DidLackHelpPoints();
  // Set before the answer arrives, so that a second tap sends no second request. A stove that
  // takes no help leaves it unset.
  if (!model_->GetHelpAble() || std::exchange(was_helped_, true)) return;
  const VisittingCafeInfo& visit = *GameDataInfo::Inst().VisittingCafe;
  View_->SetHelpIcon(false);
  const auto did_help = Guard(this, [] { UIDialog_Yes::Open("お手伝いしました"); });
  if (visit.CafeType == CafeDefine::CafeType::NpcFriend)
    return void(CookingApi::TouchNpcCooking(did_help, {}));
  CookingApi::CookingHelp(visit.OwnerCurrent->_id, LayoutData().ServerUniqueId, did_help, Guard(this, [this] {
                            if (const auto stove = model_->GetStoveData())
                              stove->NowCooking()->ForceCookEnd();
                            UIDialog_Yes::Open("この料理のお手伝いは出来ません");
                          }));
}

void CafeFurnitureSensorCtrl::WhenUpdateHelpCount() {
  if (map_->IsHome() || was_helped_) return;
  View_->SetHelpIcon(GameDataInfo::Inst().User->UserStatus.IsHelpable() && model_->GetHelpAble());
}

}  // namespace game
