#include "game/friends/ui_sub_menu_friend_controller.h"

#include "game/friends/screens.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "state/friends/friend_info.h"
#include "state/player/game_data_info.h"

namespace game {

void UISubMenuFriendController::Describe(Description& d) {
  UISubMenuBase::Describe(d);
  d.Fields<&UISubMenuFriendController::RequestBadgeObject_,
           &UISubMenuFriendController::RequestBadgeObjectFoot_>();
  d.Handlers<&UISubMenuFriendController::OnClickFriendList, &UISubMenuFriendController::OnClickRandom,
             &UISubMenuFriendController::OnClickFootprint, &UISubMenuFriendController::OnClickNpc>();
}
COMPONENT(UISubMenuFriendController)

void UISubMenuFriendController::Init() {
  UISubMenuBase::Init();
  const FriendInfo& friends = *GameDataInfo::Inst().friend_info;
  RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
  RequestBadgeObjectFoot_->SetActive(friends.HasNewFootprints());
}

void UISubMenuFriendController::OnClickFriendList() {
  LeaveFor(Scene::Friend);
}

void UISubMenuFriendController::OnClickRandom() {
  VisitStranger();
}

void UISubMenuFriendController::OnClickFootprint() {
  CloseThen([] { game::Open(ShowFootprints{}); });
}

void UISubMenuFriendController::OnClickNpc() {
  VisitNeighbour();
}

}  // namespace game
