/*
 * Ties the café scene together: Show hands the map to the kitchen and the characters and
 * subscribes to their events, and later taps and button presses come back here as callbacks. A tap
 * on a stove or a tray goes straight to the kitchen, while the layout edit, sharing, the bare view
 * of the café and the story offer are routines that wait for the player. The first three use
 * ShowScreens to hide the menus and bring them back. Show has to run first, since it stores the
 * kitchen that the tap handler uses; PlayInitialAnimation follows.
 */
#include "game/cafe/cafe_screen.h"

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>
#include <utility>

#include "engine/app/input.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cafe/cafe_visit_menu.h"
#include "game/cafe_map/cafe_camera.h"
#include "game/cooking/cafe_kitchen.h"
#include "game/frame/back_key.h"
#include "game/frame/cafe_events.h"
#include "game/frame/tap_sparkle.h"
#include "game/layout_edit/layout_edit.h"
#include "game/sharing/screens.h"
#include "game/story/screens.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/floor_plan.h"
#include "state/common/cafe_name.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorials.h"
#include "state/tables/localize_text.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {

COMPONENT(CafeScreen)

Routine CafeScreen::Show(Ref<CafeKitchen> kitchen) {
  kitchen_ = kitchen;
  // Counts the start of the scene as a tap, so stoves and trays do not react during the first
  // second.
  last_tap_ = TheClock().Time();
  const bool is_home = Map_->IsHome();
  MainMenu_->Init(is_home ? MenuButton::Cafe : MenuButton::Friend);
  // Away from home the menu has no back button, and the café button is given to the back key
  // instead.
  if (!is_home) {
    MainMenu_->SetBackButton(false);
    TheBackKey().SetReservedButton(&MainMenu_->GetCafeButton());
  }
  Menu_->Init();
  // Subscribed before the wait for the map below, so an event raised while the map is still being
  // shown already finds its handler.
  Map_->did_tap_piece.Add(Bind(this, &CafeScreen::OnTapPiece));
  Map_->did_long_press.Add(Bind(this, &CafeScreen::EditLayout));
  // The edit button names no piece, so it passes an empty id, where a long press passes the piece
  // that was held.
  Menu_->did_edit.Add(Bind(this, &CafeScreen::EditLayout, state::PieceId{}));
  Menu_->did_share.Add(Guard(this, [this] { StartAlone(ShareCafe()); }));
  CafeVisitMenu& visit = Menu_->VisitMenu();
  visit.did_full_screen.Add(Guard(this, [this] { Start(ShowCafeOnly()); }));
  Map_->did_lack_help_points.Add(OfferHelpPoints);
  // The kitchen and the characters are both set up from the map, so they come after this wait.
  co_await Map_->Show();
  kitchen_->Init(*Map_);
  People_->Init(*Map_, NamePlate_.get());
  People_->did_owner_tap.Add(Bind(&Menu_->VisitMenu(), &CafeVisitMenu::OnOwner));
  People_->did_befriend.Add(
      Guard(this, [this](wire::Id<wire::Card> card, int level) { Start(OfferCardStory(card, level)); }));
  // Comes last, when the characters have the map and their events have listeners.
  People_->PlaceClerks();
}

void CafeScreen::PlayInitialAnimation() {
  MainMenu_->PlayInitialAnimation();
  Menu_->PlayInitialAnimation();
  // Away from home notices_ stays null, which is why ShowScreens tests it.
  if (Map_->IsHome()) notices_ = Instantiate("cafe/CafeNotices");
}

void CafeScreen::OnTapPiece(state::PieceId piece_id) {
  using state::FurnitureCategory;
  const double now = TheClock().Time();
  const auto item = Map_->Plan().FindPiece(piece_id);
  if (state::Tutorials::IsCafeHeld()) return;
  // The plan may not know the id, so item is tested before its category is read. With last_tap_ at
  // 10.0, a tap at 10.6 is dropped and one at 11.0 goes through.
  if (!item || Map_->Plan().is_edit_mode || now - last_tap_ < 1) return;
  if (item->category == FurnitureCategory::Stove) {
    kitchen_->TapStove(*item);
  } else if (item->category == FurnitureCategory::CateringTable) {
    kitchen_->TapTray(item);
  } else {
    return;
  }
  // Reached only after a stove or a tray was tapped; other furniture returns above and does not
  // start a new pause.
  last_tap_ = now;
}

