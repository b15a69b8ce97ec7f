#include "game/cooking/serving.h"

#include <fmt/format.h>

#include "game/api/tray_service_api.h"
#include "game/api/user_api.h"
#include "game/cooking/screens.h"
#include "game/net/analytics_controller.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_data.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/tutorial_steps.h"

namespace game {

RoutineOf<bool> ConfirmDonateDish() {
  co_await DialogWait();
  co_return co_await SaysYes(UIDialogYesNo::Open("寄付した料理は戻ってきません\nよろしいですか？"));
}

RoutineOf<int> ConfirmTrayService(std::shared_ptr<state::DishData> dish, int max) {
  co_await DialogWait();
  const int chosen = co_await Ask(AskHowMany{dish->data.dish_name + "を配膳します", max});
  if (chosen == 0) co_return 0;
  co_await DialogWait();
  constexpr std::string_view kQuestion = "配膳を開始した料理は\nストックに戻せません。\nよろしいですか？";
  const bool is_sure = state::TutorialManager::Running<state::CreateDishStep>()
                           ? co_await SaysYes(UIDialogYesNo::Open(kQuestion))
                           : co_await SaysYesForGood(state::CafeDefine::DialogSkipView::TrayServiceAccept,
                                                     kQuestion, Tick::On);
  co_return is_sure ? chosen : 0;
}

Routine ExtendStock() {
  constexpr int kGems = 100, kKinds = 5;
  using Stock = state::CafeDishInfo;
  co_await DialogWait();
  const bool yes = co_await SaysYes(UIDialogYesNo::Open(fmt::format(
      "ジュエルを{}コ消費して\nストックできる料理の種類を{}拡張します\nよろしいですか？", kGems, kKinds)));
  if (!yes) co_return;
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(UIDialogYes::Open("ストック枠が最大まで拡張されています。"));
    co_return;
  }
  const int64_t gems = state::GameDataInfo::Inst().user->user_status.Gem();
  if (gems < kGems) {
    Open(ShowLackOfGems{kGems - gems});
    co_return;
  }
  if (!co_await UserApi::AddDishStock()) co_return;
  const int capacity = Stock::StockCapacityCurrent();
  co_await Closed(
      UIDialogYes::Open(fmt::format("ストック枠が{}→{}に拡張されました。", capacity - kKinds, capacity)));
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(UIDialogYes::Open("ストック枠が最大まで拡張されました"));
  }
}

// --- serving ---

api::Outcome ServeFromStock(std::shared_ptr<state::FurniturePiece> counter, wire::Id<wire::Dish> dish,
                            int count) {
  const bool is_ok = co_await TrayServiceApi::SetFromStock(counter->saved_id, dish, count);
  if (is_ok) WhenServed(*counter, dish);
  co_return is_ok;
}

void WhenServed(const state::FurniturePiece& counter, wire::Id<wire::Dish> dish) {
  using AnalyticsController::SpendCategory;
  state::CafeInfo& cafe = *state::GameDataInfo::Inst().cafe_info;
  cafe.did_change_dishes(counter.piece_id);
  CueSoundManager::Inst().PlaySe(SeCafe::FoodCatering);
  if (cafe.dishes->GetOrBeginners(dish)->data.IsEventDish()) {
    AnalyticsController::SendSpend(SpendCategory::DeliveryEvent, "イベント料理配膳");
  } else {
    AnalyticsController::SendSpend(SpendCategory::DeliveryNormal, "通常料理配膳");
  }
}

}  // namespace game
