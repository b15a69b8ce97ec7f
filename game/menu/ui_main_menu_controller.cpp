#include "game/menu/ui_main_menu_controller.h"

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/api/cafe_api.h"
#include "game/cafe/cafe_event_controller.h"
#include "game/meta/ui_level_up_controller.h"
#include "game/uikit/ui_panel_extension.h"
#include "state/player/game_data_info.h"

namespace game {

using EStateLvup = UserInfo::Status::EStateLvup;

UIMainMenuController::UIMainMenuController() : user_(GameDataInfo::Inst().User) {}

void UIMainMenuController::Describe(Description& d) {
  d.Fields<&UIMainMenuController::HeaderView_, &UIMainMenuController::StaminaView_,
           &UIMainMenuController::Panel_>();
}
COMPONENT(UIMainMenuController)

void UIMainMenuController::Init(UIMainMenuModel::Button current) {
  StaminaView_->Init();
  HeaderView_->Init(current);
  UIPanelExtension::SetHighPriority(*Panel_);

  UserInfo::Status& status = user_->UserStatus;
  hears_exp_ = status.EventUpdateExp.Add(Bind(this, &UIMainMenuController::OnExpUpdate));
  // The last scene may have gone before it could celebrate.
  status.StateLvup = status.IsLevelUp() ? EStateLvup::WaitingAddQueue : EStateLvup::NotYet;
  OnExpUpdate();
}

void UIMainMenuController::OnDestroy() {
  user_->UserStatus.EventUpdateExp.Remove(hears_exp_);
}

void UIMainMenuController::OnExpUpdate() {
  EStateLvup& state = user_->UserStatus.StateLvup;
  if (state != EStateLvup::WaitingAddQueue) return;
  state = EStateLvup::WaitingLvup;
  CafeEventController::Inst().SetEvent(Guard(this, [this](auto didEnd) { Start(CelebrateLevels(didEnd)); }),
                                       true);
}

Routine UIMainMenuController::CelebrateLevels(std::function<void()> didEnd) {
  co_await CafeApi::Sync(true);  // only the server knows for sure
  UserInfo::Status& status = user_->UserStatus;
  while (status.IsLevelUp()) {
    ++status.ReviewsLevelPrev;
    status.EventUpdateExp(false);
    StaminaView_->Init();
    co_await Called([&](auto seen) { UILevelUpController::Create(status.ReviewsLevelPrev, seen); });
  }
  status.StateLvup = EStateLvup::NotYet;
  didEnd();
}

}  // namespace game
