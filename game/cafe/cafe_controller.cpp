#include "game/cafe/cafe_controller.h"

#include "engine/object/description.h"
#include "game/api/customer_api.h"
#include "game/cafe/cafe_first_event_view.h"
#include "game/cafe/cafe_model.h"
#include "game/cafe/cafe_view.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/coroutine.h"
#include "game/frame/webview_banner_controller.h"
#include "game/friends/other_player_info_controller.h"
#include "game/orders/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/tutorial/tutorial_runner.h"
#include "game/uikit/input_manager.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/friends/friend_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

using CafeDefine::CafeType;

// Whether the news are wanted. Sets which café is on show.
bool ReadArguments(const SceneArguments& param) {
  CafeType& shown = GameDataInfo::Inst().VisittingCafe->CafeType;
  const auto* type = Argument<CafeType>(param, 0);
  if (param.size() > 1 || (type && *type == CafeType::Home)) shown = CafeType::Home;
  const auto* news = Argument<bool>(param, 1);
  return news && *news && !GameDataInfo::Inst().Tutorial->IsStepFirstExist();
}

}  // namespace

void CafeController::Describe(Description& d) {
  d.Fields<&CafeController::View_, &CafeController::EventView_, &CafeController::CookingCtrl_>();
}
COMPONENT(CafeController)

void CafeController::OnStart() {
  // As the first scene of all it gets no arguments.
  WaitFunc(*this, 1, [this] {
    if (!isInit_) Init({});
  });
}

void CafeController::Init(const SceneArguments& param) {
  isInit_ = true;
  const bool is_show_web_view = ReadArguments(param);
  CueSoundManager::Instance().PlayBGM(E_BGM::Cafe);
  WebviewBannerController::CloseBannerStatic();
  CafeEventController::Inst().TryLock();
  TutorialManager::Util::SetStopper(false);
  TutorialRunner::Inst().TryStartFromScene(Scene::Cafe);
  View_->Init(*CookingCtrl_, Guard(this, [this, is_show_web_view] {
    View_->Characters().DidClerkTap.Add(Bind(this, &CafeController::OnClerkTap));
    View_->Characters().DidCustomerTap.Add(Bind(this, &CafeController::OnCustomerTap));
    EventView_->ExecFirstCafeEvent(is_show_web_view);
  }));
}

void CafeController::FadeEndComplete() {
  CafeEventController::Inst().TryUnlock();
  View_->PlayInitialAnimation();
}

void CafeController::OnClerkTap(uint64_t cardId) {
  const auto react = [this, cardId](bool isUpIntimacy, int intimacyLv) {
    View_->PlayTouchReaction(cardId, isUpIntimacy, intimacyLv);
  };
  CafeModel::RequestClerkTouch(cardId, Guard(this, react), UIMainMenuHeaderView::OnBuyHelpStaminaStatic);
}

void CafeController::OnCustomerTap(std::shared_ptr<OrderDataBase> guest) {
  if (const auto other = std::dynamic_pointer_cast<OtherOrderData>(guest)) {
    const auto player = GameDataInfo::Inst().FriendInfo->GetPlayerDataByID(other->PlayerData->AccountID);
    if (player) OtherPlayerInfoController::Open(player);
  } else if (auto order = std::dynamic_pointer_cast<MultiStepOrderDataBase>(guest)) {
    Start(OpenOrder(std::move(order)));
  } else if (guest->Type == CafeDefine::CustomerType::Takeout &&
             GameDataInfo::Inst().VisittingCafe->IsHome()) {
    Open(ShowTakeoutOrders{});
  }
}

Routine CafeController::OpenOrder(StepOrderPtr guest) {
  const GameDataInfo& player = GameDataInfo::Inst();
  const bool is_home = player.VisittingCafe->IsHome();
  const auto find = [&] {
    return is_home ? player.CafeInfo->Order->GetStepOrder(guest->Type, guest->ArrivalCustomerId)
                   : player.VisittingCafe->FindOrder(*guest);
  };
  StepOrderPtr order = find();
  if (!is_home) {
    if (!order) co_return;
    co_await CustomerApi::GetReceivedHelpListById(guest->TargetUserId, true);
  } else if (!order || (!order->IsClear() && !order->IsTouch())) {
    co_await CustomerApi::Touch(guest);
  } else if (!co_await CustomerApi::GetOrderDetail(order)) {
    if (order->DidCleared) order->DidCleared();
    co_return;
  }
  order = find();
  if (!order || order->Details().empty()) co_return TellExpiredOrder();
  Open(ShowOrder{order});
}

void CafeController::OnDestroy() {
  InputManager::Inst().SetButtonExInvalidByWebViewWait(false);
  for (const auto& item : GameDataInfo::Inst().CafeInfo->Furniture->FurnitureLayout) item->IsInUse = false;
}

}  // namespace game
