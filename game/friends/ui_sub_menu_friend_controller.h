#pragma once
// The menu of the friends' button.

#include "game/menu/ui_sub_menu_base.h"

namespace game {

// Other cafés, the friends, and who was here.
class UISubMenuFriendController : public UISubMenuBase {
 public:
  static void Describe(Description& d);

  void Init() override;

  void OnClickFriendList();
  void OnClickRandom();
  void OnClickFootprint();
  void OnClickNpc();

 private:
  Ref<Object> RequestBadgeObject_, RequestBadgeObjectFoot_;
};

}  // namespace game
