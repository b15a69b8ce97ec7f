#include "game/menu/ui_main_menu_controller.h"

#include "engine/object/description.h"
#include "engine/routine/called.h"
#include "game/api/cafe_api.h"
#include "game/frame/app_mng.h"
#include "game/frame/cafe_event_controller.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_level_up_controller.h"
#include "game/menu/ui_sub_menu_info_controller.h"
#include "game/uikit/dialogs/ui_panel_extension.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

using EStateLvup = UserInfo::Status::EStateLvup;

void UIMainMenuController::Describe(Description& d) {
  d.Fields<&UIMainMenuController::HeaderView_, &UIMainMenuController::FooterView_,
           &UIMainMenuController::StaminaView_, &UIMainMenuController::HideTargets_,
           &UIMainMenuController::SideBands_, &UIMainMenuController::BG_, &UIMainMenuController::BGWide_,
           &UIMainMenuController::Panel_>();
}
COMPONENT(UIMainMenuController)

void UIMainMenuController::Init(Button current) {
  current_ = current;
  StaminaView_->Init();
  HeaderView_->Init(current);
  EntryBackCallbacks([] { GoHome(); });
  FooterView_->Init(current, Bind(this, &UIMainMenuController::OnSelectButton));
  SideBands_->SetActive(AppMng::IsNeedSideBand());
  SetBGWide(false);
  SetHiPriority();

  UserInfo::Status& status = GameDataInfo::Inst().User->UserStatus;
  hears_exp_ = status.EventUpdateExp.Hear(Bind(this, &UIMainMenuController::OnExpUpdate));
  // The last scene may have gone before it could celebrate.
  status.StateLvup = status.IsLevelUp() ? EStateLvup::WaitingAddQueue : EStateLvup::NotYet;
  OnExpUpdate();
}

void UIMainMenuController::PlayInitialAnimation() {
  HeaderView_->PlayInitialAnimation();
  FooterView_->PlayInitialAnimation();
}

void UIMainMenuController::Active(bool on) {
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

void UIMainMenuController::SetBGWide(bool isWide) {
  BG_->SetActive(!isWide);
  BGWide_->SetActive(isWide);
}

void UIMainMenuController::SetHiPriority() {
  UIPanelExtension::SetHighPriority(*Panel_);
}

void UIMainMenuController::OnSelectButton(Button button) {
  FooterLight light = FooterView_->Light(button);
  switch (button) {
    case Button::Cafe:
      return GoHome(std::move(light));
    case Button::Food:
      return LeaveFor(Scene::Puzzle, SceneArguments{}, std::move(light));
    case Button::Clerk:
      return UISubMenuClerkController::Open(*FooterView_, std::move(light));
    case Button::Shop:
      return LeaveFor(Scene::Gacha, {}, std::move(light));
    case Button::Friend:
      return UISubMenuBase::Open("Common/MainMenu/Sub/UI_SubFriend", std::move(light));
    case Button::Info:
      return UISubMenuInfoController::Open(current_, std::move(light));
  }
}

// --- new levels ---

void UIMainMenuController::OnExpUpdate() {
  EStateLvup& state = GameDataInfo::Inst().User->UserStatus.StateLvup;
  if (state != EStateLvup::WaitingAddQueue) return;
  state = EStateLvup::WaitingLvup;
  CafeEventController::Inst().SetEvent(Guard(this, [this](auto didEnd) { Start(CelebrateLevels(didEnd)); }),
                                       true);
}

Routine UIMainMenuController::CelebrateLevels(std::function<void()> didEnd) {
  co_await CafeApi::Sync(true);  // only the server knows for sure
  const auto user = GameDataInfo::Inst().User;
  UserInfo::Status& status = user->UserStatus;
  while (status.IsLevelUp()) {
    ++status.ReviewsLevelPrev;
    status.EventUpdateExp(false);
    co_await Called([&](auto seen) { UILevelUpController::Create(status.ReviewsLevelPrev, seen); });
  }
  status.StateLvup = EStateLvup::NotYet;
  didEnd();
}

}  // namespace game
