/*
 * Builds the café on show and holds the state of its layout edit. Show loads the town, takes the
 * room's origin and the camera's limits from marks in it, creates map_ from the right furniture
 * records, and only then starts the furniture view, which reads map_. Afterwards the setters
 * change the edit state and call Refresh, and EditLookOf turns that state into a look for each
 * piece. Except for IsHome, the methods here rely on what Show has created.
 */
#include "game/cafe_map/ui_cafe_map_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/cafe_expansion_effect.h"
#include "game/cafe_map/cafe_fairy.h"
#include "game/cafe_map/cafe_footprint.h"
#include "game/cafe_map/cafe_map_point.h"
#include "game/cafe_map/cafe_piece_controller.h"
#include "game/cafe_map/cafe_piece_view.h"
#include "game/cafe_map/ui_cafe_furniture_view.h"
#include "game/net/net_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/furniture_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

const std::string kTown = "cafe/pref_cafe_bg00001";

}  // namespace

COMPONENT(UICafeMapController)

UICafeMapController::UICafeMapController() = default;
// Defined here, where CafeMapInfo is a complete type; the header only declares it, and unique_ptr
// needs the full type to delete it.
UICafeMapController::~UICafeMapController() = default;

Routine UICafeMapController::Show() {
  AssetRef town;
  // An empty result means that the load failed. The loop then waits for Retry and asks again, so
  // the code below always has a town.
  while (!(town = co_await AssetBundleManager::Inst()->GetAssetBundle(
               kTown, AssetBundleDefine::AssetType::Background)))
    co_await NetManager::Inst().Retry();
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  const auto& marks = PartOf<CafeMapPoint>(InstantiateAsset(town, kTown, PanelMain_.get()));
  map_ = std::make_unique<state::CafeMapInfo>(
      marks.TransformStartingPoint_->position(),
      IsHome() ? player.cafe_info->furniture : player.visiting_cafe->furniture);
  CameraController_->Init(marks.TransformLeftUp_->position().xy(),
                          marks.TransformRightDown_->position().xy());
  // Has to come after map_ is set, because Init calls Refresh at once, and that reads MapInfo.
  FurnitureView_->Init(*this);
}

bool UICafeMapController::IsHome() const {
  // Asks the player's records and not map_, so it works before Show has run.
  return state::GameDataInfo::Inst().visiting_cafe->IsHome();
}

void UICafeMapController::SetFurnitureDish(state::PieceId piece_id, wire::Id<wire::Dish> dish_id) {
  if (auto* piece = FurnitureView_->GetPiece(piece_id)) piece->View().SetDish(dish_id);
}

void UICafeMapController::SetFurnitureDishByChair(state::PieceId chair_id, wire::Id<wire::Dish> dish_id) {
  const auto chair = map_->GetPiece(chair_id);
  // The table is the chair's partner. An unknown chair is ignored, as is a partner without a piece
  // on the map.
  if (chair) SetFurnitureDish(chair->partner_id, dish_id);
}

void UICafeMapController::ShowSigns(bool is_shown) {
  for (auto* piece : FurnitureView_->object().GetAllBelow<CafePieceView>()) piece->ShowGuideIcons(is_shown);
}

// --- the layout edit ---

void UICafeMapController::SetEditMode(bool is_edit) {
  map_->is_edit_mode = is_edit;
  // Cleared directly and not through the setters, so that the whole change costs a single Refresh,
  // at the end, when all the edit state is in place.
  selected_ = carried_ = {};
  is_floor_wall_mode_ = false;
  Elsewhere_->SetActive(is_edit);
  CameraController_->SetEditMode(is_edit);
  Fairies_->SetEditMode(is_edit);
  Refresh();
}

void UICafeMapController::Refresh() {
  FurnitureView_->Refresh();
}

void UICafeMapController::SetSelectFurniture(state::PieceId piece_id) {
  // std::exchange stores the new id and returns the old one. Going from 7 to 7 does nothing; from
  // 7 to 0 refreshes, so that the piece can drop its footprint.
  if (std::exchange(selected_, piece_id) != piece_id) Refresh();
}

void UICafeMapController::SetCarriedFurniture(state::PieceId piece_id) {
  if (std::exchange(carried_, piece_id) != piece_id) Refresh();
}

void UICafeMapController::SetEditFloorWallMode(bool is_floor_wall) {
  if (std::exchange(is_floor_wall_mode_, is_floor_wall) != is_floor_wall) Refresh();
}

Object& UICafeMapController::MarkPlace(wire::Id<wire::Furniture> furniture_id, state::Point square) {
  // The mark isn't kept in any list, so Refresh neither moves nor removes it.
  Object& mark = Instantiate("cafe_map/PlaceMark", &FurnitureView_->object());
  mark.SetPosition(map_->GetSquarePosition(square));
  const state::Direction direction = map_->FaceTable(square, state::Direction::Bottom);
  PartOf<CafeFootprint>(mark).Show(state::FurnitureKind(furniture_id), direction, true, true);
  return mark;
}

WaitFor UICafeMapController::PlayFloorWide() {
  CameraController_->ShowWholeCafe();
  CueSoundManager::Inst().PlaySe(SeCafe::FxFloorExtensionStep1);
  return CafeExpansionEffect::Play(map_->floor_width, *FurnitureView_->object().parent());
}

CafePieceView::EditLook UICafeMapController::EditLookOf(const state::FurniturePiece& item) const {
  using enum CafePieceView::EditLook;
  using state::CafeDefine::FurnitureCategory;
  const bool is_of_room =
      item.category == FurnitureCategory::Carpet || item.category == FurnitureCategory::WallPaper;
  if (!map_->is_edit_mode) return Off;
  // The order decides when several apply. A piece that is both selected and carried is Carried,
  // and a selected table in floor and wall mode is Faint, not Chosen.
  if (item.piece_id == carried_) return Carried;
  if (is_floor_wall_mode_ && !is_of_room) return Faint;
  return item.piece_id == selected_ ? Chosen : Normal;
}

}  // namespace game
