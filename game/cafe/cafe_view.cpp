/*
 * Connects the controllers of the café scene: Show subscribes to their events and starts them in
 * order, and the handlers here turn taps into cooking calls or into routines that wait for the
 * player. The layout edit and sharing keep their handles in edit_ and share_, so a request made
 * while the same routine runs is dropped. Both lock café events while the menus are hidden, and
 * each Lock needs its Unlock at the end of the routine. ShowScreens and ShowSigns are the switches
 * these routines share.
 */
#include "game/cafe/cafe_view.h"

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cafe/ui_cafe_visit_menu.h"
#include "game/cafe_map/cafe_camera_controller.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/layout_edit/ui_cafe_edit_furniture_controller.h"
#include "game/sharing/screens.h"
#include "game/story/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/localize_text.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {

COMPONENT(CafeView)

Routine CafeView::Show(Ref<CafeCookingController> cooking) {
  cooking_ = cooking;
  // Starts the one-second pause with the scene itself, so a stove or a counter cannot be used at
  // once.
  touch_block_time_ = TheClock().Time();
  const bool is_home = MapController_->IsHome();
  MainController_->Init(is_home ? MenuButton::Cafe : MenuButton::Friend);
  // In another player's café the back button is turned off and the back key gets the café button
  // as its reserved one.
  if (!is_home) {
    MainController_->SetBackButton(false);
    AndroidInputManager::Inst().SetReservedButton(&MainController_->GetCafeButton());
  }
  MenuController_->Init();
  // The map's events are connected before its Show is awaited, so nothing it reports in the
  // meantime is missed. OnTapPiece needs cooking_, which is already set.
  MapController_->did_tap_piece.Add(Bind(this, &CafeView::OnTapPiece));
  MapController_->did_long_press.Add(Bind(this, &CafeView::EditLayout));
  MenuController_->did_edit.Add(Bind(this, &CafeView::EditLayout, state::PieceId{}));
  MenuController_->did_share.Add(Guard(this, [this] {
    // A second tap on the share button while the first is still being answered does nothing.
    if (!share_.IsRunning()) share_ = Start(ShareCafe());
  }));
  UICafeVisitMenu& visit = MenuController_->VisitMenu();
  visit.did_full_screen.Add(Guard(this, [this] { Start(ShowCafeOnly()); }));
  MapController_->did_lack_help_points.Add(OfferHelpPoints);
  // Cooking and characters take the map in their Init, so they wait for it here.
  co_await MapController_->Show();
  cooking_->Init(*MapController_);
  Characters_->Init(*MapController_, NamePlate_.get());
  Characters_->did_owner_tap.Add(
      Bind(&MenuController_->VisitMenu(), &UICafeVisitMenu::OnClickVisitFriendName));
  Characters_->did_befriend.Add(
      Guard(this, [this](wire::Id<wire::Card> card, int level) { Start(OfferCardStory(card, level)); }));
  // The clerks are placed after the characters' events are connected.
  Characters_->DeployClerk();
}

void CafeView::PlayInitialAnimation() {
  MainController_->PlayInitialAnimation();
  MenuController_->PlayInitialAnimation();
  // Made only at home; elsewhere the reference stays null and ShowScreens skips it.
  if (MapController_->IsHome()) notices_ = Instantiate("cafe/CafeNotification");
}

void CafeView::OnTapPiece(state::PieceId piece_id) {
  using state::CafeDefine::FurnitureCategory;
  const double now = TheClock().Time();
  const auto item = MapController_->MapInfo().GetPiece(piece_id);
  if (state::TutorialManager::IsCafeHeld()) return;
  // Checks the item before the code below reads its category. If the last accepted tap was at
  // 20.0, one at 20.9 is ignored and one at 21.0 is accepted.
  if (!item || MapController_->MapInfo().is_edit_mode || now - touch_block_time_ < 1) return;
  if (item->category == FurnitureCategory::Stove) {
    cooking_->AddCooking(*item);
  } else if (item->category == FurnitureCategory::CateringTable) {
    cooking_->AddDish(item);
  } else {
    return;
  }
  // Other furniture has returned by now, so tapping it does not delay the next tap on a stove or a
  // counter.
  touch_block_time_ = now;
}

// --- the layout edit ---

