#include "game/cafe_map/ui_cafe_map_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/cafe_expansion_effect.h"
#include "game/cafe_map/cafe_fairy.h"
#include "game/cafe_map/cafe_footprint.h"
#include "game/cafe_map/cafe_furniture_sensor_controller.h"
#include "game/cafe_map/cafe_furniture_sensor_view.h"
#include "game/cafe_map/cafe_map_point.h"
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
UICafeMapController::~UICafeMapController() = default;

void UICafeMapController::Init(std::function<void()> when_there) {
  Start([this, when_there]() -> Routine {
    AssetRef town;
    while (!(town = co_await AssetBundleManager::Inst()->GetAssetBundle(
                 kTown, AssetBundleDefine::AssetType::Background)))
      co_await NetManager::Inst().Retry();
    ShowCafe(town);
    if (when_there) when_there();
  });
}

void UICafeMapController::ShowCafe(const AssetRef& town) {
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  const auto& marks = PartOf<CafeMapPoint>(InstantiateAsset(town, kTown, PanelMain_.get()));
  map_ = std::make_unique<state::CafeMapInfo>(
      marks.TransformStartingPoint_->position(),
      IsHome() ? player.cafe_info->furniture : player.visiting_cafe->furniture);
  CameraController_->Init(marks.TransformLeftUp_->position().xy(),
                          marks.TransformRightDown_->position().xy());
  FurnitureView_->Init(*this);
}

bool UICafeMapController::IsHome() const {
  return state::GameDataInfo::Inst().visiting_cafe->IsHome();
}

void UICafeMapController::SetFurnitureDish(uint32_t unique_index, uint64_t dish_id) {
  if (auto* piece = FurnitureView_->GetFurnitureController(unique_index)) piece->View().SetDish(dish_id);
}

void UICafeMapController::SetFurnitureDishByChair(uint32_t chair_id, uint64_t dish_id) {
  const auto chair = map_->GetFurnitureLayout(chair_id);
  if (chair) SetFurnitureDish(chair->pair_unique_index, dish_id);
}

void UICafeMapController::ShowSigns(bool is_shown) {
  for (auto* piece : FurnitureView_->object().GetAllBelow<CafeFurnitureSensorView>())
    piece->ShowGuideIcons(is_shown);
}

// --- the layout edit ---

void UICafeMapController::SetEditMode(bool is_edit) {
  map_->is_edit_mode = is_edit;
  selected_ = carried_ = 0;
  is_floor_wall_mode_ = false;
  Elsewhere_->SetActive(is_edit);
  CameraController_->SetEditMode(is_edit);
  Fairies_->SetEditMode(is_edit);
  Refresh();
}

void UICafeMapController::Refresh() {
  FurnitureView_->Refresh();
}

void UICafeMapController::SetSelectFurniture(uint32_t unique_index) {
  if (std::exchange(selected_, unique_index) != unique_index) Refresh();
}

void UICafeMapController::SetCarriedFurniture(uint32_t unique_index) {
  if (std::exchange(carried_, unique_index) != unique_index) Refresh();
}

void UICafeMapController::SetEditFloorWallMode(bool is_floor_wall) {
  if (std::exchange(is_floor_wall_mode_, is_floor_wall) != is_floor_wall) Refresh();
}

Object& UICafeMapController::MarkPlace(uint64_t furniture_id, state::Point square) {
  Object& mark = Instantiate("cafe_map/PlaceMark", &FurnitureView_->object());
  mark.SetPosition(map_->GetSquarePosition(square));
  const state::Direction direction = map_->FaceTable(square, state::Direction::Bottom);
  PartOf<CafeFootprint>(mark).Show(state::FurnitureBaseData(furniture_id), direction, true, true);
  return mark;
}

WaitFor UICafeMapController::PlayFloorWide() {
  CameraController_->ResetCameraSizeAndPos();
  CueSoundManager::Inst().PlaySe(SeCafe::FxFloorExtensionStep1);
  return CafeExpansionEffect::Play(map_->floor_width, *FurnitureView_->object().parent());
}

CafeFurnitureSensorView::EditLook UICafeMapController::EditLookOf(
    const state::FurnitureLayoutData& item) const {
  using enum CafeFurnitureSensorView::EditLook;
  using state::CafeDefine::FurnitureCategory;
  const bool is_of_room =
      item.category == FurnitureCategory::Carpet || item.category == FurnitureCategory::WallPaper;
  if (!map_->is_edit_mode) return Off;
  if (item.client_unique_id == carried_) return Carried;
  if (is_floor_wall_mode_ && !is_of_room) return Faint;
  return item.client_unique_id == selected_ ? Chosen : Normal;
}

}  // namespace game
