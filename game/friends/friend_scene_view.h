#pragma once
// The friends, those who want to be friends, and the search for somebody.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "engine/ui/text_input.h"
#include "game/menu/ui_main_menu_controller.h"
#include "state/friends/friend_info.h"

namespace game {

// Three tabs over one list. Whoever does something about a friendship sees the server's newest lists.
class FriendSceneView : public Component {
 public:
  static void Describe(Description& d);

  void Init();
  void PlayInitialAnimation() { MainController_->PlayInitialAnimation(); }

  void OnClickFriendListTab() { Start(OpenTab(Tab::FriendList)); }
  void OnClickRequestListTab() { Start(OpenTab(Tab::RequestList)); }
  void OnClickSearchFriendTab() { Start(OpenTab(Tab::SearchFriend)); }
  void OnClickSearch() { Start(Search()); }
  void OnClickCopy();
  void OnPushHelp();

 private:
  enum class Tab { FriendList, RequestList, SearchFriend };

  Routine OpenTab(Tab tab);
  Routine Search();
  // Everything as the lists are now.
  void Show();
  void ShowRows(const FriendInfo::Players& players);
  Routine Fill(FriendInfo::Players players);

  Ref<UIMainMenuController> MainController_;
  Ref<Object> SearchPanelObject_, RequestBadgeObject_;
  Ref<Object> FriendListTabObject_, FriendListOnTabObject_, RequestListTabObject_, RequestListOnTabObject_,
      SearchFriendListTabObject_, SearchFriendOnTabObject_;
  Ref<Label> LabelFriendNum_, LabelMyId_, LabelEmpty_;
  Ref<Grid> FriendListGrid_;
  Ref<Scroll> FriendListScrollView_;
  Ref<TextInput> SearchInput_;
  Tab tab_ = Tab::FriendList;
  RoutineHandle filling_;
};

}  // namespace game
