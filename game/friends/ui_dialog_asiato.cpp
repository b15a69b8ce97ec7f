/*
 * Shows who has left footprints in the café, newest first, in pages and optionally for friends
 * only. Open puts up the window with a loading text and starts Load, which fetches the friend
 * lists and then the footprints, cleans and sorts them into list_ and calls Show. Show rebuilds
 * the grid from list_ for a given filter and page, without asking the server again. A row turns
 * its footprint into player data in Init and needs that for both of its buttons.
 */
#include "game/friends/ui_dialog_asiato.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/world.h"
#include "game/api/other_api.h"
#include "game/friends/other_player_info_controller.h"
#include "game/friends/visits.h"
#include "game/menu/ui_main_menu_controller.h"
#include "state/friends/friend_data_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"
#include "wire/structures/user_friends.h"

namespace game {
namespace {

// Rows per page, used both to pick the rows and to decide whether a next page exists.
constexpr size_t kPage = 10;

// Pads with zeros to a fixed width, so hour 9 and minute 7 become "09:07" and the dates line up
// between rows.
std::string DateText(base::DateTime time) {
  const base::Calendar date = time.Fields();
  return fmt::format("{:04}/{:02}/{:02} {:02}:{:02}", date.year, date.month, date.day, date.hour,
                     date.minute);
}

}  // namespace

void UIDialog_Asiato::Describe(Description& d) {
  using Self = UIDialog_Asiato;
  // The base dialog's own fields and handlers are described first, then the ones added here.
  UIDialogBase::Describe(d);
  d.Fields<&Self::ObjAllTab_, &Self::ObjFriendTab_, &Self::ObjGrid_, &Self::ObjButtonBack_,
           &Self::ObjButtonNext_, &Self::ScvView_, &Self::LblLoading_>();
  d.Handlers<&Self::OnClickClose, &Self::OnClickAllList, &Self::OnClickFriendList, &Self::OnClickBack,
             &Self::OnClickNext>();
}
COMPONENT(UIDialog_Asiato)

void UIDialog_Asiato::Open() {
  auto& window = *InstantiateAs<UIDialog_Asiato>("Friend/Dialog_Asiato");
  window.LblLoading_->SetText("読み込み中です...");
  // Hidden until Show knows how many footprints there are.
  window.ObjButtonNext_->SetActive(false);
  window.Init();
  window.SetOverlay();
  window.Start(window.Load());
}

Routine UIDialog_Asiato::Load() {
  // The footprints are requested only once the friend lists have arrived; if either request fails,
  // the window closes.
  const bool is_loaded =
      co_await OtherApi::GetList(true) &&
      co_await FootPrintApi::GetList(true, true, Guard(this, [this](const auto& all) { list_ = all; }));
  if (!is_loaded) {
    Close({});
    co_return;
  }
  // A footprint without a visitor can't be shown, and the row's Init dereferences the visitor, so
  // these entries must go before Show runs.
  std::erase_if(list_, [](const FootPrint& footprint) { return !footprint.Visitor; });
  // Sorts by visit time, descending. Being stable, it leaves visits with the same time in the
  // order they were received.
  std::ranges::stable_sort(list_, std::ranges::greater(),
                           [](const FootPrint& footprint) { return footprint.Visit->_visit_datetime; });
  Show(false, 0);
  // The window can be open where there is no main menu. Footprints no longer count for the icon at
  // this point, only open requests do.
  if (auto* menu = World::Inst().FindComponent<UIMainMenuController>())
    menu->SetFriendButtonNoticeIcon(GameDataInfo::Inst().FriendInfo->HasReceivedRequests());
}

void UIDialog_Asiato::Show(bool onlyFriends, size_t page) {
  only_friends_ = onlyFriends;
  page_ = page;
  // Index 0 is the look of a tab that isn't selected, index 1 that of the selected one; the two
  // tabs are switched in opposition.
  ObjAllTab_[0]->SetActive(onlyFriends);
  ObjAllTab_[1]->SetActive(!onlyFriends);
  ObjFriendTab_[0]->SetActive(!onlyFriends);
  ObjFriendTab_[1]->SetActive(onlyFriends);
  LblLoading_->object().SetActive(list_.empty());
  // The loading label is reused for the notice that there are no footprints.
  LblLoading_->SetText("[3B2E22]あしあとがありません[-]");

  for (const auto& row : ObjGrid_->object().children()) {
    row->SetActive(false);  // its place is free at once
    row->Destroy();
  }
  size_t count = 0;
  for (const FootPrint& footprint : list_) {
    // Skipped before counting, so that pages are filled with friends only and have no gaps.
    if (onlyFriends && !footprint.IsFriend) continue;
    // Counts from 0, so page 1 takes numbers 10 to 19. The loop runs on past the page because
    // count must end as the total for the next button.
    if (count++ / kPage != page) continue;
    InstantiateAs<UIDialog_AsiatoItem>("Friend/Dialog_AsiatoItem", &ObjGrid_->object())->Init(footprint);
  }
  ObjGrid_->Reposition();
  ScvView_->Reset();
  ObjButtonBack_->SetActive(page > 0);
  // With 25 footprints page 1 has a next page, as 20 < 25, and page 2 has none, as 30 isn't.
  // Exactly 20 end with page 1, so no empty page follows.
  ObjButtonNext_->SetActive((page + 1) * kPage < count);
}

void UIDialog_AsiatoItem::Describe(Description& d) {
  using Self = UIDialog_AsiatoItem;
  d.Fields<&Self::SpChara_, &Self::LblDateTime_, &Self::LblPlayerName_, &Self::LblHelpDetail_,
           &Self::ObjFriendIcon_, &Self::ObjSpecialIcon_, &Self::ObjVipIcon_, &Self::ObjClerkIcon_,
           &Self::ObjCookIcon_>();
  d.Handlers<&Self::OnClickPlayerInfo, &Self::OnClickVisit>();
}
COMPONENT(UIDialog_AsiatoItem)

void UIDialog_AsiatoItem::Init(const FootPrint& footprint) {
  using wire::SymbolDefine::Footprint;
  // Kept for the click handlers, which work on this player. The visitor must not be null; Load has
  // removed such footprints.
  visitor_ = GameDataInfo::Inst().FriendInfo->ResponseOtherSearchToPlayerData(*footprint.Visitor,
                                                                              footprint.Costumes);
  LblPlayerName_->SetMarkup(false);
  LblPlayerName_->SetText(visitor_->PlayerName);
  LblDateTime_->SetText(DateText(footprint.Visit->_visit_datetime));
  ObjFriendIcon_->SetActive(footprint.IsFriend);
  // Pairs each kind of help with its icon and sentence; a further kind needs just one more entry
  // here.
  const struct {
    Footprint deed;
    Object& icon;
    std::string_view text;
  } deeds[] = {
      {Footprint::CookingHelp, *ObjCookIcon_, "作成中の料理をお手伝いしました。"},
      {Footprint::ClerkTouch, *ObjClerkIcon_, "スタッフとの親密度アップをお手伝いしました。"},
      {Footprint::SpecialCustomerHelp, *ObjSpecialIcon_, "オーダー客のお手伝いをしました。"},
      {Footprint::VipCustomerHelp, *ObjVipIcon_, "貴賓客のお手伝いをしました。"},
  };
  // Cleared first, so a kind that isn't in the table shows no icon and no text rather than the
  // layout's.
  LblHelpDetail_->SetText("");
  for (const auto& [deed, icon, text] : deeds) {
    const bool is_it = deed == footprint.Visit->_footprint_type;
    icon.SetActive(is_it);
    if (is_it) LblHelpDetail_->SetText(text);
  }
  SpChara_->CreateFaceTexture(CharacterLook::Avatar(visitor_->AvatarData));
}

void UIDialog_AsiatoItem::OnClickPlayerInfo() {
  OtherPlayerInfoController::Open(visitor_);
}

void UIDialog_AsiatoItem::OnClickVisit() {
  VisitPlayer(*visitor_);
}

}  // namespace game
