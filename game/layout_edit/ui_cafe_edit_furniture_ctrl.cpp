#include "game/layout_edit/ui_cafe_edit_furniture_ctrl.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touches.h"
#include "game/api/cafe_api.h"
#include "game/cafe/cafe_input_manager.h"
#include "game/cafe/map/cafe_camera_controller.h"
#include "game/cafe/map/ui_cafe_map_controller.h"
#include "game/frame/analytics_controller.h"
#include "game/frame/help_page.h"
#include "game/layout_edit/caffe_setting_menu.h"
#include "game/layout_edit/furniture_info_controller.h"
#include "game/layout_edit/furniture_item_clone.h"
#include "game/layout_edit/ui_cafe_edit_purchase_view.h"
#include "game/layout_edit/ui_furniture_exchange_controller.h"
#include "game/purchase/purchase_base.h"
#include "game/startup/cue_sound_manager.h"
#include "game/uikit/answers.h"
#include "game/uikit/input_manager.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/change_cafe_layout.h"

namespace game {
namespace {

using CafeDefine::DialogSkipView;
using CafeDefine::FurnitureCategory;
using CafeDefine::FurnitureErrorType;

// On the screen: let go at or below it, a piece goes back into the list.
constexpr float kBackFromList = -175, kBackFromFloor = -210;

// In the first steps the new chair is all that can be taken: a window that opens now could not be closed.
bool IsOnlyForChair() {
  return TutorialManager::Util::Running<ChangeCafeLayout>() != nullptr;
}

bool IsOfRoom(FurnitureCategory category) {
  return category == FurnitureCategory::Floor || category == FurnitureCategory::Wall ||
         category == FurnitureCategory::Carpet || category == FurnitureCategory::WallPaper;
}

}  // namespace

void UICafeEditFurnitureCtrl::Describe(Description& d) {
  d.Fields<&UICafeEditFurnitureCtrl::HeaderView_, &UICafeEditFurnitureCtrl::FooterView_,
           &UICafeEditFurnitureCtrl::MenuView_, &UICafeEditFurnitureCtrl::Screen_,
           &UICafeEditFurnitureCtrl::Carried_, &UICafeEditFurnitureCtrl::ExchangeInfo_>();
  d.Handlers<&UICafeEditFurnitureCtrl::OnBack, &UICafeEditFurnitureCtrl::OnHelp,
             &UICafeEditFurnitureCtrl::OnGem, &UICafeEditFurnitureCtrl::OnUndo,
             &UICafeEditFurnitureCtrl::OnSave, &UICafeEditFurnitureCtrl::OnSetting,
             &UICafeEditFurnitureCtrl::OnWallFloor, &UICafeEditFurnitureCtrl::OnFloorWide,
             &UICafeEditFurnitureCtrl::OnRotation, &UICafeEditFurnitureCtrl::OnReceipt,
             &UICafeEditFurnitureCtrl::OnReinstate, &UICafeEditFurnitureCtrl::OnInformation,
             &UICafeEditFurnitureCtrl::OnCloseExchange>();
}
COMPONENT(UICafeEditFurnitureCtrl)

void UICafeEditFurnitureCtrl::Create(UICafeMapController& map, uint32_t uniqueIndex,
                                     std::function<void()> didBack) {
  auto& edit = *InstantiateAs<UICafeEditFurnitureCtrl>("Cafe/UI/UI_CafeEditFurniture");
  edit.map_ = map;
  edit.did_back_ = std::move(didBack);
  edit.model_ = std::make_unique<UICafeEditFurnitureModel>(map.MapInfo());
  map.SetEditMode(true);
  edit.FooterView_->Init(*edit.model_);
  edit.HeaderView_->Show({});
  edit.hears_ = {
      map.DidSelectOther.Hear(Bind(&edit, &UICafeEditFurnitureCtrl::OnSelect)),
      map.DidDrag.Hear(Bind(&edit, &UICafeEditFurnitureCtrl::OnDragPiece)),
      edit.FooterView_->DidTake.Hear(Bind(&edit, &UICafeEditFurnitureCtrl::OnTakeNew)),
      edit.FooterView_->DidExchange.Hear(Bind(&edit, &UICafeEditFurnitureCtrl::OnExchange)),
      edit.FooterView_->DidLongPress.Hear(Bind(&edit, &UICafeEditFurnitureCtrl::ShowInformation)),
  };
  edit.Choose(uniqueIndex);
  if (auto* step = TutorialManager::Util::Running<ChangeCafeLayout>()) edit.PrepareTutorial(*step);
}

void UICafeEditFurnitureCtrl::PrepareTutorial(ChangeCafeLayout& step) {
  auto mark = std::make_shared<Ref<Object>>();
  step.HowToFunitureHighlight = [map = map_, mark] {
    if (map) *mark = map->MarkPlace(ChangeCafeLayout::TargetChairId(), ChangeCafeLayout::kSquare);
  };
  step.HowToFunitureHighlightOff = [mark] {
    if (*mark) (*mark)->Destroy();
  };
}

void UICafeEditFurnitureCtrl::Begin(Routine flow) {
  if (!flow_.IsRunning()) flow_ = Start(std::move(flow));
}

void UICafeEditFurnitureCtrl::Leave() {
  map_->SetEditMode(false);
  object().Destroy();
  did_back_();
}

void UICafeEditFurnitureCtrl::Refresh() {
  map_->Refresh();
  FooterView_->UpdateList();
  HeaderView_->Show(model_->TotalCost());
  Choose(chosen_);
}

// --- choosing ---

void UICafeEditFurnitureCtrl::Choose(uint32_t uniqueIndex) {
  const auto item = map_->MapInfo().GetFurnitureLayout(uniqueIndex);
  if (item && std::exchange(chosen_, uniqueIndex) != uniqueIndex)
    before_ = {item->PlacePoint, item->Direction};
  if (!item) chosen_ = 0;
  map_->SetSelectFurniture(chosen_);
  MenuView_->SetShowMenu(*map_, item.get());
}

void UICafeEditFurnitureCtrl::OnSelect(uint32_t uniqueIndex) {
  if (IsOnlyForChair() || flow_.IsRunning() || ExchangeInfo_->IsActiveItself()) return;
  Choose(uniqueIndex == chosen_ ? 0 : uniqueIndex);
}

void UICafeEditFurnitureCtrl::OnRotation() {
  if (flow_.IsRunning()) return;
  if (map_->MapInfo().ChangeDirectionFurniture(chosen_) == Direction::None)
    return ShowError(FurnitureErrorType::RotateUnable);
  Refresh();
}

void UICafeEditFurnitureCtrl::OnReinstate() {
  if (flow_.IsRunning()) return;
  map_->MapInfo().MoveFurniture(chosen_, before_.square, before_.direction);
  Refresh();
}

void UICafeEditFurnitureCtrl::OnInformation() {
  if (const auto item = map_->MapInfo().GetFurnitureLayout(chosen_)) ShowInformation(item->FurnitureId);
}

void UICafeEditFurnitureCtrl::ShowInformation(uint64_t furnitureId) {
  if (IsOnlyForChair()) return;
  Begin([](uint64_t id) -> Routine { co_await Ask<FurnitureInfoController>(id); }(furnitureId));
}

// --- carrying ---

void UICafeEditFurnitureCtrl::OnTakeNew(uint64_t furnitureId, Vec2 place) {
  if (ExchangeInfo_->IsActiveItself()) return;
  Begin(Carry({.kind = FurnitureBaseData(furnitureId), .place = place}));
}

void UICafeEditFurnitureCtrl::OnDragPiece(uint32_t uniqueIndex) {
  const auto item = map_->MapInfo().GetFurnitureLayout(uniqueIndex);
  if (IsOnlyForChair() || flow_.IsRunning() || ExchangeInfo_->IsActiveItself() || !item) return;
  const Vec2 square = map_->MapInfo().GetSquarePosition(item->PlacePoint).xy();
  const View eye = map_->CameraCtrl().Get<Camera>()->view();
  Choose(uniqueIndex);
  Begin(Carry({*item, uniqueIndex, item->Direction, View::OfScreen().ToWorld(eye.ToPixel(square))}));
}

// From the touch that takes the piece to that which lets it go. The list ducks away, unless the piece is
// brought back to it.
Routine UICafeEditFurnitureCtrl::Carry(Taken taken) {
  const int finger = TheTouch().finger;
  const bool is_new = taken.unique_index == 0;
  const float back = is_new ? kBackFromList : kBackFromFloor;
  // It rises by a square, so that the finger doesn't hide it.
  const Vec2 rise{0, CafeMapGeometry::SquareHeight / map_->CameraCtrl().CameraOrthographicSize()};
  const Vec2 hold = taken.place + rise - View::OfScreen().ToWorld(TheTouch().began);

  TutorialManager::Util::SetStopper(false);
  has_left_game_ = false;
  MenuView_->object().SetActive(false);
  map_->SetCarriedFurniture(taken.unique_index);
  map_->SetEditFloorWallMode(is_floor_wall_mode_ || IsOfRoom(taken.kind.Category));
  auto& figure = *InstantiateAs<FurnitureItemClone>("Cafe/Object/FurnitureItemClone", Carried_.get());
  figure.Init(*map_, taken.kind);

  Spot spot{.direction = taken.direction};
  Vec2 place;
  bool was_over_the_room = false;
  while (true) {
    const Touch* touch = TheInput().Find(finger);
    if (touch) place = View::OfScreen().ToWorld(touch->position) + hold;
    spot = model_->FindSpot(taken.kind, taken.unique_index, figure.OnMap(place), spot.direction);
    figure.Show(place, spot);
    was_over_the_room |= place.y > back;
    FooterView_->SetViewFooter(place.y > back || !was_over_the_room);
    const bool is_held =
        touch && touch->phase != Touch::Phase::Ended && touch->phase != Touch::Phase::Cancelled;
    if (!is_held || has_left_game_) break;
    co_await NextFrame();
  }

  figure.object().DestroyNow();
  map_->SetCarriedFurniture(0);
  map_->SetEditFloorWallMode(is_floor_wall_mode_);
  FooterView_->SetViewFooter(false);
  if (place.y > back) {
    PutDown(taken, spot);
  } else if (!is_new) {
    co_await PutAway(taken.unique_index);
  }
  Refresh();
}

void UICafeEditFurnitureCtrl::PutDown(const Taken& taken, const Spot& spot) {
  // In the first steps only the one chair goes to its one place.
  if (auto* step = TutorialManager::Util::Running<ChangeCafeLayout>()) {
    const bool is_right = taken.kind.FurnitureId == ChangeCafeLayout::TargetChairId() &&
                          spot.square == ChangeCafeLayout::kSquare && spot.error == FurnitureErrorType::None;
    if (!is_right) return;
    step->IsFunitureWaitPlace = false;
  }
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::PutFurniture);
  CafeMapInfo& map = map_->MapInfo();
  if (spot.error != FurnitureErrorType::None) return ShowError(spot.error);
  if (taken.unique_index != 0)
    return void(map.MoveFurniture(taken.unique_index, spot.square, spot.direction));
  const uint32_t placed = map.NextUniqueIndex();
  model_->Place(taken.kind, spot);
  Choose(placed);
}

