// The friends, the friend requests, and the search for players.

#include <fmt/format.h>

#include <functional>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "engine/ui/text_input.h"
#include "game/api/other_api.h"
#include "game/figures/portrait.h"
#include "game/frame/help_page.h"
#include "game/frame/web_window.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/main_menu.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/tab_button.h"
#include "game/uikit/windows/answers.h"
#include "state/friends/friends.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/web_pages.h"

namespace game {
namespace {

// The length an ID must have once Search has removed everything that isn't a digit.
constexpr size_t kIdLength = 12;

}  // namespace

// A player with the buttons that fit or, after a search, the button for the next search.
class PlayerRow : public Component {
 public:
  void Init(std::shared_ptr<state::OtherPlayer> player);
  // The alternative to Init for the last row of a search result. player_ stays null here, since
  // only Init sets it.
  void InitForSearchAgain() {
    FriendListObject_->SetActive(false);
    SearchAgainObject_->SetActive(true);
  }

  // Set by Fill only on the row made with InitForSearchAgain.
  std::function<void()> did_search_again;
  // Set by Fill only on rows that show a player. The row just names the deed; the scene carries it
  // out.
  std::function<void(FriendDeed)> did_choose;  // the row may be destroyed meanwhile

  // The window opened from a row closes itself after a successful deed, and the player is back at
  // the list.
  HANDLER(OnPlayer) { Open(ShowPlayer{.player = player_, .closes_when_done = true}); }
  HANDLER(OnVisit) { VisitPlayer(*player_); }
  HANDLER(OnReject) { did_choose(FriendDeed::Reject); }
  HANDLER(OnAccept) { did_choose(FriendDeed::Accept); }
  HANDLER(OnAsk) { did_choose(FriendDeed::Ask); }
  HANDLER(OnWithdraw) { did_choose(FriendDeed::Withdraw); }
  HANDLER(OnSearchAgain) { did_search_again(); }

 private:
  FIELDS(Ref<Object>, FriendListObject_, SearchAgainObject_, LastLoginObject_);
  FIELDS(Ref<Object>, ButtonVisitObject_, ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_,
         ButtonFriendCancelObject_);
  FIELDS(Ref<Portrait>, AvatarSprite_);
  FIELDS(Ref<Label>, LabelCafeLevelNum_, LabelLastLoginNum_, LabelPlayerName_);
  std::shared_ptr<state::OtherPlayer> player_;
};
COMPONENT(PlayerRow)

void PlayerRow::Init(std::shared_ptr<state::OtherPlayer> player) {
  player_ = std::move(player);
  const state::Friends& friends = *state::ThePlayer().friends;
  // The friendship is looked up once, here. A row never refreshes itself; the scene replaces it
  // when the friends are updated.
  const state::FriendState state = friends.GetState(player_->account_id);
  // A friend gets the last login and the visit button, a received request gets reject and accept,
  // a stranger gets ask, and a request still waiting for an answer gets withdraw. Ending a
  // friendship isn't offered in the row, only in the player's window.
  LastLoginObject_->SetActive(state == state::FriendState::Friend);
  ButtonVisitObject_->SetActive(state == state::FriendState::Friend);
  ButtonRejectObject_->SetActive(state == state::FriendState::Request);
  ButtonConfirmObject_->SetActive(state == state::FriendState::Request);
  ButtonRequestObject_->SetActive(state == state::FriendState::Normal);
  ButtonFriendCancelObject_->SetActive(state == state::FriendState::WaitAccept);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelLastLoginNum_->SetText(player_->last_login);
  // The name is the player's own text and has to appear literally; with markup on, brackets in it
  // could be taken for tags.
  LabelPlayerName_->SetMarkup(false);
  LabelPlayerName_->SetText(player_->player_name);
  // The costumes come from the friends' data by account ID, not from the player object, and are
  // converted to parts before the face is drawn.
  AvatarSprite_->ShowFace(
      CharacterLook::Avatar(state::Avatar::ConvertToParts(friends.CostumesOf(player_->account_id))));
}

// Three tabs over one list, which always shows the server's latest reply.
class FriendsScene : public SceneFor<ShowFriends> {
 public:
  void Show(ShowFriends) override;
  void FadeEndComplete() override { MainMenu_->PlayInitialAnimation(); }

  HANDLER(OnFriends) { Start(OpenTab(Tab::FriendList)); }
  HANDLER(OnRequests) { Start(OpenTab(Tab::RequestList)); }
  HANDLER(OnSearchTab) { Start(OpenTab(Tab::SearchFriend)); }
  HANDLER(OnSearch) { Start(Search()); }
  HANDLER(OnCopy) { CopyText(state::ThePlayer().user->status.user_token); }
  HANDLER(OnForum) { WebWindow::OpenPage(state::WebPages::Community()); }
  HANDLER(OnHelp) { OpenHelp(wire::HelpCategory::IsFriendList); }

 private:
  enum class Tab { FriendList, RequestList, SearchFriend };

  Routine OpenTab(Tab tab);
  Routine Search();
  void ShowTab();
  void ShowRows(state::Friends::Players players);
  Routine Fill(state::Friends::Players players);

