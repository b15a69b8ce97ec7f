/*
 * Mirrors the floor plan in scene objects: tiles for the floor and the walls, and CafeFurniture
 * for the placed records. Init stores the map first, because every step of Refresh reads it, and
 * then listens for dishes and help points. Refresh does the room, then the furniture, then the
 * guide icons, which are chosen from the pieces that exist by then. A piece with a new state
 * triggers that choice again through on_change_state, while OnFrame only moves the icons.
 */
#include "game/cafe_map/cafe_room.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <optional>
#include <string_view>
#include <utility>

#include "engine/draw/widget.h"
#include "engine/object/description.h"
#include "engine/object/easing.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touch_area.h"
#include "game/cafe_map/cafe_furniture.h"
#include "game/cafe_map/cafe_furniture_look.h"
#include "game/cafe_map/cafe_furniture_picture.h"
#include "game/cafe_map/cafe_map.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace game {
namespace {

// The seconds are for one way, up or down, so a full swing takes 1.6. The icons go from 5 below
// their middle to 5 above it.
constexpr float kSwingSeconds = 0.8f, kSwingHeight = 5;

}  // namespace

COMPONENT(CafeRoom)

void CafeRoom::Init(CafeMap& map) {
  map_ = map;
  Refresh();
  const state::Player& data = state::ThePlayer();
  hears_dishes_ = data.cafe->did_change_dishes.Hear(Bind(this, &CafeRoom::ShowDishes));
  hears_help_ = data.user->status.did_help_count_update.Hear(Bind(this, &CafeRoom::ShowHelpIcon));
}

void CafeRoom::Refresh() {
  ShowRoom();
  ShowFurniture();
  UpdateGuideIcons();
}

// --- the room ---

void CafeRoom::ShowRoom() {
  const state::FloorPlan& map = map_->Plan();
  const auto show = [](Tiles& tiles, const std::vector<Vec2>& places, std::string_view layout, Object& parent,
                       wire::Id<wire::Furniture> look, state::Direction direction) {
    // Creates only the tiles that are missing and reuses the others. With 20 tiles and 24 places,
    // 4 are added, and then all 24 get their place and look.
    while (tiles.size() < places.size())
      tiles.emplace_back(Instantiate(layout, &parent).GetBelow<CafeFurniturePicture>());
    for (size_t i = 0; i < tiles.size(); ++i) {
      tiles[i]->object().SetPosition(places[i]);
      tiles[i]->Show(look, direction);
    }
  };
  FloorRoot_->parent()->SetPosition(map.starting_point);
  show(floor_, map.GetFloorTiles(), "cafe_map/FloorSquare", *FloorRoot_, map.floor_id,
       state::Direction::Bottom);
  show(right_wall_, map.GetRightWall(), "cafe_map/WallSquare", object(), map.wall_id,
       state::Direction::Bottom);
  show(left_wall_, map.GetLeftWall(), "cafe_map/WallSquare", object(), map.wall_id, state::Direction::Right);

  ShopFront_->SetPosition(map.GetShopWindowPosition());
  ShopFront_->SetAlpha(map.is_edit_mode ? 0.5f : 1);  // so that furniture behind it can be seen and taken
  for (Widget* widget : ShopFront_->GetAllBelow<Widget>()) widget->SetDepth(map.GetShopWindowDepth());
  for (TouchArea* area : ShopFront_->GetAllBelow<TouchArea>()) {
    area->SetDepth(map.GetShopWindowDepth());
    area->SetEnabled(map_->IsHome() && !map.is_edit_mode);
  }
}

// --- furniture ---

void CafeRoom::ShowFurniture() {
  const state::FurniturePieces& items = map_->Plan().PlacedFurniture();
  // Matches by the record's address, not by its id. If a record was replaced by a new object with
  // the same id, the old piece goes here and the loop below creates one for the new record. This
  // must come first, or FindPiece would find the old piece and keep it.
  std::erase_if(furniture_, [&](const Ref<CafeFurniture>& piece) {
    const bool stays =
        std::ranges::any_of(items, [&](const auto& item) { return item.get() == &piece->Record(); });
    if (!stays) piece->object().Destroy();
    return !stays;
  });
  for (const auto& item : items) {
    CafeFurniture* piece = FindPiece(item->piece_id);
    if (piece) {
      piece->Place();
      continue;
    }
    piece = InstantiateAs<CafeFurniture>("cafe_map/CafeFurniture", &object());
    piece->object().SetName(fmt::format("Furniture_{:06}", item->piece_id));
    piece->Init(*map_, item);
    piece->on_change_state.Add(Bind(this, &CafeRoom::UpdateGuideIcons));
    furniture_.emplace_back(piece);
  }
}

CafeFurniture* CafeRoom::FindPiece(state::PieceId piece_id) const {
  const auto piece = std::ranges::find_if(
      furniture_, [&](const auto& piece) { return piece->Record().piece_id == piece_id; });
  return piece == furniture_.end() ? nullptr : piece->get();
}

void CafeRoom::ShowDishes(state::PieceId piece_id) {
  if (auto* piece = FindPiece(piece_id)) piece->ShowDishes();
}

void CafeRoom::ShowHelpIcon() {
  for (const auto& piece : furniture_) piece->ShowHelpIcon();
}

// --- icons for what to do next ---

// Over every finished dish, but only over the first free stove and the first free tray.
void CafeRoom::UpdateGuideIcons() {
  using enum CafeFurnitureContents::KitchenState;
  const bool can_act = map_->IsHome() && !map_->Plan().is_edit_mode;
  bool has_free_stove = false, has_free_counter = false;
  // std::exchange runs only if the state before it matches, and returns whether such a piece came
  // earlier. Of two free stoves and a finished one, the first free stove and the finished one get
  // icons. "First" means the order in furniture_, where new pieces go to the end.
  for (const auto& piece : furniture_) {
    const auto state = piece->State();
    const bool is_shown = state == Finished || (state == FreeStove && !std::exchange(has_free_stove, true)) ||
                          (state == EmptyTray && !std::exchange(has_free_counter, true));
    piece->Look().SetGuideIcon(is_shown && can_act ? std::optional(state) : std::nullopt);
  }
}

void CafeRoom::OnFrame(float delta) {
  swing_ = std::fmod(swing_ + delta, 2 * kSwingSeconds);
  const float part = swing_ / kSwingSeconds;
  // Quick at the bottom and slow at the top. After 0.4 seconds part is 0.5, height about 0.71 and
  // the offset about 2.1; on the way down, at 1.2 seconds, it is about 2.1 again.
  const float height = part < 1 ? ease::SineOut(part) : 1 - ease::SineIn(part - 1);
  for (const auto& piece : furniture_) piece->Look().MoveGuideIcon((2 * height - 1) * kSwingHeight);
}

}  // namespace game
