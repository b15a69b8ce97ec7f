/*
 * Drives three tabs that share one grid of player rows. A tab press goes through OpenTab, which
 * asks the server for the lists where needed, then sets tab_ and calls Show. Show redraws tabs,
 * counters and badges from the shared friend info and passes the matching players to ShowRows,
 * which restarts the Fill routine. Search bypasses Show and hands its results straight to
 * ShowRows. Rows call back into Show after a change, so the grid is rebuilt rather than patched.
 */
#include "game/friends/friend_scene_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/layouts.h"
#include "game/api/other_api.h"
#include "game/frame/help_page.h"
#include "game/friends/friend_panel_view.h"
#include "game/friends/other_player_info_controller.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"
#include "game/uikit/lists/fill_grid.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_cafe.h"

namespace game {
namespace {

// Compared with the input after everything but digits has been dropped, so separators don't count.
constexpr size_t kIdLength = 12;

// Looks up the limit in the master table by the user's current level; a level without a row gives
// 0, so the counter would read "3/0" instead of failing.
int FriendLimit() {
  const int level = GameDataInfo::Inst().user->user_status.reviews_level;
  const auto* row = master::First(&wire::Level::_level, level);
  return row ? row->_friend_limit : 0;
}

}  // namespace

// Lists every Ref and click handler of the class by member pointer. The plain state, tab_ and
// filling_, stays out.
void FriendSceneView::Describe(Description& d) {
  d.Fields<&FriendSceneView::MainController_, &FriendSceneView::SearchPanelObject_,
           &FriendSceneView::RequestBadgeObject_, &FriendSceneView::FriendListTabObject_,
           &FriendSceneView::FriendListOnTabObject_, &FriendSceneView::RequestListTabObject_,
           &FriendSceneView::RequestListOnTabObject_, &FriendSceneView::SearchFriendListTabObject_,
           &FriendSceneView::SearchFriendOnTabObject_, &FriendSceneView::LabelFriendNum_,
           &FriendSceneView::LabelMyId_, &FriendSceneView::FriendListGrid_,
           &FriendSceneView::FriendListScrollView_, &FriendSceneView::SearchInput_,
           &FriendSceneView::LabelEmpty_>();
  d.Handlers<&FriendSceneView::OnClickFriendListTab, &FriendSceneView::OnClickRequestListTab,
             &FriendSceneView::OnClickSearchFriendTab, &FriendSceneView::OnClickSearch,
             &FriendSceneView::OnClickCopy, &FriendSceneView::OnPushHelp>();
}
COMPONENT(FriendSceneView)

void FriendSceneView::Init() {
  // Show draws what is already stored, so the scene has content while OpenTab waits for the reply.
  MainController_->Init(UIMainMenuModel::Button::Friend);
  LabelMyId_->SetText(GameDataInfo::Inst().user->user_status.user_token);
  Show();
  Start(OpenTab(Tab::FriendList));
}

// The lists are asked for anew, but for the search, which needs none.
Routine FriendSceneView::OpenTab(Tab tab) {
  // A failed request leaves before tab_ changes, so the old tab and its rows stay on screen.
  if (tab != Tab::SearchFriend && !co_await OtherApi::GetList(true)) co_return;
  tab_ = tab;
  Show();
}

Routine FriendSceneView::Search() {
  std::string digits = SearchInput_->value();
  // "1234-5678 9012" becomes "123456789012" and passes with 12 digits; an input with 11 digits
  // ends in the dialog, and nothing is sent.
  std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
  if (digits.size() != kIdLength) {
    UIDialogYes::Open("12けたの、フレンドのIDを\n入れてください。");
    co_return;
  }
  // The player may have switched tabs while the reply was awaited; without the second test the
  // found players would land in another tab's list.
  if (!co_await OtherApi::Search(digits) || tab_ != Tab::SearchFriend) co_return;
  SearchPanelObject_->SetActive(false);
  ShowRows(GameDataInfo::Inst().friend_info->Strangers());
}

void FriendSceneView::Show() {
  // Each tab has two objects, one for the idle and one for the selected look; exactly one of them
  // is active.
  const auto set_tab = [this](Tab tab, Object& off, Object& on) {
    off.SetActive(tab_ != tab);
    on.SetActive(tab_ == tab);
  };
  set_tab(Tab::FriendList, *FriendListTabObject_, *FriendListOnTabObject_);
  set_tab(Tab::RequestList, *RequestListTabObject_, *RequestListOnTabObject_);
  set_tab(Tab::SearchFriend, *SearchFriendListTabObject_, *SearchFriendOnTabObject_);
  SearchPanelObject_->SetActive(tab_ == Tab::SearchFriend);

  const FriendInfo& friends = *GameDataInfo::Inst().friend_info;
  const auto requests = friends.GetPlayers(FriendState::Request);
  // Only the friend tab counts friends; the other two show the number of requests, which is why
  // the requests are fetched whatever the tab.
  const size_t count = tab_ == Tab::FriendList ? friends.FriendIds().size() : requests.size();
  LabelFriendNum_->SetText(fmt::format("{}/{}", count, FriendLimit()));
  RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
  // The menu icon also lights up for new footprints, while the badge on the tab stands for
  // requests alone.
  MainController_->SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());

