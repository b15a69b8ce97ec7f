/*
 * Collects the player's changes to the café in a draft until Save accepts them or a reset drops
 * them. Enter builds the screen, ties the events of map and drawer to it and selects the first
 * piece. Header taps start routines that ask, act and then either leave or let the edit go on.
 * Finish leads through AskToSave and Save, which calls MayPay and HasCoins if something is bought.
 * Refresh brings map, list and price in line with the draft.
 */
#include "game/layout_edit/layout_edit.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/api/cafe_api.h"
#include "game/api/tray_service_api.h"
#include "game/cafe_map/cafe_map.h"
#include "game/frame/help_page.h"
#include "game/layout_edit/screens.h"
#include "game/net/analytics.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"

namespace game {

using state::SkippableQuestion;

COMPONENT(LayoutEdit)

Ref<Component> LayoutEdit::Enter(CafeMap& map, state::PieceId piece_id) {
  auto& edit = *InstantiateAs<LayoutEdit>("layout_edit/LayoutEdit");
  edit.map_ = map;
  edit.draft_ = std::make_unique<state::LayoutDraft>(map.Plan());
  map.SetEditMode(true);
  edit.Footer_->Init(*edit.draft_);
  edit.Header_->Show({});
  edit.hears_ = {
      map.did_tap_piece.Hear(Bind(&edit, &LayoutEdit::OnSelect)),
      map.did_drag.Hear(Bind(&edit, &LayoutEdit::OnDragPiece)),
      edit.Footer_->did_take.Hear(Bind(&edit, &LayoutEdit::OnTakeNew)),
      edit.Footer_->did_exchange.Hear(Bind(&edit, &LayoutEdit::OnExchange)),
      edit.Footer_->did_long_press.Hear(Bind(&edit, &LayoutEdit::ShowInformation)),
  };
  edit.Choose(piece_id);
  if (auto* step = state::Tutorials::Running<state::ChangeCafeLayoutStep>()) edit.PrepareTutorial(*step);
  return edit;
}

void LayoutEdit::PrepareTutorial(state::ChangeCafeLayoutStep& step) {
  // Captures the map and not the edit, so the step may call it even after the edit is gone. The
  // returned pointer is null; what counts is its deleter, which shared_ptr runs for null too once
  // the last copy is released, and which removes the mark.
  step.mark_square = [map = map_]() -> std::shared_ptr<void> {
    if (!map) return nullptr;
    const Ref<Object> mark =
        map->MarkPlace(state::ChangeCafeLayoutStep::ChairId(), state::ChangeCafeLayoutStep::kSquare);
    return {nullptr, [mark](void*) {
              if (mark) mark->Destroy();
            }};
  };
}

bool LayoutEdit::IsOnlyForChair() {
  return state::Tutorials::Running<state::ChangeCafeLayoutStep>() != nullptr;
}

void LayoutEdit::Leave() {
  map_->SetEditMode(false);
  object().Destroy();
}

void LayoutEdit::Refresh() {
  map_->Refresh();
  Footer_->UpdateList();
  Header_->Show(draft_->TotalCost());
  Choose(chosen_);
}

// --- leaving ---

void LayoutEdit::OnBack() {
  if (IsOccupied()) return;
  // An unchanged draft leaves without a question; otherwise Finish asks whether to save.
  draft_->IsChanged() ? OnSave() : Leave();
}

void LayoutEdit::OnHelp() {
  if (!IsOccupied()) OpenHelp(wire::HelpCategory::IsRedecorate);
}

void LayoutEdit::OnGem() {
  if (IsOccupied()) return;
  StartAlone([this]() -> Routine {
    co_await Closed(Open(ShowGemShop{}));
    Refresh();
  });
}

Routine LayoutEdit::Undo() {
  if (!co_await SaysYes(YesNoWindow::Open("保存した状態に戻しますか？"))) co_return;
  draft_->ResetFurniture();
  Leave();
}

// If the player doesn't save the new layout, restores the old one.
Routine LayoutEdit::Finish() {
  if (!co_await AskToSave()) {
    draft_->ResetFurniture();
  } else if (!co_await Save()) {
    // A refused payment or a failed request ends here: the edit stays open with the draft
    // untouched, so the player can change it or try again.
    co_return;
  }
  Leave();
}

Outcome LayoutEdit::AskToSave() {
  constexpr std::string_view kQuestion = "現在の家具配置を保存しますか？";
  if (state::Tutorials::Running<state::ChangeCafeLayoutStep>()) {
    return SaysYes(YesNoWindow::Open(kQuestion));
  }
  return AskUnlessTurnedOff(SkippableQuestion::SaveFurnitureLayout, kQuestion, Tick::Off);
}

// False if the edit continues as before.
RoutineOf<bool> LayoutEdit::Save() {
  using Analytics::SpendCategory;
  // Copied now because the spending is reported after the request, from the amounts the player
  // agreed to.
  const auto cost = draft_->TotalCost();
  // Tests the purchases and not the cost, so that presents, which cost nothing, are shown in the
  // window as well.
  if (!draft_->Purchases().empty() && !co_await MayPay()) co_return false;
  if (state::Tutorials::IsRunning()) {
    state::ThePlayer().cafe->furniture->TutorialUpdateDeploy(true);
  } else {
    const state::FloorPlan& map = map_->Plan();
    // On failure it returns before Accept, so the draft still counts as changed.
    if (!co_await CafeApi::Save(map.floor_id, map.wall_id, draft_->Moved(), draft_->Added(),
                                draft_->Deleted()))
      co_return false;
    if (cost.coin > 0) Analytics::SendSpend(SpendCategory::Coin, "家具購入");
    if (cost.gem > 0) Analytics::SendSpend(SpendCategory::Gem, "家具購入");
  }
  draft_->Accept();
  Refresh();
  co_return true;
}

RoutineOf<bool> LayoutEdit::MayPay() {
  if (!co_await Ask(AskToBuy{draft_->Purchases(), draft_->TotalCost()})) co_return false;
  // Gems are compared first, since that needs no request; having exactly the price is enough.
  const auto [coin, gem] = draft_->TotalCost();
  if (state::ThePlayer().user->status.Gem() < gem) {
    OkWindow::Open("ジュエルが不足しています。");
    co_return false;
  }
  if (!co_await HasCoins(coin)) {
    OkWindow::Open("リルが不足しています。");
    co_return false;
  }
  TheCueSounds().PlaySe(SeCafe::BuyFurniture);
  co_return true;
}

// What customers have paid is only an estimate here, and the server refuses if the player has less. The real
// sum comes with the trays: CafeApi::Sync would lead to the title on a new day, without the new layout.
RoutineOf<bool> LayoutEdit::HasCoins(int64_t coins) {
  // A reference, not a copy: the last comparison must see the coins as they are after the request.
  // For a price of 300, a player with 200 is refused at once; one with 350 is checked again, and
  // refused if the trays bring the sum to 280.
  const state::User::Status& player = state::ThePlayer().user->status;
  if (player.coin < coins) co_return false;
  if (!state::Tutorials::IsRunning()) co_await TrayServiceApi::GetList(Cup::Shown);
  co_return player.coin >= coins;
}

}  // namespace game
