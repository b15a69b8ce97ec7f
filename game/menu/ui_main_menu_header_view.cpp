#include "game/menu/ui_main_menu_header_view.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "game/api/user_api.h"
#include "game/frame/scene_base.h"
#include "game/menu/item_help_count_heal_controller.h"
#include "game/purchase/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/inventory_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/localize_text.h"

namespace game {
namespace {

constexpr std::string_view kRecovered = "Text_HelpRecoveryCompletion";  // title

state::UserInfo::Status& PlayerStatus() {
  return state::GameDataInfo::Inst().user->user_status;
}

}  // namespace

void UIMainMenuHeaderView::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderView::UserInfo_, &UIMainMenuHeaderView::TweenPosition_,
           &UIMainMenuHeaderView::Buttons_, &UIMainMenuHeaderView::TutorialDisableColliders_,
           &UIMainMenuHeaderView::HelpButtonObject_, &UIMainMenuHeaderView::FriendPointLabel_,
           &UIMainMenuHeaderView::FriendHelpCountLabel_>();
  d.Handlers<&UIMainMenuHeaderView::OnBack, &UIMainMenuHeaderView::OnBuyHelpStamina>();
}
COMPONENT(UIMainMenuHeaderView)

void UIMainMenuHeaderView::Init(UIMainMenuModel::Button view_mode) {
  using UIMainMenuModel::Button;
  UserInfo_->Init();
  if (view_mode < Button::Info) SetBackButton(view_mode != Button::Cafe);
  if (view_mode == Button::Shop && state::TutorialManager::Util::IsExecuting())
    Buttons_[Back]->SetActive(false);
  TweenPosition_->Play();  // shows where it begins
  TweenPosition_->Stop();
  SetStatusLabel();
  const auto show = Bind(this, &UIMainMenuHeaderView::SetStatusLabel);
  hears_ = {PlayerStatus().event_update_help_count.Hear(show),
            PlayerStatus().did_friend_point_update.Hear(show)};
  if (!state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft()) return;
  for (const Ref<TouchArea>& area : TutorialDisableColliders_) area->SetEnabled(false);
}

void UIMainMenuHeaderView::SetBackButton(bool on) {
  Buttons_[Friend]->SetActive(!on);
  Buttons_[Back]->SetActive(on);
}

void UIMainMenuHeaderView::HideCorners() {
  for (const Ref<Object>& button : Buttons_) button->SetActive(false);
}

void UIMainMenuHeaderView::SetStatusLabel() {
  const int helps = state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft() ? 0 : PlayerStatus().help_count;
  FriendPointLabel_->SetText(base::WithCommas(PlayerStatus().friend_point));
  FriendHelpCountLabel_->SetText("×" + std::to_string(helps));
  HelpButtonObject_->SetActive(helps < 1);
}

void UIMainMenuHeaderView::OnBack() {
  if (did_back_) did_back_();
}

// --- help points ---

namespace {

Routine HealWithItem(const state::ItemStruct<wire::ItemCafe> item) {
  const bool yes =
      co_await Called<bool>([&](auto answer) { ItemHelpCountHealController::Create(item, answer); });
  if (!yes) co_return;
  if (!co_await UserApi::RecoveryHelpCount(item.item._id)) co_return;
  UIDialogYes::Open("お手伝いの回数が、もどりました。").SetTitleSprite(kRecovered);
}

Routine HealWithGems() {
  constexpr int kGems = 50;
  const int64_t gems = PlayerStatus().Gem();
  UIDialogYesNo& question =
      UIDialogYesNo::Open(state::LocalizeText::Create("HelpCountRecoverByGem", kGems, gems), false);
  question.SetTextYesNo("回復", "");
  if (!co_await Answer(question)) co_return;
  if (gems < kGems) {
    const std::string lack = state::LocalizeText::Create("HelpCountRecoverByGemNeedBuy", kGems, gems);
    if (co_await Answer(UIDialogYesNo::Open(lack, false))) Open(ShowGemShop{});
    co_return;
  }
  if (!co_await UserApi::RecoveryHelpCount(0)) co_return;
  UIDialogYes::Open(state::LocalizeText::Create("HelpCountRecoverByGemComplete")).SetTitleSprite(kRecovered);
}

}  // namespace

void UIMainMenuHeaderView::OnBuyHelpStaminaStatic() {
  const auto* item = state::GameDataInfo::Inst().inventory->FindCafeItem(
      wire::SymbolDefine::CafeEffectable::RecoverHelpCount);
  SceneBase::Current()->Start(item && item->count > 0 ? HealWithItem(*item) : HealWithGems());
}

}  // namespace game
