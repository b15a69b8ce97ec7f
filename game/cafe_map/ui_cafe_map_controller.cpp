#include "game/cafe_map/ui_cafe_map_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/asset_template.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cafe_map/cafe_expansion_effect.h"
#include "game/cafe_map/cafe_fairy.h"
#include "game/cafe_map/cafe_footprint.h"
#include "game/cafe_map/cafe_furniture_sensor_ctrl.h"
#include "game/cafe_map/cafe_furniture_sensor_view.h"
#include "game/cafe_map/cafe_map_point.h"
#include "game/cafe_map/ui_cafe_furniture_view.h"
#include "game/net/net_manager.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

const std::string kTown = "cafe/pref_cafe_bg00001";

}  // namespace

COMPONENT(UICafeMapController)

UICafeMapController::UICafeMapController() = default;
UICafeMapController::~UICafeMapController() = default;

void UICafeMapController::Describe(Description& d) {
  d.Fields<&UICafeMapController::PanelMain_, &UICafeMapController::CameraController_,
           &UICafeMapController::FurnitureView_, &UICafeMapController::Fairies_,
           &UICafeMapController::Elsewhere_>();
  d.Handlers<&UICafeMapController::OnTouchAnotherArea>();
}

void UICafeMapController::Init(std::function<void()> didInitFinish) {
  const auto did_load = [this, didInitFinish](const AssetRef& town) {
    if (town) {
      ShowCafe(town);
      if (didInitFinish) didInitFinish();
      return;
    }
    NetManager::Inst().ConfirmRetry(Guard(this, [this, didInitFinish](bool retry) {
      if (retry) Init(didInitFinish);
    }));
  };
  AssetBundleManager::Inst()->GetAssetBundle(kTown, AssetBundleDefine::AssetType::background,
                                             Guard(this, did_load));
}

void UICafeMapController::ShowCafe(const AssetRef& town) {
  const GameDataInfo& player = GameDataInfo::Inst();
  const auto& marks = PartOf<CafeMapPoint>(InstantiateAsset(town, kTown, PanelMain_.get()));
  map_ =
      std::make_unique<CafeMapInfo>(marks.TransformStartingPoint->position(),
                                    IsHome() ? player.CafeInfo->Furniture : player.VisittingCafe->Funiture);
  CameraController_->Init(marks.TransformLeftUp->position().xy(), marks.TransformRightDown->position().xy());
  FurnitureView_->Init(*this);
}

bool UICafeMapController::IsHome() const {
  return GameDataInfo::Inst().VisittingCafe->IsHome();
}

void UICafeMapController::SetFurnitureCuisine(uint32_t uniqueIndex, uint64_t dishId) {
  if (auto* piece = FurnitureView_->GetFurnitureCtrl(uniqueIndex)) piece->View().SetDish(dishId);
}

void UICafeMapController::SetFurnitureCuisineByChair(uint32_t chairId, uint64_t dishId) {
  const auto chair = map_->GetFurnitureLayout(chairId);
  if (chair) SetFurnitureCuisine(chair->PairUniqueIndex, dishId);
}

// --- the layout edit ---

void UICafeMapController::SetEditMode(bool isEdit) {
  map_->IsEditMode = isEdit;
  selected_ = carried_ = 0;
  is_floor_wall_mode_ = false;
  Elsewhere_->SetActive(isEdit);
  CameraController_->SetEditMode(isEdit);
  Fairies_->SetEditMode(isEdit);
  Refresh();
}

void UICafeMapController::Refresh() {
  FurnitureView_->Refresh();
}

void UICafeMapController::SetSelectFurniture(uint32_t uniqueIndex) {
  if (std::exchange(selected_, uniqueIndex) != uniqueIndex) Refresh();
}

void UICafeMapController::SetCarriedFurniture(uint32_t uniqueIndex) {
  if (std::exchange(carried_, uniqueIndex) != uniqueIndex) Refresh();
}

void UICafeMapController::SetEditFloorWallMode(bool isFloorWall) {
  if (std::exchange(is_floor_wall_mode_, isFloorWall) != isFloorWall) Refresh();
}

Object& UICafeMapController::MarkPlace(uint64_t furnitureId, Point square) {
  Object& mark = Instantiate("Cafe/Object/PlaceMark", &FurnitureView_->object());
  mark.SetPosition(map_->GetSquarePosition(square));
  const Direction direction = map_->FaceTable(square, Direction::Bottom);
  PartOf<CafeFootprint>(mark).Show(FurnitureBaseData(furnitureId), direction, true, true);
  return mark;
}

void UICafeMapController::PlayFloorWide(std::function<void()> isThickest) {
  CameraController_->ResetCameraSizeAndPos();
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FxFloorExt_step1);
  CafeExpansionEffect::Play(map_->UserReleaseHorizontal, *FurnitureView_->object().parent(),
                            std::move(isThickest));
}

CafeFurnitureSensorView::EditLook UICafeMapController::EditLookOf(const FurnitureLayoutData& item) const {
  using enum CafeFurnitureSensorView::EditLook;
  using CafeDefine::FurnitureCategory;
  const bool is_of_room =
      item.Category == FurnitureCategory::Carpet || item.Category == FurnitureCategory::WallPaper;
  if (!map_->IsEditMode) return Off;
  if (item.ClientUniqueId == carried_) return Carried;
  if (is_floor_wall_mode_ && !is_of_room) return Faint;
  return item.ClientUniqueId == selected_ ? Chosen : Normal;
}

}  // namespace game
