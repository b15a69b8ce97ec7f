// The friends, the friend requests, and the search for players.

#include <fmt/format.h>

#include "engine/draw/label.h"
#include "engine/phone/other_programs.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "engine/ui/text_input.h"
#include "game/api/other_api.h"
#include "game/figures/ui_part_animation_texture.h"
#include "game/frame/help_page.h"
#include "game/frame/ui_dialog_web_view.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/uikit/dialogs/answers.h"
#include "game/uikit/lists/fill_grid.h"
#include "game/uikit/lists/tab_button.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/reply/web_url_define.h"

namespace game {
namespace {

// Search accepts exactly this many digits, counted after everything else is stripped.
constexpr size_t kIdLength = 12;

}  // namespace

// A player with the buttons that fit or, after a search, the button for the next search.
class FriendPanelView : public Component {
 public:
  void Init(std::shared_ptr<state::PlayerData> player);
  void InitForSearchAgain() {
    FriendListObject_->SetActive(false);
    SearchAgainObject_->SetActive(true);
  }

  // Set these before the buttons can be pressed, since an empty std::function throws when called.
  // Fill gives did_choose to the rows of players and did_search_again to the extra last row.
  std::function<void()> did_search_again;
  std::function<void(FriendDeed)> did_choose;  // the row may be destroyed meanwhile

  HANDLER(OnPushPlayerPanel) { Open(ShowPlayer{player_}); }
  HANDLER(OnPushVisit) { VisitPlayer(*player_); }
  HANDLER(OnPushReject) { did_choose(FriendDeed::Reject); }
  HANDLER(OnPushConfirm) { did_choose(FriendDeed::Accept); }
  HANDLER(OnPushRequest) { did_choose(FriendDeed::Ask); }
  HANDLER(OnPushRequestRemove) { did_choose(FriendDeed::Withdraw); }
  HANDLER(OnPushSearchAgain) { did_search_again(); }

 private:
  FIELDS(Ref<Object>, FriendListObject_, SearchAgainObject_, LastLoginObject_);
  FIELDS(Ref<Object>, ButtonVisitObject_, ButtonRejectObject_, ButtonConfirmObject_, ButtonRequestObject_,
         ButtonFriendCancelObject_);
  FIELDS(Ref<UIPartAnimationTexture>, AvatarSprite_);
  FIELDS(Ref<Label>, LabelCafeLevelNum_, LabelLastLoginNum_, LabelPlayerName_);
  std::shared_ptr<state::PlayerData> player_;
};
COMPONENT(FriendPanelView)

void FriendPanelView::Init(std::shared_ptr<state::PlayerData> player) {
  player_ = std::move(player);
  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  // Read once. When a friendship changes, did_update leads to ShowTab, which builds new rows
  // instead of altering this one.
  const state::FriendState state = friends.GetState(player_->account_id);
  // Every object is set on or off from the one state: WaitAccept, for example, leaves just the
  // cancel button among the five.
  LastLoginObject_->SetActive(state == state::FriendState::Friend);
  ButtonVisitObject_->SetActive(state == state::FriendState::Friend);
  ButtonRejectObject_->SetActive(state == state::FriendState::Request);
  ButtonConfirmObject_->SetActive(state == state::FriendState::Request);
  ButtonRequestObject_->SetActive(state == state::FriendState::Normal);
  ButtonFriendCancelObject_->SetActive(state == state::FriendState::WaitAccept);
  LabelCafeLevelNum_->SetText(std::to_string(player_->cafe_level));
  LabelLastLoginNum_->SetText(player_->last_login);
  // Keeps mark-up in a player's name from being interpreted.
  LabelPlayerName_->SetMarkup(false);
  LabelPlayerName_->SetText(player_->player_name);
  AvatarSprite_->CreateFaceTexture(
      CharacterLook::Avatar(state::AvatarInfo::ConvertToParts(friends.CostumesOf(player_->account_id))));
}

// Three tabs over one list, which always shows the server's latest reply.
class FriendSceneController : public SceneFor<ShowFriends> {
 public:
  void Show(ShowFriends) override;
  void FadeEndComplete() override { MainController_->PlayInitialAnimation(); }

  HANDLER(OnClickFriendListTab) { Start(OpenTab(Tab::FriendList)); }
  HANDLER(OnClickRequestListTab) { Start(OpenTab(Tab::RequestList)); }
  HANDLER(OnClickSearchFriendTab) { Start(OpenTab(Tab::SearchFriend)); }
  HANDLER(OnClickSearch) { Start(Search()); }
  HANDLER(OnClickCopy) { CopyText(state::GameDataInfo::Inst().user->user_status.user_token); }
  HANDLER(OnPushForum) { UIDialogWebView::OpenWebView(state::WebUrlDefine::CommunityUrl()); }
  HANDLER(OnPushHelp) { OpenHelp(wire::SymbolDefine::HelpCategory::IsFriendList); }

 private:
  enum class Tab { FriendList, RequestList, SearchFriend };

  Routine OpenTab(Tab tab);
  Routine Search();
  void ShowTab();
  void ShowRows(state::FriendInfo::Players players);
  Routine Fill(state::FriendInfo::Players players);