  if (tab_ == Tab::FriendList) ShowRows(friends.GetPlayers(FriendState::Friend));
  if (tab_ == Tab::RequestList) ShowRows(requests);
  // An empty list clears earlier results, so opening the search tab or searching again starts from
  // the input panel.
  if (tab_ == Tab::SearchFriend) ShowRows({});
}

void FriendSceneView::ShowRows(const FriendInfo::Players& players) {
  // Fill can be suspended halfway through; if the old one kept running, both would add rows to the
  // same grid.
  filling_.Stop();
  filling_ = Start(Fill(players));
}

// Takes the players by value because the routine outlives the call: a reference to the caller's
// list, often a temporary, would dangle after the first suspension.
Routine FriendSceneView::Fill(FriendInfo::Players players) {
  Object& list = FriendListGrid_->object();
  for (const auto& row : list.children()) {
    row->SetActive(false);  // its place is free at once
    row->Destroy();
  }
  LabelEmpty_->object().SetActive(players.empty() && tab_ != Tab::SearchFriend);
  LabelEmpty_->SetText(tab_ == Tab::FriendList ? "フレンドは、まだいません" : "申請は届いていません");
  const auto add = [&](size_t number) -> FriendPanelView& {
    auto& row = *InstantiateAs<FriendPanelView>("friends/FriendPanel", &list);
    // Zero padding makes text order equal number order: "00000002" comes before "00000010",
    // whereas "10" would come before "2".
    row.object().SetName(fmt::format("{:08}", number));  // the grid's order
    row.did_change = row.did_search_again = Bind(this, &FriendSceneView::Show);
    row.did_push_player = Guard(this, [this](std::shared_ptr<PlayerData> player) {
      OtherPlayerInfoController::Open(std::move(player), Bind(this, &FriendSceneView::Show));
    });
    return row;
  };
  co_await FillGrid(FriendListGrid_, players.size(), [&](size_t i) { add(i).Init(players[i]); });
  // The extra row takes the number after the last player: with one result the player is 0 and the
  // button row 1, so it comes last.
  if (tab_ == Tab::SearchFriend && !players.empty()) add(players.size()).InitForSearchAgain();
  FriendListGrid_->Reposition();
  FriendListScrollView_->Reset();
}

void FriendSceneView::OnClickCopy() {
  CopyText(GameDataInfo::Inst().user->user_status.user_token);
}

void FriendSceneView::OnPushHelp() {
  OpenHelp(wire::SymbolDefine::HelpCategory::IsFriendList);
}

}  // namespace game