void UICafeEditFurnitureCtrl::OnReceipt() {
  Begin([](UICafeEditFurnitureCtrl* edit) -> Routine {
    co_await edit->PutAway(edit->chosen_);
    edit->Refresh();
  }(this));
}

Routine UICafeEditFurnitureCtrl::PutAway(uint32_t uniqueIndex) {
  const auto item = map_->MapInfo().GetFurnitureLayout(uniqueIndex);
  if (!item) co_return;
  if (model_->HoldsDishes(*item)) {
    const std::string_view question =
        item->Category == FurnitureCategory::Stove
            ? "コンロを収納すると、調理中・予約中の料理がキャンセルされます。よろしいですか？"
            : "配膳台を収納すると、配膳中の料理が寄付されます。よろしいですか？";
    if (!co_await AnswerForGood(DialogSkipView::DishDonateWithFurnitureStoraging, question, false)) co_return;
  }
  map_->MapInfo().RemoveFurnitureLayout(uniqueIndex);
}

void UICafeEditFurnitureCtrl::ShowError(FurnitureErrorType error) {
  switch (error) {
    case FurnitureErrorType::RotateUnable:
      UIDialog_Yes::Open("ここでは家具の向きを変更できません。");
      break;
    case FurnitureErrorType::PutUnableBySpace:
      UIDialog_Yes::Open("現在の床面積ではこれ以上配置できません。");
      break;
    case FurnitureErrorType::TablePutUnableByLevel:
    case FurnitureErrorType::StovePutUnableByLevel:
    case FurnitureErrorType::CateringTablePutUnableByLevel: {
      const auto level = UICafeEditFurnitureModel::LevelFor(error);
      UIDialog_Yes::Open(
          level ? fmt::format("現在のカフェレベルでは\nこれ以上配置できません。\n\n必要カフェレベル：{}",
                              *level)
                : "最大まで配置されています。");
      break;
    }
    default:
      FurnitureSetUnable::Open();
  }
}

