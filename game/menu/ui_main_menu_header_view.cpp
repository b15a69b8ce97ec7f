#include "game/menu/ui_main_menu_header_view.h"

#include "base/text.h"
#include "engine/object/description.h"
#include "game/api/user_api.h"
#include "game/frame/scene_base.h"
#include "game/menu/item_help_count_heal_controller.h"
#include "game/purchase/purchase_base.h"
#include "game/uikit/dialogs/answers.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/localize_text.h"

namespace game {
namespace {

constexpr std::string_view kRecovered = "Text_HelpRecoveryCompletion";  // title

UserInfo::Status& PlayerStatus() {
  return GameDataInfo::Inst().User->UserStatus;
}

}  // namespace

void UIMainMenuHeaderView::Describe(Description& d) {
  d.Fields<&UIMainMenuHeaderView::UserInfo_, &UIMainMenuHeaderView::Tp_, &UIMainMenuHeaderView::Buttons_,
           &UIMainMenuHeaderView::TutorialDisableColliders_, &UIMainMenuHeaderView::HelpButtonObj_,
           &UIMainMenuHeaderView::FriendPointLabel_, &UIMainMenuHeaderView::FriendHelpCountLabel_>();
  d.Handlers<&UIMainMenuHeaderView::OnBack, &UIMainMenuHeaderView::OnBuyHelpStamina>();
}
COMPONENT(UIMainMenuHeaderView)

void UIMainMenuHeaderView::Init(UIMainMenuModel::Button viewMode) {
  using UIMainMenuModel::Button;
  UserInfo_->Init();
  if (viewMode < Button::Info) SetBackButton(viewMode != Button::Cafe);
  if (viewMode == Button::Shop && TutorialManager::Util::IsExecuting()) Buttons_[Back]->SetActive(false);
  Tp_->Play();  // shows where it begins
  Tp_->Stop();
  SetStatusLabel();
  const auto show = Bind(this, &UIMainMenuHeaderView::SetStatusLabel);
  hears_ = {PlayerStatus().EventUpdateHelpCount.Hear(show), PlayerStatus().DidFriendPointUpdate.Hear(show)};
  if (!GameDataInfo::Inst().Tutorial->IsStepFirstExist()) return;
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
  const int helps = GameDataInfo::Inst().Tutorial->IsStepFirstExist() ? 0 : PlayerStatus().HelpCount;
  FriendPointLabel_->SetText(base::WithCommas(PlayerStatus().FriendPoint));
  FriendHelpCountLabel_->SetText("×" + std::to_string(helps));
  HelpButtonObj_->SetActive(helps < 1);
}

void UIMainMenuHeaderView::OnBack() {
  if (didBack_) didBack_();
}

// --- help points ---

namespace {

Routine HealWithItem(const ItemStruct<wire::ItemCafe> item) {
  const bool yes =
      co_await Called<bool>([&](auto answer) { ItemHelpCountHealController::Create(item, answer); });
  if (!yes) co_return;
  if (!co_await UserApi::RecovoryHelpCount(item.Item._id)) co_return;
  UIDialog_Yes::Open("お手伝いポイントを\n回復しました。").SetTitleSprite(kRecovered);
}

Routine HealWithGems() {
  constexpr int kGems = 50;
  const int64_t gems = PlayerStatus().Gem();
  UIDialog_YesNo& question =
      UIDialog_YesNo::Open(LocalizeText::Create("HelpCountRecoverByGem", kGems, gems), false);
  question.SetTextYesNo("回復", "");
  if (!co_await Answer(question)) co_return;
  if (gems < kGems) {
    const std::string lack = LocalizeText::Create("HelpCountRecoverByGemNeedBuy", kGems, gems);
    if (co_await Answer(UIDialog_YesNo::Open(lack, false))) PurchaseBase::CreateAsync(false);
    co_return;
  }
  if (!co_await UserApi::RecovoryHelpCount(0)) co_return;
  UIDialog_Yes::Open(LocalizeText::Create("HelpCountRecoverByGemComplete")).SetTitleSprite(kRecovered);
}

}  // namespace

void UIMainMenuHeaderView::OnBuyHelpStaminaStatic() {
  const auto* item =
      GameDataInfo::Inst().Inventory->FindCafeItem(wire::SymbolDefine::CafeEffectable::RecoverHelpCount);
  SceneBase::Current()->Start(item && item->Count > 0 ? HealWithItem(*item) : HealWithGems());
}

}  // namespace game