  FIELDS(Ref<UIMainMenuController>, MainController_);
  FIELDS(Ref<Object>, SearchPanelObject_, RequestBadgeObject_, EmptyObject_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // by Tab
  FIELDS(Ref<Label>, LabelFriendNum_, LabelMyId_, LabelEmpty_);
  FIELDS(Ref<Grid>, FriendListGrid_);
  FIELDS(Ref<Scroll>, FriendListScrollView_);
  FIELDS(Ref<TextInput>, SearchInput_);
  Tab tab_ = Tab::FriendList;
  // The running Fill, kept so that ShowRows can stop it before starting another.
  RoutineHandle filling_;
  std::shared_ptr<void> hears_;
};
COMPONENT(FriendSceneController)

void FriendSceneController::Show(ShowFriends) {
  MainController_->Init(MenuButton::Friend);
  LabelMyId_->SetText(state::GameDataInfo::Inst().user->user_status.user_token);
  // Draws what is already known, so the screen is not blank while OpenTab asks the server.
  ShowTab();
  // Subscribed before the request below starts, so that its update redraws the list.
  hears_ =
      state::GameDataInfo::Inst().friend_info->did_update.Hear(Bind(this, &FriendSceneController::ShowTab));
  Start(OpenTab(Tab::FriendList));
}

// Loads the lists again, except for the search, which needs none.
Routine FriendSceneController::OpenTab(Tab tab) {
  // Switched before the request, because the update that arrives with the reply calls ShowTab,
  // which reads tab_. If the request fails, the old tab is put back; nothing was redrawn, so tab_
  // again agrees with the screen.
  const Tab before = std::exchange(tab_, tab);
  if (tab == Tab::SearchFriend) co_return ShowTab();
  if (!co_await OtherApi::GetList(Cup::Shown)) tab_ = before;
}

Routine FriendSceneController::Search() {
  std::string digits = SearchInput_->value();
  // Lets the ID be typed or pasted with separators: "1234-5678-9012" becomes twelve digits and
  // passes, while an ID one digit short brings up the message.
  std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
  if (digits.size() != kIdLength) {
    UIDialogYes::Open("12桁の友達IDを入力してください");
    co_return;
  }
  // The player may have changed tabs during the wait; the result must not replace the rows of
  // another tab.
  if (!co_await OtherApi::Search(digits) || tab_ != Tab::SearchFriend) co_return;
  // Makes way for the results. ShowTab brings the input back when the player wants to search
  // again.
  SearchPanelObject_->SetActive(false);
  ShowRows(state::GameDataInfo::Inst().friend_info->Strangers());
}

// Redraws everything from tab_ and FriendInfo, so it can be called at any time after a change,
// whoever caused it.
void FriendSceneController::ShowTab() {
  TabButton::Open(Tabs_, tab_);
  SearchPanelObject_->SetActive(tab_ == Tab::SearchFriend);

  const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
  const auto requests = friends.GetPlayers(state::FriendState::Request);
  // Outside the friends' list the number is that of received requests: 3 of them with a limit of
  // 50 read "3/50".
  const size_t count = tab_ == Tab::FriendList ? friends.FriendIds().size() : requests.size();
  LabelFriendNum_->SetText(fmt::format("{}/{}", count, state::FriendInfo::Limit()));
  RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
  // Wider than the badge above: new footprints light the menu's icon too, though they have no tab
  // here.
  MainController_->SetFriendButtonNoticeIcon(friends.HasReceivedRequests() || friends.HasNewFootprints());

  if (tab_ == Tab::FriendList) ShowRows(friends.GetPlayers(state::FriendState::Friend));
  if (tab_ == Tab::RequestList) ShowRows(requests);
  // Clears the list, including the results of an earlier search.
  if (tab_ == Tab::SearchFriend) ShowRows({});
}

void FriendSceneController::ShowRows(state::FriendInfo::Players players) {
  // An older Fill may still be waiting in FillGrid; left running, it would add its rows to the new
  // list.
  filling_.Stop();
  filling_ = Start(Fill(std::move(players)));
}

// Takes the players by value, so they live in the routine while the callbacks below refer to them
// across the wait.
Routine FriendSceneController::Fill(state::FriendInfo::Players players) {
  Object& list = FriendListGrid_->object();
  for (const auto& row : list.children()) {
    row->SetActive(false);  // frees its place at once
    row->Destroy();
  }
  // On the search tab an empty list is normal before a search, so no message appears there.
  EmptyObject_->SetActive(players.empty() && tab_ != Tab::SearchFriend);
  LabelEmpty_->SetText(tab_ == Tab::FriendList
                           ? "フレンドは、まだいません。\nIDをおしえあって、\nさがしてみましょう。"
                           : "申請は、とどいていません。\nこちらから、さがしてみますか？");
  const auto add = [&](size_t number) -> FriendPanelView& {
    auto& row = *InstantiateAs<FriendPanelView>("friends/FriendPanel", &list);
    // Padding makes the order of names that of numbers: "00000002" comes before "00000010",
    // whereas "10" would come before "2".
    row.object().SetName(fmt::format("{:08}", number));  // the grid's order
    return row;
  };
  co_await FillGrid(FriendListGrid_, players.size(), [&](size_t i) {
    FriendPanelView& row = add(i);
    row.Init(players[i]);
    // The deed runs as a routine of the scene, not of the row. The update it causes rebuilds the
    // list and destroys the row, while the report to the player is still to come. The player is
    // captured by value for the same reason.
    row.did_choose =
        Guard(this, [this, player = players[i]](FriendDeed deed) { Start(DoWithFriend(deed, player)); });
  });
  // After a search that found somebody, one more row offers the next search. Its number is
  // players.size(), so with one result it is 1 and sorts behind row 0.
  if (tab_ == Tab::SearchFriend && !players.empty()) {
    FriendPanelView& last = add(players.size());
    last.InitForSearchAgain();
    last.did_search_again = Bind(this, &FriendSceneController::ShowTab);
  }
  // Done after the extra row is added, so that it gets its place too.
  FriendListGrid_->Reposition();
  FriendListScrollView_->Reset();
}

}  // namespace game
