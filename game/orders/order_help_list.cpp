// The page of those who helped with an order.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/friends/other_player_info_controller.h"
#include "game/orders/screens.h"

namespace game {

// One of them. A tap opens the profile.
class OrderHelpListItem : public Component {
 public:
  void Init(const HelpHistoryData& helper) {
    // A copy is kept because the tap that needs it comes long after Init.
    data_ = helper;
    // Player names are shown as typed, so brackets in them mustn't act as markup.
    LabelName_->SetMarkup(false);
    LabelName_->SetText(data_.PlayerData->PlayerName);
    IconFriend_->SetActive(data_.IsFriend);
    IconMVP_->SetActive(data_.IsMVP);
    SpOrderCharaIcon_->CreateFaceTexture(CharacterLook::Avatar(data_.PlayerData->AvatarData));
  }

  HANDLER(OnClickPlayerInfo) { OtherPlayerInfoController::Open(data_.PlayerData); }

 private:
  FIELDS(Ref<UIPartAnimTexture>, SpOrderCharaIcon_);
  FIELDS(Ref<Label>, LabelName_);
  FIELDS(Ref<Object>, IconFriend_, IconMVP_);
  HelpHistoryData data_;
};
COMPONENT(OrderHelpListItem)

class OrderHelpList : public PageFor<ShowOrderHelpers> {
 public:
  // Builds the list once from the data it is given and sends no request. The items follow the
  // order of the helpers.
  Routine Show(ShowOrderHelpers what) override {
    // Set in both cases, so that no placeholder text stays above a filled list.
    LabelEmptyHelp_->SetText(what.helpers.empty() ? "お手伝い履歴がありません" : "");
    for (const HelpHistoryData& helper : what.helpers)
      InstantiateAs<OrderHelpListItem>("MainMenu/Order/Main/OrderHelpListItem", &GldHelp_->object())
          ->Init(helper);
    // After the loop, so that the grid places all the new items together.
    GldHelp_->Reposition();
    // Nothing is awaited, but this makes the method a routine.
    co_return;
  }

 private:
  FIELDS(Ref<Grid>, GldHelp_);
  FIELDS(Ref<Label>, LabelEmptyHelp_);
};
COMPONENT(OrderHelpList)

}  // namespace game
