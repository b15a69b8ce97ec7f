/*
 * Asks the player before dishes are given away or served, and sells more room in the stock. The
 * two Confirm routines only return the decision and leave the dishes to the caller. ExtendStock
 * carries its decision out: it checks the maximum and then the gems before it sends the request.
 */
#include "game/cooking/cafe_cooking_view.h"

#include <fmt/format.h>

#include "game/api/user_api.h"
#include "game/cooking/screens.h"
#include "game/purchase/screens.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/story/create_dish.h"

namespace game::CafeCookingView {

RoutineOf<bool> ConfirmDonateDish() {
  co_await DialogWait();
  co_return co_await Answer(UIDialogYesNo::Open("寄付した料理は戻ってきません\nよろしいですか？", false));
}

RoutineOf<int> ConfirmTrayService(std::string dish_name, int max) {
  co_await DialogWait();
  const int chosen = co_await Ask(AskHowMany{dish_name + "を配膳します", max});
  // Backing out here and declining below both return 0, so callers need a single test.
  if (chosen == 0) co_return 0;
  co_await DialogWait();
  constexpr std::string_view kQuestion = "配膳を開始した料理は\nストックに戻せません。\nよろしいですか？";
  // In the tutorial the question doesn't go through DialogSkipView, so an earlier choice to skip
  // it has no effect.
  const bool is_sure =
      TutorialManager::Util::Running<CreateDish>()
          ? co_await Answer(UIDialogYesNo::Open(kQuestion, false).SetCheckBox(false, false))
          : co_await AnswerForGood(CafeDefine::DialogSkipView::TrayServiceAccept, kQuestion, true);
  co_return is_sure ? chosen : 0;
}

Routine ExtendStock() {
  constexpr int kGems = 100, kKinds = 5;
  using Stock = CafeDishInfo;
  co_await DialogWait();
  const bool yes = co_await Answer(UIDialogYesNo::Open(
      fmt::format("ジュエル{}こで、しまえる料理を\n{}種類ふやしますか？", kGems, kKinds), false));
  if (!yes) co_return;
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(UIDialogYes::Open("ストック枠が最大まで拡張されています。"));
    co_return;
  }
  const int64_t gems = GameDataInfo::Inst().user->user_status.Gem();
  if (gems < kGems) {
    // With 30 gems the screen is told that 70 are lacking.
    Open(ShowLackOfGems{kGems - gems});
    co_return;
  }
  if (!co_await UserApi::AddDishStock()) co_return;
  // Read after the request, so it counts as the new capacity, and the old one is worked out from
  // it: 25 is shown as 20→25.
  const int capacity = Stock::StockCapacityCurrent();
  co_await Closed(
      UIDialogYes::Open(fmt::format("ストック枠が{}→{}に拡張されました。", capacity - kKinds, capacity)));
  // Asked again because this extension may have been the last one possible.
  if (Stock::IsStockCapacityCurrentMax()) {
    co_await Closed(UIDialogYes::Open("ストック枠が最大まで拡張されました"));
  }
}

}  // namespace game::CafeCookingView
