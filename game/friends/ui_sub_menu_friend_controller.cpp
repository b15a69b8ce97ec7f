// The menu of the friends' button.

#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_sub_menu_base.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"

namespace game {

// Other cafés, the friends, and the footprints.
class UISubMenuFriendController : public SubMenuFor<ShowFriendMenu> {
 public:
  // Reads friend_info anew at each call, so the badges show the state at the moment the menu
  // opens; this method doesn't follow later changes.
  void Show(ShowFriendMenu) override {
    const state::FriendInfo& friends = *state::GameDataInfo::Inst().friend_info;
    RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
    RequestBadgeObjectFoot_->SetActive(friends.HasNewFootprints());
  }

  HANDLER(OnClickFriendList) { LeaveFor(ShowFriends{}); }
  // This and the next one return at once: the visit runs as a routine of the current scene, and
  // the click has no effect while another visit holds the buttons.
  HANDLER(OnClickRandom) { VisitStranger(); }
  HANDLER(OnClickNpc) { VisitNeighbour(); }
  HANDLER(OnClickFootprint) { LeadTo(ShowFootprints{}); }

 private:
  FIELDS(Ref<Object>, RequestBadgeObject_, RequestBadgeObjectFoot_);
};
COMPONENT(UISubMenuFriendController)

}  // namespace game
