/*
 * Declares a page that is opened with a finished list of helpers, and the item that stands for one
 * of them. The page itself has no function for fetching the list, so its opener has to bring it.
 */
#pragma once
// The page of those who helped with an order.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cafe/cafe_define.h"
#include "state/orders/help_history_data.h"

namespace game {

class UIPartAnimTexture;

class OrderHelpList : public DialogViewControllerBase {
 public:
  static constexpr auto kView = CafeDefine::DialogView::OrderHelpList;
  using Opening = std::vector<HelpHistoryData>;

  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }

 private:
  Ref<Grid> GldHelp_;
  Ref<Label> LabelEmptyHelp_;
};

// One of them. A tap opens the profile.
class OrderHelpListItem : public Component {
 public:
  static void Describe(Description& d);
  // Has to run before the item can stand for anybody, as data_ starts out empty.
  void Init(const HelpHistoryData& helper);

  void OnClickPlayerInfo();

 private:
  Ref<UIPartAnimTexture> SpOrderCharaIcon_;
  Ref<Label> LabelName_;
  Ref<Object> IconFriend_, IconMVP_;
  // Held by value, so the item doesn't rely on the page's list.
  HelpHistoryData data_;
};

}  // namespace game