// --- leaving ---

void UICafeEditFurnitureCtrl::OnBack() {
  if (flow_.IsRunning()) return;
  model_->IsChanged() ? OnSave() : Leave();
}

void UICafeEditFurnitureCtrl::OnHelp() {
  if (!flow_.IsRunning()) OpenHelp(wire::SymbolDefine::HelpCategory::IsRedecorate);
}

void UICafeEditFurnitureCtrl::OnGem() {
  if (!flow_.IsRunning()) PurchaseBase::CreateAsync(false, Bind(this, &UICafeEditFurnitureCtrl::Refresh));
}

Routine UICafeEditFurnitureCtrl::Undo() {
  if (!co_await Answer(UIDialog_YesNo::Open("保存した状態に戻しますか？", false))) co_return;
  model_->ResetFurniture();
  Leave();
}

// Who doesn't keep the new layout leaves it behind.
Routine UICafeEditFurnitureCtrl::Finish() {
  if (!co_await AskToSave()) {
    model_->ResetFurniture();
  } else if (!co_await Save()) {
    co_return;
  }
  Leave();
}

WaitForCall<bool> UICafeEditFurnitureCtrl::AskToSave() {
  constexpr std::string_view kQuestion = "現在の家具配置を保存しますか？";
  if (TutorialManager::Util::Running<ChangeCafeLayout>()) {
    return Answer(UIDialog_YesNo::Open(kQuestion, false).SetCheckBox(false, false));
  }
  return AnswerForGood(DialogSkipView::SaveFurnitureLayout, kQuestion, false);
}