  FIELDS(Ref<MainMenu>, MainMenu_);
  FIELDS(Ref<Object>, SearchPanelObject_, RequestBadgeObject_, EmptyObject_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // by Tab
  FIELDS(Ref<Label>, LabelFriendNum_, LabelMyId_, LabelEmpty_);
  FIELDS(Ref<Grid>, FriendListGrid_);
  FIELDS(Ref<Scroll>, FriendListScrollView_);
  FIELDS(Ref<TextInput>, SearchInput_);
  // Which list ShowTab draws. It is also read after waits, to see whether the player has moved on
  // to another tab.
  Tab tab_ = Tab::FriendList;
  // The routine that is adding rows, kept so that ShowRows can stop it before starting the next.
  RoutineHandle filling_;
  // Holds what Hear returned for did_update, for as long as the scene lives.
  std::shared_ptr<void> hears_;
};
COMPONENT(FriendsScene)

void FriendsScene::Show(ShowFriends) {
  MainMenu_->Init(MenuButton::Friend);
  LabelMyId_->SetText(state::ThePlayer().user->status.user_token);
  // Draws the stored lists first, so the scene isn't blank during the request.
  ShowTab();
  // Has to come before the request: OpenTab doesn't draw the loaded lists itself but relies on
  // this callback.
  hears_ = state::ThePlayer().friends->did_update.Hear(Bind(this, &FriendsScene::ShowTab));
  Start(OpenTab(Tab::FriendList));
}

// Loads the lists again, except for the search, which needs none.
Routine FriendsScene::OpenTab(Tab tab) {
  // The new tab is set before the request because the update redraws through ShowTab, which reads
  // tab_. Set afterwards, the fresh lists would be drawn under the old tab.
  const Tab before = std::exchange(tab_, tab);
  if (tab == Tab::SearchFriend) co_return ShowTab();
  // After a failure the former tab is put back, so that tab_ agrees with what is still on screen.
  if (!co_await OtherApi::GetList(Cup::Shown)) tab_ = before;
}

Routine FriendsScene::Search() {
  std::string digits = SearchInput_->value();
  // Spaces and hyphens are allowed: "1234 5678 9012" leaves 12 digits and goes out, while "1234
  // 5678" leaves 8 and opens the window instead.
  std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
  if (digits.size() != kIdLength) {
    OkWindow::Open("12桁の友達IDを入力してください");
    co_return;
  }
  // Results are dropped if the player left the search tab during the wait; otherwise they would
  // replace the rows of the tab now open.
  if (!co_await OtherApi::Search(digits) || tab_ != Tab::SearchFriend) co_return;
  // The input makes room for the results. ShowTab brings it back when the player searches again.
  SearchPanelObject_->SetActive(false);
  ShowRows(state::ThePlayer().friends->Strangers());
}

// Redraws everything from the stored friends without asking the server. It also runs on each
// update of the friends, and on the search tab that clears the results and returns to the input.
void FriendsScene::ShowTab() {
  TabButton::Open(Tabs_, tab_);
  SearchPanelObject_->SetActive(tab_ == Tab::SearchFriend);

  const state::Friends& friends = *state::ThePlayer().friends;
  const auto requests = friends.GetPlayers(state::FriendState::Request);
  // With 3 friends and a limit of 50 the friend tab reads "3/50". The request and search tabs put
  // the number of received requests in front instead.
  const size_t count = tab_ == Tab::FriendList ? friends.FriendIds().size() : requests.size();
  LabelFriendNum_->SetText(fmt::format("{}/{}", count, state::Friends::Limit()));
  RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
  // New footprints light the menu icon too, but not the badge, which belongs to the requests.
  MainMenu_->SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());

  if (tab_ == Tab::FriendList) ShowRows(friends.GetPlayers(state::FriendState::Friend));
  if (tab_ == Tab::RequestList) ShowRows(requests);
  if (tab_ == Tab::SearchFriend) ShowRows({});
}

void FriendsScene::ShowRows(state::Friends::Players players) {
  // Stopping comes first: a suspended Fill would otherwise go on adding its old players among the
  // new rows.
  filling_.Stop();
  filling_ = Start(Fill(std::move(players)));
}

// Owns its list of players, as the routine goes on after the caller's list is gone.
Routine FriendsScene::Fill(state::Friends::Players players) {
  Object& list = FriendListGrid_->object();
  for (const auto& row : list.children()) {
    row->SetActive(false);  // frees its place at once
    row->Destroy();
  }
  // The search tab shows no notice when empty, because there an empty list is the normal state
  // before a search.
  EmptyObject_->SetActive(players.empty() && tab_ != Tab::SearchFriend);
  LabelEmpty_->SetText(tab_ == Tab::FriendList
                           ? "フレンドは、まだいません。\nIDをおしえあって、\nさがしてみましょう。"
                           : "申請は、とどいていません。\nこちらから、さがしてみますか？");
  const auto add = [&](size_t number) -> PlayerRow& {
    auto& row = *InstantiateAs<PlayerRow>("friends/PlayerRow", &list);
    // Padded to eight digits so that names sort like numbers: "00000009" before "00000010".
    row.object().SetName(fmt::format("{:08}", number));  // the grid's order
    return row;
  };
  // Rows are added through an awaited routine, so the scene may be used, and this fill stopped,
  // before the last one exists.
  co_await FillGrid(FriendListGrid_, players.size(), [&](size_t i) {
    PlayerRow& row = add(i);
    row.Init(players[i]);
    // The deed runs as a routine of the scene and with its own share of the player. An update
    // during the deed rebuilds the list and destroys the row, so neither may depend on it.
    row.did_choose =
        Guard(this, [this, player = players[i]](FriendDeed deed) { Start(DoWithFriend(deed, player)); });
  });
  // Only a search with results gets the extra row. Its number is the count of players: two results
  // are 0 and 1, the button row is 2.
  if (tab_ == Tab::SearchFriend && !players.empty()) {
    PlayerRow& last = add(players.size());
    last.InitForSearchAgain();
    last.did_search_again = Bind(this, &FriendsScene::ShowTab);
  }
  // Waits for the last row, the search button included, so that the layout covers them all.
  FriendListGrid_->Reposition();
  FriendListScrollView_->Reset();
}

}  // namespace game
