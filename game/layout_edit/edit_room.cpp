// The café as a whole: floor and walls, its size, and exchanging furniture for presents.

#include <fmt/format.h>

#include "base/text.h"
#include "game/api/cafe_api.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/layout_edit/screens.h"
#include "game/layout_edit/ui_cafe_edit_furniture_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/input_manager.h"

namespace game {

using state::CafeDefine::FurnitureErrorType;

// --- the room ---

void UICafeEditFurnitureController::OnWallFloor() {
  if (!IsOnlyForChair() && !flow_.IsRunning()) ChangeWallFloor();
}

void UICafeEditFurnitureController::ChangeWallFloor() {
  is_floor_wall_mode_ = !is_floor_wall_mode_;
  Choose(0);
  map_->SetEditFloorWallMode(is_floor_wall_mode_);
  ButtonRoom_->SetLit(is_floor_wall_mode_);
  FooterView_->OfferForRoom(is_floor_wall_mode_);
}

Routine UICafeEditFurnitureController::ChooseSetting() {
  switch (co_await Ask(AskSetting{})) {
    case CafeSetting::Nothing:
      break;
    case CafeSetting::WallFloor:
      ChangeWallFloor();
      break;
    case CafeSetting::FloorWide:
      co_await WidenFloor();
      break;
    case CafeSetting::ChangeItem:
      co_await BeginExchange();
  }
}

// A larger floor is paid at once, and stays even if the new layout isn't saved.
Routine UICafeEditFurnitureController::WidenFloor() {
  const int more = state::UICafeEditFurnitureModel::CafeExtensionCount();
  const int price = state::UICafeEditFurnitureModel::CafeExtensionCoin();
  if (more < 1) {
    const auto level = state::UICafeEditFurnitureModel::LevelFor(FurnitureErrorType::PutUnableBySpace);
    UIDialogYes::Open(
        level
            ? fmt::format("現在のカフェレベルでは\nこれ以上拡張できません。\n\n必要カフェレベル：{}", *level)
            : "最大まで拡張されています。");
    co_return;
  }
  const std::string question =
      fmt::format("{}リルで\n面積を拡張しますか？\nあと{}回拡張できます。", base::WithCommas(price), more);
  if (!co_await SaysYes(UIDialogYesNo::Open(question))) co_return;
  if (!co_await HasCoins(price)) {
    UIDialogYes::Open("所持リルが不足しています。");
    co_return;
  }
  if (co_await CafeApi::AddCafeSpace()) co_await ShowWiderFloor();
}

// The drawer looks into the purse first, and has words of its own.
Routine UICafeEditFurnitureController::WidenFloorFromDrawer() {
  const int more = state::UICafeEditFurnitureModel::CafeExtensionCount();
  const int price = state::UICafeEditFurnitureModel::CafeExtensionCoin();
  if (!co_await HasCoins(price)) {
    UIDialogYes::Open("所持金が足りません");
    co_return;
  }
  if (more < 1) {
    UIDialogYes::Open("拡張できる上限回数に\n達しています");
    co_return;
  }
  const std::string question =
      fmt::format("{}リルで\n敷地面積を拡張しますか？\nあと{}回拡張できます", base::WithCommas(price), more);
  if (!co_await SaysYes(UIDialogYesNo::Open(question))) co_return;
  if (co_await CafeApi::AddCafeSpace()) co_await ShowWiderFloor();
}

Routine UICafeEditFurnitureController::ShowWiderFloor() {
  const ButtonsHeld held;
  Choose(0);
  Screen_->SetActive(false);
  const CameraHeld still;
  co_await map_->PlayFloorWide();
  CueSoundManager::Inst().PlaySe(SeCafe::FloorExtension);
  model_->Grow();
  map_->Refresh();
  co_await Seconds(1);
  Screen_->SetActive(true);
  map_->CameraController().SetEditMode(true);
  Refresh();
}

// --- exchanging furniture that isn't placed ---

// Saves the layout first, so that the player can't exchange furniture that was just placed.
Routine UICafeEditFurnitureController::BeginExchange() {
  if (model_->IsChanged() && !(co_await AskToSave() && co_await Save())) co_return;
  Choose(0);
  ExchangeInfo_->SetActive(true);
  FooterView_->SetExchange(true);
}

void UICafeEditFurnitureController::OnCloseExchange() {
  if (flow_.IsRunning()) return;
  ExchangeInfo_->SetActive(false);
  FooterView_->SetExchange(false);
}

void UICafeEditFurnitureController::OnExchange(wire::Id<wire::Furniture> furniture_id) {
  if (ExchangeInfo_->IsActiveItself()) Begin(Exchange(furniture_id));
}

Routine UICafeEditFurnitureController::Exchange(wire::Id<wire::Furniture> furniture_id) {
  const state::OwnedFurniture* owned = map_->MapInfo().GetOwned(furniture_id);
  if (!owned || owned->FreeCount() < 1) {
    UIDialogYes::Open("この家具は現在配置しているため、\n交換できません。");
    co_return;
  }
  if (!co_await Ask(AskToExchange{furniture_id})) co_return;
  model_->Accept();  // what was exchanged can't be restored
  Refresh();
}

}  // namespace game
