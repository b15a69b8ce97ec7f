/*
 * Shows who left footprints, as a list in pages. Open creates the window with a loading text and
 * starts Load, which fetches the data once into list_, cleans and sorts it, and calls Show. The
 * tabs and the page buttons come back to Show, which rebuilds the rows from list_ without asking
 * the server again. Each row keeps its own visitor for its two buttons.
 */
#include "game/friends/ui_dialog_footprint.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/world.h"
#include "game/api/other_api.h"
#include "game/friends/other_player_info_controller.h"
#include "game/friends/visits.h"
#include "game/menu/ui_main_menu_controller.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"
#include "wire/structures/user_friends.h"

namespace game {
namespace {

constexpr size_t kPage = 10;

// Pads with zeros, so that 7 March 2020, 9:05 becomes 2020/03/07 09:05.
std::string DateText(base::DateTime time) {
  const base::Calendar date = time.Fields();
  return fmt::format("{:04}/{:02}/{:02} {:02}:{:02}", date.year, date.month, date.day, date.hour,
                     date.minute);
}

}  // namespace

void UIDialogFootprint::Describe(Description& d) {
  using Self = UIDialogFootprint;
  UIDialogBase::Describe(d);
  d.Fields<&Self::ObjectAllTab_, &Self::ObjectFriendTab_, &Self::ObjectGrid_, &Self::ObjectButtonBack_,
           &Self::ObjectButtonNext_, &Self::ScrollView_, &Self::LabelLoading_>();
  d.Handlers<&Self::OnClickClose, &Self::OnClickAllList, &Self::OnClickFriendList, &Self::OnClickBack,
             &Self::OnClickNext>();
}
COMPONENT(UIDialogFootprint)

void UIDialogFootprint::Open() {
  auto& window = *InstantiateAs<UIDialogFootprint>("friends/DialogFootprint");
  window.LabelLoading_->SetText("読み込み中です...");
  window.ObjectButtonNext_->SetActive(false);
  window.Init();
  window.SetOverlay();
  window.Start(window.Load());
}

// The footprints are requested after the list of other players has arrived, and not at all if that
// request failed. If either fails, the window closes.
Routine UIDialogFootprint::Load() {
  const bool is_loaded =
      co_await OtherApi::GetList(true) &&
      co_await FootprintApi::GetList(true, true, Guard(this, [this](const auto& all) { list_ = all; }));
  if (!is_loaded) {
    Close({});
    co_return;
  }
  // UIDialogFootprintItem::Init dereferences the visitor. Such entries must go before Show, which
  // would also count them for the pages.
  std::erase_if(list_, [](const Footprint& footprint) { return !footprint.visitor; });
  // Descending by time; the sort is stable, so footprints of the same moment keep the order in
  // which they arrived.
  std::ranges::stable_sort(list_, std::ranges::greater(),
                           [](const Footprint& footprint) { return footprint.visit->_visit_datetime; });
  Show(false, 0);
  // The main menu may not exist, and then there is no badge to update.
  if (auto* menu = World::Inst().FindComponent<UIMainMenuController>())
    menu->SetFriendButtonNoticeIcon(GameDataInfo::Inst().friend_info->HasReceivedRequests());
}

// Sets the whole window for a tab and a page, both of which are kept for OnClickBack and
// OnClickNext.
void UIDialogFootprint::Show(bool only_friends, size_t page) {
  only_friends_ = only_friends;
  page_ = page;
  ObjectAllTab_[0]->SetActive(only_friends);
  ObjectAllTab_[1]->SetActive(!only_friends);
  ObjectFriendTab_[0]->SetActive(!only_friends);
  ObjectFriendTab_[1]->SetActive(only_friends);
  // From here on the loading label carries the message for an empty list. It depends on list_ as a
  // whole, before the filter for friends.
  LabelLoading_->object().SetActive(list_.empty());
  LabelLoading_->SetText("[3B2E22]あしあとがありません[-]");

  for (const auto& row : ObjectGrid_->object().children()) {
    row->SetActive(false);  // its place is free at once
    row->Destroy();
  }
  // Counts all footprints that pass the filter, on whichever page they are, because the test for
  // the next button needs the total.
  size_t count = 0;
  for (const Footprint& footprint : list_) {
    if (only_friends && !footprint.is_friend) continue;
    // The division gives the page of an entry: with 23 matches, numbers 0 to 9 are on page 0, and
    // page 2 gets 20 to 22.
    if (count++ / kPage != page) continue;
    InstantiateAs<UIDialogFootprintItem>("friends/DialogFootprintItem", &ObjectGrid_->object())
        ->Init(footprint);
  }
  ObjectGrid_->Reposition();
  ScrollView_->Reset();
  // On page 0, OnClickBack would compute 0 - 1 in an unsigned type, so its button must be hidden
  // there.
  ObjectButtonBack_->SetActive(page > 0);
  // With 20 matches, page 0 has a next page (10 < 20) but page 1 has none (20 < 20 is false).
  ObjectButtonNext_->SetActive((page + 1) * kPage < count);
}

void UIDialogFootprintItem::Describe(Description& d) {
  using Self = UIDialogFootprintItem;
  d.Fields<&Self::SpriteCharacter_, &Self::LabelDateTime_, &Self::LabelPlayerName_, &Self::LabelHelpDetail_,
           &Self::ObjectFriendIcon_, &Self::ObjectSpecialIcon_, &Self::ObjectVipIcon_,
           &Self::ObjectClerkIcon_, &Self::ObjectCookIcon_>();
  d.Handlers<&Self::OnClickPlayerInfo, &Self::OnClickVisit>();
}
COMPONENT(UIDialogFootprintItem)

void UIDialogFootprintItem::Init(const Footprint& footprint) {
  using wire::SymbolDefine::Footprint;
  // Kept for the two buttons, so the row doesn't depend on list_ after this call.
  visitor_ = GameDataInfo::Inst().friend_info->ToPlayerData(*footprint.visitor, footprint.costumes);
  // Without this, brackets in a player's name could be read as markup, like the colour code in the
  // dialog's message for an empty list.
  LabelPlayerName_->SetMarkup(false);
  LabelPlayerName_->SetText(visitor_->player_name);
  LabelDateTime_->SetText(DateText(footprint.visit->_visit_datetime));
  ObjectFriendIcon_->SetActive(footprint.is_friend);
  // Here Footprint is the type from wire::SymbolDefine, which hides the record type of the
  // parameter because of the using declaration above.
  const struct {
    Footprint deed;
    Object& icon;
    std::string_view text;
  } deeds[] = {
      {Footprint::CookingHelp, *ObjectCookIcon_, "料理を手伝ってくれました。"},
      {Footprint::ClerkTouch, *ObjectClerkIcon_, "スタッフに声をかけてくれました。"},
      {Footprint::SpecialCustomerHelp, *ObjectSpecialIcon_, "オーダーを手伝ってくれました。"},
      {Footprint::VipCustomerHelp, *ObjectVipIcon_, "貴賓客をもてなしてくれました。"},
  };
  // A type that isn't in the table leaves the text empty and all four icons off.
  LabelHelpDetail_->SetText("");
  for (const auto& [deed, icon, text] : deeds) {
    const bool is_it = deed == footprint.visit->_footprint_type;
    icon.SetActive(is_it);
    if (is_it) LabelHelpDetail_->SetText(text);
  }
  SpriteCharacter_->CreateFaceTexture(CharacterLook::Avatar(visitor_->avatar_data));
}

void UIDialogFootprintItem::OnClickPlayerInfo() {
  OtherPlayerInfoController::Open(visitor_);
}

void UIDialogFootprintItem::OnClickVisit() {
  VisitPlayer(*visitor_);
}

}  // namespace game