// False: the edit goes on as it was.
RoutineOf<bool> UICafeEditFurnitureCtrl::Save() {
  using AnalyticsController::SpendCategory;
  const auto cost = model_->TotalCost();
  if ((cost.coin > 0 || cost.gem > 0) && !co_await MayPay()) co_return false;
  if (TutorialManager::Util::IsExecuting()) {
    GameDataInfo::Inst().CafeInfo->Furniture->TutorialUpdateDeploy(true);
  } else {
    const CafeMapInfo& map = map_->MapInfo();
    if (!co_await CafeApi::Save(map.FloorId, map.WallId, model_->Moved(), model_->Added(), model_->Deleted()))
      co_return false;
    if (cost.coin > 0) AnalyticsController::SendSpend(SpendCategory::Lil, "家具購入");
    if (cost.gem > 0) AnalyticsController::SendSpend(SpendCategory::Jewel, "家具購入");
  }
  model_->Accept();
  Refresh();
  co_return true;
}

RoutineOf<bool> UICafeEditFurnitureCtrl::MayPay() {
  if (!co_await Ask<UICafeEditPurchaseView>(model_->GetPurchaceList(), model_->TotalCost())) co_return false;
  const auto [coin, gem] = model_->TotalCost();
  if (GameDataInfo::Inst().User->UserStatus.Gem() < gem) {
    UIDialog_Yes::Open("ジュエルが不足しています。");
    co_return false;
  }
  if (!co_await HasCoins(coin)) {
    UIDialog_Yes::Open("リルが不足しています。");
    co_return false;
  }
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::BuyFurniture);
  co_return true;
}

