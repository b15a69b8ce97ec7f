#include "game/orders/order_help_list.h"

#include "game/figures/ui_part_anim_texture.h"
#include "game/friends/other_player_info_controller.h"

namespace game {

void OrderHelpList::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&OrderHelpList::GldHelp_, &OrderHelpList::LabelEmptyHelp_>();
  d.Handlers<&OrderHelpList::OnClose>();
}
COMPONENT(OrderHelpList)

void OrderHelpList::Init(const PageParam& param, std::function<void()> didInitEnd) {
  DialogViewControllerBase::Init(param, std::move(didInitEnd));
  const auto* helpers = Argument<Opening>(param, 0);
  const bool is_empty = !helpers || helpers->empty();
  LabelEmptyHelp_->SetText(is_empty ? "お手伝い履歴がありません" : "");
  for (const HelpHistoryData& helper : is_empty ? Opening() : *helpers)
    InstantiateAs<OrderHelpListItem>("MainMenu/Order/Main/OrderHelpListItem", &GldHelp_->object())
        ->Init(helper);
  GldHelp_->Reposition();
  InitEnd();
}

void OrderHelpListItem::Describe(Description& d) {
  d.Fields<&OrderHelpListItem::SpOrderCharaIcon_, &OrderHelpListItem::LabelName_,
           &OrderHelpListItem::IconFriend_, &OrderHelpListItem::IconMVP_>();
  d.Handlers<&OrderHelpListItem::OnClickPlayerInfo>();
}
COMPONENT(OrderHelpListItem)

void OrderHelpListItem::Init(const HelpHistoryData& helper) {
  data_ = helper;
  LabelName_->SetMarkup(false);
  LabelName_->SetText(data_.PlayerData->PlayerName);
  IconFriend_->SetActive(data_.IsFriend);
  IconMVP_->SetActive(data_.IsMVP);
  SpOrderCharaIcon_->CreateFaceTexture(CharacterLook::Avatar(data_.PlayerData->AvatarData));
}

void OrderHelpListItem::OnClickPlayerInfo() {
  OtherPlayerInfoController::Open(data_.PlayerData);
}

}  // namespace game
