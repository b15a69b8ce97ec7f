/*
 * Opens a dialog with the player's purchased gems, free gems and their sum. Create reads the
 * status once and writes the labels before it calls Init and SetOverlay, so later changes do not
 * reach an open dialog. The close button ends it with nothing to run afterwards.
 */
#include "game/menu/jewel_info_controller.h"

#include "base/text.h"
#include "engine/ui/layouts.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

void JewelInfoController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&JewelInfoController::LabelJewelNonFree_, &JewelInfoController::LabelJewelFree_,
           &JewelInfoController::LabelJewelSum_>();
  d.Handlers<&JewelInfoController::OnClickClose>();
}
COMPONENT(JewelInfoController)

void JewelInfoController::Create() {
  auto& window = *InstantiateAs<JewelInfoController>("BRM/UI/Popup/JewelInfomation");
  const UserInfo::Status& player = GameDataInfo::Inst().User->UserStatus;
  window.LabelJewelNonFree_->SetText(base::WithCommas(player.PurchasedGem) + "コ");
  window.LabelJewelFree_->SetText(base::WithCommas(player.FreeGem) + "コ");
  window.LabelJewelSum_->SetText(base::WithCommas(player.Gem()) + "コ");
  window.Init();
  window.SetOverlay();
}

}  // namespace game
