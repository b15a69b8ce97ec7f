#include "game/cafe/cafe_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/frame/android_input_manager.h"
#include "game/frame/cafe_event_controller.h"
#include "game/layout_edit/ui_cafe_edit_furniture_ctrl.h"
#include "game/sharing/ui_cafe_share_view.h"
#include "game/sharing/ui_share_confirm_ctrl.h"
#include "game/story/adventure_creator.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_manager.h"
#include "state/tables/localize_text.h"
#include "state/tables/master.h"
#include "wire/structures/master_stories.h"

namespace game {

void CafeView::Describe(Description& d) {
  d.Fields<&CafeView::MainController_, &CafeView::MenuController_, &CafeView::MapController_,
           &CafeView::Characters_, &CafeView::NamePlate_>();
}
COMPONENT(CafeView)

void CafeView::Init(CafeCookingController& cookingCtrl, std::function<void()> didInitFinish) {
  CookingCtrl_ = cookingCtrl;
  ToutchBlockTime_ = TheClock().Time();
  const bool is_home = MapController_->IsHome();
  MainController_->Init(is_home ? UIMainMenuModel::Button::Cafe : UIMainMenuModel::Button::Friend);
  if (!is_home) {
    MainController_->SetBackButton(false);
    AndroidInputManager::Inst().buttonReservedEntry(&MainController_->GetCafeButton());
  }
  MenuController_->Init();
  MapController_->DidSelectOther.Add(Bind(this, &CafeView::OnSelectOther));
  MapController_->DidLongPress.Add(Bind(this, &CafeView::EditLayout));
  MenuController_->DidEdit.Add(Bind(this, &CafeView::EditLayout, uint32_t{0}));
  MenuController_->DidShare.Add(Guard(this, [this] {
    if (!share_.IsRunning()) share_ = Start(ShareCafe());
  }));
  MapController_->DidLackHelpPoints.Add(UIMainMenuHeaderView::OnBuyHelpStaminaStatic);
  MapController_->Init(Guard(this, [this, didInitFinish] {
    CookingCtrl_->Init(*MapController_);
    Characters_->Init(*MapController_, NamePlate_.get());
    Characters_->DidOwnerTap.Add(Bind(MenuController_.get(), &UICafeMenuController::DispVisitCafeOwner));
    Characters_->DeployClerk();
    didInitFinish();
  }));
}

void CafeView::PlayInitialAnimation() {
  MainController_->PlayInitialAnimation();
  MenuController_->PlayInitialAnimation();
  if (MapController_->IsHome()) notices_ = Instantiate("Cafe/UI/UI_CafeNotification");
}

void CafeView::OnSelectOther(uint32_t uniqueIndex) {
  using CafeDefine::FurnitureCategory;
  const double now = TheClock().Time();
  const auto item = MapController_->MapInfo().GetFurnitureLayout(uniqueIndex);
  if (TutorialManager::Util::IsCafeHeld()) return;
  if (!item || MapController_->MapInfo().IsEditMode || now - ToutchBlockTime_ < 1) return;
  if (item->Category == FurnitureCategory::Stove) {
    CookingCtrl_->AddCooking(*item);
  } else if (item->Category == FurnitureCategory::CateringTable) {
    CookingCtrl_->AddCuisine(item);
  } else {
    return;
  }
  ToutchBlockTime_ = now;
}

// --- the layout edit ---

void CafeView::EditLayout(uint32_t uniqueIndex) {
  if (!edit_.IsRunning()) edit_ = Start(EditLayoutUntilBack(uniqueIndex));
}

Routine CafeView::EditLayoutUntilBack(uint32_t uniqueIndex) {
  const CafeOrderInfo& orders = *GameDataInfo::Inst().CafeInfo->Order;
  const std::string_view question =
      "もようがえを始めると\nお客さまがカフェから出て行きます。\nよろしいですか？\n"
      "※売上、クチコミptは加算されます。";
  const bool has_guests = orders.Special.VisitCount() > 0 || orders.Vip.VisitCount() > 0;
  if (has_guests &&
      !co_await AnswerForGood(CafeDefine::DialogSkipView::CustomerOutWithModeChange, question, false)) {
    co_return;
  }
  CafeEventController::Inst().TryLock();  // nothing opens over a piece in mid-air
  ShowScreens(false);
  Characters_->SetEditMode(true);
  co_await Called(
      [&](auto didBack) { UICafeEditFurnitureCtrl::Create(*MapController_, uniqueIndex, didBack); });
  Characters_->SetEditMode(false);
  ShowScreens(true);
  CafeEventController::Inst().TryUnlock();
}

void CafeView::ShowScreens(bool isShown) {
  MenuController_->Active(isShown);
  MainController_->Active(isShown);
  if (notices_) notices_->SetActive(isShown);
}

// --- sharing ---

Routine CafeView::ShareCafe() {
  const auto& player = GameDataInfo::Inst().User->UserStatus;
  const std::string text = LocalizeText::Create("CafeShareTwitterText", player.CafeName, player.UserToken);
  const ShareWay way = co_await Ask<UICafeShareConfrimView>();
  if (way == ShareWay::Text) co_await Ask<UIShareConfirmCtrl>(SNSType::Twitter, text);
  if (way != ShareWay::Picture) co_return;
  CafeEventController::Inst().TryLock();
  ShowScreens(false);
  Pixels picture = co_await Called(UICafeShareView::Open, MapController_->CameraCtrl());
  if (!picture.IsEmpty()) co_await Ask<UIPictureShareConfirmCtrl>(SNSType::Twitter, text, std::move(picture));
  ShowScreens(true);
  CafeEventController::Inst().TryUnlock();
}

void CafeView::PlayTouchReaction(uint64_t cardId, bool isUpIntimacy, int intimacyLv) {
  Characters_->PlayTouchReaction(cardId, isUpIntimacy, intimacyLv, Guard(this, [this, cardId, intimacyLv] {
                                   if (intimacyLv > 0) Start(OfferCardStory(cardId, intimacyLv));
                                 }));
}

Routine CafeView::OfferCardStory(uint64_t cardId, int intimacyLv) {
  using wire::CardAdventure;
  const auto level = static_cast<uint64_t>(intimacyLv);
  if (!master::First(&CardAdventure::_card_id, cardId, &CardAdventure::_card_level, level)) co_return;
  UIDialog_YesNo& question = UIDialog_YesNo::Open(
      "親密度が上がり\nストーリーが開放されました。今すぐ読みますか？\n※キャラ詳細からいつでも\n読むことが可"
      "能です。",
      false);
  question.ShowGrayBg();
  if (co_await Answer(question)) AdventureCreator::CreateCard(cardId, level);
}

}  // namespace game
