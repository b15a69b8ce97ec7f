/*
 * Builds the café's map and keeps the state of the layout edit. Show loads the town, takes the
 * floor's origin and the camera's limits from the marks on it, and hands the finished plan to the
 * room. The edit setters only record what is selected, carried or restricted and refresh the room
 * when that changes; EditLookOf turns these records into one look for each piece.
 */
#include "game/cafe_map/cafe_map.h"

#include <string>
#include <utility>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cafe_map/cafe_expansion_effect.h"
#include "game/cafe_map/cafe_fairy.h"
#include "game/cafe_map/cafe_furniture.h"
#include "game/cafe_map/cafe_furniture_look.h"
#include "game/cafe_map/cafe_furniture_squares.h"
#include "game/cafe_map/cafe_map_point.h"
#include "game/cafe_map/cafe_room.h"
#include "game/net/server_line.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/windows/window_panel.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/furnishings.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"

namespace game {
namespace {

const std::string kTown = "cafe/pref_cafe_bg00001";

}  // namespace

COMPONENT(CafeMap)

CafeMap::CafeMap() = default;
// Defined here because deleting the FloorPlan needs its full type, which the header only declares.
CafeMap::~CafeMap() = default;

Routine CafeMap::Show() {
  AssetRef town;
  // There is no way on without the town: each failed load waits for Retry and then tries again.
  while (!(town = co_await TheAssetBundles().GetAssetBundle(kTown, ArtKinds::AssetType::Background)))
    co_await TheServerLine().Retry();
  const state::Player& player = state::ThePlayer();
  const auto& marks = PartOf<CafeMapPoint>(InstantiateAsset(town, kTown, PanelMain_.get()));
  // The plan measures from the starting mark, so the town has to exist before it.
  map_ = std::make_unique<state::FloorPlan>(marks.TransformStartingPoint_->position(),
                                            IsHome() ? player.cafe->furniture : player.visit->furniture);
  Camera_->Init(marks.TransformLeftUp_->position().xy(), marks.TransformRightDown_->position().xy());
  // Comes last, because the room gets this map and may use its plan and camera.
  Room_->Init(*this);
}

bool CafeMap::IsCovered() {
  return WindowPanel::OpenCount() > 0 || ButtonsHeld::Exists();
}

bool CafeMap::IsHome() const {
  return state::ThePlayer().visit->IsHome();
}

void CafeMap::SetFurnitureDish(state::PieceId piece_id, wire::Id<wire::Dish> dish_id) {
  // A piece that the room doesn't have is skipped silently.
  if (auto* piece = Room_->FindPiece(piece_id)) piece->Look().SetDish(dish_id);
}

void CafeMap::SetFurnitureDishByChair(state::PieceId chair_id, wire::Id<wire::Dish> dish_id) {
  const auto chair = map_->FindPiece(chair_id);
  // The dish goes to the chair's partner, not to the chair; an unknown chair changes nothing.
  if (chair) SetFurnitureDish(chair->partner_id, dish_id);
}

void CafeMap::ShowSigns(bool is_shown) {
  for (auto* piece : Room_->object().GetAllBelow<CafeFurnitureLook>()) piece->ShowGuideIcons(is_shown);
}

// --- the layout edit ---

void CafeMap::SetEditMode(bool is_edit) {
  // Set before the refresh, since EditLookOf reads it.
  map_->is_edit_mode = is_edit;
  // Cleared on entering and on leaving, so that no mark from an earlier edit remains.
  selected_ = carried_ = {};
  is_floor_wall_mode_ = false;
  Elsewhere_->SetActive(is_edit);
  Camera_->SetEditMode(is_edit);
  Fairies_->SetEditMode(is_edit);
  Refresh();
}

void CafeMap::Refresh() {
  Room_->Refresh();
}

void CafeMap::SetSelectFurniture(state::PieceId piece_id) {
  // The comparison is with the old value, so selecting the same piece again costs no refresh.
  if (std::exchange(selected_, piece_id) != piece_id) Refresh();
}

void CafeMap::SetCarriedFurniture(state::PieceId piece_id) {
  if (std::exchange(carried_, piece_id) != piece_id) Refresh();
}

void CafeMap::SetEditFloorWallMode(bool is_floor_wall) {
  if (std::exchange(is_floor_wall_mode_, is_floor_wall) != is_floor_wall) Refresh();
}

Object& CafeMap::MarkPlace(wire::Id<wire::Furniture> furniture_id, state::Point square) {
  Object& mark = Instantiate("cafe_map/PlaceMark", &Room_->object());
  mark.SetPosition(map_->GetSquarePosition(square));
  const state::Direction direction = map_->FaceTable(square, state::Direction::Bottom);
  // The two flags are fixed: the mark is green and shows no missing-table icon, whatever the
  // square is like.
  PartOf<CafeFurnitureSquares>(mark).Show(state::FurnitureKind(furniture_id), direction, true, true);
  return mark;
}

WaitFor CafeMap::PlayFloorWide() {
  Camera_->ShowFromAfar();
  TheCueSounds().PlaySe(SeCafe::FxFloorExtensionStep1);
  return CafeExpansionEffect::Play(map_->floor_width, *Room_->object().parent());
}

CafeFurnitureLook::EditLook CafeMap::EditLookOf(const state::FurniturePiece& item) const {
  using enum CafeFurnitureLook::EditLook;
  using state::FurnitureCategory;
  const bool is_of_room =
      item.category == FurnitureCategory::Carpet || item.category == FurnitureCategory::WallPaper;
  // The order of these checks decides. A piece both selected and carried is Carried, and in the
  // floor and wall mode a selected chair is Faint while a selected carpet is Chosen.
  if (!map_->is_edit_mode) return Off;
  if (item.piece_id == carried_) return Carried;
  if (is_floor_wall_mode_ && !is_of_room) return Faint;
  return item.piece_id == selected_ ? Chosen : Normal;
}

}  // namespace game