void CafeView::EditLayout(state::PieceId piece_id) {
  // Both the edit button and a long press arrive here, and the first one wins until its routine
  // ends.
  if (!edit_.IsRunning()) edit_ = Start(EditLayoutUntilBack(piece_id));
}

Routine CafeView::EditLayoutUntilBack(state::PieceId piece_id) {
  const state::CafeOrderInfo& orders = *state::GameDataInfo::Inst().cafe_info->order;
  const std::string_view question =
      "もようがえを始めると\nお客さまがカフェから出て行きます。\nよろしいですか？\n"
      "※売上、クチコミptは加算されます。";
  // One visit of either kind is enough to ask; with none, the && below skips the question and the
  // edit opens directly.
  const bool has_customers = orders.special.VisitCount() > 0 || orders.vip.VisitCount() > 0;
  if (has_customers && !co_await SaysYesForGood(state::CafeDefine::DialogSkipView::CustomerOutWithModeChange,
                                                question, Tick::Off)) {
    co_return;
  }
  CafeEventController::Inst().Lock();  // no event may interrupt the edit
  ShowScreens(false);
  Characters_->SetEditMode(true);
  // Edit mode stays on until the edit is closed, then it and the menus are restored in reverse
  // order.
  co_await Closed(UICafeEditFurnitureController::Enter(*MapController_, piece_id));
  Characters_->SetEditMode(false);
  ShowScreens(true);
  // The only early return lies before the Lock, so a refusal leaves nothing locked. A return added
  // between the two would have to unlock as well.
  CafeEventController::Inst().Unlock();
}

Routine CafeView::ShowCafeOnly() {
  ShowScreens(false);
  bool is_back = false;
  {
    // Bound to the inner block, so the back key is released before the menus come back.
    const BackKeyAction back([&] { is_back = true; });
    co_await Until([&] {
      // Looks for a touch in its first phase, so a finger already resting on the screen does not
      // bring the menus back.
      return is_back || std::ranges::count(TheInput().touches(), Touch::Phase::Began, &Touch::phase) > 0;
    });
  }
  ShowScreens(true);
}

void CafeView::ShowScreens(bool is_shown) {
  MenuController_->Active(is_shown);
  MainController_->Active(is_shown);
  if (notices_) notices_->SetActive(is_shown);
}

// --- sharing ---

void CafeView::ShowSigns(bool is_shown) {
  MapController_->ShowSigns(is_shown);
  Characters_->ShowSigns(is_shown);
}

Routine CafeView::ShareCafe() {
  const auto& player = state::GameDataInfo::Inst().user->user_status;
  const std::string text =
      state::LocalizeText::Create("CafeShareTwitterText", player.cafe_name, player.user_token);
  const ShareWay way = co_await Ask(AskHowToShare{});
  if (way == ShareWay::Text) co_await Ask(ShareText{SnsType::Twitter, text});
  // After sharing text, or when no way was chosen, the routine ends here, before the lock and
  // before anything is hidden.
  if (way != ShareWay::Picture) co_return;
  CafeEventController::Inst().Lock();
  ShowScreens(false);
  ShowSigns(false);
  // Taken while menus and signs are both off, so that only the café is in the picture.
  Pixels picture = co_await Ask(PhotographCafe{MapController_->CameraController()});
  ShowSigns(true);
  // An empty picture skips the window but not the two lines below, which must run in either case
  // to show the menus and release the events.
  if (!picture.IsEmpty()) co_await Ask(SharePicture{SnsType::Twitter, text, std::move(picture)});
  ShowScreens(true);
  CafeEventController::Inst().Unlock();
}

Routine CafeView::OfferCardStory(wire::Id<wire::Card> card, int friendship_level) {
  using wire::CardAdventure;
  const auto level = static_cast<uint64_t>(friendship_level);
  // Looks for a story at exactly this level. If the card has one at level 2 only, reaching level 3
  // ends here without a question.
  if (!state::master::First(&CardAdventure::_card_id, card, &CardAdventure::_card_level, level)) co_return;
  UIDialogYesNo& question = UIDialogYesNo::Open(
      "親密度が上がり\nストーリーが開放されました。今すぐ読みますか？\n"
      "※キャラ詳細からいつでも\n読むことが可能です。");
  question.ShowGrayBackground();
  if (co_await SaysYes(question)) PlayEpisode(card, friendship_level);
}

}  // namespace game
