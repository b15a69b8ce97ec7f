/*
 * Turns the map's records into tiles and furniture objects, and passes news on to the pieces.
 * Refresh compares the records with what is already there, so it can be called again after any
 * change; it needs map_, which Init therefore sets first. Dish events go to the one piece they
 * name, help points to all. Pieces answer through on_change_state, which leads back to
 * SetGuideIcon, the one place that decides which of them carry an icon.
 */
#include "game/cafe_map/ui_cafe_furniture_view.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>

#include "engine/draw/widget.h"
#include "engine/object/description.h"
#include "engine/object/easing.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_piece_controller.h"
#include "game/cafe_map/cafe_piece_view.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {
namespace {

constexpr float kSwingSeconds = 0.8f, kSwingHeight = 5;

}  // namespace

COMPONENT(UICafeFurnitureView)

void UICafeFurnitureView::Init(UICafeMapController& map) {
  map_ = map;
  Refresh();
  const state::GameDataInfo& data = state::GameDataInfo::Inst();
  hears_dishes_ = data.cafe_info->did_change_dishes.Hear(Bind(this, &UICafeFurnitureView::OnDishEvent));
  hears_help_ = data.user->user_status.did_help_count_update.Hear(
      Bind(this, &UICafeFurnitureView::WhenUpdateHelpCount));
}

void UICafeFurnitureView::Refresh() {
  ShowRoom();
  ShowFurniture();
  SetGuideIcon();
}

// --- the room ---

void UICafeFurnitureView::ShowRoom() {
  const state::CafeMapInfo& map = map_->MapInfo();
  const auto show = [](Tiles& tiles, const std::vector<Vec2>& places, std::string_view layout, Object& parent,
                       uint64_t look, state::Direction direction) {
    while (tiles.size() < places.size())
      tiles.emplace_back(Instantiate(layout, &parent).GetBelow<CafeFurniturePicture>());
    // Goes over the old tiles too, because floor_id or wall_id can change while the number of
    // tiles stays the same.
    for (size_t i = 0; i < tiles.size(); ++i) {
      tiles[i]->object().SetPosition(places[i]);
      tiles[i]->Show(look, direction);
    }
  };
  FloorRoot_->parent()->SetPosition(map.starting_point);
  show(floor_, map.GetFloorTiles(), "cafe_map/Floor_{0}", *FloorRoot_, map.floor_id,
       state::Direction::Bottom);
  show(right_wall_, map.GetRightWall(), "cafe_map/Wall_{0}", object(), map.wall_id, state::Direction::Bottom);
  show(left_wall_, map.GetLeftWall(), "cafe_map/Wall_{0}", object(), map.wall_id, state::Direction::Right);

  ShopWindow_->SetPosition(map.GetShopWindowPosition());
  ShopWindow_->SetAlpha(map.is_edit_mode ? 0.5f : 1);  // so that furniture behind it can be seen and taken
  for (Widget* widget : ShopWindow_->GetAllBelow<Widget>()) widget->SetDepth(map.GetShopWindowDepth());
  for (TouchArea* area : ShopWindow_->GetAllBelow<TouchArea>()) {
    area->SetDepth(map.GetShopWindowDepth());
    // The window reacts to touches only at home and outside the layout edit.
    area->SetEnabled(map_->IsHome() && !map.is_edit_mode);
  }
}

// --- furniture ---

void UICafeFurnitureView::ShowFurniture() {
  const state::FurniturePieces& items = map_->MapInfo().PlacedFurniture();
  // A piece stays only if its very record object is still placed; an equal id isn't enough.
  // GetPiece below goes by id, so pieces with outdated records have to be gone before the second
  // loop.
  std::erase_if(furniture_, [&](const Ref<CafePieceController>& piece) {
    const bool stays =
        std::ranges::any_of(items, [&](const auto& item) { return item.get() == &piece->LayoutData(); });
    if (!stays) piece->object().Destroy();
    return !stays;
  });
  for (const auto& item : items) {
    CafePieceController* piece = GetPiece(item->piece_id);
    if (piece) {
      // Called for each piece that stays, moved or not, since the map controller also calls
      // Refresh when only the selection or the edit mode has changed.
      piece->Place();
      continue;
    }
    piece = InstantiateAs<CafePieceController>("cafe_map/Furniture_{0}", &object());
    piece->object().SetName(fmt::format("Furniture_{:06}", item->piece_id));
    piece->Init(*map_, item);
    // A new state on one piece can matter to another: when the first free stove starts to cook,
    // the icon passes to the next free one. So the choice is made anew for all.
    piece->on_change_state.Add(Bind(this, &UICafeFurnitureView::SetGuideIcon));
    furniture_.emplace_back(piece);
  }
}

CafePieceController* UICafeFurnitureView::GetPiece(state::PieceId piece_id) const {
  const auto piece = std::ranges::find_if(
      furniture_, [&](const auto& piece) { return piece->LayoutData().piece_id == piece_id; });
  return piece == furniture_.end() ? nullptr : piece->get();
}

void UICafeFurnitureView::OnDishEvent(state::PieceId piece_id) {
  // Ids without a piece on the map are ignored.
  if (auto* piece = GetPiece(piece_id)) piece->OnDishEvent();
}

void UICafeFurnitureView::WhenUpdateHelpCount() {
  // The count is the player's and the event names no piece, so all are told.
  for (const auto& piece : furniture_) piece->WhenUpdateHelpCount();
}

// --- icons for what to do next ---

// Over every finished dish, but only over the first free stove and the first free counter.
void UICafeFurnitureView::SetGuideIcon() {
  using enum CafePieceModel::SensorState;
  bool has_free_stove = false, has_free_counter = false;
  for (const auto& piece : furniture_) {
    const auto state = piece->State();
    const bool is_shown = state == CookDone || (state == CookAble && !std::exchange(has_free_stove, true)) ||
                          (state == TrayAble && !std::exchange(has_free_counter, true));
    // Pieces that aren't chosen get nullopt, which takes away an icon from an earlier call.
    piece->View().SetGuideIcon(is_shown && map_->IsHome() ? std::optional(state) : std::nullopt);
  }
}

void UICafeFurnitureView::OnFrame(float delta) {
  // The remainder keeps swing_ below 1.6 and therefore part below 2, as the two branches below
  // expect.
  swing_ = std::fmod(swing_ + delta, 2 * kSwingSeconds);
  const float part = swing_ / kSwingSeconds;
  // Both branches give 1 where part is 1, so there is no jump at the top, where the offset is 5.
  // At 1.6 seconds swing_ wraps to 0, and the offset is -5 again.
  const float height = part < 1 ? ease::SineOut(part) : 1 - ease::SineIn(part - 1);
  // One height serves all pieces, so the icons swing in step and a new one joins in at the current
  // height.
  for (const auto& piece : furniture_) piece->View().MoveGuideIcon((2 * height - 1) * kSwingHeight);
}

}  // namespace game
