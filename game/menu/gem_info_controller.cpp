#include "game/menu/gem_info_controller.h"

#include "base/text.h"
#include "engine/ui/layouts.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

void GemInfoController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&GemInfoController::LabelGemNonFree_, &GemInfoController::LabelGemFree_,
           &GemInfoController::LabelGemSum_>();
  d.Handlers<&GemInfoController::OnClickClose>();
}
COMPONENT(GemInfoController)

void GemInfoController::Create() {
  auto& window = *InstantiateAs<GemInfoController>("menu/GemInfo");
  const state::UserInfo::Status& player = state::GameDataInfo::Inst().user->user_status;
  window.LabelGemNonFree_->SetText(base::WithCommas(player.purchased_gem) + "コ");
  window.LabelGemFree_->SetText(base::WithCommas(player.free_gem) + "コ");
  window.LabelGemSum_->SetText(base::WithCommas(player.Gem()) + "コ");
  window.Init();
  window.SetOverlay();
}

}  // namespace game
