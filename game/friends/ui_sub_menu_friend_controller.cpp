#include "game/friends/ui_sub_menu_friend_controller.h"

#include "game/friends/ui_dialog_asiato.h"
#include "game/friends/visits.h"
#include "game/menu/leaving.h"
#include "state/friends/friend_data_info.h"
#include "state/player/game_data_info.h"

namespace game {

void UISubMenuFriendController::Describe(Description& d) {
  UISubMenuBase::Describe(d);
  d.Fields<&UISubMenuFriendController::RequestBadgeObject_,
           &UISubMenuFriendController::RequestBadgeObjectFoot_>();
  d.Handlers<&UISubMenuFriendController::OnClickFriendList, &UISubMenuFriendController::OnClickRandom,
             &UISubMenuFriendController::OnClickFoot, &UISubMenuFriendController::OnClickNpc>();
}
COMPONENT(UISubMenuFriendController)

void UISubMenuFriendController::Init() {
  UISubMenuBase::Init();
  const FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
  RequestBadgeObject_->SetActive(friends.HasReceivedRequests());
  RequestBadgeObjectFoot_->SetActive(friends.IsFootBatch);
}

void UISubMenuFriendController::OnClickFriendList() {
  LeaveFor(Scene::Friend);
}

void UISubMenuFriendController::OnClickRandom() {
  VisitStranger();
}

void UISubMenuFriendController::OnClickFoot() {
  CloseThen(UIDialog_Asiato::Open);
}

void UISubMenuFriendController::OnClickNpc() {
  VisitNeighbour();
}

}  // namespace game
