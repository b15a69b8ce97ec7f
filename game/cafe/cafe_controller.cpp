#include "game/cafe/cafe_controller.h"

#include "engine/object/description.h"
#include "game/api/customer_api.h"
#include "game/cafe/cafe_first_event_view.h"
#include "game/cafe/cafe_model.h"
#include "game/cafe/cafe_view.h"
#include "game/cooking/cafe_cooking_controller.h"
#include "game/frame/cafe_event_controller.h"
#include "game/frame/coroutine.h"
#include "game/frame/web_view_banner_controller.h"
#include "game/friends/screens.h"
#include "game/orders/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/tutorial/tutorial_runner.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/friends/friend_info.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"
#include "state/story/tutorial_manager.h"

namespace game {
namespace {

using CafeDefine::CafeType;

// Whether the news are wanted. Sets which café is on show.
bool ReadArguments(const SceneArguments& param) {
  CafeType& shown = GameDataInfo::Inst().visiting_cafe->cafe_type;
  const auto* type = Argument<CafeType>(param, 0);
  if (param.size() > 1 || (type && *type == CafeType::Home)) shown = CafeType::Home;
  const auto* news = Argument<bool>(param, 1);
  return news && *news && !GameDataInfo::Inst().tutorial->AreFirstStepsLeft();
}

}  // namespace

void CafeController::Describe(Description& d) {
  d.Fields<&CafeController::View_, &CafeController::EventView_, &CafeController::CookingController_>();
}
COMPONENT(CafeController)

void CafeController::OnStart() {
  // As the first scene of all it gets no arguments.
  WaitFunc(*this, 1, [this] {
    if (!is_init_) Init({});
  });
}

void CafeController::Init(const SceneArguments& param) {
  is_init_ = true;
  const bool is_show_web_view = ReadArguments(param);
  CueSoundManager::Inst().PlayBgm(Bgm::Cafe);
  WebViewBannerController::CloseBannerStatic();
  CafeEventController::Inst().Lock();
  TutorialManager::Util::SetStopper(false);
  TutorialRunner::Inst().TryStartFromScene(Scene::Cafe);
  View_->Init(*CookingController_, Guard(this, [this, is_show_web_view] {
    View_->Characters().did_clerk_tap.Add(Bind(this, &CafeController::OnClerkTap));
    View_->Characters().did_customer_tap.Add(Bind(this, &CafeController::OnCustomerTap));
    EventView_->ExecFirstCafeEvent(is_show_web_view);
  }));
}

void CafeController::FadeEndComplete() {
  CafeEventController::Inst().Unlock();
  View_->PlayInitialAnimation();
}

void CafeController::OnClerkTap(uint64_t card_id) {
  const auto react = [this, card_id](bool is_up_friendship, int friendship_level) {
    View_->PlayTouchReaction(card_id, is_up_friendship, friendship_level);
  };
  CafeModel::RequestClerkTouch(card_id, Guard(this, react), UIMainMenuHeaderView::OnBuyHelpStaminaStatic);
}

void CafeController::OnCustomerTap(std::shared_ptr<OrderDataBase> customer) {
  if (const auto other = std::dynamic_pointer_cast<OtherOrderData>(customer)) {
    const auto player = GameDataInfo::Inst().friend_info->GetPlayerById(other->player_data->account_id);
    if (player) Open(ShowPlayer{player});
  } else if (auto order = std::dynamic_pointer_cast<MultiStepOrderDataBase>(customer)) {
    Start(OpenOrder(std::move(order)));
  } else if (customer->type == CafeDefine::CustomerType::Takeout &&
             GameDataInfo::Inst().visiting_cafe->IsHome()) {
    Open(ShowTakeoutOrders{});
  }
}

Routine CafeController::OpenOrder(StepOrderPtr customer) {
  const GameDataInfo& player = GameDataInfo::Inst();
  const bool is_home = player.visiting_cafe->IsHome();
  const auto find = [&] {
    return is_home ? player.cafe_info->order->GetStepOrder(customer->type, customer->arrival_customer_id)
                   : player.visiting_cafe->FindOrder(*customer);
  };
  StepOrderPtr order = find();
  if (!is_home) {
    if (!order) co_return;
    co_await CustomerApi::GetReceivedHelpListById(customer->target_user_id, true);
  } else if (!order || (!order->IsClear() && !order->IsTaken())) {
    co_await CustomerApi::Touch(customer);
  } else if (!co_await CustomerApi::GetOrderDetail(order)) {
    if (order->did_cleared) order->did_cleared();
    co_return;
  }
  order = find();
  if (!order || order->Details().empty()) co_return TellExpiredOrder();
  Open(ShowOrder{order});
}

void CafeController::OnDestroy() {
  for (const auto& item : GameDataInfo::Inst().cafe_info->furniture->furniture_layout)
    item->is_in_use = false;
}

}  // namespace game
