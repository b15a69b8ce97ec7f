/*
 * Asks the questions around finished dishes, and carries out two of the answers: buying room in
 * the stock and serving from it. The confirmations are coroutines that hand the answer back, with
 * 0 or false for a refusal, and change nothing themselves. WhenServed holds the follow-up of a
 * serving; ServeFromStock calls it only after the server has agreed.
 */
#include "game/cooking/serving.h"

#include <fmt/format.h>

#include <cstdint>
#include <string_view>

#include "game/api/tray_service_api.h"
#include "game/api/user_api.h"
#include "game/cooking/screens.h"
#include "game/net/analytics.h"
#include "game/purchase/screens.h"
#include "game/sound/cue_sounds.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cafe/furniture.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/story/tutorial_steps.h"

namespace game {

RoutineOf<bool> ConfirmDonation() {
  co_await WindowWait();
  co_return co_await SaysYes(YesNoWindow::Open("寄付した料理は戻ってきません\nよろしいですか？"));
}

RoutineOf<int> ConfirmTrayService(std::shared_ptr<state::Dish> dish, int max) {
  co_await WindowWait();
  const int chosen = co_await Ask(AskHowMany{dish->recipe.dish_name + "を配膳します", max});
  if (chosen == 0) co_return 0;
  co_await WindowWait();
  constexpr std::string_view kQuestion = "配膳を開始した料理は\nストックに戻せません。\nよろしいですか？";
  // The tutorial uses the plain question, because the other one can be turned off and would then
  // not appear. A no counts like a cancel: 3 chosen dishes become 0.
  const bool is_sure =
      state::Tutorials::Running<state::CreateDishStep>()
          ? co_await SaysYes(YesNoWindow::Open(kQuestion))
          : co_await AskUnlessTurnedOff(state::SkippableQuestion::TrayServiceAccept, kQuestion, Tick::On);
  co_return is_sure ? chosen : 0;
}

Routine ExtendStock() {
  // The request below carries neither number, so both must match what the server takes and gives.
  constexpr int kGems = 100, kKinds = 5;
  using Stock = state::CafeDishes;
  co_await WindowWait();
  const bool yes = co_await SaysYes(YesNoWindow::Open(fmt::format(
      "ジュエルを{}コ消費して\nストックできる料理の種類を{}拡張します\nよろしいですか？", kGems, kKinds)));
  if (!yes) co_return;
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(OkWindow::Open("ストック枠が最大まで拡張されています。"));
    co_return;
  }
  const int64_t gems = state::ThePlayer().user->status.Gem();
  if (gems < kGems) {
    // With 60 gems owned, 40 are reported as missing.
    Open(ShowLackOfGems{kGems - gems});
    co_return;
  }
  if (!co_await UserApi::AddDishStock()) co_return;
  const int capacity = Stock::StockCapacityCurrent();
  // The capacity is read after the purchase, so the old one is worked out from it: 25 now means 20
  // before.
  co_await Closed(
      OkWindow::Open(fmt::format("ストック枠が{}→{}に拡張されました。", capacity - kKinds, capacity)));
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(OkWindow::Open("ストック枠が最大まで拡張されました"));
  }
}

// --- serving ---

api::Outcome ServeFromStock(std::shared_ptr<state::FurniturePiece> tray, wire::Id<wire::Dish> dish,
                            int count) {
  const bool is_ok = co_await TrayServiceApi::SetFromStock(tray->saved_id, dish, count);
  if (is_ok) WhenServed(*tray, dish);
  co_return is_ok;
}

void WhenServed(const state::FurniturePiece& tray, wire::Id<wire::Dish> dish) {
  using Analytics::SpendCategory;
  state::Cafe& cafe = *state::ThePlayer().cafe;
  // The signal names the tray by piece_id, while ServeFromStock gives the server its saved_id.
  cafe.did_change_dishes(tray.piece_id);
  TheCueSounds().PlaySe(SeCafe::FoodCatering);
  if (cafe.dishes->GetOrBeginners(dish)->recipe.IsEventDish()) {
    Analytics::SendSpend(SpendCategory::DeliveryEvent, "イベント料理配膳");
  } else {
    Analytics::SendSpend(SpendCategory::DeliveryNormal, "通常料理配膳");
  }
}

}  // namespace game
