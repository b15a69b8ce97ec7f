/*
 * Runs the screen on which the player rearranges the café's furniture. Create lays it over the
 * map, makes the model that holds the pending changes and connects the map and the footer to its
 * handlers. Longer steps such as Undo, Finish and Save are routines that wait for dialogs and the
 * server, and flow_ holds the one that Begin has started. Leaving with changes leads through a
 * question, then either a reset of the model or a check of the player's means and a save.
 */
#include "game/layout_edit/ui_cafe_edit_furniture_ctrl.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cafe_api.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/frame/help_page.h"
#include "game/layout_edit/ui_cafe_edit_purchase_view.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/purchase_base.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/change_cafe_layout.h"

namespace game {

using CafeDefine::DialogSkipView;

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
  // The model comes before FooterView_->Init, which takes it by reference, and before the first
  // Choose.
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

// Gives the tutorial step two callbacks that share one marker: the first stores it, the second
// destroys it if there is one. The marker is in a shared_ptr because it must outlive this call.
// The callbacks capture the map and not this screen, so they don't depend on the screen still
// being there.
void UICafeEditFurnitureCtrl::PrepareTutorial(ChangeCafeLayout& step) {
  auto mark = std::make_shared<Ref<Object>>();
  step.HowToFunitureHighlight = [map = map_, mark] {
    if (map) *mark = map->MarkPlace(ChangeCafeLayout::TargetChairId(), ChangeCafeLayout::kSquare);
  };
  step.HowToFunitureHighlightOff = [mark] {
    if (*mark) (*mark)->Destroy();
  };
}

bool UICafeEditFurnitureCtrl::IsOnlyForChair() {
  return TutorialManager::Util::Running<ChangeCafeLayout>() != nullptr;
}

// A routine that arrives while another runs is dropped, not queued, so two dialogs or two saves
// can't overlap.
void UICafeEditFurnitureCtrl::Begin(Routine flow) {
  if (!flow_.IsRunning()) flow_ = Start(std::move(flow));
}

// Doesn't touch the model, so whoever has changes must save or reset them first. did_back_ is a
// member and is called after Destroy(), so a destruction that takes effect at once wouldn't do
// here.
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

// --- leaving ---

void UICafeEditFurnitureCtrl::OnBack() {
  if (flow_.IsRunning()) return;
  model_->IsChanged() ? OnSave() : Leave();
}

void UICafeEditFurnitureCtrl::OnHelp() {
  if (!flow_.IsRunning()) OpenHelp(wire::SymbolDefine::HelpCategory::IsRedecorate);
}

void UICafeEditFurnitureCtrl::OnGem() {
  // Refresh is enough as the callback, because the header reads the player's gems anew whenever it
  // is shown.
  if (!flow_.IsRunning()) PurchaseBase::CreateAsync(false, Bind(this, &UICafeEditFurnitureCtrl::Refresh));
}

Routine UICafeEditFurnitureCtrl::Undo() {
  if (!co_await Answer(UIDialog_YesNo::Open("保存した状態に戻しますか？", false))) co_return;
  model_->ResetFurniture();
  Leave();
}

// Who doesn't keep the new layout leaves it behind.
Routine UICafeEditFurnitureCtrl::Finish() {
  // There are three ways on: a no resets the model and leaves, a yes with a successful save
  // leaves, and a yes whose save fails, say for lack of coins, stays on the screen with the
  // changes.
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
  // The bill appears only if there is something to pay: 0 coins and 5 gems ask, 0 and 0 go
  // straight to the save.
  if ((cost.coin > 0 || cost.gem > 0) && !co_await MayPay()) co_return false;
  if (TutorialManager::Util::IsExecuting()) {
    GameDataInfo::Inst().CafeInfo->Furniture->TutorialUpdateDeploy(true);
  } else {
    const CafeMapInfo& map = map_->MapInfo();
    // A failed request returns before Accept(), so the model still holds the changes and the
    // player can try again.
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
  // Gems are compared first, as that needs no request, while the check of the coins may wait for
  // the server. Nothing is deducted here.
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
  // This is a reference, so the last comparison sees what Sync has changed, provided that Sync
  // updates the object in place. With a price of 400, a balance of 500 passes the first test, but
  // fails the second if Sync lowers it to 350.
  const UserInfo::Status& player = GameDataInfo::Inst().User->UserStatus;
  if (player.Coin < coins) co_return false;
  if (!TutorialManager::Util::IsExecuting()) co_await CafeApi::Sync(true);
  co_return player.Coin >= coins;
}

}  // namespace game