// What guests have paid is only an estimate here, and the server refuses who has less.
RoutineOf<bool> UICafeEditFurnitureCtrl::HasCoins(int64_t coins) {
  const UserInfo::Status& player = GameDataInfo::Inst().User->UserStatus;
  if (player.Coin < coins) co_return false;
  if (!TutorialManager::Util::IsExecuting()) co_await CafeApi::Sync(true);
  co_return player.Coin >= coins;
}

// --- the room ---

void UICafeEditFurnitureCtrl::OnWallFloor() {
  if (!IsOnlyForChair() && !flow_.IsRunning()) ChangeWallFloor();
}

void UICafeEditFurnitureCtrl::ChangeWallFloor() {
  is_floor_wall_mode_ = !is_floor_wall_mode_;
  Choose(0);
  map_->SetEditFloorWallMode(is_floor_wall_mode_);
}

Routine UICafeEditFurnitureCtrl::ChooseSetting() {
  switch (co_await Ask<CaffeSettingMenu>()) {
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

// A larger floor is paid at once, and stays whatever becomes of the furniture.
Routine UICafeEditFurnitureCtrl::WidenFloor() {
  const int more = UICafeEditFurnitureModel::CafeExtensionCount();
  const int price = UICafeEditFurnitureModel::CafeExtensionCoin();
  if (more < 1) {
    const auto level = UICafeEditFurnitureModel::LevelFor(FurnitureErrorType::PutUnableBySpace);
    UIDialog_Yes::Open(
        level
            ? fmt::format("現在のカフェレベルでは\nこれ以上拡張できません。\n\n必要カフェレベル：{}", *level)
            : "最大まで拡張されています。");
    co_return;
  }
  const std::string question =
      fmt::format("{}リルで\n面積を拡張しますか？\nあと{}回拡張できます。", price, more);
  if (!co_await Answer(UIDialog_YesNo::Open(question, false))) co_return;
  if (!co_await HasCoins(price)) {
    UIDialog_Yes::Open("所持リルが不足しています。");
    co_return;
  }
  if (co_await CafeApi::AddCafeSpace()) co_await ShowWiderFloor();
}

Routine UICafeEditFurnitureCtrl::ShowWiderFloor() {
  const ButtonsHeld held;
  Choose(0);
  Screen_->SetActive(false);
  CafeInputManager::TryLockCamera();
  co_await Called([this](auto is_thickest) { map_->PlayFloorWide(is_thickest); });
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FloorExtension);
  model_->Grow();
  map_->Refresh();
  co_await Seconds(1);
  Screen_->SetActive(true);
  CafeInputManager::TryUnlockCamera();
  map_->CameraCtrl().SetEditMode(true);
  Refresh();
}

// --- exchange: what isn't placed is traded in ---

// It begins with a saved layout, so that nobody gives away what he has just placed.
Routine UICafeEditFurnitureCtrl::BeginExchange() {
  if (model_->IsChanged() && !(co_await AskToSave() && co_await Save())) co_return;
  Choose(0);
  ExchangeInfo_->SetActive(true);
  FooterView_->SetChangeItemMode(true);
}

void UICafeEditFurnitureCtrl::OnCloseExchange() {
  if (flow_.IsRunning()) return;
  ExchangeInfo_->SetActive(false);
  FooterView_->SetChangeItemMode(false);
}

void UICafeEditFurnitureCtrl::OnExchange(uint64_t furnitureId) {
  if (ExchangeInfo_->IsActiveItself()) Begin(Exchange(furnitureId));
}

Routine UICafeEditFurnitureCtrl::Exchange(uint64_t furnitureId) {
  const FurnitureData* owned = map_->MapInfo().GetFurniture(furnitureId);
  if (!owned || owned->LeastCount() < 1) {
    UIDialog_Yes::Open("この家具は現在配置しているため、\n交換できません。");
    co_return;
  }
  if (!co_await Ask<UIFurnitureExchangeController>(furnitureId)) co_return;
  model_->Accept();  // nothing brings back what was given away
  Refresh();
}

}  // namespace game