// --- the layout edit ---

void CafeScreen::EditLayout(state::PieceId piece_id) {
  StartAlone(EditLayoutUntilBack(piece_id));
}

Routine CafeScreen::EditLayoutUntilBack(state::PieceId piece_id) {
  const state::CafeOrders& orders = *state::ThePlayer().cafe->orders;
  const std::string_view question =
      "もようがえを始めると\nお客さまがカフェから出て行きます。\nよろしいですか？\n"
      "※売上、クチコミptは加算されます。";
  // Either kind of visit is enough: 0 special and 1 VIP brings up the question, 0 and 0 goes
  // straight to the edit. A refusal returns before anything is hidden, so there is nothing to
  // restore.
  const bool has_customers = orders.special.VisitCount() > 0 || orders.vip.VisitCount() > 0;
  if (has_customers && !co_await AskUnlessTurnedOff(state::SkippableQuestion::CustomerOutWithModeChange,
                                                    question, Tick::Off)) {
    co_return;
  }
  // A local of the routine that lives across the wait below, so events stay held until the menus
  // are back.
  const CafeEventsHeld no_interruption;
  ShowScreens(false);
  People_->SetEditMode(true);
  co_await Closed(LayoutEdit::Enter(*Map_, piece_id));
  People_->SetEditMode(false);
  ShowScreens(true);
}

Routine CafeScreen::ShowCafeOnly() {
  ShowScreens(false);
  bool is_back = false;
  {
    // The inner block ends this action as soon as the wait is over, before the menus return. It
    // writes to is_back by reference, so the flag is declared outside the block.
    const BackKeyAction back([&] { is_back = true; });
    co_await Until([&] {
      // Only a touch that begins counts; a finger that is held, moved or lifted does not end the
      // view.
      return is_back || std::ranges::count(TheInput().touches(), Touch::Phase::Began, &Touch::phase) > 0;
    });
  }
  ShowScreens(true);
}

void CafeScreen::ShowScreens(bool is_shown) {
  Menu_->Active(is_shown);
  MainMenu_->Active(is_shown);
  if (notices_) notices_->SetActive(is_shown);
}

// --- sharing ---

void CafeScreen::ShowSigns(bool is_shown) {
  Map_->ShowSigns(is_shown);
  People_->ShowSigns(is_shown);
}

Routine CafeScreen::ShareCafe() {
  const NoSparkle plain;
  const auto& player = state::ThePlayer().user->status;
  // Made before the question because both ways of sharing use the same text.
  const std::string text = state::LocalizeText::Create(
      "CafeShareTwitterText", state::NameForOthers(player.cafe_name, player.user_name), player.user_token);
  const ShareWay way = co_await Ask(AskHowToShare{});
  if (way == ShareWay::Text) co_await Ask(ShareText{NetworkName::Twitter, text});
  // Ends the text way after its window and also a closed choice, with the menus never hidden.
  if (way != ShareWay::Picture) co_return;
  const CafeEventsHeld no_interruption;
  ShowScreens(false);
  ShowSigns(false);
  // Menus and signs must be gone by now or they would be in the picture. The signs return right
  // after it, the menus only when the sharing window is done.
  Pixels picture = co_await Ask(PhotographCafe{Map_->Camera()});
  ShowSigns(true);
  // Without a picture the window is skipped, but the routine still goes on to restore the menus.
  if (!picture.IsEmpty()) co_await Ask(SharePicture{NetworkName::Twitter, text, std::move(picture)});
  ShowScreens(true);
}

Routine CafeScreen::OfferCardStory(wire::Id<wire::Card> card, int friendship_level) {
  using wire::CardAdventure;
  const auto level = static_cast<uint64_t>(friendship_level);
  // The level has to match exactly: with stories at levels 3 and 5, reaching level 4 asks nothing.
  if (!state::master::Find(&CardAdventure::_card_id, card, &CardAdventure::_card_level, level)) co_return;
  YesNoWindow& question = YesNoWindow::Open(
      "親密度が上がり\nストーリーが開放されました。今すぐ読みますか？\n"
      "※キャラ詳細からいつでも\n読むことが可能です。");
  question.ShowGrayBackground();
  if (co_await SaysYes(question)) PlayEpisode(card, friendship_level);
}

}  // namespace game
