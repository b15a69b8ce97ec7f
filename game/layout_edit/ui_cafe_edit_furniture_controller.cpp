/*
 * Lets the player rearrange the café on a model of the map, and keeps or drops the result at the
 * end. Enter creates the model, switches the map to edit mode and connects the events of map and
 * list. Longer actions run as a flow held in flow_, and while one runs, further ones are turned
 * away. Finish asks first, then Save handles payment and request before the model accepts the
 * changes. Refresh follows a change to update map, list and price.
 */
#include "game/layout_edit/ui_cafe_edit_furniture_controller.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cafe_api.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/frame/help_page.h"
#include "game/layout_edit/screens.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_steps.h"

namespace game {

using state::CafeDefine::DialogSkipView;

COMPONENT(UICafeEditFurnitureController)

Ref<Component> UICafeEditFurnitureController::Enter(UICafeMapController& map, state::PieceId piece_id) {
  auto& edit = *InstantiateAs<UICafeEditFurnitureController>("layout_edit/CafeEditFurniture");
  edit.map_ = map;
  edit.model_ = std::make_unique<state::UICafeEditFurnitureModel>(map.MapInfo());
  map.SetEditMode(true);
  edit.FooterView_->Init(*edit.model_);
  edit.HeaderView_->Show({});
  // The edit holds these connections itself, so they last as long as it does.
  edit.hears_ = {
      map.did_tap_piece.Hear(Bind(&edit, &UICafeEditFurnitureController::OnSelect)),
      map.did_drag.Hear(Bind(&edit, &UICafeEditFurnitureController::OnDragPiece)),
      edit.FooterView_->did_take.Hear(Bind(&edit, &UICafeEditFurnitureController::OnTakeNew)),
      edit.FooterView_->did_exchange.Hear(Bind(&edit, &UICafeEditFurnitureController::OnExchange)),
      edit.FooterView_->did_long_press.Hear(Bind(&edit, &UICafeEditFurnitureController::ShowInformation)),
  };
  edit.Choose(piece_id);
  if (auto* step = state::TutorialManager::Running<state::ChangeCafeLayoutStep>())
    edit.PrepareTutorial(*step);
  return edit;
}

void UICafeEditFurnitureController::PrepareTutorial(state::ChangeCafeLayoutStep& step) {
  // Holds the map itself, as the step may keep this function longer than the edit exists. The
  // result carries no object, only a deleter: shared_ptr calls it even for a null pointer, so the
  // mark disappears with the last copy.
  step.mark_square = [map = map_]() -> std::shared_ptr<void> {
    if (!map) return nullptr;
    const Ref<Object> mark =
        map->MarkPlace(state::ChangeCafeLayoutStep::ChairId(), state::ChangeCafeLayoutStep::kSquare);
    return {nullptr, [mark](void*) {
              if (mark) mark->Destroy();
            }};
  };
}

bool UICafeEditFurnitureController::IsOnlyForChair() {
  return state::TutorialManager::Running<state::ChangeCafeLayoutStep>() != nullptr;
}

void UICafeEditFurnitureController::Begin(Routine flow) {
  // A flow that comes while another is running is dropped, not queued; a second tap on a button
  // therefore has no effect.
  if (!flow_.IsRunning()) flow_ = Start(std::move(flow));
}

void UICafeEditFurnitureController::Leave() {
  map_->SetEditMode(false);
  object().Destroy();
}

void UICafeEditFurnitureController::Refresh() {
  map_->Refresh();
  FooterView_->UpdateList();
  HeaderView_->Show(model_->TotalCost());
  // Chooses the same piece again, now that map and list are up to date.
  Choose(chosen_);
}

// --- leaving ---

void UICafeEditFurnitureController::OnBack() {
  if (flow_.IsRunning()) return;
  // OnSave goes through Begin, so the question is the one flow from here on.
  model_->IsChanged() ? OnSave() : Leave();
}

void UICafeEditFurnitureController::OnHelp() {
  if (!flow_.IsRunning()) OpenHelp(wire::SymbolDefine::HelpCategory::IsRedecorate);
}

void UICafeEditFurnitureController::OnGem() {
  // Needed because the assignment below bypasses Begin and would replace the handle of a running
  // flow.
  if (flow_.IsRunning()) return;
  flow_ = Start([this]() -> Routine {
    co_await Closed(Open(ShowGemShop{}));
    Refresh();
  });
}

Routine UICafeEditFurnitureController::Undo() {
  // A no returns to the edit with all changes kept; a yes drops them and also ends the edit.
  if (!co_await SaysYes(UIDialogYesNo::Open("保存した状態に戻しますか？"))) co_return;
  model_->ResetFurniture();
  Leave();
}

// If the player doesn't save the new layout, restores the old one.
Routine UICafeEditFurnitureController::Finish() {
  if (!co_await AskToSave()) {
    model_->ResetFurniture();
  } else if (!co_await Save()) {
    // Leaves the edit open, with the changes still in the model, if payment or saving didn't
    // succeed.
    co_return;
  }
  Leave();
}

Outcome UICafeEditFurnitureController::AskToSave() {
  constexpr std::string_view kQuestion = "現在の家具配置を保存しますか？";
  // During this step the question is a plain yes or no, without the choice to skip it in future.
  if (state::TutorialManager::Running<state::ChangeCafeLayoutStep>()) {
    return SaysYes(UIDialogYesNo::Open(kQuestion));
  }
  return SaysYesForGood(DialogSkipView::SaveFurnitureLayout, kQuestion, Tick::Off);
}

// False if the edit continues as before.
RoutineOf<bool> UICafeEditFurnitureController::Save() {
  using AnalyticsController::SpendCategory;
  // Taken before the model accepts the changes, and used again after the request to report the
  // spending.
  const auto cost = model_->TotalCost();
  // A layout that costs neither coins nor gems is saved without the buying window.
  if ((cost.coin > 0 || cost.gem > 0) && !co_await MayPay()) co_return false;
  // In the tutorial the layout is updated locally, and neither a save request nor a spending
  // report is sent.
  if (state::TutorialManager::IsRunning()) {
    state::GameDataInfo::Inst().cafe_info->furniture->TutorialUpdateDeploy(true);
  } else {
    const state::CafeMapInfo& map = map_->MapInfo();
    if (!co_await CafeApi::Save(map.floor_id, map.wall_id, model_->Moved(), model_->Added(),
                                model_->Deleted()))
      co_return false;
    if (cost.coin > 0) AnalyticsController::SendSpend(SpendCategory::Coin, "家具購入");
    if (cost.gem > 0) AnalyticsController::SendSpend(SpendCategory::Gem, "家具購入");
  }
  // Accepted only once saving has succeeded; Refresh then shows list and price from the accepted
  // state.
  model_->Accept();
  Refresh();
  co_return true;
}

RoutineOf<bool> UICafeEditFurnitureController::MayPay() {
  if (!co_await Ask(AskToBuy{model_->GetPurchaseList(), model_->TotalCost()})) co_return false;
  // The checks run from cheap to costly: gems are compared locally, while coins may need a
  // request. The sound plays only when both suffice.
  const auto [coin, gem] = model_->TotalCost();
  if (state::GameDataInfo::Inst().user->user_status.Gem() < gem) {
    UIDialogYes::Open("ジュエルが不足しています。");
    co_return false;
  }
  if (!co_await HasCoins(coin)) {
    UIDialogYes::Open("リルが不足しています。");
    co_return false;
  }
  CueSoundManager::Inst().PlaySe(SeCafe::BuyFurniture);
  co_return true;
}

// What customers have paid is only an estimate here, and the server refuses if the player has less.
RoutineOf<bool> UICafeEditFurnitureController::HasCoins(int64_t coins) {
  // Stays a reference so that the comparison after Sync reads the current coins. With a price of
  // 500, 400 coins fail without a request, while 600 pass only if at least 500 remain after it.
  const state::UserInfo::Status& player = state::GameDataInfo::Inst().user->user_status;
  if (player.coin < coins) co_return false;
  if (!state::TutorialManager::IsRunning()) co_await CafeApi::Sync(Cup::Shown);
  co_return player.coin >= coins;
}

}  // namespace game
