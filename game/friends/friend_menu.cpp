// The menu of the friends' button.

#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "game/menu/menu_base.h"
#include "state/friends/friends.h"
#include "state/player/player.h"

namespace game {

// Other cafés, the friends, and the footprints.
class FriendMenu : public MenuFor<ShowFriendMenu> {
 public:
  void Show(ShowFriendMenu) override {
    // Both badges are set at opening, on or off, from what Friends holds then. Nothing here
    // listens for later changes, so they keep that state while the menu is open.
    const state::Friends& friends = *state::ThePlayer().friends;
    RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
    RequestBadgeObjectFoot_->SetActive(friends.HasNewFootprints());
  }

  HANDLER(OnFriends) { LeaveFor(ShowFriends{}); }
  HANDLER(OnStranger) { VisitStranger(); }
  HANDLER(OnNeighbour) { VisitNeighbour(); }
  HANDLER(OnFootprints) { LeadTo(ShowFootprints{}); }

 private:
  // The first is for received requests, the second for new footprints.
  FIELDS(Ref<Object>, RequestBadgeObject_, RequestBadgeObjectFoot_);
};
COMPONENT(FriendMenu)

}  // namespace game
