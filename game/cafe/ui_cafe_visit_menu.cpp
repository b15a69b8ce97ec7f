#include "game/cafe/ui_cafe_visit_menu.h"

#include <algorithm>

#include "engine/app/input.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/webview_banner_controller.h"
#include "game/friends/friend_deeds.h"
#include "game/friends/other_player_info_controller.h"
#include "game/friends/visits.h"
#include "game/menu/ui_main_menu_controller.h"
#include "state/friends/friend_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "wire/structures/others.h"

namespace game {

COMPONENT(UICafeVisitMenu)
void UICafeVisitMenu::Describe(Description& d) {
  d.Fields<&UICafeVisitMenu::VisitNameCafeLabel_, &UICafeVisitMenu::VisitNameLabel_,
           &UICafeVisitMenu::VisitNameButtonCollider_, &UICafeVisitMenu::VisitButtonFriend_,
           &UICafeVisitMenu::VisitButtonAddFriend_, &UICafeVisitMenu::VisitNoFrameTargets_>();
  d.Handlers<&UICafeVisitMenu::OnClickFullScreen, &UICafeVisitMenu::OnClickVisitFriend,
             &UICafeVisitMenu::OnClickVisitRandom, &UICafeVisitMenu::OnClickVisitFriendAdd,
             &UICafeVisitMenu::OnClickVisitFriendName>();
}

void UICafeVisitMenu::Init() {
  using CafeDefine::CafeType;
  const VisittingCafeInfo& visit = *GameDataInfo::Inst().VisittingCafe;
  const FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
  for (Label* label : {VisitNameCafeLabel_.get(), VisitNameLabel_.get()}) label->SetMarkup(false);
  VisitNameCafeLabel_->SetText(visit.OwnerCurrent->_cafe_name);
  VisitNameLabel_->SetText(visit.OwnerCurrent->_user_name);
  if (visit.CafeType == CafeType::NpcFriend) VisitNameButtonCollider_->SetEnabled(false);

  const FriendState owner = friends.getStates(visit.OwnerCurrent->_id);
  const bool can_ask = owner == FriendState::Normal || owner == FriendState::Request;
  if (visit.CafeType != CafeType::Random || !can_ask) VisitButtonAddFriend_->SetActive(false);
  if (friends.FriendIDArray().empty()) VisitButtonFriend_->SetActive(false);
  object().SetActive(true);
}

void UICafeVisitMenu::OnClickVisitFriend() {
  VisitFriend();
}

void UICafeVisitMenu::OnClickVisitRandom() {
  VisitStranger();
}

void UICafeVisitMenu::OnClickVisitFriendName() {
  const VisittingCafeInfo& visit = *GameDataInfo::Inst().VisittingCafe;
  OtherPlayerInfoController::Open(GameDataInfo::Inst().FriendInfo->ResponseOtherSearchToPlayerData(
      *visit.OwnerCurrent, visit.EquipAvatarCostume));
}

Routine UICafeVisitMenu::AddFriend() {
  const FriendDataInfo& friends = *GameDataInfo::Inst().FriendInfo;
  const wire::Other& owner = *GameDataInfo::Inst().VisittingCafe->OwnerCurrent;
  const bool has_asked = friends.getStates(owner._id) == FriendState::Request;
  const auto player = friends.ResponseOtherSearchToPlayerData(owner, {});
  if (co_await DoWithFriend(has_asked ? FriendDeed::Accept : FriendDeed::Ask, player))
    VisitButtonAddFriend_->SetActive(false);
}

Routine UICafeVisitMenu::FullScreen() {
  const auto is_over = std::make_shared<bool>(false);
  ActiveFrame(false);
  AndroidInputManager& keys = AndroidInputManager::Inst();
  keys.buttonReservedEntry(nullptr);  // back leads home only from the café with its buttons
  keys.actionEntry([is_over] { *is_over = true; });
  co_await Until([is_over] {
    return *is_over || std::ranges::count(TheInput().touches(), Touch::Phase::Began, &Touch::phase) > 0;
  });
  keys.actionEntry(nullptr);
  keys.buttonReservedEntry(&World::Inst().FindComponent<UIMainMenuController>()->GetCafeButton());
  ActiveFrame(true);
}

void UICafeVisitMenu::ActiveFrame(bool isDisp) {
  for (const Ref<Object>& object : VisitNoFrameTargets_) object->SetActive(isDisp);
  isDisp ? WebviewBannerController::OpenBannerStatic() : WebviewBannerController::CloseBannerStatic();
}

}  // namespace game
