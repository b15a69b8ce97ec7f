// The café as a whole: floor and walls, its size, and exchanging furniture for presents.

#include <fmt/format.h>

#include <string>
#include <string_view>

#include "base/text.h"
#include "game/api/cafe_api.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_map.h"
#include "game/layout_edit/layout_edit.h"
#include "game/layout_edit/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/answers.h"

namespace game {

using state::PlaceError;

// --- the room ---

void LayoutEdit::OnWallFloor() {
  if (!IsOnlyForChair() && !IsOccupied()) ChangeWallFloor();
}

void LayoutEdit::ChangeWallFloor() {
  SetExchange(false);
  is_floor_wall_mode_ = !is_floor_wall_mode_;
  Choose(0);
  map_->SetEditFloorWallMode(is_floor_wall_mode_);
  ButtonRoom_->SetLit(is_floor_wall_mode_);
  Footer_->OfferForRoom(is_floor_wall_mode_);
}

Routine LayoutEdit::ChooseSetting() {
  CafeSetting chosen;
  do {  // the menu returns if the player doesn't widen the floor after all
    chosen = co_await Ask(AskSetting{});
  } while (chosen == CafeSetting::FloorWide && !co_await WidenFloor());
  switch (chosen) {
    case CafeSetting::Nothing:
    case CafeSetting::FloorWide:
      break;
    case CafeSetting::WallFloor:
      ChangeWallFloor();
      break;
    case CafeSetting::ChangeItem:
      co_await BeginExchange();
  }
}

// A larger floor is paid at once, and stays even if the new layout isn't saved.
RoutineOf<bool> LayoutEdit::WidenFloor() {
  if (state::LayoutDraft::ExpansionsLeft() < 1) {
    const auto level = state::LayoutDraft::LevelFor(PlaceError::PutUnableBySpace);
    co_await Closed(OkWindow::Open(
        level
            ? fmt::format("現在のカフェレベルでは\nこれ以上拡張できません。\n\n必要カフェレベル：{}", *level)
            : "最大まで拡張されています。"));
    co_return false;
  }
  co_return co_await OfferWiderFloor("{}リルで\n面積を拡張しますか？\nあと{}回拡張できます。",
                                     "所持リルが不足しています。");
}

// From the drawer, the coins are checked first, and the messages are worded differently.
Routine LayoutEdit::WidenFloorFromDrawer() {
  constexpr std::string_view kPoor = "所持金が足りません";
  if (!co_await HasCoins(state::LayoutDraft::ExpansionPrice())) {
    OkWindow::Open(kPoor);
  } else if (state::LayoutDraft::ExpansionsLeft() < 1) {
    OkWindow::Open("拡張できる上限回数に\n達しています");
  } else {
    co_await OfferWiderFloor("{}リルで\n敷地面積を拡張しますか？\nあと{}回拡張できます", kPoor);
  }
}

RoutineOf<bool> LayoutEdit::OfferWiderFloor(fmt::format_string<std::string, int> question,
                                            std::string_view poor) {
  const int price = state::LayoutDraft::ExpansionPrice();
  YesNoWindow& window =
      YesNoWindow::Open(fmt::format(question, base::WithCommas(price), state::LayoutDraft::ExpansionsLeft()));
  if (!co_await SaysYes(window)) co_return false;
  if (!co_await HasCoins(price)) {
    co_await Closed(OkWindow::Open(poor));
    co_return false;
  }
  if (!co_await CafeApi::AddCafeSpace()) co_return false;
  co_await ShowWiderFloor();
  co_return true;
}

Routine LayoutEdit::ShowWiderFloor() {
  const ButtonsHeld held;
  Choose(0);
  Screen_->SetActive(false);
  const CameraHeld still;
  co_await map_->PlayFloorWide();
  TheCueSounds().PlaySe(SeCafe::FloorExtension);
  draft_->Grow();
  map_->Refresh();
  co_await Seconds(0.5f);
  Screen_->SetActive(true);
  map_->Camera().SetEditMode(true);
  Refresh();
}

// --- exchanging furniture that isn't placed ---

// Saves the layout first, so that the player can't exchange furniture that was just placed.
Routine LayoutEdit::BeginExchange() {
  if (draft_->IsChanged() && !(co_await AskToSave() && co_await Save())) co_return;
  Choose(0);
  SetExchange(true);
}

void LayoutEdit::OnEndExchange() {
  if (!IsOccupied()) SetExchange(false);
}

void LayoutEdit::SetExchange(bool is_exchange) {
  if (is_exchange == ExchangeBar_->IsActiveItself()) return;
  if (is_exchange && is_floor_wall_mode_) ChangeWallFloor();
  ExchangeBar_->SetActive(is_exchange);
  Footer_->SetExchange(is_exchange);
}

void LayoutEdit::OnExchange(wire::Id<wire::Furniture> furniture_id) {
  if (ExchangeBar_->IsActiveItself()) StartAlone(Exchange(furniture_id));
}

Routine LayoutEdit::Exchange(wire::Id<wire::Furniture> furniture_id) {
  const state::OwnedFurniture* owned = map_->Plan().FindOwned(furniture_id);
  if (!owned || owned->FreeCount() < 1) {
    OkWindow::Open("この家具は現在配置しているため、\n交換できません。");
    co_return;
  }
  if (!co_await Ask(AskToExchange{furniture_id})) co_return;
  draft_->Accept();  // what was exchanged can't be restored
  Refresh();
}

}  // namespace game
