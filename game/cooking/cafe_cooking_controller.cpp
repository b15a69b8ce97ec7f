/*
 * Leads the player through what happens to finished dishes, and lets customers eat in a loop of
 * its own. A tapped stove goes from AddCooking to TakeOff, which asks for a destination and hands
 * over to ToTray, ToStock or Away; a tapped counter goes from AddDish to ShowTray. Outside the
 * tutorial a dish leaves the stove only after the server has agreed, and did_change_dishes then
 * names the furniture concerned. TakeOff and ShowTray share talk_, so they never run at the same
 * time.
 */
#include "game/cooking/cafe_cooking_controller.h"

#include "engine/object/description.h"
#include "game/api/cooking_api.h"
#include "game/api/tray_service_api.h"
#include "game/cafe_map/ui_cafe_map_controller.h"
#include "game/cooking/screens.h"
#include "game/cooking/serving.h"
#include "game/frame/cafe_event_controller.h"
#include "game/sound/cue_sound_manager.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_map_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/placeable_tray.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_steps.h"

namespace game {
namespace {

using state::CafeDefine::DialogSkipView;
using state::CafeDefine::FurnitureCategory;

state::CafeInfo& Cafe() {
  return *state::GameDataInfo::Inst().cafe_info;
}

std::shared_ptr<state::DishData> DishOf(wire::Id<wire::Dish> dish_id) {
  return Cafe().dishes->GetOrBeginners(dish_id);
}

// Called once a request has succeeded. The dish is removed before the event is sent, so whoever
// hears it finds the stove already without it.
void CookRemoveFromStove(state::StoveData& stove, const state::CookingData& cooking) {
  stove.RemoveCook(cooking.id);
  Cafe().did_change_dishes(stove.piece_id);
}

// Puts the tutorial's dish from the stove on the counter, without the server.
void ServeInTutorial(state::StoveData& stove, const state::CookingData& cooking,
                     const state::FurniturePiece& counter) {
  stove.ClearCookList();
  Cafe().did_change_dishes(stove.piece_id);
  DishOf(cooking.dish_id)->SetCountOnTray(counter.piece_id, cooking.count);
  Cafe().tray_service->TutorialAddTrayService(cooking.dish_id, cooking.count, counter.piece_id);
  Cafe().did_change_dishes(counter.piece_id);
  CueSoundManager::Inst().PlaySe(SeCafe::FoodCatering);
}

// Shows the new grade when no other event is running.
void QueueGradeUp(const state::DishData& dish) {
  // The id and the level are copied now, because the event may run later, when the dish could have
  // another grade.
  CafeEventController::Inst().Queue(
      [news = ShowNewGrade{dish.DishId(), dish.grade.level}]() -> Routine { co_await Closed(Open(news)); });
}

// Returns only when the player has closed the message, so callers can go straight on.
Routine Tell(std::string_view text) {
  co_await DialogWait();
  co_await Closed(UIDialogYes::Open(text));
}

// Whether the stock has room for this dish. If it is full, offers the player more room.
RoutineOf<bool> IsStockable(wire::Id<wire::Dish> dish_id) {
  if (Cafe().HasRoomInStock(dish_id)) co_return true;
  UIDialogYesNo& question =
      UIDialogYesNo::Open("倉庫の容量を超えてしまうため、\nこれ以上ストックできません。");
  question.SetYesSprite("Text_WarehouseExpansion");
  if (co_await SaysYes(question)) co_await ExtendStock();
  // Also false after an extension: the callers then stop, and the dish stays on the stove until
  // the player tries again.
  co_return false;
}

}  // namespace

COMPONENT(CafeCookingController)

void CafeCookingController::Init(UICafeMapController& map) {
  map_ = map;
  hears_grades_ = Cafe().dishes->did_grade_up.Hear(QueueGradeUp);
  // Each Init starts a loop without an end, so a second call would add another one beside it.
  Start(ServeCustomers());
}

Routine CafeCookingController::ServeCustomers() {
  for (;;) {
    // Looked at once a round, about every half second, so serving rests during editing and goes on
    // afterwards without a restart.
    co_await Until([this] { return !map_->MapInfo().is_edit_mode; });
    for (const uint64_t counter : Cafe().tray_service->EatFromTrays()) Cafe().did_change_dishes(counter);
    co_await Seconds(0.5f);
  }
}

// --- a stove ---

void CafeCookingController::AddCooking(const state::FurniturePiece& item) {
  const Stove stove = Cafe().GetStoveByFurniture(item);
  // A piece that is no stove is ignored, and so is a tap while a talk about a stove or counter is
  // still going on.
  if (!stove || talk_.IsRunning()) return;
  // Asked first, so that a finished dish is dealt with before the stove's other cookings are
  // shown.
  if (stove->HasFinishedDish()) {
    talk_ = Start(TakeOff(stove));
  } else if (stove->HasCookings()) {
    Open(ShowStove{stove});
  } else {
    Open(ShowRecipes{stove});
  }
}

Routine CafeCookingController::TakeOff(Stove stove) {
  // Shared ownership keeps the cooking alive through the waits and after its removal from the
  // stove, when its dish_id is still needed.
  const Cooking cooking = stove->CurrentCooking();
  // The room for portions of this one dish. IsStockable makes a separate check, and a dish has to
  // pass both.
  const int stockable = state::CafeDefine::kDishMaxStockCount - DishOf(cooking->dish_id)->StockCount();
  for (bool is_done = false; !is_done;) {
    const StockChoice choice = co_await Ask(AskWhereTo{cooking->dish_id, cooking->count});
    // Set before the choice is looked at, so the question returns only if ToTray or Away reports
    // that the player backed out.
    is_done = true;
    if (choice == StockChoice::Tray) {
      is_done = co_await ToTray(stove, cooking, stockable);
    } else if (choice == StockChoice::Revocation) {
      is_done = co_await Away(stove, cooking);
    } else if (choice == StockChoice::Stock) {
      stockable > 0 ? co_await ToStock(stove, cooking) : co_await Tell("ストックがいっぱいです");
    }
    if (!is_done) co_await DialogWait();
  }
}

RoutineOf<bool> CafeCookingController::ToTray(Stove stove, Cooking cooking, int stockable) {
  const auto [counter, room] = state::FindPlaceableTray(cooking->dish_id);
  if (!counter) {
    // The cooking is stocked whole or not at all here: 30 portions with room for 20 stay on the
    // stove.
    if (stockable < cooking->count) {
      co_await Tell("配膳台とストック\nがいっぱいです");
    } else {
      co_await Tell("配膳台がいっぱいです\n料理はストックします");
      co_await ToStock(stove, cooking);
    }
    co_return true;
  }
  // With 30 portions and room for 12 the player can choose up to 12. A count of 0 means that he
  // backed out, and TakeOff asks again.
  const int count = co_await ConfirmTrayService(DishOf(cooking->dish_id), std::min(cooking->count, room));
  if (count == 0) co_return false;
  // The tutorial branches off before the stock is checked and before a request is sent.
  if (state::TutorialManager::Running<state::CreateDishStep>()) {
    ServeInTutorial(*stove, *cooking, *counter);
    co_return true;
  }
  // What isn't served has to fit into the stock before anything is sent. If 12 of 30 are served,
  // the rest is 18; with room for only 10 the talk ends and all 30 stay on the stove.
  if (const int rest = cooking->count - count; rest > 0) {
    if (!co_await IsStockable(cooking->dish_id)) co_return true;
    co_await DialogWait();
    co_await ClosedForGood(DialogSkipView::StockCooking, "配膳しない料理はストックします", Tick::On);
    if (stockable < rest) {
      co_await Tell("ストックがいっぱいです");
      co_return true;
    }
  }
  // A refusal ends the talk with true, so the question doesn't come back, and the stove is left as
  // it was.
  if (!co_await TrayServiceApi::SetFromCooking(counter->saved_id, cooking->id, count)) co_return true;
  CookRemoveFromStove(*stove, *cooking);
  WhenServed(*counter, cooking->dish_id);
  co_return true;
}

Routine CafeCookingController::ToStock(Stove stove, Cooking cooking) {
  co_await DialogWait();
  if (!co_await IsStockable(cooking->dish_id)) co_return;
  // The stove is changed only after this succeeds; otherwise the dish would vanish here while the
  // server still had it.
  if (!co_await CookingApi::Get(cooking->id)) co_return;
  CookRemoveFromStove(*stove, *cooking);
  co_await ClosedForGood(DialogSkipView::StockCooking,
                         "作成した料理を\nストックしました\n\nいつでも取り出すことができます", Tick::On);
}

RoutineOf<bool> CafeCookingController::Away(Stove stove, Cooking cooking) {
  // Only this refusal by the player returns false and brings the choice back. A failed request
  // below ends the talk.
  if (!co_await ConfirmDonateDish()) co_return false;
  if (!co_await CookingApi::Discard(cooking->id)) co_return true;
  CookRemoveFromStove(*stove, *cooking);
  co_await Tell("寄付しました");
  co_return true;
}

// --- a counter ---

void CafeCookingController::AddDish(std::shared_ptr<state::FurniturePiece> counter) {
  if (!talk_.IsRunning()) talk_ = Start(ShowTray(counter));
}

Routine CafeCookingController::ShowTray(std::shared_ptr<state::FurniturePiece> counter) {
  const auto& trays = Cafe().tray_service->tray_services;
  const auto tray =
      std::ranges::find(trays, uint64_t{counter->piece_id}, &state::CafeTrayService::counter_id);
  // No tray and a tray without portions both count as an empty counter, for which the stock is
  // opened.
  if (tray == trays.end() || (*tray)->Count() == 0) {
    Open(ShowStock{counter});
    co_return;
  }
  const auto dish = DishOf((*tray)->dish_id);
  const int room = state::CafeDefine::kCateringTableMaxTrayCount - dish->CountOnTray(counter->piece_id);
  // Limited by the stock and by the counter: 25 in stock and room for 10 make 10. At 0 the
  // question is told that nothing can be added.
  const int addable = std::min(dish->StockCount(), room);
  const TrayChoice choice = co_await Ask(AskAboutTray{*tray, addable > 0});
  if (choice == TrayChoice::Add) {
    const int count = co_await ConfirmTrayService(dish, addable);
    // A count of 0 means that the player backed out, and the counter stays as it is.
    if (count > 0) ServeFromStock(counter, dish->DishId(), count);
  } else if (choice == TrayChoice::Remove) {
    if (!co_await ConfirmDonateDish()) co_return;
    if (!co_await TrayServiceApi::Discard(counter->saved_id)) co_return;
    Cafe().did_change_dishes(counter->piece_id);
    co_await Tell("寄付しました");
  }
}

}  // namespace game
